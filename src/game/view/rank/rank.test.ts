/*
 * Runs `RankProxy` against a test server to check daily cheers, the order of a list and the list
 * across towns. Scores are changed directly in the server's world, so the proxy learns of them
 * only through its next request. Players with a `NetClient` of their own are bystanders; the one
 * made without it is the player for whom the proxy speaks.
 */
import { net } from '@gen/net';
import { useTestServer } from '@server/testing';
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { RankProxy } from './RankProxy';

const city = useTestServer({ level: 5 });
const { charmRank } = net.CmdRankType;
const { kfActivityPower } = net.CmdKfRankType;

test('a ranking that was empty at the login can be cheered once somebody leads it, once a day', async () => {
  AppFacade.it.registerProxy(RankProxy);
  const { re } = RankProxy;
  const star = await city.newPlayer({}, new NetClient());
  await city.newPlayer();
  await re.dealOClock();
  expect(re.getCanReward(charmRank)).toBe(false);
  // The first charm points put somebody on the list, but the proxy still holds the old state until
  // the request that follows.
  city.server.world.change(star.saved, () => star.saved.grant(eCURRENCY_INITIAL_TYPE.Charming, 5));
  await re.send2203(charmRank);
  expect(re.getCanReward(charmRank)).toBe(true);
  await re.sendDailyReward(charmRank);
  // `sendDailyReward` has already removed the type locally. Asking again lets the server's own
  // answer set it, so the last check proves that the server remembers the cheer.
  await re.send2203(charmRank);
  expect(re.getCanReward(charmRank)).toBe(false);
});

test('a list shows everybody as he is: by his newest score and name, those with the same score as they came', async () => {
  AppFacade.it.registerProxy(RankProxy);
  const { re } = RankProxy;
  const people = [await city.newPlayer({}, new NetClient()), await city.newPlayer({}, new NetClient())];
  const me = await city.newPlayer();
  const [first, second] = people.map(({ saved }) => saved) as [typeof me.saved, typeof me.saved];
  const { world } = city.server;
  const names = async () => {
    await re.send2203(charmRank);
    // Built anew on each call because a nickname changes midway. It turns rows into 0 for first, 1
    // for second and 2 for the own player; rows of others are dropped, and the last element tells
    // whether the own player has a place.
    const known = new Map([first, second, me.saved].map(({ nickname }, i) => [nickname, i]));
    const rows = re.getRanks(charmRank).map(row => known.get(row.getNickname()));
    return [...rows.filter(id => id !== undefined), re.myRankVO(charmRank).getRank() > 0];
  };
  const charm = (one: typeof first, count: number) => () => one.grant(eCURRENCY_INITIAL_TYPE.Charming, count);
  world.change(second, charm(second, 100));
  world.change(first, charm(first, 100));
  // Both have 100, and although second got the points earlier, first stands ahead, having joined
  // the city before.
  expect(await names()).toEqual([0, 1, false]);
  world.change(second, charm(second, 1));
  expect(await names()).toEqual([1, 0, false]);
  world.change(first, () => {
    first.nickname = '新名字';
  });
  world.change(me.saved, charm(me.saved, 200));
  // If the list still carried the old nickname, first would not be found in the map and 0 would be
  // missing here.
  expect(await names()).toEqual([2, 1, 0, true]);
  // Second had 100 + 1 points, so paying 101 leaves 0, and the row disappears from the list.
  world.change(second, () => second.pay(eCURRENCY_INITIAL_TYPE.Charming, 101));
  expect(await names()).toEqual([2, 0, true]);
});

test('the towns stand on one list, each with its people, and the player among them', async () => {
  AppFacade.it.registerProxy(RankProxy);
  const { re } = RankProxy;
  await city.newPlayer();
  await re.dealOClock();
  // The value comes from a different enum than the one the proxy's methods take; as a plain number
  // it fits both.
  const type = kfActivityPower as number;
  expect([re.getKfType().includes(type), re.getKfCanReward(type)]).toEqual([true, true]);
  await re.send2203(type);
  const rows = re.getRanks(type);
  const scores = rows.map(row => row.getValue());
  expect(scores).toEqual(scores.toSorted((a, b) => b - a));
  expect(new Set(rows.map(row => row.getServerName())).size).toBeGreaterThan(4);
  // The own player is far down yet still receives a place, so it cannot have been counted from the
  // top few rows.
  expect(re.myRankVO(type).getRank()).toBeGreaterThan(100);
  const { show } = await re.sendDailyReward(type);
  expect([show.playerName, re.getKfCanReward(type)]).toEqual([rows[0]!.getNickname(), false]);
});
