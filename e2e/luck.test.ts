import { afterAll, beforeAll, expect, test } from 'vitest';
import { GuideRefMgr } from '@/data/ref/GuideRefMgr';
import { openGame } from './game';

let game: Awaited<ReturnType<typeof openGame>>;

beforeAll(async () => {
  game = await openGame();
});
afterAll(() => game?.close());

const PAGE = 'boxPage.0';
const MAPS = 100053;

test('who leaves while the light runs around the island sees afterwards what he found, once', async () => {
  const phone = await game.newPhone();
  await phone.consent();
  await phone.register();
  const { world } = game.server;
  const me = [...world.players.values()].at(-1)!;
  const met = { level: 106, activityNoticeSwitch: true, sevenDays: [1, 2, 3, 4, 5, 6, 7] };
  world.change(me, () => Object.assign(me, { guideRefId: GuideRefMgr.it.lastStep, ...met }));
  game.begin('treasure-boats');
  world.change(me, () => me.grant(MAPS, 20));
  await phone.comeBack();
  await phone.tap('MainCityView', 'boxRolling');
  await phone.tap('ActivityListDialog', 'main');
  await phone.tap('WelfareDialog', `${PAGE}.btnOnce`);
  await phone.sees('DrawnDialog');
  await phone.tapAside();
  await phone.tap('WelfareDialog', `${PAGE}.btnTen`);
  await expect.poll(() => me.count(MAPS)).toBe(10);
  await phone.enterAgain();
  await phone.sees('ItemRewardDialog');
  await phone.tapAside();
  await phone.sees('MainCityView');
  await phone.enterAgain();
  await phone.shows('MainCityView', 'lbName');
  expect(await phone.views()).not.toContain('ItemRewardDialog');
  expect([me.count(MAPS), phone.faults]).toEqual([10, []]);
});
