/*
 * Checks the daily draw of blessing sticks: who may draw and how often, how long a blessing pays,
 * and that the tables and the choice of sticks fit what a player can still do. Counted deeds are
 * made directly with `tally` inside a world change, since blessings pay on what is counted. Draws
 * sent without waiting are those expected to be refused.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { BlessRefMgr, BlessStickRefMgr } from '@/data/ref/BlessRefMgr';
import { NetClient } from '@/qj/net/NetClient';
import { tally } from '../stats';
import { tips, useTestServer } from '../testing';

const DIAMONDS = 100002;
const city = useTestServer();
const { gm } = city;
const client = NetClient.it;
const draw = (question: number) => client.send(CmdCode.BlessLotteryDraw, { question });

test('each question is answered once a day, and its blessing helps with what it names', async () => {
  const player = await city.newPlayer();
  // Refused because the function is not open yet. Question 4 and the second draw for question 1
  // are refused below, and the three messages are compared in this order at the end.
  draw(1);
  await gm('reach', eOpenRefId.blessLottery);
  draw(4);
  const stick = (await draw(1)).stick!;
  draw(1);
  await draw(2);
  await draw(3);
  const { question, blessRefId } = BlessStickRefMgr.it.getStickRefById(stick.stickRefId)!;
  const { stat, times, reward } = BlessRefMgr.it.getBlessRefById(blessRefId)!;
  expect(question).toBe(1);
  const before = player.count(DIAMONDS);
  const act = (count: number) =>
    city.server.world.change(player.saved, () => tally(player.saved, stat as Parameters<typeof tally>[1], count));
  act(1);
  // More deeds than the blessing has left in a single step: it may pay only up to `times`, and the
  // deed after that nothing.
  act(times + 5);
  act(1);
  // The third part of the reward cell is the amount for one deed.
  const each = Number(reward.split('_')[2]);
  expect(player.count(DIAMONDS) - before).toBe(each * times);
  expect((await client.send(CmdCode.BlessLotteryInfo)).stick.map(({ left }) => left > 0)).toEqual([false, true, true]);
  await gm('days', 1);
  expect((await client.send(CmdCode.BlessLotteryInfo)).stick).toEqual([]);
  expect((await draw(1)).stick!.left).toBeGreaterThan(0);
  expect(tips).toEqual(['角色等级达到100级开启', '操作无效，请重试', '这一问今天问过了，明天再来']);
});

test('there are sixty-six sticks, and each favours something that is counted', () => {
  const sticks = [1, 2, 3].flatMap(question => BlessStickRefMgr.it.getSticksFor(question));
  expect(sticks).toHaveLength(66);
  // Lists the sticks whose blessing is not in the table, so a failure names them.
  expect(sticks.filter(({ blessRefId }) => !BlessRefMgr.it.getBlessRefById(blessRefId))).toEqual([]);
});

test('no stick favours what is over for today', async () => {
  const SHOP = 1;
  const { saved } = await city.newPlayer({ [Item.DOLLAR]: 1e9 });
  await gm('reach', eOpenRefId.spokesman);
  await client.send(CmdCode.UnlockIndustry, { buildingRefId: SHOP });
  const change = (task: () => void) => city.server.world.change(saved, task);
  // Uses up two things beforehand: the worship of today, and the hiring of workers, by a best
  // count far above what the shop has.
  change(() => {
    tally(saved, 'worships');
    // Since he had it rebuilt, it hires only those again who were counted.
    saved.industries[SHOP]!.best.workers = 1e6;
  });
  const favoured = new Set<string>();
  // The choice is random, so 180 draws are made. The sticks are cleared before each round because
  // a question can be asked only once a day.
  for (let i = 0; i < 60; i++) {
    change(() => {
      saved.blessings.sticks = {};
    });
    for (const question of [1, 2, 3]) {
      const { stickRefId } = (await draw(question)).stick!;
      favoured.add(BlessRefMgr.it.getBlessRefById(BlessStickRefMgr.it.getStickRefById(stickRefId)!.blessRefId)!.stat);
    }
  }
  // Shows that blessings are collected at all; otherwise the check for the absent ones would also
  // pass on an empty set.
  expect(favoured).toContain('celebrations');
  expect(['worships', 'guildBuilds', 'workersHired'].filter(stat => favoured.has(stat))).toEqual([]);
});
