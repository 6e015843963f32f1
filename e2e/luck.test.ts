/*
 * Draws on a treasure map activity and leaves before the prizes are shown. The server has already
 * settled the draw by then, so the next entry must show the reward and the one after it must not.
 */
import { expect, test } from 'vitest';
import { useGame } from './useGame';

const game = useGame();

const PAGE = 'boxPage.0';
const MAPS = 100053;

test('who leaves while the light runs around the island sees afterwards what he found, once', async () => {
  const met = { level: 106, activityNoticeSwitch: true, sevenDays: [1, 2, 3, 4, 5, 6, 7] };
  const { phone, world, player: me } = await game.newPlayer(met);
  game.begin('treasure-boats');
  world.change(me, () => me.grant(MAPS, 20));
  await phone.comeBack();
  await phone.tap('MainCityView', 'boxRolling');
  await phone.tap('ActivityListDialog', 'main');
  await phone.tap('WelfareDialog', `${PAGE}.btnOnce`);
  await phone.sees('DrawnDialog');
  await phone.tapAside();
  await phone.tap('WelfareDialog', `${PAGE}.btnTen`);
  // The wait makes sure that the server has drawn before the player leaves. Of twenty maps ten
  // remain, so the single draw before took none.
  await expect.poll(() => me.count(MAPS)).toBe(10);
  await phone.enterAgain();
  await phone.sees('ItemRewardDialog');
  await phone.tapAside();
  await phone.sees('MainCityView');
  await phone.enterAgain();
  // The city must stand first; asked earlier, the list of views would lack the reward merely
  // because nothing had loaded.
  await phone.shows('MainCityView', 'lbName');
  expect(await phone.views()).not.toContain('ItemRewardDialog');
  expect([me.count(MAPS), phone.faults]).toEqual([10, []]);
});
