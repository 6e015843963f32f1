/*
 * Tests the three activities that come in runs, Flop, GlazedPagoda and Treasure, against their own
 * tables and a test server. The first two tests need no player: they measure the odds of the pools
 * and add up what tasks can earn. The others bring a player into a fresh run, mostly through
 * visit, and follow his tokens until they are spent, refused, outdated or turned into gold. Item
 * counts are chosen so that the sums at the end show exactly what was used.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test, vi } from 'vitest';
import { isHeld, type Pool } from '@/game/view/draw/drawRules';
import { expectOdds } from '@/game/view/draw/testing';
import { A_DAY, type TaskRef } from '@/game/view/dynamicActivity/activityRules';
import { flopPool, type freshFlop, PLACES } from '@/game/view/flop/flopRules';
import { freshPagoda, pagodaPool } from '@/game/view/glazedPagoda/pagodaRules';
import { treasurePool } from '@/game/view/treasure/treasureRules';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { lastRun, type Plan, plansOf } from '../activities';
import { useTestServer } from '../testing';

const city = useTestServer();
const { gm } = city;
const { Flop, GlazedPagoda, Treasure } = net.CmdEnumActivityType;
const LEVEL = 106;
const rich = () => 1000;

/**
 * The run is looked up by the server's clock, so it must be asked for again once that clock or the
 * activity has changed.
 */
const runOf = <Refs extends Plan['tables']>(plan: Plan<Refs>) => lastRun(plan, city.server.world.now);

/** Somebody who comes when the activity has just begun. */
async function visit<K extends net.CmdEnumActivityType>(type: K, items: Record<number, number>) {
  // The order matters: the run is started before its tokens are handed out, since tokens from an
  // earlier run may not count for it. The client returned is the one current after the player was
  // made.
  const player = await city.newPlayer();
  await gm('level', LEVEL);
  const plan = plansOf(type)[0]!;
  await gm('activity', plan.key);
  for (const id in items) await gm('item', id, items[id]);
  const { activityId, tables } = runOf(plan);
  return { count: player.count, activityId, tables, client: NetClient.it };
}

/**
 * One pool for each treasure plan, each pagoda floor and each flop deck. The floors have nothing
 * hung and the decks no card open, so every prize can still come.
 */
const pools = (): Pool[] => [
  ...plansOf(Treasure).map(plan => {
    // The pools are built from the same rules the screens use, with rich saying that 1000 of
    // everything is held.
    const { treasureConfigRef, treasureRef } = plan.tables;
    return treasurePool(runOf(plan), treasureConfigRef[0]!, treasureRef);
  }),
  ...plansOf(GlazedPagoda).flatMap(plan => {
    const tables = plan.tables;
    return tables.glazedPagodaCostRef.map(({ refId }) =>
      pagodaPool(runOf(plan), tables, { floor: refId, hung: 0 }, rich),
    );
  }),
  ...plansOf(Flop).flatMap(plan => {
    const tables = plan.tables;
    return tables.flopStageRef.map(({ refId }) => flopPool(runOf(plan), tables, { stageId: refId, cards: [] }, rich));
  }),
];

test('100000 draws from each pool come as its screen says, promises included', () => {
  for (const pool of pools()) {
    expectOdds(pool);
  }
});

test('who comes every day and does his tasks gets the main prize', () => {
  // A reward reads type_item_count, so the third part is the number of tokens. A daily task counts
  // once for each day: 2 tokens over 7 days make 14, while a task done once adds just its 2.
  const earned = (tasks: readonly TaskRef[], days: number) =>
    tasks.reduce((sum, task) => sum + Number(task.reward.split('_')[2]) * (task.resetType === A_DAY ? days : 1), 0);
  for (const { tables, runs } of plansOf(Flop)) {
    const { flopTaskRef, flopRewardRef } = tables;
    // One token turns one card, so there must be as many tokens as rewards.
    expect(earned(flopTaskRef, runs)).toBeGreaterThanOrEqual(flopRewardRef.length);
  }
  for (const { tables, runs } of plansOf(GlazedPagoda)) {
    const { glazedPagodaTaskRef, glazedPagodaCostRef } = tables;
    const needed = glazedPagodaCostRef.reduce((sum, { count }) => sum + count, 0);
    expect(earned(glazedPagodaTaskRef, runs)).toBeGreaterThanOrEqual(needed);
  }
  for (const { tables, runs } of plansOf(Treasure)) {
    const { treasureTaskRef, treasureConfigRef } = tables;
    // The extra runs are the free draws, one for each day.
    expect(earned(treasureTaskRef, runs) + runs).toBeGreaterThanOrEqual(treasureConfigRef[0]!.within);
  }
});

test('a deck gives each of its cards once, then the next one lies there; the last one stays open', async () => {
  // More tokens than there are cards, so a refusal below never comes from an empty pocket.
  const { client, activityId, tables, count } = await visit(Flop, { 203004: 90 });
  const { flopRewardRef, flopStageRef } = tables;
  // Without a place, all cards still covered in the deck are turned at once.
  const turn = (place?: number) => client.send(CmdCode.FlopTurn, { activityId, place });
  const stateNow = async () => {
    const { playerExtInfo } = await client.send(CmdCode.GetPlayerDynamicActivityInfo, { activityId });
    return JSON.parse(playerExtInfo) as typeof freshFlop;
  };
  await turn(5);
  // Place 5 lies open already, and 13 and -1 are no places of the deck. The state is read
  // afterwards to show that these tries changed nothing.
  for (const place of [5, 13, -1]) await expect(turn(place)).rejects.toThrow();
  expect((await stateNow()).cards).toMatchObject([{ place: 5 }]);
  await turn();
  expect(await stateNow()).toMatchObject({ stageId: 2, cards: [] });
  // Opens every further deck in one go. After the last there is no next one, so its cards stay
  // where they are.
  for (let deck = 2; deck <= flopStageRef.length; deck++) await turn();
  const { stageId, cards } = await stateNow();
  expect(stageId).toBe(flopStageRef.length);
  // The set drops repeated refIds, so its size shows that no reward came twice.
  expect(new Set(cards.map(({ refId }) => refId)).size).toBe(PLACES.length);
  await expect(turn()).rejects.toThrow();
  // Ninety less one token for each card: the refused turns cost nothing.
  expect(count(203004)).toBe(90 - flopRewardRef.length);
  // A reward with an instead counts as held by now, as all decks were opened.
  expect(isHeld(flopRewardRef.findLast(({ instead }) => instead)!, count)).toBe(true);
});

test('a floor shines when it has all sachets; who has the suits at the top gets something else', async () => {
  const { client, activityId, tables, count } = await visit(GlazedPagoda, { 200117: 12 });
  const { glazedPagodaCostRef, glazedPagodaFloorRef } = tables;
  // With all, as many sachets are hung as the floor still takes or the player has; otherwise just
  // one.
  const hang = (all: boolean) => client.send(CmdCode.GlazedPagodaHang, { activityId, all });
  const take = (refId: number) => client.send(CmdCode.GlazedPagodaTakeFloorReward, { activityId, refId });
  await hang(false);
  // One sachet does not fill the first floor, so its reward is still shut.
  await expect(take(1)).rejects.toThrow();
  await hang(true);
  expect((await take(1)).reward).toHaveLength(1);
  await expect(take(1)).rejects.toThrow();
  // As many as he has.
  await hang(true);
  expect(count(200117)).toBe(0);
  await expect(hang(true)).rejects.toThrow();
  const { reward, instead } = glazedPagodaFloorRef.at(-1)!;
  // Handing over everything in the top floor's reward beforehand forces the replacement named in
  // instead.
  for (const cell of reward.split(',')) await gm('item', cell.split('_')[1], 1);
  await gm('item', 200117, 200);
  // The first floor is full already and the second one begun, so each pass fills one floor. After
  // the top one there is nowhere left to hang anything.
  for (let floor = freshPagoda.floor + 1; floor <= glazedPagodaCostRef.length; floor++) await hang(true);
  await expect(hang(false)).rejects.toThrow();
  expect((await take(glazedPagodaCostRef.length)).reward).toMatchObject([
    { itemRefId: Number(instead!.split('_')[1]) },
  ]);
});

test('sachets left from the last pagoda call nobody to the next one', async () => {
  const { id, client, clientVO } = await city.newPlayer();
  const isCalled = async () => {
    const { redPoints } = await client.send(CmdCode.RedPointListByType, {
      types: [net.CmdRedPointType.GlazedPagodaRed],
    });
    return redPoints[0]!.show;
  };
  // Logs the same player in again. The red point is asked for after each login.
  const enter = () => client.send(CmdCode.PlayerLogin, { clientVO });
  await gm('level', LEVEL);
  await gm('activity', 'pagoda');
  await gm('item', 200117, 3);
  await enter();
  expect(await isCalled()).toBe(true);
  // Starting the activity a second time makes a new run, and the three sachets belong to the one
  // before.
  await gm('activity', 'pagoda');
  // Makes sure it is the same player; a newcomer without sachets would not be called either, and
  // the next check would prove nothing.
  expect((await enter()).player?.playerId).toBe(id);
  expect(await isCalled()).toBe(false);
});

test('treasures are told to who is there; draws of the day bring gifts, and nonsense buys nothing', async () => {
  const { FreeTreasure, TenTreasure } = net.TreasureCostType;
  const { client, count } = await visit(Treasure, { 100053: 40, 100002: 250 });
  // A client of his own keeps the neighbour connected beside the first player, whose client would
  // otherwise be shared.
  const neighbour = await city.newPlayer({}, new NetClient());
  await neighbour.gm('level', LEVEL);
  const heard: string[] = [];
  neighbour.client.on(CmdCode.TreasureShowBc, heard, ({ showInfo }) =>
    heard.push(...showInfo.map(({ playerName }) => playerName)),
  );
  // The news goes to those who have entered, so this must come before the draws.
  await neighbour.client.send(CmdCode.TreasureEnter);
  await client.send(CmdCode.Treasure, { costType: FreeTreasure });
  await expect(client.send(CmdCode.Treasure, { costType: FreeTreasure })).rejects.toThrow();
  // One draw is not enough for the first gift of the day; after 41 the same request succeeds.
  await expect(client.send(CmdCode.TreasureDailyReward, { refId: 1 })).rejects.toThrow();
  const fields: number[] = [];
  for (let i = 0; i < 4; i++) fields.push((await client.send(CmdCode.Treasure, { costType: TenTreasure })).index);
  expect(fields).toContain(2);
  // The news reaches the neighbour's connection in its own time, so the test waits for it.
  await vi.waitFor(() => expect(heard.length).toBeGreaterThan(0));
  const { countDaily, showInfo, indexInfo, nextFreeTime } = await client.send(CmdCode.TreasureInfo);
  // One free draw and four times ten make 41, and the next free one is a full day away.
  expect([countDaily, nextFreeTime]).toEqual([41, city.server.world.now + TimerUtils.oneDayMilliseconds]);
  expect(showInfo.length).toBeGreaterThan(0);
  // The suits are his: their field holds something else for him now.
  expect(indexInfo.find(({ index }) => index === 2)!.count).toBe(1200);
  await client.send(CmdCode.TreasureDailyReward, { refId: 1 });
  expect((await client.send(CmdCode.TreasureInfo)).rewardList).toEqual([1]);
  for (const wrong of [-1, 0, 101]) await expect(client.send(CmdCode.TreasureBuy, { count: wrong })).rejects.toThrow();
  await client.send(CmdCode.TreasureBuy, { count: 2 });
  // The 40 tokens went into the four draws of ten, so just the 2 bought now are left: the wrong
  // counts brought nothing.
  expect(count(100053)).toBe(2);
  await gm('days', 1);
  expect((await client.send(CmdCode.TreasureInfo)).rewardList).toEqual([]);
});

test('tokens that nothing takes any more are worth gold: earned and not claimed, or left over', async () => {
  const { client, count } = await visit(Flop, { 203004: 5 });
  // Eight days lead past the end of the run, when tokens are exchanged and the mail is sent.
  await gm('days', 8);
  const { email } = await client.send(CmdCode.EmailList);
  const { attachment } = email.find(({ title }) => title === '空花瓶的奖励')!;
  // Two entries, one for tokens left over and one for those earned but not claimed. Sorting makes
  // their order in the mail unimportant.
  expect(attachment.split(',').toSorted()).toEqual(['1_100005_200', '1_100005_80']);
  expect(count(203004)).toBe(0);
  const firstWeek = email.find(({ title }) => title === '小城第一周的奖励')!;
  expect(firstWeek.attachment).toContain('1_100005_40');
  expect(firstWeek.attachment).not.toContain('_100054_');
});
