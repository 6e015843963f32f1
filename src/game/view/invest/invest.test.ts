/*
 * Plays the investment game against a test server, from forming teams to battles, gifts, packages
 * and ranks. `investor` makes a player who is ready to play; by default he uses `NetClient.it`,
 * the client behind `InvestProxy`, while rivals get a `NetClient` of their own and send plain
 * commands. Time passes by moving `city.clock.now`, so no test waits for hours. Checks of what
 * arrives without an awaited reply are polled.
 */
import { CmdCode, net } from '@gen/net';
import { joinTalent } from '@server/features/talent';
import { enter } from '@server/guild/membership';
import { findGuild, makeGuild } from '@server/guilds';
import type { Player } from '@server/Player';
import { settle } from '@server/residents';
import { reach } from '@server/stats';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { InvestPackageRefMgr } from '@/data/ref/InvestRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { Res } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { dutyOf } from '../talent/talentDuty';
import { InvestProxy } from './InvestProxy';
import { EInvestRankType, InvestRankMgr } from './InvestRankMgr';
import { InvestRepel } from './InvestRepel';
import { CLEAR_SCORE, DONATION_SCORE, donatedAt, FIGHTS } from './investRules';

const HOUR = 3600_000;
const [GOODS_OF_SILK, GOODS_OF_STONE, GOODS_OF_TEA] = [200201, 200202, 200203];
const COINS = 1e12;
/**
 * Ids 300001 to 300009, enough for three teams of three.
 */
const PARTNERS = Array.from({ length: 9 }, (_, i) => 300001 + i);
const POINT = 13;
const city = useTestServer();

beforeAll(() => {
  AppFacade.it.registerProxy(ExpireTimerProxy);
  AppFacade.it.registerProxy(InvestProxy);
});

/**
 * Edits the server's data directly, for what a test needs and no player's command would give, such
 * as a partner's level.
 */
const change = (task: () => void) => city.server.world.change(undefined, task);

/** Somebody of a guild of his own, with nine partners and some income. */
async function investor(client = NetClient.it) {
  const one = await city.newPlayer({ [Item.DOLLAR]: COINS }, client);
  await one.gm('level', 120);
  change(() => {
    const player = one.saved.other(one.id)!;
    player.makeMoneySpeed = 1000;
    reach(player, 'minuteIncome', 60_000);
    // Partners he already has are skipped, so nobody joins twice.
    for (const id of PARTNERS) if (!player.talents[id]) joinTalent(player, id);
    // Each investor founds a guild of his own, which makes any two of them rivals who may attack
    // one another. The id keeps the names apart.
    enter(player, makeGuild(player, { name: `投资会${one.id}` }));
  });
  return one;
}

/**
 * Team 1 gets indexes 0 to 2, team 2 gets 3 to 5 and team 3 gets 6 to 8, so no partner is in two
 * of them.
 */
const partners = (team: number) => PARTNERS.slice(3 * (team - 1), 3 * team);
/**
 * Goes through the given client and past `InvestProxy`, so a rival's post isn't taken for a reply
 * to the player under test.
 */
const stationed = (client: NetClient, pointId: number, teamId = 1, hours = 8) =>
  client.send(CmdCode.InvestStation, { teamId, pointId, hours });
const strengthen = (one: { saved: Player; id: number }, level: number) =>
  change(() => {
    const { talents } = one.saved.other(one.id)!;
    // Raises or lowers all nine, so it doesn't matter which team goes next.
    for (const id of PARTNERS) talents[id]!.level = level;
  });

test('two players who want one point at once: one has it, the other reads who and keeps his coins', async () => {
  const friend = await investor(new NetClient());
  const me = await investor();
  const { re } = InvestProxy;
  await friend.client.send(CmdCode.InvestSetTeam, { id: 1, talentIds: partners(1) });
  await re.sendInvestInfo();
  await re.sendInvestSetTeam(1, partners(1));
  // Both of these partners are in team 1 already, so the second team must be refused.
  await expect(re.sendInvestSetTeam(2, partners(1).slice(1))).rejects.toThrow();
  // Read after the teams are set and before the race, so that a difference can come from the
  // stationing alone.
  const coins = new Map([friend, me].map(one => [one, one.count(Item.DOLLAR)]));

  // Neither request waits for the other, so either player may win; `stay` tells who did, and the
  // checks below hold for both outcomes.
  const [first, second] = await Promise.all([stationed(friend.client, POINT), re.sendInvestStation(1, POINT, 8)]);
  const [winner, loser] = first.stay ? [friend, me] : [me, friend];
  expect([!!first.stay, !!second.stay].filter(Boolean)).toHaveLength(1);
  expect(second.point.holder!.playerId).toBe(winner.id);
  expect(loser.count(Item.DOLLAR)).toBe(coins.get(loser));
  expect(winner.count(Item.DOLLAR)).toBeLessThan(coins.get(winner)!);
});

test('a team works by the clock, is busy elsewhere meanwhile, and brings home what it has earned', async () => {
  const me = await investor();
  const { re } = InvestProxy;
  await re.sendInvestSetTeam(1, partners(1));
  await re.sendInvestStation(1, 23, 8);
  expect(dutyOf(partners(1)[0]!)).toBe('投资中');
  // A team at work can't be broken up or give a partner to another team, and there is nothing to
  // collect yet.
  await expect(re.sendInvestBreakupTeam(1)).rejects.toThrow();
  await expect(re.sendInvestSetTeam(2, [partners(1)[0]!, ...partners(2).slice(1)])).rejects.toThrow();
  await expect(re.sendInvestCollect()).rejects.toThrow();

  // Half of the eight hours booked: calling the team home now is what makes the log say `early`.
  city.clock.now += 4 * HOUR;
  const before = me.count(Item.DOLLAR);
  await re.sendInvestEnd(1);
  expect(dutyOf(partners(1)[0]!)).toBeUndefined();
  const { reward } = await re.sendInvestCollect();
  // The harvest is handed out once; a second request finds nothing.
  await expect(re.sendInvestCollect()).rejects.toThrow();
  expect(reward.find(({ itemRefId }) => itemRefId === GOODS_OF_STONE)?.count).toBe(8);
  expect(me.count(Item.DOLLAR)).toBeGreaterThan(before);
  await re.sendInvestInfo();
  // The four hours worked count, not the eight booked: 4 * 22 = 88. The point has no holder again.
  expect([re.getInvestInfoVO().score, re.getPoint(23)?.holder]).toEqual([4 * 22, null]);
  const { own } = await re.sendInvestLog();
  // The newest entry comes first, so the return stands before the departure.
  expect(own.map(({ kind }) => kind)).toEqual([net.CmdInvestLogKind.early, net.CmdInvestLogKind.stationed]);
});

test('a stronger team clears out another, stays there, and both can see the battle again', async () => {
  const host = await investor(new NetClient());
  const me = await investor();
  const { re } = InvestProxy;
  await host.client.send(CmdCode.InvestSetTeam, { id: 1, talentIds: partners(1) });
  expect((await stationed(host.client, 33)).stay).toBeTruthy();
  // The host's partners keep their level, which leaves no doubt about who wins.
  strengthen(me, 500);
  await re.sendInvestSetTeam(2, partners(2));
  city.clock.now += 2 * HOUR;
  const { members } = await re.sendInvestSpy(33);
  expect(members.map(({ talentId }) => talentId)).toEqual(partners(1));
  const { result, stay } = await re.sendInvestClear(2, 33, host.id, 8);
  // The winner has taken over point 33, and one battle leaves his partners 2 fights for the day.
  expect([result!.isVictory, stay!.pointId, re.fightsLeft(partners(2)[0]!)]).toEqual([true, 33, 2]);
  // Polled, because the score need not be up to date yet when the reply to the attack arrives.
  await expect.poll(() => re.getInvestInfoVO().score).toBe(CLEAR_SCORE);
  // He has left since: nobody fights, nobody is tired.
  expect((await re.sendInvestClear(1, 33, host.id, 8)).result).toBeNull();

  // Who reads of his enemies hasn't read of his battles.
  const hasNews = async () => (await host.client.send(CmdCode.InvestInfo)).hasNews;
  await host.client.send(CmdCode.InvestLog, { keepsNews: true });
  expect(await hasNews()).toBe(true);
  const { own, enemies } = await host.client.send(CmdCode.InvestLog);
  expect(await hasNews()).toBe(false);
  expect([own[0]!.rivalName, enemies[0]!.attacks]).toEqual([me.saved.nickname, 1]);
  const battleId = own.find(entry => entry.battleId)!.battleId;
  // The same battle from the host's side: the attacker's victory is his defeat.
  expect((await host.client.send(CmdCode.BattleReport, { battleId })).result.isVictory).toBe(false);
  const { reward } = await host.client.send(CmdCode.InvestCollect);
  // He was driven out after two hours, but what his team earned until then remains his.
  expect(reward.find(({ itemRefId }) => itemRefId === GOODS_OF_TEA)?.count).toBe(4);
  expect((await re.sendInvestLog()).server[0]).toMatchObject({ winnerName: me.saved.nickname, pointId: 33 });
});

test('nobody fights his own guild, another town from his post, or without strength left', async () => {
  const host = await investor(new NetClient());
  const me = await investor();
  const { re } = InvestProxy;
  await host.client.send(CmdCode.InvestSetTeam, { id: 1, talentIds: partners(1) });
  await stationed(host.client, 43);
  await re.sendInvestSetTeam(1, partners(1));
  await re.sendInvestSetTeam(2, partners(2));
  // Team 1 now works in another town than point 43, while team 2 stays at home.
  await re.sendInvestStation(1, 51, 8);
  // Strong enough to keep the point through all the attacks that follow.
  strengthen(host, 300);
  const said: string[] = [];
  const attack = async (teamId: number) => {
    tips.length = 0;
    // A refusal rejects the promise, which is swallowed here because the test judges by the tips.
    // They are emptied before each attempt, so `said` gathers what that attempt brought.
    await re.sendInvestClear(teamId, 43, host.id, 8).catch(() => {});
    said.push(...tips);
  };
  await attack(1);
  const coins = me.count(Item.DOLLAR);
  // The first three attempts are fought and leave no tip; the fourth finds the team without
  // strength.
  for (let i = 0; i < 4; i++) await attack(2);
  // An attack that wins no post costs no coins, even after several attempts.
  expect(me.count(Item.DOLLAR)).toBe(coins);
  // Team 2 still has no strength left, yet the next tip is about the guild: that rule is checked
  // first.
  change(() => enter(me.saved.other(me.id)!, findGuild(me.saved, host.saved.guildId)!));
  await attack(2);
  expect(said).toEqual([Language.m192, Language.m144, Language.m184]);
});

test('whoever looks at a point sees who comes after its holder, and attacks nobody who is not there', async () => {
  const hosts = [await investor(new NetClient()), await investor(new NetClient())] as const;
  const me = await investor();
  const { re } = InvestProxy;
  for (const { client } of hosts) await client.send(CmdCode.InvestSetTeam, { id: 1, talentIds: partners(1) });
  await stationed(hosts[0].client, 12);
  await re.sendInvestInfo();
  await re.sendInvestSetTeam(1, partners(1));
  // The dialog compares the holder's guild with `GlobalData.player`. Without these ids it couldn't
  // tell whether the holder is a friend.
  Object.assign(GlobalData.player, { playerId: me.id, guildId: me.saved.guildId });
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  // Lets the click get past the client's check of coins, so that the attack itself is put to the
  // test.
  vi.spyOn(ItemUtils, 'checkAndShowConsumeEnough').mockReturnValue(true);
  const told = vi.spyOn(UIHelper, 'showTips').mockReturnValue();
  await ViewMgr.it.push(InvestRepel, 12);
  const { ui } = ViewMgr.it.getMediator<InvestRepel>(InvestRepel.NAME)!;
  expect([ui.details.lbName.text, ui.details.listMember.array.length]).toEqual([hosts[0].saved.nickname, 3]);

  strengthen(hosts[1], 500);
  // The second host drives out the first while the dialog is open. Its broadcast about point 12
  // makes the dialog ask again and name the new holder.
  await hosts[1].client.send(CmdCode.InvestClear, { teamId: 1, pointId: 12, holderId: hosts[0].id, hours: 1 });
  await vi.waitFor(() => expect(ui.details.lbName.text).toBe(hosts[1].saved.nickname));
  expect(told.mock.lastCall![0]).toContain(`已被【${hosts[1].saved.nickname}】抢占`);
  // The new holder had booked one hour, so he is gone by now. The click leads to no battle: the
  // dialog closes with the tip about an empty point, and the team keeps all its fights.
  city.clock.now += HOUR;
  ui.btnClear.clickHandler!({ target: ui.btnClear, x: 0, y: 0 });
  await vi.waitFor(() => expect(ViewMgr.it.views).toEqual([]));
  expect([told.mock.lastCall![0], re.fightsLeft(partners(1)[0]!)]).toEqual(['他们刚收工回港，这里空着', FIGHTS]);
});

test('gifts raise a building for the whole guild, and a week ends with letters and a new season', async () => {
  const me = await investor();
  const { re } = InvestProxy;
  await me.gm('item', GOODS_OF_SILK, 50);
  // One more than the 50 he was given, so the gift must be refused.
  await expect(re.supplies.sendInvestDonate(1, 51)).rejects.toThrow();
  await re.supplies.sendInvestDonate(1, donatedAt(1));
  // Exactly the amount for level 1 is enough to reach it, and each piece given adds
  // `DONATION_SCORE` to the score.
  expect([re.supplies.levelOf(1), re.getInvestInfoVO().score]).toEqual([1, donatedAt(1) * DONATION_SCORE]);
  expect((await re.supplies.sendInvestBuildingMsg(1)).donations[0]).toMatchObject({ count: donatedAt(1), level: 1 });

  // An hour past the turn of the week the old season is on show: the score is back to 0, and teams
  // can be formed but not stationed.
  city.clock.now = TimerUtils.formatTimeWeekly(8, city.clock.now) + HOUR;
  await re.sendInvestInfo();
  expect(re.getInvestInfoVO()).toMatchObject({ state: net.InvestState.show, score: 0 });
  await re.sendInvestSetTeam(1, partners(1));
  await expect(re.sendInvestStation(1, 11, 8)).rejects.toThrow();
  await re.sendInvestRank();
  const { InvestPersonal, InvestLastPersonal } = EInvestRankType;
  // The new season has no first place yet, while the player is found in the list of the last one.
  expect(InvestRankMgr.it.getRankVO(InvestPersonal, 1)).toBeUndefined();
  expect(InvestRankMgr.it.getRows(InvestLastPersonal).some(({ playerId }) => playerId === me.id)).toBe(true);
  const { email } = await me.client.send(CmdCode.EmailList);
  expect(email.some(({ content }) => content.includes('全城'))).toBe(true);
  // Once the pause is over, the same request that was refused above goes through.
  city.clock.now += 8 * HOUR;
  expect((await re.sendInvestStation(1, 11, 8)).stay).toBeTruthy();
});

test('residents hold points, leave some free, and come back for one that was taken from them', async () => {
  const me = await investor();
  settle(city.server.world, 60);
  city.clock.now += 24 * HOUR;
  const { re } = InvestProxy;
  await re.sendInvestInfo();
  const held = re.getInvestInfoVO().points.filter(({ holder }) => holder);
  // A range instead of a fixed number: residents must hold from 5 to 17 points, so the map is
  // neither deserted nor full.
  expect(held.length).toBeGreaterThan(4);
  expect(held.length).toBeLessThan(18);
  const spied = await Promise.all(held.map(({ pointId }) => re.sendInvestSpy(pointId)));
  const powerOf = ({ members }: net.CmdInvestSpyRspMsg) => members.reduce((sum, { power }) => sum + power, 0);
  // Sorted by the summed power of the members, weakest first, so the attack goes where it is
  // easiest to win.
  const { pointId, holder } = spied.sort((a, b) => powerOf(a) - powerOf(b))[0]!.point;
  strengthen(me, 500);
  await re.sendInvestSetTeam(1, partners(1));
  expect((await re.sendInvestClear(1, pointId, holder!.playerId!, 8)).stay).toBeTruthy();
  // The team drops to level 1 after its victory, so the resident who returns meets little
  // resistance.
  strengthen(me, 1);
  city.clock.now += 3 * HOUR;
  await re.sendInvestInfo();
  const { own, enemies } = await re.sendInvestLog();
  // The won attack names the same rival, so it is left out: another entry with him must come from
  // his return.
  expect(
    own.some(({ rivalName, kind }) => rivalName === holder!.playerName && kind !== net.CmdInvestLogKind.attackWon),
  ).toBe(true);
  expect(enemies[0]!.player.playerId).toBe(holder!.playerId);
});

test('who leaves his guild gets what his teams have earned by mail', async () => {
  const me = await investor();
  const { re } = InvestProxy;
  await re.sendInvestInfo();
  // Looks for a free point instead of naming one, so the test doesn't depend on who holds what.
  const free = re.getInvestInfoVO().points.find(({ holder }) => !holder)!;
  await re.sendInvestSetTeam(1, partners(1));
  await re.sendInvestStation(1, free.pointId, 8);
  city.clock.now += 2 * HOUR;
  // He leaves after two of eight hours. The team must come home at once, with its earnings in a
  // letter.
  await me.client.send(CmdCode.GuildExit);
  const { email } = await me.client.send(CmdCode.EmailList);
  expect(email.some(({ title }) => title === '您的队伍回港了')).toBe(true);
  await me.client.send(CmdCode.HeartBeat);
  expect([dutyOf(partners(1)[0]!), re.pointInfoVOs]).toEqual([undefined, []]);
});

test('packages are limited by the week, for diamonds as for money, and wait while a season is settled', async () => {
  const me = await investor();
  const { re } = InvestProxy;
  await re.sendInvestInfo();
  const [food, , boat] = InvestPackageRefMgr.it.getRefs();
  await me.gm('item', Item.DIAMONDS, 1000);
  // Buys the whole week's limit in one order, so a single further piece is already too much.
  await re.supplies.sendInvestBuyPackage(food!.refId, food!.limit);
  await expect(re.supplies.sendInvestBuyPackage(food!.refId, 1)).rejects.toThrow();
  // This package has a product to be paid for, and the plain purchase must refuse it.
  await expect(re.supplies.sendInvestBuyPackage(boat!.refId, 1)).rejects.toThrow();
  const pay = () => me.gm('pay', boat!.productId);
  await pay();
  // A paid package reaches `supplies` by broadcast and not by a reply; the extra round trip comes
  // before the counts are read.
  await me.client.send(CmdCode.HeartBeat);
  // One payment already brings the boat to its limit, which is why the second must fail.
  expect([re.supplies.getBought(food!.refId), re.supplies.getBought(boat!.refId)]).toEqual([food!.limit, boat!.limit]);
  await expect(pay()).rejects.toThrow();

  city.clock.now = TimerUtils.formatTimeWeekly(8, city.clock.now) + HOUR;
  tips.length = 0;
  // While the season is settled the purchase is refused with a tip; the rejection itself is
  // swallowed.
  await re.supplies.sendInvestBuyPackage(food!.refId, 1).catch(() => {});
  city.clock.now += 8 * HOUR;
  expect(tips).toEqual([Language.m199]);
  // The week's limit was used up before, so this purchase proves that the count has begun anew.
  await re.supplies.sendInvestBuyPackage(food!.refId, 1);
});

test('one tap sends whoever can go, and leaves a team at home that lacks somebody', async () => {
  await investor();
  const { re } = InvestProxy;
  await re.sendInvestSetTeam(1, partners(1));
  await re.sendInvestSetTeam(2, partners(2));
  // Takes the first partner away from team 1, which is left with two and can't go.
  await re.sendInvestSetTeam(3, [partners(1)[0]!, ...partners(3).slice(1)]);
  const { stays } = await re.sendInvestStationAll();
  expect(stays.map(({ teamId }) => teamId)).toEqual([2, 3]);
  // Teams 2 and 3 are out and team 1 is incomplete, so nobody remains to be sent.
  await expect(re.sendInvestStationAll()).rejects.toThrow();
});

test('when a team has done its work, it has left its point on the map without a tap', async () => {
  const me = await investor();
  const { re } = InvestProxy;
  await re.sendInvestSetTeam(1, partners(1));
  await re.sendInvestInfo();
  const { pointId } = re.freePoints[0]!;
  await re.sendInvestStation(1, pointId!, 1);
  // The point is taken as soon as the reply is there, without asking for the whole map again.
  expect(re.freePoints).not.toContain(re.getPoint(pointId!));
  // The booked hour is over. No further request is sent from here on, so the client has to learn
  // by itself that the team has left and that there is something to collect.
  city.clock.now += HOUR;
  // A resident may have taken it by now.
  await expect.poll(() => re.getPoint(pointId!)!.holder?.playerId).not.toBe(me.id);
  await expect.poll(() => re.hasHarvest).toBe(true);
});

test('whoever looks at the map sees a team of others leave that has done its work', async () => {
  const host = await investor(new NetClient());
  await investor();
  const { re } = InvestProxy;
  await host.client.send(CmdCode.InvestSetTeam, { id: 1, talentIds: partners(1) });
  await re.sendInvestInfo();
  const pointId = re.freePoints[0]!.pointId!;
  await stationed(host.client, pointId, 1, 1);
  // The host's stationing isn't a reply to the onlooker, so his map shows it a little later.
  await expect.poll(() => re.getPoint(pointId)!.holder?.playerId).toBe(host.id);
  city.clock.now += HOUR;
  // The onlooker sends nothing either, and still sees the point become free.
  await expect.poll(() => re.getPoint(pointId)!.holder).toBeNull();
});
