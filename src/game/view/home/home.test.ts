/*
 * Plays the rules of homes through the client's proxy against a test server: growing, likes,
 * pranks, cleaning up and visits. `home` belongs to one `FarmProxy` shared by all tests, and
 * `guest` makes a new player for it to act as. Hosts get a `NetClient` of their own, so that they
 * can act beside him. Time passes only by the `clock` command in `later`, and refusals are checked
 * by the rejected promise and, mostly, by the list of tips.
 */
import { CmdCode, net } from '@gen/net';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { FarmProxy } from '@/game/view/farm/FarmProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { HELPS_A_DAY, HomeOperation, LIKES_A_DAY } from './homeRules';

// Vitest lifts this above the imports, so whatever the proxies load gets these stubs and no window
// is opened during a test.
vi.mock('@/game/view/common/openView', () => ({ openView: vi.fn(), openInCity: vi.fn() }));

const { prank, help } = HomeOperation;
const city = useTestServer();
const { home } = AppFacade.it.registerProxy(FarmProxy);
const MATERIAL = [Item.HOME_LEVEL_UP_COST, Item.OLD_CITY_ITEM1, Item.OLD_CITY_ITEM2];

beforeAll(loadTablesFromDisk);

const guest = (items: Record<number, number> = {}) => city.newPlayer(items);
/** Somebody else, online with a client of his own. */
const host = () => city.newPlayer({}, new NetClient());
const later = (minutes: number) => city.gm('clock', minutes);

test('a home grows for what was gathered, and says so after a reload', async () => {
  // Five of each material pay for one extension, which takes four. The one that is left of each is
  // too little for the second try.
  const me = await guest(Object.fromEntries(MATERIAL.map(id => [id, 5])));
  await home.sendLevelUp();
  await expect(home.sendLevelUp()).rejects.toThrow();
  expect(tips).toEqual(['扩建所需道具不足']);
  expect(MATERIAL.map(me.count)).toEqual([1, 1, 1]);
  await home.sendSave('月亮屋', '鞋脱门口，猫别放出去。');
  await home.request();
  expect(home.record).toMatchObject({ level: 2, name: '月亮屋', content: '鞋脱门口，猫别放出去。' });
  // 41 characters are one more than `CONTENT_LENGTH` lets through.
  await expect(home.sendSave('月亮屋', '字'.repeat(41))).rejects.toThrow();
});

test('likes are given once a home and day, and both sides count them', async () => {
  const me = await guest();
  const hosts = [];
  // The `<=` makes four hosts for three likes: one for the first, two more to use up the day, and
  // the last to be refused.
  for (let i = 0; i <= LIKES_A_DAY; i++) hosts.push(await host());
  const [first, ...others] = hosts;
  await home.sendLike(first!.id);
  await expect(home.sendLike(first!.id)).rejects.toThrow();
  for (const { id } of others.slice(0, -1)) await home.sendLike(id);
  await expect(home.sendLike(others.at(-1)!.id)).rejects.toThrow();
  await expect(home.sendLike(me.id)).rejects.toThrow();
  expect(tips).toEqual(['今天已经赞过这个房间啦', '今日你的点赞次数已用完', '操作无效，请重试']);
  // One material comes in for each like that went through; the three refused ones brought nothing.
  expect(me.count(Item.HOME_LEVEL_UP_COST)).toBe(LIKES_A_DAY);
  const { count } = await home.requestVisit(first!.id);
  expect(count).toMatchObject({ meLike: true, beLikeCount: 1, totalBeLikeCount: 1, likeCount: LIKES_A_DAY });
  // A whole day on, the first home can be liked again. Its daily count was 1 before, and the
  // ranking below adds both days up to 2.
  await later(24 * 60);
  await home.sendLike(first!.id);
  const { rankInfos } = await NetClient.it.send(CmdCode.RankInfo, { type: net.CmdRankType.homeLike });
  expect(rankInfos.find(({ playerId }) => playerId === first!.id)).toMatchObject({ playerScore: 2 });
});

test('a prank stays until somebody else cleans it up', async () => {
  const joker = await guest();
  const victim = await host();
  const { garbage } = await home.sendOperate(prank, victim.id);
  expect(garbage).toMatchObject([{ playerId: joker.id }]);
  // A piece is known by the time at which it was left, so `addTime` is what has to be sent back as
  // `garbageId`.
  const garbageId = garbage[0]!.addTime;
  await expect(home.sendOperate(prank, victim.id)).rejects.toThrow();
  await expect(home.sendOperate(help, victim.id, garbageId)).rejects.toThrow();
  expect(tips).toEqual(['你恶作剧太快啦，请在60秒后再试', '不能清理自己的恶作剧']);
  // This goes out over the victim's own client and past the proxy, so a refusal comes back as
  // `success: false` instead of a rejected promise. Without a `targetId` the victim's own home is
  // meant.
  const clean = (id?: number) => victim.client.send(CmdCode.HomeOperate, { operate: help, targetId: id, garbageId });
  expect(await clean()).toMatchObject({ success: true, garbage: [] });
  expect(await clean()).toMatchObject({ success: false, garbage: [] });
  // One minute is just `PRANK_REST_MS`, so the same joker may strike again.
  await later(1);
  const left = (await home.sendOperate(prank, victim.id)).garbage;
  // The first piece is gone already.
  expect(await clean()).toMatchObject({ success: false, garbage: left });
});

test('help has an end, and so has what one home bears', async () => {
  const pranksters = [await host(), await host()];
  const victims = [await host(), await host(), await host()];
  for (const { id: targetId } of victims) {
    // Both pranksters go to every home, so each needs his minute of rest before the next one.
    await later(1);
    for (const { client } of pranksters) await client.send(CmdCode.HomeOperate, { operate: prank, targetId });
  }
  await guest();
  const all = [];
  for (const { id } of victims)
    for (const { addTime } of (await home.requestVisit(id)).home.garbage) all.push([id, addTime] as const);
  // Two pranksters in three homes leave six pieces, one more than the five helps of a day.
  expect(all).toHaveLength(HELPS_A_DAY + 1);
  for (const [id, addTime] of all.slice(0, HELPS_A_DAY)) await home.sendOperate(help, id, addTime);
  await expect(home.sendOperate(help, ...all.at(-1)!)).rejects.toThrow();
  expect(tips).toEqual(['今日你的帮助次数已用完']);
});

test('both remember a visit, the latest first', async () => {
  const me = await guest();
  const [one, another] = [await host(), await host()];
  // `one` is visited twice but must be listed once, moved to the front by the later visit.
  for (const { id } of [one, another, one]) await home.requestVisit(id);
  expect((await home.requestHistory(true)).map(({ playerId }) => playerId)).toEqual([one.id, another.id]);
  const { targets } = await one.client.send(CmdCode.HomeVisitHistory, { visit: false });
  expect(targets).toMatchObject([{ playerId: me.id }]);
});

test('whoever is at home sees at once what a guest does there', async () => {
  const me = await guest();
  const { client, id } = await host();
  await client.send(CmdCode.HomeLikeOther, { targetId: me.id });
  await client.send(CmdCode.HomeOperate, { operate: prank, targetId: me.id });
  // Nothing asks for the home again here. One round trip on the player's own client, then the
  // proxy must already hold the like and the prank that the other client caused.
  await NetClient.it.send(CmdCode.HeartBeat);
  expect([home.counts.beLikeCount, home.record.garbage.map(({ playerId }) => playerId)]).toEqual([1, [id]]);
});
