import { expect, test } from 'vitest';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { useGame } from './useGame';

const game = useGame();

const PUSH = 'WelfareSevenDayPushDialog';
const WELFARE = 'WelfareDialog';

test('one window greets a player and leads to his present; the next one is there at midnight', async () => {
  const { phone, world, player: me } = await game.newPlayer({ level: 20 });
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
