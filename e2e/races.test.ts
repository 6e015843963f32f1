/*
 * Follows a race of towns from its second day to the payment: the player gathers charm, claims a
 * stage, stands first, and fetches the prize for his place. The world's clock is moved twice
 * instead of waiting, first into the run and then on to where the prize can be claimed.
 */
import { nextRun, PLANS } from '@server/activities';
import { tally } from '@server/stats';
import { expect, test } from 'vitest';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { useGame } from './useGame';

const game = useGame();

const RACE = 'KFChallengeRankDetailView';
const DIAMONDS = 100002;

test('a player runs for his town, overtakes others, and is rewarded for stages and places', async () => {
  const { phone, world, player: me } = await game.newPlayer();
  world.change(me, () => {
    const settled = { level: 116, sevenDays: [1, 2, 3, 4, 5, 6, 7] };
    Object.assign(me, settled);
  });
  const plan = PLANS.find(({ key }) => key === 'towns-charm')!;
  const { startTime } = nextRun(plan, world.now);
  const DAY = TimerUtils.oneDayMilliseconds;
  // The clock is moved by a distance, not to a time, so the present is subtracted: it lands one
  // day after the start.
  world.moveClock(startTime + DAY - world.now);
  await phone.comeBack();
  await phone.tap('MainCityView', 'boxEntries.冲榜');
  await phone.tap('DyRankActivityNewView', 'panel.九城送花');
  await phone.sees(RACE);
  // Booked directly instead of being earned by gifts; it is enough for the second stage, as the
  // list counts from 0.
  world.change(me, () => tally(me, 'charmGiven', 5000));
  await phone.tap(RACE, 'btnStage');
  await phone.tap('KFChallengeRankStageRewardView', 'list.1.btnClaim');
  await expect.poll(() => me.count(DIAMONDS)).toBeGreaterThan(0);
  await phone.tap('KFChallengeRankStageRewardView', 'btnClose');
  await phone.tap(RACE, 'tab.1');
  await expect.poll(() => phone.reads(RACE, 'self.lbMine'), { timeout: 30_000 }).toBe('第 1 名');
  await phone.tap(RACE, 'list.1');
  await phone.tap('KFChallengeRankServerView', 'btnClose');

  // Counted after the stage was claimed, so that its diamonds can't pass for those of the place,
  // which must be more than 400.
  const held = me.count(DIAMONDS);
  world.moveClock(2 * DAY);
  await expect.poll(() => phone.reads(RACE, 'btnGo'), { timeout: 30_000 }).toBe('领取');
  await phone.tap(RACE, 'btnGo');
  await phone.sees('ItemRewardDialog');
  expect(me.count(DIAMONDS)).toBeGreaterThan(held + 400);
  expect(phone.faults).toEqual([]);
});
