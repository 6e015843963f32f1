/*
 * Takes one partner through levels, a star, training and a rebuild that returns the cost, then
 * looks at the next partner's screen. Only the starting goods are granted directly; the rest is
 * done by taps and checked in the player's own record. Money is counted before the first level is
 * bought, since the rebuild is measured against it.
 */
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { fragmentOf } from '@/game/view/talent/talentGrowth';
import { useGame } from './useGame';

const game = useGame();

const { DOLLAR } = eCURRENCY_INITIAL_TYPE;
const PEN = 200069;
const CHEF = 300016;
const GOODS = { [DOLLAR]: 1_000_000, [PEN]: 50, [fragmentOf(CHEF)]: 10 };
const ONE = 'TalentBattleView';

test('a partner is raised, wins a star, is trained, and gives everything back', async () => {
  const { phone, world, player: me } = await game.newPlayer();
  world.change(me, () => {
    Object.assign(me, { level: 30 });
    // Object keys come back as strings, so the item ids are made numbers again.
    for (const [item, count] of Object.entries(GOODS)) me.grant(Number(item), count);
  });
  await phone.comeBack();
  // The level gifts and whatever else the city tells.
  await phone.tapAsideTo('MainCityView');
  // Looked up anew at each call, so that a poll sees the present state and not an early one.
  const chef = () => me.talents[CHEF];
  await phone.tap('MainCityView', 'boxBar.0');
  await phone.tap('TalentInfoView', 'list.0');
  expect(await phone.reads(ONE, 'titleName')).toBe('裴惊鸿');

  const money = me.count(DOLLAR);
  await phone.tap(ONE, 'checkTen');
  await phone.tap(ONE, 'btnLevelUp');
  await expect.poll(() => chef()?.level).toBe(11);
  await phone.tap(ONE, 'listTag.2');
  // Each step is awaited before the next tap, and the dialog of success comes after the fifth.
  for (let step = 1; step <= 5; step++) {
    await phone.tap('TalentFurtherDialog', 'btnGrow');
    await expect.poll(() => chef()?.starRefId).toBe(step);
  }
  await phone.sees('TalentFurtherSucDialog');
  await phone.tapAside();
  await phone.tap('TalentFurtherDialog', 'btnClose');

  await phone.tap(ONE, 'listTag.3');
  await phone.tap('TalentTrainingDialog', 'list.0.btnUse');
  await phone.tap('TalentTrainingUseItemDialog', 'btnUse');
  await expect.poll(() => me.count(PEN)).toBeLessThan(GOODS[PEN]!);
  await phone.tap('TalentTrainingDialog', 'btnClose');

  await phone.tap(ONE, 'btnRebuild');
  await phone.tap('TalentRebuildDialog', 'btnConfirm');
  await phone.tap('CommonAlertDialog', 'btnConfirm');
  // The level falls back to 1 and the spendings are emptied, but the star stays: starRefId is
  // still 5. That is why the fragments are left out of the sums compared next.
  await expect.poll(() => chef()).toMatchObject({ level: 1, starRefId: 5, spent: {} });
  expect([me.count(DOLLAR), me.count(PEN)]).toEqual([money, GOODS[PEN]]);

  // The next one is raised by as many levels.
  await phone.tap(ONE, 'btnClose');
  await phone.tap('TalentInfoView', 'list.1');
  // From 1 to 11 is ten levels, so the tick set for the first partner still holds after his view
  // was closed.
  expect(await phone.reads(ONE, 'lbLevel')).toBe('1级 › 11级');
  expect(phone.faults).toEqual([]);
});
