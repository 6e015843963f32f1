/*
 * Tests the proxy against a test server whose world can also be changed directly, with one player
 * on the default client and others on clients of their own. The helper friends comes first in the
 * tests that send requests: it makes both players, joins them, registers the proxy and loads the
 * activities. Time is the city's clock, which is moved forward by hand to get past pauses, so no
 * test waits for real hours.
 */
import { CmdCode, net } from '@gen/net';
import { lastRun, nextRun, PLANS } from '@server/activities';
import { postOf } from '@server/collectWord/post';
import type { Player } from '@server/Player';
import { isResident, settle } from '@server/residents';
import { tally } from '@server/stats';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { askOrder } from './askOrder';
import { CollectWordProxy } from './CollectWordProxy';
import type { ExchangeRef } from './CollectWordRefMgr';
import { wordsOf } from './collectWordRules';

const { Type_Direct_Give, Type_Apply_Give, Type_Swap_Give } = net.CmdCollectWordGiveType;
const { Type_Direct_Ask, Type_Swap_Ask } = net.CmdCollectWordAskType;
const { Type_Give, Type_Refuse } = net.CmdCollectWordApplyType;
const HOUR = 3600_000;
const city = useTestServer();
let re: CollectWordProxy;
const plan = PLANS.find(({ key }) => key === 'words-snow')!;
const words = wordsOf(plan.tables.collectWordExchangeRef![0] as { cost: string });
/**
 * The first two words of the plan's first sentence; two are needed so that a word given back
 * differs from the one received.
 */
const [lamp, gift] = words as [number, number];
let id = '';

const befriend = (one: Player, other: Player) =>
  city.server.world.change(one, () => {
    // Friendship is kept on both sides, so each one's list gets the other's id.
    one.friends.push(other.playerId);
    city.server.world.players.get(one.playerId)!.other(other.playerId)!.friends.push(one.playerId);
  });

/** Two friends of level 106 in the days in which words are collected; the first one sits at this client. */
async function friends(mine: Record<number, number>, theirs: Record<number, number> = {}) {
  // The other player needs a client of his own, because the proxy speaks through the default one.
  const other = await city.newPlayer(theirs, new NetClient());
  const me = await city.newPlayer(mine);
  for (const { saved } of [me, other]) city.server.world.change(saved, () => Object.assign(saved, { level: 106 }));
  befriend(me.saved, other.saved);
  re = AppFacade.it.registerProxy(CollectWordProxy);
  // The proxy finds neither tables nor the player's state before the activities are loaded.
  await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
  return { me, other };
}

beforeAll(() => {
  const models: ProxyClass[] = [ExpireTimerProxy, DynamicActivityProxy, ItemProxy, CollectWordProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
  ({ re } = CollectWordProxy);
});
beforeEach(() => {
  // Client and server must read the same clock, or the pauses reckoned by getAskEnd would not
  // match the server's.
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.clock.now);
  vi.spyOn(UIHelper, 'showTips').mockReturnValue();
  // One hour into a run, so that the activity is going and lastRun finds that same run.
  city.clock.now = nextRun(plan, city.clock.now).startTime + HOUR;
  id = lastRun(plan, city.clock.now).activityId;
});

test('a friend is asked, gives, and gets a word back; each favour is returned once', async () => {
  const { me, other } = await friends({ [gift]: 1 }, { [lamp]: 1 });
  await re.sendCollectWordAsk(id, other.id, lamp, Type_Direct_Ask);
  expect(re.isAskRunning(id, other.id, lamp)).toBe(true);
  await expect(re.sendCollectWordAsk(id, other.id, lamp, Type_Direct_Ask)).rejects.toThrow();
  expect(tips).toEqual(['刚问过他，过一阵子再问吧']);

  // He was away meanwhile: the request has waited.
  await city.restart();
  const { applies } = await other.client.send(CmdCode.CollectWordApplyInfo, { activityId: id });
  expect(applies).toMatchObject([{ fromId: me.id, itemId: lamp }]);
  const answer = { activityId: id, targetId: me.id, itemId: lamp, type: Type_Apply_Give, uid: applies[0]!.applyUid };
  await other.client.send(CmdCode.CollectWordGive, answer);
  await expect(other.client.send(CmdCode.CollectWordGive, answer)).rejects.toThrow();
  expect([me.count(lamp), other.count(lamp)]).toEqual([1, 0]);

  await re.sendCollectWordApplyInfo(id);
  await re.sendCollectWordSwapLog(id);
  const [swap] = re.getSwapLogs(id);
  expect(re.getSwapLogUids(id)).toEqual([swap!.uid]);
  await re.sendCollectWordGive(id, other.id, gift, Type_Swap_Give, swap!.uid);
  // The player still holds the lamp, so it is the used record that is refused and not a lack of
  // the word.
  await expect(re.sendCollectWordGive(id, other.id, lamp, Type_Swap_Give, swap!.uid)).rejects.toThrow();
  expect([me.count(gift), other.count(gift), me.count(lamp)]).toEqual([0, 1, 1]);
  re.removeSwapLogUids(id);
  // Asked again, so that the empty list comes from the server's reply and not from the set that
  // was cleared here.
  await re.sendCollectWordApplyInfo(id);
  expect(re.getSwapLogUids(id)).toEqual([]);
});

test('nobody gives what he has not, to strangers, or what is no word; nobody answers for others', async () => {
  const { me, other } = await friends({ [lamp]: 1 }, { [lamp]: 1 });
  const stranger = await city.newPlayer({}, new NetClient());
  // In turn: a word not held, a stranger, oneself, an item that is no word, a request that was not
  // made, a word the friend lacks, and a record that does not exist.
  const refused = [
    re.sendCollectWordGive(id, other.id, gift, Type_Direct_Give),
    re.sendCollectWordGive(id, stranger.id, lamp, Type_Direct_Give),
    re.sendCollectWordGive(id, me.id, lamp, Type_Direct_Give),
    re.sendCollectWordGive(id, other.id, 100002, Type_Direct_Give),
    re.sendCollectWordGive(id, stranger.id, lamp, Type_Apply_Give, 1),
    re.sendCollectWordAsk(id, other.id, gift, Type_Direct_Ask),
    re.sendCollectWordAsk(id, other.id, lamp, Type_Swap_Ask, 1),
  ];
  for (const { status } of await Promise.allSettled(refused)) expect(status).toBe('rejected');
  expect([me.count(lamp), other.count(lamp)]).toEqual([1, 1]);
});

test('a neighbour gives what he has twice, and his last one to whom he owes a word', async () => {
  const { me } = await friends({ [gift]: 1 });
  const { world } = city.server;
  settle(world, 1);
  const neighbour = [...world.players.values()].find(isResident)!;
  befriend(me.saved, neighbour);
  const activity = lastRun(plan, city.clock.now);
  const drawer = (count: number) => world.change(neighbour, () => Object.assign(neighbour.items, { [lamp]: count }));
  const ask = async () => {
    // Five hours get past the pause after the previous request; two more pass before the
    // neighbours run their errands and answer.
    city.clock.now += 5 * HOUR;
    await re.sendCollectWordAsk(id, neighbour.playerId, lamp, Type_Direct_Ask);
    city.clock.now += 2 * HOUR;
    world.runErrands();
    return postOf(neighbour, activity).requests.at(-1)!.state;
  };
  drawer(1);
  expect(await ask()).toBe(Type_Refuse);
  // The refusal comes as a push, so the answer can arrive a moment after the errands are run.
  await vi.waitFor(() => expect(re.getAnswer(id, neighbour.playerId, lamp)).toBeTruthy());
  drawer(2);
  expect(await ask()).toBe(Type_Give);
  const { thanks } = await re.sendCollectWordGive(id, neighbour.playerId, gift, Type_Direct_Give);
  expect(thanks).toBeTruthy();
  // One lamp is the count at which he refused before; now that he has been given a word, he parts
  // with it. That makes two lamps for the player, one from each request that was granted.
  drawer(1);
  expect(await ask()).toBe(Type_Give);
  expect(me.count(lamp)).toBe(2);
});

test('the word of the day belongs to a sentence that can still be exchanged', async () => {
  const { me } = await friends({});
  const [done, next] = re.getRefMgr(id).getExchangeRefs() as [ExchangeRef, ExchangeRef];
  for (let i = 0; i < done.count; i++) {
    for (const word of wordsOf(done)) await me.gm('item', word, 1);
    await re.sendCollectWordExchange(id, done.refId);
  }
  // The used-up sentence is left lacking its first word and the next one its first two, so the
  // used-up one would be nearer if its limit were not looked at.
  const [spare, held] = [wordsOf(done).slice(1), wordsOf(next).slice(2)];
  for (const word of [...spare, ...held]) await me.gm('item', word, 1);
  const [word] = await re.sendCollectWordPresent(id);
  expect(wordsOf(next)).toContain(word!.itemRefId);
});

test('words lie on the way of whoever is busy, one comes each day, and a whole sentence is exchanged as often as it may', async () => {
  const { me } = await friends(Object.fromEntries(words.map(word => [word, 3])));
  // Counts the items with ids from 215000 to 215999, because the test does not fix which word is
  // found.
  const held = () =>
    Object.entries(me.saved.items).reduce((sum, [item, n]) => sum + (+item >= 215000 && +item < 216000 ? n : 0), 0);
  const before = held();
  // Three wins together bring one word, not three.
  for (let i = 0; i < 3; i++) city.server.world.change(me.saved, () => tally(me.saved, 'arenaWins'));
  expect(held()).toBe(before + 1);
  await re.sendCollectWordPresent(id);
  await expect(re.sendCollectWordPresent(id)).rejects.toThrow();
  expect(held()).toBe(before + 2);

  const [row] = re.getRefMgr(id).getExchangeRefs();
  await re.sendCollectWordExchange(id, row!.refId);
  expect(re.getLeft(id, row!)).toBe(1);
  await re.sendCollectWordTips(id, row!.refId, true);
  expect(re.getCollectWordVO(id)!.getExchangeInfo(row!.refId)).toEqual({ count: 1, notTips: true });
  await re.sendCollectWordExchange(id, row!.refId);
  // Three of each word were handed out, so after two exchanges there is enough for a third; it is
  // the limit of 2 that refuses it.
  await expect(re.sendCollectWordExchange(id, row!.refId)).rejects.toThrow();
});

test('who can be asked comes first, then who was asked just now, then who has none', () => {
  const one = (targetId: number, haveCount: number, online: boolean) => ({ targetId, haveCount, online });
  const targets = [one(1, 0, true), one(2, 1, false), one(3, 1, true), one(4, 2, true), one(5, 1, true)];
  // A pause that ends right now still runs.
  const order = askOrder(targets, targetId => (targetId === 5 ? city.clock.now : 0));
  // 3, 4 and 2 can be asked: 2 is offline and goes behind, and 4 gains nothing from its second
  // word, since ids decide between 3 and 4. For 5 the pause is not over yet, and 1 has no word, so
  // being online does not help it.
  expect(order.map(({ targetId }) => targetId)).toEqual([3, 4, 2, 5, 1]);
});
