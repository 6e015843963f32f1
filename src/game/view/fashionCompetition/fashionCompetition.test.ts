/*
 * Plays the competition through the real proxies against a test server. rival() makes a player who
 * has reached the contest and owns two outfits; the tests then send requests, move the clock
 * forward and compare what the proxies hold. Requests that may be refused are caught, and for the
 * likes the tips they leave are checked.
 */
import { CmdCode, net } from '@gen/net';
import { settle } from '@server/residents';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test } from 'vitest';
import { eOpenRefId } from '@/data/constants';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { FashionCompetitionProxy } from './FashionCompetitionProxy';

const city = useTestServer();
const { clock, newPlayer } = city;
const LIKES = 100072;
const [DREAM, TEA] = [508091, 508096];
const { fashionCompetition } = net.CmdRankType;

beforeAll(() => {
  // Registered before the tests run, as the tests reach these proxies through their re.
  const models: ProxyClass[] = [ItemProxy, RankProxy, FashionCompetitionProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
});

const piecesOf = (refId: number) => ClothingSuitRefMgr.it.getPieces({ refId });

/**
 * Two suits let a player enter with one and change to the other. A second player needs a client of
 * his own, because the proxies speak through NetClient.it.
 */
async function rival(client = NetClient.it) {
  const player = await newPlayer({ [DREAM]: 1, [TEA]: 1 }, client);
  await player.gm('reach', eOpenRefId.FashionCompetition);
  return player;
}

test('a season: entered, liked, ranked, paid, and over on Monday', async () => {
  const other = await rival(new NetClient());
  // Sent on the client itself: sendJoin of the proxy would enter the player behind NetClient.it
  // instead.
  await other.client.send(CmdCode.FashionCompetitionJoin, { look: { clothingRefId: piecesOf(TEA) } });
  const me = await rival();
  const { re } = FashionCompetitionProxy;
  await re.sendInfo();
  expect(re.mine).toBeFalsy();
  // An outfit without its first piece. Whatever comes of it is swallowed, and the full outfit must
  // still be accepted afterwards.
  await re.sendJoin([...piecesOf(DREAM).slice(1)]).catch(() => {});
  await re.sendJoin(piecesOf(DREAM));

  // Without a like nobody is liked, and nobody twice on one day.
  await re.sendLike(other.id).catch(() => {});
  expect(tips.at(-1)).toBe('道具不足');
  await me.gm('item', LIKES, 3);
  await re.sendLike(other.id);
  // A second like for the same player and one for the own entry are both refused, leaving the last
  // two tips in this order.
  await re.sendLike(other.id).catch(() => {});
  await re.sendLike(me.id).catch(() => {});
  expect(tips.slice(-2)).toEqual(['今天已经赞过啦', '这位选手换了搭配，去看看别人吧']);
  // Refused likes cost nothing: of 3 handed out 2 are left, and one like counts for today.
  expect([me.count(LIKES), re.likesToday]).toEqual([2, 1]);

  await RankProxy.re.send2203(fashionCompetition);
  // One like against none puts the other player first.
  const [first] = RankProxy.re.getRanks(fashionCompetition);
  expect([first!.getPlayerId(), first!.getExtraInfo().look]).toEqual([other.id, piecesOf(TEA)]);

  // The same week: nothing changes. The next one: the winner has his prize, and everybody begins anew.
  const { id } = re.season;
  // Seven days lead into the next week from whatever day the test starts, so the season's id goes
  // up by exactly 1.
  clock.now += 7 * TimerUtils.oneDayMilliseconds;
  await re.sendInfo();
  expect([re.season.id, re.mine]).toEqual([id + 1, null]);
  const letters = await other.client.send(CmdCode.EmailList);
  expect(letters.email.some(({ content }) => content.includes('第一名'))).toBe(true);
  await re.sendHistory();
  expect(re.history!.previous).toMatchObject([{ playerId: other.id, likes: 1 }]);
  // Nobody entered in the week just passed, so previous is empty, and the winner now stands among
  // the champions under the id of his season.
  clock.now += 7 * TimerUtils.oneDayMilliseconds;
  await re.sendHistory();
  expect([re.history!.previous, re.history!.champions]).toMatchObject([[], [{ playerId: other.id, season: id }]]);
});

test('no two neighbours enter the same outfit', async () => {
  settle(city.server.world, 80);
  await rival();
  await RankProxy.re.send2203(fashionCompetition);
  // Made into strings because a Set compares arrays by identity and would count equal outfits as
  // different.
  const looks = RankProxy.re.getRanks(fashionCompetition).map(row => String(row.getExtraInfo().look));
  // Keeps the next check from passing on an empty or tiny ranking.
  expect(looks.length).toBeGreaterThan(20);
  expect(new Set(looks).size).toBe(looks.length);
});

test('another outfit begins without likes; neighbours look in at a new one', async () => {
  const { re } = FashionCompetitionProxy;
  const me = await rival();
  await re.sendInfo();
  await re.sendJoin(piecesOf(DREAM));
  clock.now += 60_000;
  // The likes come by push at some point after the clock has moved, so the value is polled and not
  // read once.
  await expect.poll(() => re.mine?.likes).toBe(3);
  await re.sendJoin(piecesOf(TEA));
  expect(re.mine).toMatchObject({ playerId: me.id, likes: 0 });
});
