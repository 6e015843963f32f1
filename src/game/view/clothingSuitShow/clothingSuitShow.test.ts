/*
 * Plays the suit shows against a test server, with the real proxies on the client side. Time
 * stands still unless a test moves the clock of the city, which both sides read, so earnings can
 * be checked to the exact number. Most expectations look at the state held by the proxy; some look
 * at tips, at replies or at what the server has saved. Further players get a client of their own,
 * while the main player uses the shared one.
 */
import { CmdCode } from '@gen/net';
import { settle } from '@server/residents';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ClothingSuitShowRefMgr } from '@/data/ref/ClothingSuitShowRefMgr';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { FriendOpera } from '@/game/view/friend/friendRules';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ClothingSuitShowProxy } from './ClothingSuitShowProxy';
import { ClothingSuitShowThemeFreeDialog } from './ClothingSuitShowThemeFreeDialog';
import { ClothingSuitShowSeatItem } from './item/ClothingSuitShowSeatItem';
import { likeMinutes, NOBODY, profitOf, themeTypesOf } from './suitShowRules';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const SHOW = 1;
const [STAR_SEAT, FREE_SEAT] = [101, 102];
const TICKETS = eCURRENCY_INITIAL_TYPE.FASHION_SHOW_ITEM;
const SUITS = [508085, 508018, 508024];
const MODELS: ProxyClass[] = [ExpireTimerProxy, ItemProxy, DressProxy, ClothingSuitShowProxy];
const city = useTestServer();
/**
 * A heartbeat serves as a fence: a request that will be refused is sent without waiting, and once
 * the heartbeat is answered its tip has been recorded.
 */
const listen = () => NetClient.it.send(CmdCode.HeartBeat);

const state = () => ClothingSuitShowProxy.re.getClothingSuitShowBO();
const seats = () =>
  state()
    .shows.get(SHOW)!
    .seatInfos.map(({ suitRefId }) => suitRefId);

/** Somebody to whom four seats are open. */
async function exhibitor(suits = SUITS, client = NetClient.it) {
  // Each suit id becomes an item with count 1, so an empty list makes a player without suits.
  const player = await city.newPlayer(Object.fromEntries(suits.map(suit => [suit, 1])), client);
  await player.gm('reach', eOpenRefId.fashionShow);
  // The global player and the registered proxies belong to the main client, so another player must
  // not touch them.
  if (client !== NetClient.it) return player;
  // The id is set before the proxies ask again, so that what they load is read as belonging to
  // this player.
  GlobalData.player.playerId = player.id;
  for (const proxy of AppFacade.it.proxies()) await proxy.askAgain(() => true);
  return player;
}

async function twoFriends() {
  const friend = await exhibitor(SUITS, new NetClient());
  // The main player owns just the first suit. The second one can therefore reach him only as a
  // loan.
  const me = await exhibitor([SUITS[0]!]);
  // Both apply to each other, which makes them friends without a separate acceptance.
  await friend.client.send(CmdCode.FriendApply, { playerId: me.id });
  await NetClient.it.send(CmdCode.FriendApply, { playerId: friend.id });
  return { me, friend };
}

beforeAll(() => {
  settle(city.server.world, 12);
  for (const type of MODELS) AppFacade.it.registerProxy(type);
  // The getter is replaced by a function that reads the clock at each call, so moving the clock
  // takes effect on the client at once.
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.clock.now);
});

test('suits earn by the minute, twice as much when they fit the theme', () => {
  const show = ClothingSuitShowRefMgr.it.getClothingSuitShowRefById(SHOW)!;
  const suit = ClothingSuitRefMgr.it.getRefs().find(({ star }) => star === 5)!;
  // The same suit on the same show: 7.5 a minute when its type is in the theme, and half of that,
  // 3.75, with no theme types.
  expect(profitOf(show, suit, [suit.suitTypeRefId])).toBe(7.5);
  expect(profitOf(show, suit, [])).toBe(3.75);
});

test('a seat tells who lent the suit, and lets only its owner choose another one', () => {
  // Opening a dialog is replaced by a spy, so a tap can be checked without building the dialog.
  const open = vi.spyOn(ViewMgr.it, 'push').mockResolvedValue();
  const seat = new ClothingSuitShowSeatItem();
  seat.stand('high');
  const done = vi.fn();
  const tap = () => seat.boxSkipSuit.clickHandler!({ target: seat, x: 0, y: 0 });
  // Suit 0 with NOBODY is an empty seat. It shows neither a figure nor the button to look at a
  // suit, and a tap opens the choice for exactly this seat.
  seat.setData(SHOW, { seatRefId: FREE_SEAT, suitRefId: 0, playerId: NOBODY }, done);
  expect(done).toHaveBeenCalled();
  expect([seat.boxLock.visible, seat.boxFemale.visible, seat.imgSee.visible]).toEqual([true, false, false]);
  tap();
  expect(open).toHaveBeenCalledWith(ClothingSuitShowThemeFreeDialog, [FREE_SEAT, expect.anything()]);

  const lent = { seatRefId: STAR_SEAT, suitRefId: SUITS[0]!, playerId: 77, playerName: '顾念' };
  seat.setData(SHOW, lent);
  expect([seat.imgAssist.visible, seat.labAssistPlayer.text]).toEqual([true, '协助玩家:顾念']);
  seat.setData(SHOW, lent, undefined, false, false);
  tap();
  // With the last two flags off, the lender is no longer shown and the tap opens nothing: the
  // count stays at the 1 from the empty seat.
  expect([seat.imgAssist.visible, open.mock.calls.length]).toEqual([false, 1]);
  open.mockRestore();
});

test('a show earns what it says until it is over, also when suits change places', async () => {
  const me = await exhibitor();
  const { re } = ClothingSuitShowProxy;
  await re.fillSeats(SHOW);
  await re.requestStart(SHOW);
  city.clock.now += 2 * HOUR;
  const profit = state().getProfit(SHOW);
  // Two hours are 120 minutes, and the product is rounded down.
  expect(state().getEarned(SHOW)).toBe(Math.floor(profit * 120));

  const [star, free] = seats();
  const { playerId } = GlobalData.player;
  // The suit already stands on the free seat, so the two change places and none drops out.
  await re.takeSuit({ showRefId: SHOW, seatRefId: STAR_SEAT }, { suitRefId: free!, playerId });
  expect(seats().slice(0, 2)).toEqual([free, star]);
  await re.clearSeat({ showRefId: SHOW, seatRefId: STAR_SEAT });
  // The clock has not moved since the first rate was read, so the rate between the swap and the
  // clearing counts for no time at all.
  const less = state().getProfit(SHOW);
  city.clock.now += 5 * HOUR;
  // Each rate counts for the minutes it was in force: 120 at the first, 300 at the lower one.
  // Rounding is done once on the sum, not on each part.
  const earned = Math.floor(profit * 120 + less * 300);
  expect(state().getEarned(SHOW)).toBe(earned);

  city.clock.now += HOUR;
  // 2 + 5 + 1 hours fill the 8 hours of the show, so the lower rate ends with 360 minutes.
  expect([state().isOver(SHOW), state().getEarned(SHOW)]).toEqual([true, Math.floor(profit * 120 + less * 360)]);
  const held = me.count(TICKETS);
  // Read before collecting, to prove that the player is paid what the client showed him.
  const shown = state().getEarned(SHOW);
  const { reward, fastFinish } = await re.requestFinish(SHOW);
  expect([reward[0]!.count, me.count(TICKETS) - held, fastFinish]).toEqual([shown, shown, false]);
  // The second collection is refused, so it is not awaited; the heartbeat after it makes sure that
  // the tip is there.
  re.requestFinish(SHOW);
  await listen();
  expect(tips).toEqual(['这场展览已经散场了']);
});

test('a show that has earned nothing can always begin anew', async () => {
  await exhibitor([SUITS[0]!]);
  const { re } = ClothingSuitShowProxy;
  const begin = async () => {
    await re.fillSeats(SHOW);
    await re.requestStart(SHOW);
  };
  await begin();
  // The only suit leaves before a minute has passed. Nothing was earned, so the show counts as
  // finished at once and can be started again.
  await re.clearSeat({ showRefId: SHOW, seatRefId: STAR_SEAT });
  expect(state().shows.get(SHOW)!.finish).toBe(true);
  await begin();
  expect(state().isRunning(SHOW)).toBe(true);
  // The suit comes back in the last seconds.
  const { endTime } = state().shows.get(SHOW)!;
  city.clock.now += 2 * MINUTE;
  // This time two minutes have been earned before the hall is emptied, so the show goes on and its
  // earnings remain to be collected.
  await re.clearSeat({ showRefId: SHOW, seatRefId: STAR_SEAT });
  expect(state().getEarned(SHOW)).toBeGreaterThan(0);
  // Exactly at the end time the show can already be collected, and after that a new one begins.
  city.clock.now = endTime;
  expect((await re.requestFinish(SHOW)).reward).toHaveLength(1);
  await begin();
});

test('nobody shows what is not his, or one suit twice', async () => {
  const { id } = await exhibitor([SUITS[0]!]);
  const put = (seatRefId: number, suitRefId: number, suitPlayerId = id) => ({
    showRefId: SHOW,
    seatRefId,
    suitInfo: { suitRefId, suitPlayerId },
  });
  const own = put(STAR_SEAT, SUITS[0]!);
  // In turn: a suit the player does not own, his own suit under another player's id, one suit on
  // two seats at once, and a seat that he may not use.
  const tricks = [
    [put(STAR_SEAT, SUITS[1]!)],
    [put(STAR_SEAT, SUITS[0]!, 1)],
    [own, put(FREE_SEAT, SUITS[0]!)],
    [put(105, SUITS[0]!)],
  ];
  for (const battleInfos of tricks) {
    NetClient.it.send(CmdCode.FashionShowTakeSuit, { battleInfos });
    await listen();
  }
  // One tip for each request shows that every one was refused, not just the first.
  expect(tips).toHaveLength(tricks.length);
  // Asks the server afresh, so that the check covers what it holds and not merely what the client
  // kept.
  await ClothingSuitShowProxy.re.requestInfo();
  expect(seats().filter(suit => suit)).toEqual([]);
});

test('a like ends a show sooner and costs it nothing', async () => {
  const guest = await exhibitor([], new NetClient());
  const me = await exhibitor();
  const { re } = ClothingSuitShowProxy;
  await re.fillSeats(SHOW);
  await re.requestStart(SHOW);
  const { endTime } = state().shows.get(SHOW)!;
  const like = () => guest.client.send(CmdCode.FashionShowLike, { playerId: me.id, showRefId: SHOW });
  await like();
  await listen();
  // The owner learns of the like through a push, after which his proxy asks for the info again.
  // This happens on its own time, so the test waits for it.
  await vi.waitFor(() => expect(state().shows.get(SHOW)!.likes).toBe(1));
  const minutes = likeMinutes(guest.saved.identityRefId);
  expect(endTime - state().shows.get(SHOW)!.endTime).toBe(minutes * MINUTE);
  // The clock has not moved, yet the show has earned the minutes of the like: the end comes nearer
  // by as much as the earnings go ahead.
  expect(state().getEarned(SHOW)).toBe(Math.floor(state().getProfit(SHOW) * minutes));
  // A second like from the same guest is refused. The fence must go through the guest's client,
  // because that is where the request was sent.
  like();
  await guest.client.send(CmdCode.HeartBeat);
  expect(tips).toEqual(['今天已经为他点过赞啦']);
  expect((await re.requestRecords()).like).toMatchObject([{ playerId: guest.id, minutes }]);
});

test('friends lend each other one suit a day; it goes home at midnight, and each day has its own theme', async () => {
  const { me, friend } = await twoFriends();
  const { re } = ClothingSuitShowProxy;
  await re.requestAsk(friend.id);
  const { askers } = await friend.client.send(CmdCode.FashionShowInfo);
  expect(askers.map(({ playerId }) => playerId)).toEqual([me.id]);
  // Accepting before a suit has been chosen is refused and leaves the request open, so the same
  // answer succeeds further down.
  friend.client.send(CmdCode.FashionShowAnswer, { playerId: me.id, accept: true });
  await friend.client.send(CmdCode.HeartBeat);
  expect(tips).toEqual(['先选一套可以借出的时装吧']);
  await friend.client.send(CmdCode.FashionShowSetMyHelpSuit, { suitRefId: SUITS[1]! });
  await friend.client.send(CmdCode.FashionShowAnswer, { playerId: me.id, accept: true });
  // The friend's acceptance reaches the borrower by a push, so the loan appears a little later.
  await vi.waitFor(() => expect(state().otherHelpSuit?.suitRefId).toBe(SUITS[1]));

  await re.fillSeats(SHOW);
  await re.requestStart(SHOW);
  const lent = state()
    .shows.get(SHOW)!
    .seatInfos.find(({ playerId }) => playerId === friend.id)!;
  expect(lent.playerName).toBe(friend.saved.nickname);

  const midnight = TimerUtils.zeroPoint(city.clock.now) + TimerUtils.oneDayMilliseconds;
  const before = state().getProfit(SHOW);
  const row = ClothingSuitShowRefMgr.it.getClothingSuitShowRefById(SHOW)!;
  const own = ClothingSuitRefMgr.it.getClothingSuitRefById(SUITS[0]!)!;
  // After midnight one suit is left, the player's own, and it is rated by the theme of the new
  // day.
  const after = profitOf(row, own, themeTypesOf(midnight));
  const hours = (midnight - city.clock.now) / HOUR;
  // One hour past midnight, so the second rate can apply for an hour at most.
  city.clock.now = midnight + HOUR;
  await re.requestInfo();
  expect(state().otherHelpSuit).toBeFalsy();
  expect(
    state()
      .shows.get(SHOW)!
      .seatInfos.filter(({ playerId }) => playerId !== NOBODY),
  ).toHaveLength(1);
  // The show lasts 8 hours and midnight divides it. If it began 3 hours before, the old rate
  // counts for 3 hours and the new one for min(5, 1) = 1. If it began 10 hours before, the old
  // rate counts for 8 hours and the new one for none.
  const earned = before * 60 * Math.min(hours, 8) + after * 60 * Math.min(Math.max(8 - hours, 0), 1);
  expect(state().getEarned(SHOW)).toBe(Math.floor(earned));
});

test('whoever is no friend any more borrows nothing', async () => {
  const { me, friend } = await twoFriends();
  await friend.client.send(CmdCode.FashionShowSetMyHelpSuit, { suitRefId: SUITS[1]! });
  await ClothingSuitShowProxy.re.requestAsk(friend.id);
  await friend.client.send(CmdCode.FriendOpera, { type: FriendOpera.remove, playerId: [me.id] });
  // Not awaited, because it is refused. The info request on the next line goes through the same
  // client and serves as the fence.
  friend.client.send(CmdCode.FashionShowAnswer, { playerId: me.id, accept: true });
  expect((await friend.client.send(CmdCode.FashionShowInfo)).askers).toEqual([]);
  // Ending the friendship has also removed the open request, and the borrower's saved state holds
  // no loan.
  expect([tips, me.saved.suitShowDay.borrowed.playerId]).toEqual([['对方已不在好友列表中'], NOBODY]);
});

test('there is always somebody to visit, and an invitation brings guests', async () => {
  // By the evening the neighbours have opened their shows of the day.
  city.clock.now = TimerUtils.zeroPoint(city.clock.now) + 23 * HOUR;
  await exhibitor();
  city.clock.now += MINUTE;
  // The neighbours act when their errands are run, so moving the clock alone would not be enough.
  city.server.world.runErrands();
  const { re } = ClothingSuitShowProxy;
  // By noon the neighbours whom somebody could see have opened their halls.
  city.clock.now += 12 * HOUR;
  await re.requestInfo();
  city.clock.now += MINUTE;
  city.server.world.runErrands();
  const next = (await re.requestNext())!;
  const { reward, fashionShowWatch } = await re.requestWatch(next.playerId, next.showRefId);
  expect([reward.length, fashionShowWatch!.playerId]).toEqual([1, next.playerId]);
  // Seeing the same show again brings no second reward, and the watch count below stays at 1.
  expect((await re.requestWatch(next.playerId, next.showRefId)).reward).toEqual([]);
  // The watched show is held as the visit and belongs to the same player, so the like is marked on
  // it as well.
  await re.requestLike(next);
  expect(state()).toMatchObject({ likeCount: 1, watchCount: 1, visit: { liked: true } });

  await re.fillSeats(SHOW);
  await re.requestStart(SHOW);
  await re.requestInvite(SHOW);
  city.clock.now += 10 * MINUTE;
  // Ten minutes after the invitation the neighbours get their turn, and the info request that
  // follows fetches their likes.
  city.server.world.runErrands();
  await re.requestInfo();
  expect(state().shows.get(SHOW)!.likes).toBeGreaterThan(0);
});
