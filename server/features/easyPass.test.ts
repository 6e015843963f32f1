/*
 * Walks through the pass from the client's side: tasks give experience, experience gives levels,
 * and levels give rewards on a base and a bought side. Further tests cover the end of a season,
 * experience left unclaimed overnight and a season that returns. One test reads the plans alone
 * and checks that their prices can be met. Refused calls are left unawaited where their outcome
 * shows in tips or in an unchanged balance.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test } from 'vitest';
import { eOpenRefId } from '@/data/constants';
import { LEVEL_EXP, PASS_EXP } from '@/game/view/easyPass/easyPassRules';
import { NetClient } from '@/qj/net/NetClient';
import { plansOf } from '../activities';
import { tips, useTestServer } from '../testing';

const BADGES = 204001;
const DIAMONDS = 100002;
const FRAME = 1700022;
const PASS = 401;
const DAYS = 28;

const city = useTestServer();
const { gm } = city;
const client = NetClient.it;
const take = (level?: number) => client.send(CmdCode.EasyPassTakeLevelReward, { level });
const info = () => client.send(CmdCode.EasyPassInfo);
const letters = async () => (await client.send(CmdCode.EmailList)).email;

test('tasks lead along the road, and who buys the pass gets what lies behind him', async () => {
  const player = await city.newPlayer();
  // Sent before the pass is open to this player, which accounts for the first of the expected
  // tips.
  take();
  await gm('activity', 'pass-garden');
  await gm('reach', eOpenRefId.easyPass);
  await gm('item', DIAMONDS, 1);
  expect((await client.send(CmdCode.EasyPassTakeTaskReward, {})).reward).toHaveLength(1);
  expect(player.count(PASS_EXP)).toBe(200);
  // With the 200 from the task this makes two full levels and a bit, and since counting starts at
  // level 1 the player stands at level 3.
  await gm('item', PASS_EXP, 2 * LEVEL_EXP);
  // Level 1 is claimed by number and then refused; the call without a level collects 2 and 3, and
  // repeating it is refused as well.
  await take(1);
  take(1);
  await take();
  take();
  expect(await info()).toMatchObject({ level: 3, receivedBaseReward: [1, 2, 3], receivedAdvancedReward: [] });
  expect(tips).toEqual(['角色等级达到106级开启', '未达到领取条件', '未达到领取条件']);

  // Paying collects the advanced side for the levels already reached, with no further request.
  await gm('pay', PASS);
  expect(await info()).toMatchObject({ buyAdvancedReward: true, receivedAdvancedReward: [1, 2, 3] });
  gm('pay', PASS);
  await gm('item', DIAMONDS, 240);
  const held = player.count(DIAMONDS);
  // A negative count must neither pay out diamonds nor lower the level: the balance below falls by
  // exactly the 240 of the two levels bought next.
  client.send(CmdCode.EasyPassBuyLevel, { count: -1 });
  await client.send(CmdCode.EasyPassBuyLevel, { count: 2 });
  expect([player.count(DIAMONDS), (await info()).level]).toEqual([held - 240, 5]);
  // What was earned towards the next level stays.
  expect(player.count(PASS_EXP)).toBe(200 + 4 * LEVEL_EXP);
});

test('the badges of a season buy both of its suits', () => {
  const plans = plansOf(net.CmdEnumActivityType.EasyPassActivity);
  // Adds up the badges in reward or cost cells: a cell with 1_204001_30 counts 30, and one without
  // badges counts 0.
  const countIn = (cells: string[]) =>
    cells.reduce((sum, cell) => sum + Number(cell.match(`1_${BADGES}_(\\d+)`)?.[1] ?? 0), 0);
  for (const { tables } of plans) {
    const suits = tables.easyPassExchangeRef.filter(({ reward }) => reward.startsWith('20_'));
    // Only the base side is summed, so both suits must be within reach of a player who never pays.
    const earned = countIn(tables.easyPassBaseRef.map(({ reward }) => reward));
    expect(suits).toHaveLength(2);
    expect(countIn(suits.map(({ cost }) => cost))).toBeLessThanOrEqual(earned);
  }
});

test('a season that is over sends what was left, and the next one begins at its first level', async () => {
  const player = await city.newPlayer();
  await gm('reach', eOpenRefId.easyPass);
  await gm('activity', 'pass-boat');
  await gm('item', PASS_EXP, 2 * LEVEL_EXP);
  await client.send(CmdCode.EasyPassTakeTaskReward, {});
  // Carries the clock past the end of the season, with level rewards still unclaimed.
  await gm('days', DAYS);
  const letter = (await letters()).find(({ title }) => title === '借来的船的奖励')!;
  expect(letter.content).toContain('船还了');
  // Experience must not come back by letter, or it would lift the player in the season that
  // follows.
  expect(letter.attachment).not.toContain(`_${PASS_EXP}_`);
  expect(await info()).toMatchObject({ level: 1, exp: 0, receivedBaseReward: [] });
  expect(player.count(BADGES)).toBe(0);
});

test('experience that nobody claimed counts the next day, and cannot wait for another season', async () => {
  const player = await city.newPlayer();
  await gm('reach', eOpenRefId.easyPass);
  await gm('activity', 'pass-boat');
  await gm('item', DIAMONDS, 1);
  // The task was fulfilled but not claimed; its 200 must be on the account after the change of
  // day, and no letter may hold them.
  await gm('days', 1);
  await info();
  expect(player.count(PASS_EXP)).toBe(200);
  expect((await letters()).filter(({ attachment }) => attachment?.includes(`_${PASS_EXP}_`))).toEqual([]);
});

test('the bought side holds a frame to wear, and no second one when the season comes round again', async () => {
  const player = await city.newPlayer();
  await gm('reach', eOpenRefId.easyPass);
  for (const season of [1, 2]) {
    await gm('activity', 'pass-garden');
    await gm('item', PASS_EXP, 30 * LEVEL_EXP);
    await gm('pay', PASS);
    // The season is part of the compared pair so that a failure shows which round it happened in.
    expect([season, player.count(FRAME)]).toEqual([season, 1]);
  }
  const playerPersonality = { type: net.CmdPlayerPersonalityType.avatarFrame, refId: FRAME };
  await client.send(CmdCode.ChangePlayerPersonality, { playerPersonality });
  expect(player.saved.playerPersonality).toContainEqual(playerPersonality);
});
