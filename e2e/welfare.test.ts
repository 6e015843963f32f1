import { afterAll, beforeAll, expect, test } from 'vitest';
import { GuideRefMgr } from '@/data/ref/GuideRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { openGame } from './game';

let game: Awaited<ReturnType<typeof openGame>>;

beforeAll(async () => {
  game = await openGame();
});
afterAll(() => game?.close());

const PUSH = 'WelfareSevenDayPushDialog';
const WELFARE = 'WelfareDialog';

test('one window greets a player and leads to his present; the next one is there at midnight', async () => {
  const phone = await game.newPhone();
  await phone.consent();
  await phone.register();
  const { world } = game.server;
  const me = [...world.players.values()].at(-1)!;
  world.change(me, () => {
    Object.assign(me, { level: 20, guideRefId: GuideRefMgr.it.lastStep, activityNoticeSwitch: false });
  });
  await phone.comeBack();
  await phone.enterAgain();
  await phone.tap(PUSH, 'btnGo');
  await phone.tap(WELFARE, 'btnGet');
  await expect.poll(() => me).toMatchObject({ sevenDays: [1] });
  await expect.poll(() => phone.reads(WELFARE, 'btnGet')).toBe('明天再来');
  world.moveClock(TimerUtils.zeroPoint(world.now) + TimerUtils.oneDayMilliseconds - world.now);
  await expect.poll(() => phone.reads(WELFARE, 'btnGet')).toBe('领取第二天');
  expect(phone.faults).toEqual([]);
});
