/*
 * Takes one player through a spending race and then lets the race run out while the server is
 * stopped. The first half buys a parcel, reads the place on the screen and claims a stage. The
 * second half starts the server again, moves the clock past the end and looks for the prize among
 * the letters. Both halves reckon from the startTime of the same plan.
 */
import { nextRun, PLANS } from '@server/activities';
import { expect, test } from 'vitest';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { useGame } from './useGame';

const game = useGame();

const RACE = 'LimitTimeConsumeRankView';
const DIAMONDS = 100002;
const GOLD = 100005;
const DAY = TimerUtils.oneDayMilliseconds;

test('a player buys a parcel and claims a stage; his place is rewarded though the server stood still', async () => {
  const { phone, world, player: me } = await game.newPlayer();
  world.change(me, () => {
    const settled = { level: 106, sevenDays: [1, 2, 3, 4, 5, 6, 7] };
    Object.assign(me, settled);
    me.hold(DIAMONDS, 3000);
  });
  const plan = PLANS.find(({ key }) => key === 'consume-city-1')!;
  const { startTime } = nextRun(plan, world.now);
  // One day after the start, so the race is running when he enters.
  world.moveClock(startTime + DAY - world.now);
  await phone.comeBack();
  await phone.tap('MainCityView', 'boxRolling');
  const cards = ['main', 'list.0', 'list.1', 'list.2', 'list.3', 'list.4', 'list.5'];
  // Gives the position of the card with the plan's name, or -1 while the list is still loading.
  // The place is not fixed, as other activities may run at that time.
  const find = async () => {
    const names = await Promise.all(cards.map(card => phone.node('ActivityListDialog', `${card}.lbName`)));
    return names.findIndex(name => name?.text === plan.name);
  };
  await expect.poll(find).toBeGreaterThanOrEqual(0);
  await phone.tap('ActivityListDialog', cards[await find()]!);
  await phone.sees(RACE);

  // Taken before the purchase; the parcel costs 300, whatever he held on arriving.
  const held = me.count(DIAMONDS);
  await phone.tap(RACE, 'tab.1');
  await phone.tap(RACE, 'listShop.2.btnBuy');
  await phone.tap('CommonBuyConfirmDialog2', 'btnConfirm');
  await phone.sees('ItemRewardDialog');
  expect(me.count(DIAMONDS)).toBe(held - 300);
  await phone.tapAside();
  await expect.poll(() => phone.reads(RACE, 'lbPlace')).toBe('我的排名 第 1 名');
  await phone.tap(RACE, 'tab.0');
  await phone.tap(RACE, 'listStage.0.btnClaim');
  await expect.poll(() => me.count(GOLD)).toBe(60);

  // Nobody is there when the race ends.
  await game.stopServer();
  await game.startServer();
  // World and player are fetched again after the restart; the objects from before belong to the
  // server that was stopped.
  const back = game.server.world;
  // Reckoned from startTime, so it lands three days past the last run, however long the first half
  // took.
  back.moveClock(startTime + (plan.runs + 3) * DAY - back.now);
  await phone.enterAgain();
  const again = back.players.get(me.playerId)!;
  const letters = () => again.emails.filter(({ title }) => title.includes(plan.name));
  // Exactly one letter: the prize must neither be lost in the standstill nor be sent twice.
  await expect.poll(() => letters().length).toBe(1);
  expect(letters()[0]!.attachment).toContain(`1_${DIAMONDS}_`);
  expect(phone.faults).toEqual([]);
});
