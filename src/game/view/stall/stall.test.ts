/*
 * Plays stalls from both ends: the client's proxies and views send real commands to a test server,
 * and the tests check what comes back, what the screens show and what the server has saved. A test
 * makes a player with `keeper`, lets `StallProxy` or `KFStallProxy` act, moves `city.clock.now` by
 * hand and asks again. The server, its clock and the list of `tips` are shared by the whole file.
 * `keeper` has to run before a proxy is used, because it renews the proxies for the new player.
 */
import { CmdCode, net } from '@gen/net';
import { roomOf } from '@server/chat/channels';
import { enter } from '@server/guild/membership';
import { findGuild, makeGuild } from '@server/guilds';
import { settle } from '@server/residents';
import { holdOf, setHold } from '@server/stall/stands';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item, JudgeColor } from '@/data/constants';
import { GlobalData, Player } from '@/data/GlobalData';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { RPProxy } from '@/game/view/redPoint/RPProxy';
import type { TalentInfoVO } from '@/game/view/talent/TalentInfoVO';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { dutyOf } from '@/game/view/talent/talentDuty';
import { Res, UIComponent } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { dueForAll } from './allStalls';
import { KFStallMgr } from './KFStallMgr';
import { KFStallProxy } from './KFStallProxy';
import { RPStallCtrl, RPStallPath } from './RPStallCtrl';
import { StallDetailsView } from './StallDetailsView';
import { StallProxy } from './StallProxy';
import { StallStreetView } from './StallStreetView';
import { strongestSlots } from './slots';
import { GUARDS, KF_ARENA, PLACES, pitchOf, stallIdOf, takingsOf, weekOf } from './stallRules';

// An attack would otherwise wait for the battle to be played on screen; here it ends as soon as
// the server has answered.
vi.mock('./showStallBattle', () => ({ showStallBattle: () => {} }));

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const city = useTestServer();
const { gm } = city;

// The proxies are registered once for all tests. The cast lets one loop take classes of different
// types, since the call is typed for `StallProxy` alone.
beforeAll(() => {
  settle(city.server.world, 30);
  for (const type of [ExpireTimerProxy, ItemProxy, TalentProxy, RPProxy, StallProxy, KFStallProxy])
    AppFacade.it.registerProxy<StallProxy>(type as typeof StallProxy);
});
beforeEach(() => {
  // The getter is worked out at each read, so client code that asks for the server's time follows
  // every move of the clock within a test.
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.server.world.now);
});

/** Somebody with twelve partners of that level. */
async function keeper(level = 200, items: Record<number, number> = {}, client?: NetClient) {
  // The items passed in are spread last, so a test can override the 20 strength given by default.
  const me = await city.newPlayer({ [Item.STALL_STRENGTH]: 20, ...items }, client);
  // The first twelve refs are the same for each player, so one player's `six` are ids that another
  // player made here owns as well.
  const ids = TalentRefMgr.it
    .getAllRefs()
    .slice(0, 12)
    .map(({ refId }) => refId);
  city.server.world.change(me.saved, () => {
    const player = me.saved;
    player.level = 130;
    const [model] = Object.values(player.talents);
    // Partners the player lacks are copied from the first one he has, so he must own at least one.
    // The clone keeps nested data from being shared, his own data wins over the model's, and
    // `level` comes last so that it holds for all twelve.
    for (const id of ids) player.talents[id] = { ...structuredClone(model!), ...player.talents[id], level };
  });
  AppFacade.it.renewProxies();
  return { ...me, saved: me.saved, six: ids.slice(0, 6), others: ids.slice(6) };
}

/**
 * Twenty ids in market 1: street 2, place 3 gives 2 * 10 + 3 = 23, and the whole list runs from 11
 * to 45.
 */
const STALLS = [1, 2, 3, 4].flatMap(street => Array.from({ length: PLACES }, (_, i) => stallIdOf(1, street, i + 1)));

/**
 * Asks for one stall after another and returns the first that fits. It throws when none does, so a
 * test stops here and not later on a missing value.
 */
async function stallThat(fits: (info: net.StallInfo) => boolean) {
  for (const id of STALLS) {
    const info = await StallProxy.re.sendStallInfo(id);
    if (fits(info)) return info;
  }
  throw new Error('No stall like this');
}

test('a free stall costs nothing, earns by the minute, and its people are busy until it closes', async () => {
  const me = await keeper();
  const { re } = StallProxy;
  const free = (await re.sendStallSearch(1))!;
  expect((await re.sendStallBattle(free.stallRefId, me.six)).isTaken).toBe(true);
  // Opening on a free place leaves the strength at 20; an attack on a held stall costs 1, as the
  // next test shows.
  expect(me.count(Item.STALL_STRENGTH)).toBe(20);
  await re.askAgain(() => true);
  expect([dutyOf(me.six[0]!), dutyOf(me.others[0]!)]).toEqual(['摆摊中', undefined]);

  const second = (await re.sendStallSearch(1))!;
  // Two different refusals: the first team is fresh but the market already has a stall of this
  // player, then the market is free but the six are busy. The order matters for the list of tips
  // below.
  await expect(re.sendStallBattle(second.stallRefId, me.others)).rejects.toBeDefined();
  await expect(re.sendStallBattle((await re.sendStallSearch(2))!.stallRefId, me.six)).rejects.toBeDefined();
  expect(tips).toEqual(['在该闹市最多可设1个摊位', expect.any(String)]);

  // Whole minutes are paid, so the 5 milliseconds on top add nothing: the reward is 20 times the
  // income.
  city.clock.now += 20 * MINUTE + 5;
  const team = re.getTeamIn(1)!;
  const { reward, extra } = await re.sendStallReward(free.stallRefId, false);
  expect(reward.count).toBe(20 * team.income!);
  expect(extra.map(({ itemRefId }) => itemRefId)).toContain(Item.SILVER_COIN);
  // No whole minute has passed since the last collection, so there is nothing to fetch and the
  // request is refused. With `finish` set, as below, the same empty stall can still be closed and
  // brings 0.
  await expect(re.sendStallReward(free.stallRefId, false)).rejects.toBeDefined();

  // The stall has to outlive a restart of the server: closing it afterwards still works, and frees
  // both the market and the team.
  await city.restart();
  expect((await re.sendStallReward(free.stallRefId, true)).reward.count).toBe(0);
  expect([re.getTeamIn(1), dutyOf(me.six[0]!)]).toEqual([undefined, undefined]);
});

test('who is strong enough takes a stall with a share of what it earned; who is not only tires its guards', async () => {
  const weak = await keeper(20);
  const { re } = StallProxy;
  const { stallRefId } = await stallThat(({ playerId }) => playerId > 0);
  await re.sendStallBattle(stallRefId, weak.six);
  const hurt = await re.sendStallInfo(stallRefId);
  // The lost attack leaves the stall with a keeper and still costs one strength, 20 - 1 = 19.
  expect([hurt.playerId > 0, weak.count(Item.STALL_STRENGTH)]).toEqual([true, 19]);

  const me = await keeper(60_000);
  // Read right before the attack, because the loot is a share of the takings at that moment.
  const before = await re.sendStallInfo(stallRefId);
  const { isTaken, reward, result } = await re.sendStallBattle(stallRefId, me.six);
  expect([result.isVictory, isTaken]).toEqual([true, true]);
  // The share is a fifth, rounded down: takings of 1234 would give 246. Loot of nothing may come
  // without a reward, hence the fallback to 0.
  expect(reward?.count ?? 0).toBe(Math.floor(before.reward!.count * 0.2));
  // Somebody else can't have it at once.
  await keeper(60_000, {}, NetClient.it);
  // The clock has not moved since the stall was taken, so the half hour of `RESPITE` still
  // protects it. `me.six` serves the third player too, as `keeper` gives everybody the same ids.
  await expect(re.sendStallBattle(stallRefId, me.six)).rejects.toBeDefined();
  expect(tips.at(-1)).toBe('这个摊刚被抢过，让他喘口气吧');
});

test('who loses a stall to another player keeps the rest of its takings and reads of it', async () => {
  // A connection of his own keeps the victim online while the proxies speak for the attacker.
  const other = new NetClient();
  const victim = await keeper(1, {}, other);
  // He joins a guild before the loss, so that there is a guild room for the call for help that is
  // checked further down.
  city.server.world.change(victim.saved, () => enter(victim.saved, makeGuild(victim.saved, { name: '秤杆会' })));
  const free = (await other.send(CmdCode.StallSearch, { stallArenaRefId: 1 })).info!;
  await other.send(CmdCode.StallBattle, { stallRefId: free.stallRefId, talentRefId: victim.six });
  city.clock.now += 50 * MINUTE;
  const me = await keeper(60_000);
  const { reward } = await StallProxy.re.sendStallBattle(free.stallRefId, me.six);
  const { info } = await other.send(CmdCode.StallBattleInfo, { playerId: 0 });
  const lost = info.find(({ stallRefId }) => stallRefId > 0)!;
  // The loss cuts the end of his time to now at the latest, so the lost stall earns nothing more
  // for him.
  expect(lost.endTime).toBeLessThanOrEqual(city.clock.now);
  const rest = await other.send(CmdCode.StallReward, { stallRefId: free.stallRefId, finish: false });
  // Nothing vanishes and nothing is paid twice. At an income of 10, the 50 minutes make 500, of
  // which the attacker gets 100 and the victim can still collect 400.
  expect(rest.reward.count + reward!.count).toBe(50 * lost.income!);
  // The new keeper is still there.
  expect((await StallProxy.re.sendStallInfo(free.stallRefId)).playerId).toBe(me.id);
  const { history } = await other.send(CmdCode.StallBattleHistoryInfo);
  // The entry in the victim's history is told from the attacker's side: `isVictory` means that the
  // attacker won.
  expect(history[0]).toMatchObject({ playerId: me.id, isVictory: true, isTaken: true, count: reward!.count });
  // His guild may take it back.
  city.server.world.change(victim.saved, () => {
    const call = roomOf(victim.saved, net.ChatChannel.Guild)!.messages.at(-1)!;
    // The `&` before the id keeps a longer id with the same last digits from passing: `&111` does
    // not end with `&11`.
    expect([call.sender!.playerId, call.data?.endsWith(`&${free.stallRefId}`)]).toEqual([victim.id, true]);
  });
  // They know him now, and where he stands.
  const enemy = { playerId: me.id, attacks: 1, stallRefId: free.stallRefId };
  expect(await other.send(CmdCode.StallEnemy)).toMatchObject({ own: [enemy], guild: [] });
  other.close();
  const mate = await keeper(1);
  city.server.world.change(mate.saved, () => enter(mate.saved, findGuild(mate.saved, victim.saved.guildId)!));
  await StallProxy.re.sendStallEnemy();
  // The same enemy moves from `own` to `guild` when a mate of the victim asks, since the mate was
  // not attacked himself. The mark for an enemy is shown in both cases, and the mate's own id has
  // none.
  expect(StallProxy.re.enemies).toMatchObject({ own: [], guild: [enemy] });
  expect([me.id, mate.id].map(id => StallProxy.re.getEnmity(id))).toEqual(['敌', '']);
});

test('a stall closes after its time, may go on for gold, and strangers come by meanwhile', async () => {
  const me = await keeper(1, { [Item.GOLD]: 1000 });
  const { re } = StallProxy;
  const { stallRefId } = (await re.sendStallSearch(2))!;
  await re.sendStallBattle(stallRefId, me.six);
  const { endTime, teamRefId } = re.getTeamIn(2)!;
  // The first argument is `FOR_GOLD`. Two extensions of `DELAY_TIME` make the 4 hours checked
  // below, and the third is refused.
  await re.sendStallDelayBuy(1, teamRefId);
  await re.sendStallDelayBuy(1, teamRefId);
  await expect(re.sendStallDelayBuy(1, teamRefId)).rejects.toBeDefined();
  expect(re.getTeamIn(2)!.endTime! - endTime!).toBe(4 * HOUR);
  let attacks = 0;
  for (let day = 0; day < 8; day++) {
    // A day is longer than even the extended stall, which lasts 8 + 4 hours, so it is closed at
    // each turn of the loop.
    city.clock.now += 24 * HOUR;
    await re.sendStallBattleHistoryInfo();
    attacks = re.history.length;
    expect(re.isOpen(re.getTeamIn(2)!)).toBe(false);
    // The old stall has to be packed up first: until then its team is busy and the market has no
    // room for another stall of this player.
    await re.sendStallReward(re.getTeamIn(2)!.stallRefId, true);
    await re.sendStallBattle((await re.sendStallSearch(2))!.stallRefId, me.six);
  }
  expect(attacks).toBeGreaterThan(0);
  // How many strangers come is not fixed, so the test sets bounds: somebody came, but not a crowd.
  expect(attacks).toBeLessThan(20);
});

test('in the market of all towns neighbours hold the places, and on Monday everybody begins anew', async () => {
  const me = await keeper(90_000);
  await gm('open', 2402);
  const { re } = KFStallProxy;
  const stall = KFStallMgr.it.kfStallVoDic.get(1)!;
  // News of one place may come before the player has seen the others.
  stall.update([Object.assign(new net.CmdKfStallPoint(), { refId: 1, index: 3 })]);
  await re.sendKFStallInfo(1);
  // Place 3 was known before the rest, yet the full answer leaves five places in order, with none
  // of them twice.
  expect(stall.points.map(({ index }) => index)).toEqual([1, 2, 3, 4, 5]);
  // Besides having a keeper, the place must have a `showTime` that is not still ahead.
  const held = stall.points.find(({ playerId, showTime }) => playerId > 0 && showTime! <= city.clock.now)!;
  expect([stall.points.length, held.serverId > 100, held.talents.length]).toEqual([PLACES, true, 6]);
  await re.sendKFStallBattle(1, held.index, me.six);
  // The record that an open screen holds is the same.
  expect(held.playerId).toBe(me.id);
  const { end } = weekOf(city.server.world.now);
  // Stalls in this market do not run past the end of the week, even if the usual 8 hours would
  // reach beyond it.
  expect(StallProxy.re.getTeamIn(KF_ARENA)!.endTime).toBeLessThanOrEqual(end);
  city.clock.now += HOUR;
  // `canOpenIn` refuses on the client without asking the server, so its message is caught here and
  // put into the same list as the server's.
  vi.spyOn(UIHelper, 'showTips').mockImplementation(text => void tips.push(text));
  expect([StallProxy.re.canOpenIn(KF_ARENA), tips.at(-1)]).toEqual([false, '在该闹市最多可设1个摊位']);
  // The shared market has its own range of ids: street 1, place 2 would be 9900 + 10 + 2 = 9912.
  // Collecting and closing go through `StallProxy` as for other stalls.
  await StallProxy.re.sendStallReward(stallIdOf(KF_ARENA, 1, held.index), true);
  // Nobody needs to ask who has gone.
  expect(stall.points.some(({ playerId }) => playerId === me.id)).toBe(false);
  await re.sendKFStallRankInfo(net.CmdKfRankType.kfStallRank);
  const mine = re.getRank(net.CmdKfRankType.kfStallRank)!.mine!;
  expect(mine.score).toBeGreaterThan(0);

  city.clock.now += 7 * 24 * HOUR;
  await re.sendKFStallRankInfo(net.CmdKfRankType.kfStallLastRank);
  const last = re.getRank(net.CmdKfRankType.kfStallLastRank)!;
  // A week later the score stands unchanged in the ranking of the last week.
  expect(last.mine!.score).toBe(mine.score);
  expect(KFStallMgr.it.weekTips!.players.map(({ rank }) => rank)).toEqual([1, 2, 3]);
  expect(KFStallMgr.it.weekTips!.players[0]!.clothingRefIds.length).toBeGreaterThan(0);
  await re.sendKFStallRankInfo(net.CmdKfRankType.kfStallServerRank);
  expect(re.getRank(net.CmdKfRankType.kfStallServerRank)!.rows.length).toBeGreaterThanOrEqual(8);
});

test('a badge calls while an idle team has the strength to go; the strongest who are free are chosen at once; a closed stall calls, too', async () => {
  const me = await keeper();
  // Feeds a fresh answer to the handler that the proxy uses at the start, has the badges reckoned
  // again and leaves them 40 milliseconds before reading the main one.
  const lit = async () => {
    await NetClient.it.send(CmdCode.StallBattleInfo, { playerId: 0 }).then(StallProxy.re.getInitReqFns().fn);
    RPStallCtrl.throttle();
    await new Promise(resolve => setTimeout(resolve, 40));
    return RPMgr.isShow(RPStallPath.mainPath());
  };
  // From here on the client sees as much strength as the test says, whatever the server has saved.
  const holds = vi.spyOn(ItemProxy.re, 'getCount');
  vi.spyOn(GlobalData, 'player', 'get').mockReturnValue(Object.assign(new Player(), { level: 105 }));
  vi.spyOn(RPBaseCtrl, 'isOpen').mockReturnValue(true);
  holds.mockReturnValue(0);
  expect(await lit()).toBe(false);
  holds.mockReturnValue(1);
  expect(await lit()).toBe(true);
  // At that level there is one team.
  await StallProxy.re.sendStallBattle((await StallProxy.re.sendStallSearch(1))!.stallRefId, me.six);
  expect(await lit()).toBe(false);

  const talents = [...me.six, ...me.others.slice(0, 4)].map((talentRefId, i) => ({ talentRefId, power: i }));
  vi.spyOn(TalentProxy.re, 'talentInfoVOs', 'get').mockReturnValue(talents as TalentInfoVO[]);
  // The six at the stall are left out, though they are in the list. The other four have powers 6
  // to 9 and come strongest first, so their order is reversed; the two slots left over get 0 and
  // -1.
  expect(strongestSlots()).toEqual([...me.others.slice(0, 4).reverse(), 0, -1]);

  expect(RPMgr.isShow(RPStallPath.closedPath())).toBe(false);
  city.clock.now += 9 * HOUR;
  // The result is of no interest here; the call brings the badges up to date after the 8 hours of
  // the stall have run out.
  await lit();
  expect([1, 2].map(areaId => RPMgr.isShow(RPStallPath.closedPath(areaId)))).toEqual([true, false]);
});

test('ids of stalls that do not exist lead nowhere, and takings never fall below nothing', () => {
  // Places must lie from 1 to 5, which rules out 0, 10, 16, 9910, 9916 and -1. The others pass
  // that check and fail on the street: 211 asks for street 21, 9991 for street 9 of the shared
  // market, and 1.5 for street 0.
  for (const id of [0, 10, 16, 211, 9910, 9916, 9991, -1, 1.5]) expect(pitchOf(id)).toBeUndefined();
  const run = { income: 10, startTime: 0, endTime: HOUR, looted: 0 };
  // Time after the end does not count, so two hours still pay 60 * 10 = 600. Loot of 700 would
  // leave -100, and a time before the start would give -1 minutes; both become 0.
  expect([takingsOf(run, 2 * HOUR), takingsOf({ ...run, looted: 700 }, HOUR), takingsOf(run, -5)]).toEqual([600, 0, 0]);
});

test('what a stall earns counts for the week in which it was earned, collected or not', async () => {
  const me = await keeper();
  const { re } = StallProxy;
  // The stall opens 15 minutes before the week ends, so the 25 minutes that follow fall into two
  // weeks as 15 and 10.
  city.clock.now = weekOf(city.clock.now).end - 15 * MINUTE;
  await re.sendStallBattle((await re.sendStallSearch(1))!.stallRefId, me.six);
  const { income, stallRefId } = re.getTeamIn(1)!;
  // Nobody comes so soon.
  city.clock.now += 25 * MINUTE;
  const scores = async () => {
    const { stallRank, stallLastRank } = net.CmdRankType;
    const replies = [stallLastRank, stallRank].map(type => NetClient.it.send(CmdCode.KfStallRankInfo, { type }));
    // Dividing by the income turns scores back into minutes. `Promise.all` keeps the order of the
    // requests: last week first, then this one.
    return (await Promise.all(replies)).map(({ mine }) => mine!.score / income!);
  };
  expect(await scores()).toEqual([15, 10]);
  await re.sendStallReward(stallRefId, true);
  // Collecting adds nothing to the scores, because the minutes were already counted when they were
  // earned.
  expect(await scores()).toEqual([15, 10]);
});

test('one tap opens a stall for each idle team, one more packs them all up', async () => {
  const me = await keeper();
  const { re } = StallProxy;
  // Keeps the client's player at the level that `keeper` saved on the server; it allows three
  // teams.
  vi.spyOn(GlobalData, 'player', 'get').mockReturnValue(Object.assign(new Player(), { level: 130 }));
  // `dueForAll` answers at once, without a request, so partners and stalls have to be loaded
  // beforehand.
  for (const model of [TalentProxy.re, re]) await model.askAgain(() => true);
  await dueForAll()!.act();
  const open = Object.values(re.StallBattleInfoVO).filter(team => re.isOpen(team));
  expect([open.length, me.count(Item.STALL_STRENGTH), dueForAll()]).toEqual([3, 20, undefined]);
  city.clock.now += 9 * HOUR;
  expect(dueForAll()?.label).toBe('一键收摊');
  await dueForAll()!.act();
  expect(me.count(Item.STALL_ITEM)).toBeGreaterThan(0);
  // Once packed up, the teams are idle again, and the same button offers to open stalls.
  expect(dueForAll()?.label).toBe('一键开摊');
});

test('whoever looks at a street or a stall sees who comes when the time of its keeper is over', async () => {
  await keeper();
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  // There is no real stage in a test; the components are told that they are on one.
  vi.spyOn(UIComponent.prototype, 'isOnStage', 'get').mockReturnValue(true);
  // Looks the stall up anew at each call, because the page may hold other records after an update.
  const held = () => StallProxy.re.page!.infos.find(({ playerId }) => playerId)!;
  const passTimeOf = ({ endTime }: ReturnType<typeof held>) => {
    // Moves the clock by exactly the time that is left, so the server arrives at `endTime`.
    city.clock.now += endTime! - city.server.world.now;
  };
  await ViewMgr.it.push(StallStreetView, [1]);
  await vi.waitFor(() => expect(held()).toBeTruthy());
  const first = held();
  passTimeOf(first);
  // The test sends no request of its own here: the open street has to notice the end and fetch the
  // newcomer by itself.
  await vi.waitFor(() => expect(held()).not.toMatchObject({ endTime: first.endTime }), 5000);

  const next = held();
  await ViewMgr.it.push(StallDetailsView, next.stallRefId);
  const { ui } = ViewMgr.it.getMediator<StallDetailsView>(StallDetailsView.NAME)!;
  expect(ui.lbHolder.text).toBe(next.playerName);
  passTimeOf(next);
  await vi.waitFor(() => expect(ui.lbHolder.text).not.toBe(next.playerName), 5000);
  ViewMgr.it.popAll();
});

test('who is too weak for the guards of a stall sees it, until they are hurt enough', async () => {
  const { saved } = await keeper();
  await TalentProxy.re.askAgain(() => true);
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  const { stallRefId } = await stallThat(({ playerId }) => playerId > 0);
  await ViewMgr.it.push(StallDetailsView, stallRefId);
  const { ui } = ViewMgr.it.getMediator<StallDetailsView>(StallDetailsView.NAME)!;
  expect(ui.lblMyFight.color).toBe(JudgeColor(false));
  const pitch = pitchOf(stallRefId)!;
  city.server.world.change(saved, () => {
    // Each of the six guards is left with a life of 1, while the rest of the saved stall stays as
    // it was.
    setHold(saved, pitch, { ...holdOf(saved, pitch), life: Array(GUARDS).fill(1) });
  });
  // The guards were changed directly in the server's world, so the open view is renewed to show
  // it.
  ViewMgr.it.renew();
  await vi.waitFor(() => expect(ui.lblMyFight.color).toBe(JudgeColor(true)));
  ViewMgr.it.popAll();
});

test('whoever looks at an empty stall sees who comes there', async () => {
  await keeper();
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  vi.spyOn(UIComponent.prototype, 'isOnStage', 'get').mockReturnValue(true);
  const { stallRefId } = await stallThat(({ playerId }) => !playerId);
  await ViewMgr.it.push(StallDetailsView, stallRefId);
  const { ui } = ViewMgr.it.getMediator<StallDetailsView>(StallDetailsView.NAME)!;
  expect(ui.btnStart.label).toBe('占摊');
  // Runs again every 1.5 seconds until it passes. While the stall is empty it skips another 8
  // hours and fails; once somebody stands there the clock is left alone, so the newcomer's time
  // does not run out.
  const passTurn = () => {
    if (ui.btnStart.label === '占摊') city.clock.now += 8 * HOUR;
    expect(ui.btnStart.label).toBe('抢摊');
  };
  await vi.waitFor(passTurn, { timeout: 20_000, interval: 1500 });
  ViewMgr.it.popAll();
});
