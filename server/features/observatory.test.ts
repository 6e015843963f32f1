/*
 * Plays the observatory activity through its commands: stages run for tickets, divination for
 * buffs, and feasts shared with residents. Each test calls visit, which makes a player, raises his
 * level and starts the activity if none is there yet. Where chance or the clock decides, the tests
 * set the state themselves or move the time on.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test } from 'vitest';
import { eGetWayType } from '@/data/constants';
import { startLook } from '@/game/view/dress/dressRules';
import type { ObservatoryState } from '@/game/view/observatory/observatoryRules';
import { NetClient } from '@/qj/net/NetClient';
import { STAR_SUITS } from '../../ref/clothes/feastSuits';
import { PIECES } from '../../ref/clothes/wardrobe';
import { activitiesOf } from '../activities';
import { statesOf } from '../activities/state';
import { settle } from '../residents';
import { tips, useTestServer } from '../testing';

const TICKETS = 100095;
const GLINTS = 100096;
const LEVEL = 106;
/**
 * The ids of the pieces of the first suit listed for Observatory1; owning them lets a player host
 * a feast.
 */
const SUIT = PIECES.filter(({ suit }) => suit === STAR_SUITS[eGetWayType.Observatory1]![0]).map(({ id }) => id);

const city = useTestServer();
const { gm } = city;
const client = NetClient.it;

async function visit(items = {}) {
  const player = await city.newPlayer({ [TICKETS]: 40, ...items });
  await gm('level', LEVEL);
  const find = () => activitiesOf(player.saved, net.CmdEnumActivityType.observatory)[0];
  if (!find()) await gm('activity', 'observatory-1');
  const { activityId } = find()!;
  // By default one run in the look a player starts with; an empty look asks to repeat a stage
  // already passed.
  const stage = (refId: number, clothingRefId = startLook(false), count = 1) =>
    client.send(CmdCode.ObservatoryStage, { activityId, refId, clothingRefId, count });
  const state = () => statesOf(player.saved)[activityId] as unknown as ObservatoryState;
  return { player, activityId, stage, state };
}

test('stages are passed one after another, and known ones run again in better clothes', async () => {
  const { player, activityId, stage, state } = await visit({ [SUIT[0]!]: 0 });
  stage(2);
  // Refused, as stage 1 has not been passed and there is nothing to repeat.
  stage(1, []);
  // The player owns 0 of this piece, so he cannot wear it.
  stage(1, [SUIT[0]!]);
  await stage(1);
  await stage(2);
  const { run } = await stage(1, [], 10);
  expect(run).toHaveLength(10);
  // Ten repeats at once were accepted above, eleven are not; in a chosen look even two are
  // refused.
  stage(1, [], 11);
  stage(1, startLook(false), 2);
  // 1 + 1 + 10 runs at one ticket each leave 40 - 12 = 28; the refused ones cost nothing.
  expect(player.count(TICKETS)).toBe(28);
  const stars = state().stages[1]! + state().stages[2]!;
  expect(stars).toBeGreaterThanOrEqual(2);
  for (const table of ['observatoryStageRef', 'observatoryStarRef']) {
    client.send(CmdCode.ObservatoryClaim, { activityId, table, refId: 7 });
  }
  await gm('days', 7);
  // An awaited refusal rejects, and without the catch the test would end here.
  await stage(1).catch(() => {});
  expect(tips).toEqual([
    '先走完前一关吧',
    '先走完前一关吧',
    '道具不足',
    '操作无效，请重试',
    '操作无效，请重试',
    '操作无效，请重试',
    '未达到领取条件',
    '活动已结束',
  ]);
});

test('what the stars give is felt on the next stage, once', async () => {
  const { player, activityId, stage, state } = await visit();
  const plain = (await stage(1)).run[0]!;
  // Below 3, so that the later run with buffs can still do better.
  expect(plain.star).toBeLessThan(3);
  for (let i = 0; i < 5; i++) {
    const { buffRefId, reward } = await client.send(CmdCode.ObservatoryDivine, { activityId });
    expect([buffRefId === 0 || state().buffs.includes(buffRefId), reward.length]).toEqual([true, 1]);
  }
  client.send(CmdCode.ObservatoryDivine, { activityId });
  // Divination goes by chance, so the buffs are set by hand, in place of whatever it gave.
  city.server.world.change(player.saved, () => {
    state().buffs = [1, 2, 3];
  });
  // Without dressing up only what falls is more: the others wait.
  const again = (await stage(1, [])).run[0]!;
  expect(state().buffs).toEqual([2, 3]);
  // The buff that was used up adds a fifth, rounded down: 7 would become floor(8.4) = 8.
  expect(again.reward[0]!.count).toBe(Math.floor(plain.reward[0]!.count * 1.2));
  expect((await stage(1)).run[0]!.star).toBeGreaterThan(plain.star);
  expect(state().buffs).toEqual([]);
  expect(tips).toEqual(['今天占完了，星星也要歇歇']);
});

test('who has the suit gives a feast, to which others come for a present', async () => {
  settle(city.server.world, 40);
  const { activityId } = await visit();
  const host = () => client.send(CmdCode.ObservatoryFeastHost, { activityId });
  const list = async () => (await client.send(CmdCode.ObservatoryFeastList, { activityId })).feast;
  // Refused, as the suit is not owned yet.
  host();
  const theirs = await list();
  expect(theirs.map(({ canReward }) => canReward)).toEqual([true, true]);
  const join = (feastId: number) => client.send(CmdCode.ObservatoryFeastJoin, { activityId, feastId });
  const { feast, reward } = await join(theirs[0]!.feastId);
  expect([feast!.canReward, reward.some(({ itemRefId }) => itemRefId === GLINTS)]).toEqual([false, true]);
  join(theirs[0]!.feastId);
  for (const piece of SUIT) await gm('item', piece, 1);
  const own = (await host()).feast!;
  host();
  join(own.feastId);
  // After this step 14 guests have come; after the second one the feast is gone from the list.
  await gm('clock', 60);
  const later = (await list()).find(({ feastId }) => feastId === own.feastId)!;
  expect(later.guest.length).toBe(14);
  await gm('clock', 60);
  expect((await list()).map(({ feastId }) => feastId)).not.toContain(own.feastId);
  expect(tips).toEqual(['集齐一套活动衣裳，就能请客', '已领取奖励', '已领取奖励', '已领取奖励']);
});
