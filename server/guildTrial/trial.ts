import { CmdCode, net } from '@gen/net';
import { MathUtil } from '@/data/MathUtil';
import { GuildBossRefMgr, GuildTrialRankRefMgr } from '@/data/ref/GuildBossRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { isTrialLate } from '@/game/view/guild/guildRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { inviteAs } from '../chat/channels';
import { finishOf, standardOf } from '../contests';
import { onDay } from '../days';
import { writePlace } from '../features/email';
import { isHost } from '../guild/life';
import {
  findGuild,
  type Guild,
  idsOf,
  levelOf,
  membersOf,
  note,
  paidPlace,
  presidentOf,
  seeGuild,
  tellChange,
  tellGuild,
} from '../guilds';
import type { Player } from '../Player';
import { inShort } from '../people';
import { ResultCode, refuse } from '../refuse';
import { isResident, momentOf, onLife } from '../residents';
import { talentTeam } from '../talents';

const MONDAY = 1;
const WEEK = 7 * TimerUtils.oneDayMilliseconds;
/** What a good player does on a day, as a part of his 势力; and of that neighbours do so many per cent more or less. */
const GOOD = 0.85;
const EFFORT = [60, 140] as const;
/** When they come to a door that has just been opened, in seconds. */
const COMING = { first: 60, last: 900 };

const trialLevel = () => GameUtil.getConstantRefNumber('GUILD_BOSS_OPEN_TARGET_GUILD_LEVEL');

/** The trial as it stands now: every day all doors are shut again, every week ends with rewards. */
export function trialOf(player: Player, guild: Guild) {
  const { trial } = guild;
  const day = TimerUtils.zeroPoint(player.now);
  if (day > trial.day) Object.assign(trial, { day, doors: {}, helpers: [] });
  const week = TimerUtils.formatTimeWeekly(MONDAY, player.now);
  if (week > trial.week) {
    const { damage } = trial;
    Object.assign(trial, { week, damage: {}, tips: {} });
    rewardWeek(player, guild, damage);
  }
  return trial;
}

function rewardWeek(player: Player, guild: Guild, damage: Record<number, number>) {
  const places = idsOf(guild)
    .filter(id => damage[id])
    .sort((a, b) => damage[b]! - damage[a]!);
  const [first] = places;
  if (!first) return;
  note(player, guild, 'week', { name: player.world.players.get(first)!.nickname });
  const rows = GuildTrialRankRefMgr.it.getRefsOfLevel(levelOf(guild));
  for (const [i, id] of places.entries()) {
    const paid = paidPlace(guild, i + 1, places.length);
    const row = rows.find(({ rank1, rank2 }) => paid >= rank1 && paid <= rank2);
    if (!row || isResident(player.world.players.get(id)!)) continue;
    writePlace(player.other(id)!, '历练每周结算', i + 1, { guild: guild.name, reward: row.reward });
  }
}

/** What a member has done this week, for reading. */
export const damageOf = (player: Player) => seeGuild(player)?.trial.damage[player.playerId] ?? 0;

const isDead = ({ doors }: Guild['trial'], refId: number) =>
  (doors[refId] ?? 0) >= GuildBossRefMgr.it.getGuildBossRefById(refId)!.hp;

export function describeBoss(trial: Guild['trial'], refId: number): net.ICmdGuildBossInfo {
  const totalDamage = trial.doors[refId];
  return { refId, unlocked: totalDamage !== undefined, dead: isDead(trial, refId), totalDamage: totalDamage ?? 0 };
}

/** The first one that still stands; nothing when all have been beaten today. */
const nextBoss = (trial: Guild['trial']) => GuildBossRefMgr.it.getRefs().find(({ refId }) => !isDead(trial, refId));

export const openBoss = (trial: Guild['trial']) => {
  const boss = nextBoss(trial);
  return boss && trial.doors[boss.refId] !== undefined ? boss : undefined;
};

/** When somebody was at the doors: what residents did there is worked out later, but belongs after all that members saw. */
function momentAt(player: Player, { trial }: Guild) {
  const from = Math.min(Math.max(trial.day, trial.known), player.now);
  const moment = momentOf(player);
  trial.known = moment < from ? Math.floor(from + ((player.now - from) * Math.random()) / 4) : moment;
  return trial.known;
}

/** Opens the next door out of the guild's funds. */
export function unlock(player: Player, guild: Guild, refId: number) {
  const trial = trialOf(player, guild);
  const boss = nextBoss(trial);
  if (levelOf(guild) < trialLevel()) refuse(ResultCode.guildTrialLocked, `${trialLevel()}`);
  if (boss?.refId !== refId) refuse(ResultCode.guildDoorOrder);
  if (trial.doors[refId] !== undefined) return;
  if (isTrialLate(player.now)) refuse(ResultCode.guildDoorLate);
  if (guild.supplies < boss.cost) refuse(ResultCode.guildSuppliesShort);
  guild.supplies -= boss.cost;
  trial.doors[refId] = 0;
  note(player, guild, 'bossOpen', { boss: boss.name }, momentAt(player, guild));
  inviteAs(player, net.ChatChannel.Guild, 'trialDoor', boss.name, refId);
  tellChange(player, guild, { guildSupplies: guild.supplies });
  tellGuild(player, guild, CmdCode.GuildUnlockBossBc, { refId });
  callHelpers(player, guild);
}

/** Residents who have not had their turn drop by, one after another. */
function callHelpers(player: Player, guild: Guild) {
  const [least, most] = EFFORT;
  for (const { playerId } of membersOf(player, guild).filter(isResident)) {
    player.later(COMING.first + Math.random() * (COMING.last - COMING.first), () => {
      const now = findGuild(player, guild.id);
      if (now?.members[playerId]) takeTurn(player.other(playerId)!, now, least + Math.random() * (most - least));
    });
  }
}

/** Counts what a member has done to the door that is open. */
export function hit(player: Player, guild: Guild, refId: number, damage: number) {
  const trial = trialOf(player, guild);
  const { hp, bounty, name: boss } = GuildBossRefMgr.it.getGuildBossRefById(refId)!;
  trial.doors[refId] = Math.min(trial.doors[refId]! + damage, hp);
  trial.damage[player.playerId] = (trial.damage[player.playerId] ?? 0) + damage;
  const moment = momentAt(player, guild);
  note(player, guild, 'bossHit', { boss, count: MathUtil.brief(damage) }, moment);
  const bossInfo = describeBoss(trial, refId);
  if (bossInfo.dead) {
    note(player, guild, 'bossDead', { boss }, moment);
    guild.supplies += bounty;
    tellChange(player, guild, { guildSupplies: guild.supplies });
    openSoon(player, guild);
  }
  tellGuild(player, guild, CmdCode.GuildBossUpdateBc, { bossInfo });
  return bossInfo;
}

/** A resident's share of a day. */
function takeTurn(resident: Player, guild: Guild, effort: number) {
  const trial = trialOf(resident, guild);
  if (!openBoss(trial) || trial.helpers.includes(resident.playerId)) return;
  trial.helpers.push(resident.playerId);
  lendHand(resident, guild, effort);
}

/** What a resident does on a day, as he is in form this week: they train with the strongest players of the city. */
function strengthOf(resident: Player, guild: Guild) {
  const power = standardOf(resident, one => one.historyMaxPower) || talentTeam(resident).power;
  const start = guild.trial.week;
  const contest = { key: 'trial', start, end: start + WEEK, size: idsOf(guild).length };
  return GOOD * power * finishOf(resident, contest);
}

/** A resident hits the door that is open. */
export function lendHand(resident: Player, guild: Guild, effort: number) {
  const boss = openBoss(trialOf(resident, guild));
  if (boss) hit(resident, guild, boss.refId, Math.ceil((strengthOf(resident, guild) * effort) / 100));
}

/** Residents who lead open the next door, unless the president is a player who was here today: then it is his to do. */
function openNext(player: Player, guild: Guild) {
  const president = presidentOf(player, guild)!;
  if (!isResident(president) && inShort(president).offlineTime! >= TimerUtils.zeroPoint(player.now)) return;
  const leader = membersOf(player, guild).find(isHost(guild));
  // His own day may bring him to the door, so he comes before anybody looks at it.
  const host = leader && player.other(leader.playerId);
  const trial = trialOf(player, guild);
  const boss = nextBoss(trial);
  if (!host || !boss || openBoss(trial) || levelOf(guild) < trialLevel() || isTrialLate(player.now)) return;
  if (guild.supplies >= boss.cost) unlock(host, guild, boss.refId);
}

/** It takes them a moment to find the key. */
export function openSoon(player: Player, { id }: Guild) {
  player.later(3 + Math.random() * 7, () => {
    const guild = findGuild(player, id);
    if (guild) openNext(player, guild);
  });
}

onDay('guildTrial', player => {
  const guild = findGuild(player, player.guildId);
  if (guild) trialOf(player, guild);
});

onLife((resident, draw, days) => {
  const guild = findGuild(resident, resident.guildId);
  if (!guild || !days) return;
  if (isHost(guild)(resident)) openNext(resident, guild);
  takeTurn(resident, guild, draw(...EFFORT));
});
