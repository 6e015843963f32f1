/*
 * Runs the guild's trial against a test server whose clock the tests move by hand, from opening a
 * door to the letters at the end of the week. Most tests begin with found, which makes a guild of
 * two with given experience and funds; those about residents join a guild that settle has filled.
 * Requests go through the proxies or a player's own client, while change reaches straight into the
 * server's world to set up a situation. After such steps the proxies are brought up to date by a
 * request or by listen, and only then compared.
 */
import { CmdCode, net } from '@gen/net';
import { enter } from '@server/guild/membership';
import { findGuild, idsOf, makeGuild, seeGuild } from '@server/guilds';
import { settle } from '@server/residents';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GuildBossRefMgr } from '@/data/ref/GuildBossRefMgr';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { GuildProxy } from './GuildProxy';

const { guildBossDamage } = net.CmdRankType;
const DAY = TimerUtils.oneDayMilliseconds;
/**
 * The least experience with which a guild has a trial: 1800 is enough here, 1799 is refused.
 */
const LEVEL_3 = 1800;
const city = useTestServer();

beforeAll(() => {
  AppFacade.it.registerProxy(GuildProxy);
  AppFacade.it.registerProxy(RankProxy);
});

/**
 * Waits for one full round trip, so that messages the server pushed before its answer can reach
 * the proxies before they are read.
 */
const listen = () => NetClient.it.send(CmdCode.HeartBeat);
const change = (task: () => void) => city.server.world.change(undefined, task);

/** A guild of players; the proxies are those of the first, who leads it. */
async function found(exp: number, supplies: number) {
  // The friend has a client of his own; the proxies must stay with the player made next.
  const friend = await city.newPlayer({ [Item.GUILD_TRIAL_CHALLENGE]: 3 }, new NetClient());
  const me = await city.newPlayer({ [Item.GUILD_TRIAL_CHALLENGE]: 3 });
  for (const { gm } of [me, friend]) await gm('level', 20);
  change(() => {
    // The player's id in the name keeps the guilds of different players apart.
    const guild = makeGuild(me.saved, { name: `历练会${me.id}`, exp, supplies });
    for (const { saved, id } of [me, friend]) enter(saved.other(id)!, guild);
  });
  // The guild's data and its doors come with separate requests, and the tests read both.
  await GuildProxy.re.sendGuildInfoReqMsg();
  await GuildProxy.re.trial.sendGuildBossListReqMsg();
  return { me, friend };
}

test('leaders open door after door out of the funds, members knock, and at midnight all doors shut', async () => {
  const { me, friend } = await found(LEVEL_3, 60);
  const { re } = GuildProxy;
  const hitBy = (client: NetClient, refId: number) => client.send(CmdCode.GuildBossBattle, { refId });
  const state = (refId: number) => re.trial.guildBossInfoData.get(refId)!;

  // Shut, out of order, not hers to open: nobody pays.
  await expect(hitBy(friend.client, 1)).rejects.toThrow();
  await expect(friend.client.send(CmdCode.GuildUnlockBoss, { refId: 1 })).rejects.toThrow();
  await expect(re.trial.sendGuildUnlockBossReqMsg(2)).rejects.toThrow();
  // Two requests for the same door at once: both succeed, but only one is paid. The funds fall
  // from 60 to 10, and a second payment of 50 could not have been met.
  await Promise.all([re.trial.sendGuildUnlockBossReqMsg(1), NetClient.it.send(CmdCode.GuildUnlockBoss, { refId: 1 })]);
  await listen();
  // The friend still has all 3 challenges, because knocking at a shut door used up none.
  expect([re.guildInfoData?.guildSupplies, friend.count(Item.GUILD_TRIAL_CHALLENGE)]).toEqual([10, 3]);

  const { damage, battleResult } = await hitBy(friend.client, 1);
  await listen();
  expect(state(1)).toMatchObject({ unlocked: true, dead: false, totalDamage: damage });
  // The door's life in this fight is the sum over the enemy's talents. A blow never counts for
  // more than that, and it equals it exactly when the fight is won.
  const life = battleResult!.enemyLineup!.talent.reduce((sum, { hp }) => sum + hp, 0);
  expect(damage).toBeLessThanOrEqual(life);
  expect(damage === life).toBe(battleResult!.isVictory);

  const { hp, bounty } = GuildBossRefMgr.it.getGuildBossRefById(1)!;
  change(() => {
    // doors holds the damage done so far. With one point missing, the next blow is sure to finish
    // the door, whatever its strength.
    findGuild(me.saved, me.saved.guildId)!.trial.doors[1] = hp - 1;
  });
  const { bossInfo, battleResult: last } = await re.trial.sendGuildBossBattleReqMsg(1);
  await listen();
  expect(last!.isVictory).toBe(true);
  // The damage stops at hp however hard the last blow was, and the bounty is added to the 10 left
  // in the funds.
  expect([bossInfo!.dead, state(1).totalDamage, re.guildInfoData?.guildSupplies]).toEqual([true, hp, 10 + bounty]);
  await expect(hitBy(friend.client, 1)).rejects.toThrow();
  // Of 3 challenges one went on the blow that counted; the knock at the finished door was free.
  expect(friend.count(Item.GUILD_TRIAL_CHALLENGE)).toBe(2);

  // From 23 o'clock on, no further door may be opened, though the day is not yet over.
  city.clock.now = TimerUtils.zeroPoint(city.clock.now) + 23 * 3600_000;
  await expect(re.trial.sendGuildUnlockBossReqMsg(2)).rejects.toThrow();
  // One more hour makes it midnight, and the next list shows the door shut and its damage back at
  // 0.
  city.clock.now += 3600_000;
  await re.trial.sendGuildBossListReqMsg();
  expect(state(1)).toMatchObject({ unlocked: false, dead: false, totalDamage: 0 });

  // Of all doors that were ever opened, the talk invites to the one that is open now.
  await re.trial.sendGuildUnlockBossReqMsg(1);
  const { chats } = await NetClient.it.send(CmdCode.GetChat, { channel: net.ChatChannel.Guild });
  // Door 1 has been opened on two days by now, yet only one invitation is left in the talk.
  expect(chats.filter(({ data }) => data?.includes('门&'))).toHaveLength(1);
});

test('a guild that is too small has no trial', async () => {
  // One point short of the level, but with ten times the 50 a first door costs, so that the
  // refusal cannot come from empty funds.
  await found(LEVEL_3 - 1, 500);
  await expect(GuildProxy.re.trial.sendGuildUnlockBossReqMsg(1)).rejects.toThrow();
  expect(GuildProxy.re.guildInfoData?.guildSupplies).toBe(500);
});

test('the week ends with a letter for everybody who did something, and idle friends are asked twice', async () => {
  const { me, friend } = await found(LEVEL_3, 500);
  const { re } = GuildProxy;
  await re.trial.sendGuildUnlockBossReqMsg(1);
  await re.trial.sendGuildBossBattleReqMsg(1);
  const { guildId } = me.saved;
  await re.trial.sendGuildBossTips(0, guildId);
  await RankProxy.re.send2203(guildBossDamage);
  const [first, last] = RankProxy.re.getRanks(guildBossDamage);
  // Only the first player has struck a blow; the friend is listed all the same, with 0.
  expect([first!.getPlayerId(), last!.getPlayerId()]).toEqual([me.id, friend.id]);
  expect([last!.getValue(), last!.getExtraInfo()]).toEqual([0, { guildBossTips: 1 }]);
  // The second reminder is still accepted and the third is refused, in line with GUILD_TIPS_COUNT.
  await re.trial.sendGuildBossTips(0, guildId);
  await expect(re.trial.sendGuildBossTips(0, guildId)).rejects.toThrow();

  // Seven days cross the end of a week exactly once, whatever day the test starts on.
  city.clock.now += 7 * DAY;
  const letters = async ({ client }: typeof me) =>
    (await client.send(CmdCode.EmailList)).email.filter(({ content }) => content.includes('本周历练'));
  // The friend did nothing and gets no letter. With two members the attachment holds 1_200110_4;
  // the last test, with a single one, expects 1_200110_1.
  expect([
    await letters(friend),
    (await letters(me)).map(({ attachment }) => attachment.includes('1_200110_4')),
  ]).toEqual([[], [true]]);
  await RankProxy.re.send2203(guildBossDamage);
  expect(RankProxy.re.getRanks(guildBossDamage).map(row => row.getValue())).toEqual([0, 0]);
  // Asking for the ranking after the week has turned must not send the letter again.
  expect(await letters(me)).toHaveLength(1);
});

test('residents open their doors by themselves, do their part each day, and come when they are asked', async () => {
  const me = await city.newPlayer();
  settle(city.server.world, 40);
  await me.gm('level', 20);
  const resident = me.saved.everybody.find(({ openId, guildId }) => openId.startsWith('resident') && guildId)!;
  change(() => {
    // A resident's guild gets the experience for a trial and ample funds, so that nothing but the
    // residents themselves decides whether a door opens.
    const guild = Object.assign(findGuild(resident, resident.guildId)!, { exp: LEVEL_3, supplies: 5000 });
    enter(me.saved.other(me.id)!, guild);
  });
  const { re } = GuildProxy;
  await re.trial.sendGuildBossListReqMsg();
  city.clock.now += 15_000;
  city.server.world.runErrands();
  await listen();
  expect(re.trial.guildBossInfoData.get(1)?.unlocked).toBe(true);
  // Within the same hour each of them has come by once, and nobody a second time.
  const turns = () => seeGuild(me.saved)!.trial.helpers;
  city.clock.now += 900_000;
  city.server.world.runErrands();
  await listen();
  expect(re.trial.guildBossInfoData.get(1)?.totalDamage).toBeGreaterThan(0);
  // A set drops duplicates, so equal sizes mean that nobody helped twice.
  expect(new Set(turns()).size).toBe(turns().length);

  city.clock.now += DAY;
  change(() => {
    // The result is not used: looking a player up is what lets him make up for the time that has
    // passed.
    for (const { playerId } of me.saved.everybody) me.saved.other(playerId);
  });
  await RankProxy.re.send2203(guildBossDamage);
  // The player's own row is left out, so the damage must come from residents.
  const others = RankProxy.re.getRanks(guildBossDamage).filter(row => row.getPlayerId() !== me.id);
  expect(others.some(row => row.getValue() > 0)).toBe(true);
});

test('the diary tells of no blow that was struck before a member saw the door unharmed', async () => {
  const me = await city.newPlayer();
  settle(city.server.world, 40);
  city.clock.now = TimerUtils.zeroPoint(city.clock.now) + DAY + 15 * 3600_000;
  const { guildId } = me.saved.everybody.find(({ openId, guildId }) => openId.startsWith('resident') && guildId)!;
  change(() => enter(me.saved.other(me.id)!, findGuild(me.saved, guildId)!));
  const looks = () => GuildProxy.re.trial.sendGuildBossListReqMsg();
  await looks();
  await looks();
  const seen = city.clock.now;
  change(() => {
    // Old entries are removed and door 1 is set back to no damage, so any blow found later was
    // written after this point.
    const guild = Object.assign(findGuild(me.saved, guildId)!, { logs: [] });
    Object.assign(guild.trial, { doors: { 1: 0 }, helpers: [] });
    // Nobody has looked after them since yesterday.
    for (const id of idsOf(guild)) me.saved.other(id)!.caughtUp -= DAY;
  });
  city.clock.now += 600_000;
  change(() => {
    for (const id of idsOf(seeGuild(me.saved)!)) me.saved.other(id);
  });
  const blows = seeGuild(me.saved)!.logs.filter(({ content }) => /掌勺门|伤害/.test(content));
  // Without this the loop below would pass on an empty list.
  expect(blows.length).toBeGreaterThan(0);
  for (const { createTime } of blows) expect(createTime).toBeGreaterThanOrEqual(seen);
});

test('who is alone in his guild is not paid for the first place', async () => {
  const { me, friend } = await found(LEVEL_3, 500);
  // The friend leaves before the first blow, so one member alone makes up the whole ranking.
  await friend.client.send(CmdCode.GuildExit);
  await GuildProxy.re.trial.sendGuildUnlockBossReqMsg(1);
  await GuildProxy.re.trial.sendGuildBossBattleReqMsg(1);
  city.clock.now += 7 * DAY;
  const { email } = await me.client.send(CmdCode.EmailList);
  const letter = email.find(({ content }) => content.includes('本周历练'));
  expect(letter?.attachment).toContain('1_200110_1');
});
