/*
 * Lets two players compete in a daily contest and takes one of them through its tabs: the ranking,
 * the turns, the gifts and the discount. The work is tallied on the server, and the page must show
 * who leads. Greetings and rewards come up at their own time, so lookAndGoOn clears them between
 * the steps. Finally a day passes and the contest must bear another name.
 */
import { tally } from '@server/stats';
import { expect, test } from 'vitest';
import type { debugWindow } from '@/boot/debugWindow';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import type { Phone } from './game';
import { useGame } from './useGame';

/**
 * The game inside the page, for use in waitForFunction. The test's own fixture is called city so
 * that it doesn't hide this one.
 */
declare const game: typeof debugWindow;

const { DIAMONDS, MEAL_TICKET } = eCURRENCY_INITIAL_TYPE;
const CONTEST = 'ActivityRankMain';
const [RANK, TURN, GIFT, DISCOUNT] = ['tab.0', 'tab.1', 'tab.2', 'tab.6'];
const HOUR = 3600_000;
const MOMENT_MS = 4000;
/** Whoever is at home here: his first week is over. */
const MET = { level: 106, activityNoticeSwitch: true, sevenDays: [1, 2, 3, 4, 5, 6, 7] };

const city = useGame();

/** Looks at whatever comes, a greeting or a reward, and goes on. */
async function lookAndGoOn(phone: Phone, view: string) {
  // Waits up to four seconds for something to cover the view. When nothing comes, the timeout is
  // swallowed and the test goes on, so the reward may but need not appear.
  const isCovered = phone.page.waitForFunction(name => game.views().at(-1) !== name, view, { timeout: MOMENT_MS });
  await isCovered.catch(() => {});
  await phone.tapAsideTo(view);
}

test('two people compare who has more to do, sit down to supper, and the next morning it is something else', async () => {
  // The rival is there from the start but stays away from the screen; his score is changed on the
  // server alone.
  const rival = await city.newPlayer(MET);
  const { phone, player, world } = await city.newPlayer(MET);
  city.begin('contest');
  await phone.enterAgain();
  await phone.shows('MainCityView', 'boxRolling');
  await lookAndGoOn(phone, 'MainCityView');
  await phone.tap('MainCityView', 'boxRolling');
  await phone.tap('ActivityListDialog', 'main');
  world.change(player, () => player.grant(DIAMONDS, 1000));
  // Adds to a player's count of shopEvents as if he had done the work himself.
  const work = (who: typeof player, count: number) => world.change(who, () => tally(who, 'shopEvents', count));

  work(player, 8);
  await expect.poll(() => phone.reads(CONTEST, 'lbFirst')).toBe(`第一名 ${player.nickname}`);
  work(rival.player, 9);
  // The ranking is asked for again, so that the rival's 9 is in it before the name is read.
  await phone.tap(CONTEST, 'btnRefresh');
  await expect.poll(() => phone.reads(CONTEST, 'lbFirst')).toBe(`第一名 ${rival.player.nickname}`);
  // With 8 against 9 he needs 2 more, since 9 would only draw level and 10 puts him ahead.
  expect(await phone.reads(CONTEST, 'me.lbNote')).toBe('再得2分，往前挪1名');
  await phone.tap(CONTEST, 'steps.1');
  await expect.poll(() => player.count(MEAL_TICKET)).toBe(1);
  await lookAndGoOn(phone, CONTEST);

  await phone.tap(CONTEST, TURN);
  await phone.tap(CONTEST, 'btnOnce');
  await phone.dismiss('DrawnDialog', 'btnClose');
  expect(await phone.reads(CONTEST, 'lbTurns')).toBe('1次');

  await phone.tap(CONTEST, GIFT);
  await phone.tap(CONTEST, 'boxPage.2.list.0.btnBuy');
  await lookAndGoOn(phone, CONTEST);
  await phone.tap(CONTEST, DISCOUNT);
  // The seventh tab shows boxPage.3, so the number of a page can't be taken from its tab.
  await phone.tap(CONTEST, 'boxPage.3.btnBuy');
  await phone.tap('CommonBuyPackConfirmDialog', 'btnConfirm');
  await lookAndGoOn(phone, CONTEST);
  await expect.poll(() => phone.reads(CONTEST, 'lbNew')).toBe('150');

  await phone.tap(CONTEST, RANK);
  const today = await phone.reads(CONTEST, 'calendar.lbName');
  world.moveClock(24 * HOUR);
  // Given 20 seconds, as the open page has to notice the new day without being loaded again.
  await expect.poll(() => phone.reads(CONTEST, 'calendar.lbName'), { timeout: 20_000 }).not.toBe(today);
  expect(phone.faults).toEqual([]);
  expect(rival.phone.faults).toEqual([]);
});
