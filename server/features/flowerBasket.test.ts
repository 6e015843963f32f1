/*
 * Tests the baskets given between two shops and the furniture ranking. Each player has a client of
 * his own, since several act within one test.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { NetClient } from '@/qj/net/NetClient';
import { tips, useTestServer } from '../testing';

const { DOLLAR } = eCURRENCY_INITIAL_TYPE;
const city = useTestServer();

async function shopkeeper() {
  const me = await city.newPlayer({}, new NetClient());
  await me.client.send(CmdCode.UnlockIndustry, { buildingRefId: 1 });
  return me;
}

test('baskets bring money to both shops, three a day, and never to oneself', async () => {
  const [host, guest] = [await shopkeeper(), await shopkeeper()];
  // Read before the first basket: each brings 5 minutes at 720, so three make 10800 on either
  // side.
  const [before, own] = [host.count(DOLLAR), guest.count(DOLLAR)];
  const give = (playerId: number, buildingRefId = 1) =>
    guest.client.send(CmdCode.IndustryGiveFlower, { playerId, buildingRefId });
  // To oneself and to id 1, both refused in the same words, then to a shop the host has not
  // unlocked. These are not awaited, and only their messages are checked.
  const refused = [guest.id, 1].map(id => give(id));
  refused.push(give(host.id, 2));
  for (let i = 0; i < 3; i++) await give(host.id);
  refused.push(give(host.id));
  // Awaited so that the refusals sent before it have been dealt with when tips is read.
  await guest.client.send(CmdCode.HeartBeat);
  expect(refused).toHaveLength(4);
  expect(tips).toEqual(['操作无效，请重试', '操作无效，请重试', '未解锁该店铺', '今日赠送次数已用完']);
  // Five minutes of the shop's income each, furniture included.
  expect([host.count(DOLLAR) - before, guest.count(DOLLAR) - own]).toEqual([3 * 5 * 720, 3 * 5 * 720]);

  const visit = await guest.client.send(CmdCode.IndustryOthers, { playerId: host.id });
  expect(visit).toMatchObject({ flowers: [3], giftsLeft: 0, furnitureRefId: [111] });
  const { record } = await host.client.send(CmdCode.IndustryFlowerRecord);
  expect(record).toHaveLength(3);
  expect(record[0]).toMatchObject({ playerId: guest.id, received: true });

  city.clock.now += 24 * 3600_000;
  // A day later the count starts anew, and the first basket leaves 2 of 3.
  expect((await give(host.id)).giftsLeft).toBe(2);
});

test('the shop ranking lists who has furniture, the best first', async () => {
  const [first, second] = [await shopkeeper(), await shopkeeper()];
  const nobody = await city.newPlayer({}, new NetClient());
  await second.gm('item', DOLLAR, 5000);
  await second.client.send(CmdCode.BuildingFurnitureUnlock, { furnitureRefId: 121 });
  const type = net.CmdRankType.buildingFurnitureValue1;
  const { rankInfos, myRank } = await first.client.send(CmdCode.RankInfo, { type });
  expect(rankInfos[0]).toMatchObject({ playerId: second.id, playerScore: 240 });
  expect(rankInfos.map(row => row.playerId)).not.toContain(nobody.id);
  // The first shopkeeper is ranked too, but behind the one who bought furniture. Whoever has no
  // shop gets -1 and 0.
  expect(myRank!.myRank).toBeGreaterThan(1);
  expect((await nobody.client.send(CmdCode.RankInfo, { type })).myRank).toMatchObject({ myRank: -1, myScore: 0 });
});
