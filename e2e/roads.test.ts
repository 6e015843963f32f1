/*
 * Plays the road of the pass in one test, and the first week with a deposit in another, each with
 * a new player of a given level. Entries of a list are found by their names, as their order may
 * differ. Rewards are checked as differences from a count taken shortly before the tap, and once a
 * server may have been started again, the player is looked up anew.
 */
import { net } from '@gen/net';
import { activitiesOf } from '@server/activities';
import type { Player } from '@server/Player';
import { expect, test } from 'vitest';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { PASS_EXP } from '@/game/view/easyPass/easyPassRules';
import { SCORE } from '@/game/view/sevenDayActivity/sevenDayRules';
import type { Phone } from './game';
import { useGame } from './useGame';

const game = useGame();

const HOUR = 3_600_000;
const COINS = 200011;
const PASS = 'EasyPassView';
const WEEK = 'SevenDayActivityView';
const DEPOSIT = 'ZeroMoneyShoppingDialog';
/**
 * Tabs count from 0, and tab 0 is the road where the rewards are taken.
 */
const TASKS = 1;
const MORE = 'boxEntries.4';
/**
 * Whichever of these the running season is called, the test finds it.
 */
const SEASONS = ['屋顶上的菜园', '借来的船', '最长的围巾'];

/**
 * The change is made before the phone comes back, so the city opens with the level and the
 * diamonds in place.
 */
async function playerOf(level: number) {
  const { phone, world, player: me } = await game.newPlayer();
  world.change(me, () => {
    Object.assign(me, { level });
    me.grant(Item.DIAMONDS, 1000);
  });
  return { phone, world, me };
}

/** Of several things side by side the one that bears a name. */
async function pathOf(phone: Phone, view: string, list: string, label: string, names: string[]) {
  // The first entry is awaited, because the loop looks at each place just once and would run
  // through a list that is still empty.
  await phone.shows(view, `${list}.0.${label}`);
  // Looks at places 0 to 14; one that isn't there has no text and is passed over.
  for (let i = 0; i < 15; i++)
    if (names.includes((await phone.node(view, `${list}.${i}.${label}`))?.text ?? '')) return `${list}.${i}`;
  throw new Error(`${view} has none of ${names}`);
}

/** A server that was started again has new players of the old names. */
const same = ({ playerId }: Player) => game.server.world.players.get(playerId)!;

test('tasks lead along the road of the pass, also when the server stands still for a while', async () => {
  const { level } = FunctionOpenRefMgr.it.getFunctionOpenRefById(eOpenRefId.easyPass)!;
  const { phone, world, me } = await playerOf(level);
  // It ends within the hour, so it stands before all else that runs.
  const [season] = activitiesOf(me, net.CmdEnumActivityType.EasyPassActivity);
  // Moves the clock by the distance from now to one hour before the end, so the season still runs
  // during the test.
  world.moveClock(season!.endTime - HOUR - world.now);
  await phone.comeBack();
  await phone.tap('MainCityView', 'boxRolling');
  await phone.tap('ActivityListDialog', await pathOf(phone, 'ActivityListDialog', 'list', 'lbName', SEASONS));
  await phone.sees(PASS);
  // Read from the old object while its server still runs; after the restart only a fresh lookup
  // tells the truth.
  const before = me.count(PASS_EXP);
  await phone.tap(PASS, `tab.${TASKS}`);
  await game.stopServer();
  // Tapped while no server answers. The phone has to keep the request and get it through after the
  // start, or the 200 points would never come.
  await phone.tap(PASS, 'btnTake');
  await game.startServer();
  await expect.poll(() => same(me).count(PASS_EXP), { timeout: 30_000 }).toBe(before + 200);
  await phone.tap(PASS, 'tab.0');
  // Counted before the tap and from the new server's player, so that the 6 coins are the reward of
  // this step alone.
  const coins = same(me).count(COINS);
  await phone.tap(PASS, 'btnTake');
  await expect.poll(() => same(me).count(COINS)).toBe(coins + 6);
  await phone.sees('ItemRewardDialog');
  await phone.tapAside();
  await phone.tap(PASS, 'btnAdvanced');
  await phone.tap('EasyPassBuyDialog', 'btnBuy');
  await phone.tap('PracticePayView', 'btnPay');
  // The button must still be in the view but hidden: if the node were gone, the result would be
  // undefined and not false.
  await expect.poll(async () => (await phone.node(PASS, 'btnAdvanced'))?.visible).toBe(false);
  expect(phone.faults).toEqual([]);
});

test('a newcomer finds his first week, and a deposit sleeps on the counter', async () => {
  const { phone, me } = await playerOf(60);
  await phone.comeBack();
  await phone.tap('MainCityView', 'boxRolling');
  await phone.tap('ActivityListDialog', 'main');
  await phone.sees(WEEK);
  await phone.tap(WEEK, 'btnTake');
  // Waits for the points of the first task to reach the server's count before the dialogs are
  // closed.
  await expect.poll(() => same(me).count(SCORE)).toBeGreaterThan(0);
  await phone.sees('ItemRewardDialog');
  await phone.tapAside();
  await phone.tap(WEEK, 'btnClose');
  await phone.tap('ActivityListDialog', 'btnClose');
  await phone.tap('MainCityView', MORE);
  await phone.tap('MoreView', await pathOf(phone, 'MoreView', 'boxDrawers', 'lbName', ['零元购']));
  const held = same(me).count(Item.DIAMONDS);
  await phone.tap(DEPOSIT, 'btnConfirm');
  await phone.tap('CommonAlertDialog', 'btnConfirm');
  await phone.sees('ItemRewardDialog');
  await phone.tapAside();
  await phone.shows(DEPOSIT, 'boxTime');
  // No poll is needed here, as the reward dialog and the box with the time have already been seen.
  // The deposit takes 300 of the diamonds held before.
  expect(same(me).count(Item.DIAMONDS)).toBe(held - 300);
  expect(phone.faults).toEqual([]);
});
