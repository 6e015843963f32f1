/*
 * Runs the guild's trial, in which members fight the guards of doors and together wear down each
 * door. The trial belongs to the guild and holds the state of the doors and how often each member
 * was reminded. A fight is played by battle, its damage is read from the report by lossOf, and hit
 * books it on the door. Leaders unlock doors and remind those who have done no damage yet.
 */
import { net } from '@gen/net';
import type { GuildBossRef } from '@gen/refs';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { GuildBossRefMgr } from '@/data/ref/GuildBossRefMgr';
import { GUILD_TIPS_COUNT, isLeader } from '@/game/view/guild/guildRules';
import { madeTeam } from '../battle/teams';
import { postAs } from '../chat/channels';
import { type Door, feature } from '../feature';
import { findGuild, type Guild, guildOf, membersOf, roleOf, seeGuild } from '../guilds';
import { damageOf, describeBoss, hit, lendHand, openBoss, openSoon, trialOf, unlock } from '../guildTrial/trial';
import type { Player } from '../Player';
import { onCircle } from '../ranks';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { talentTeam } from '../talents';
import { battle } from './battle';
import { checkOpen } from './funcOpen';

/** What somebody does who was asked to, in per cent of his 势力. */
const ASKED = 60;

/** Whoever guards a door sends as many people as the guest can handle. */
const guards = (player: Player, { name, talents, strength }: GuildBossRef) => {
  // The ids come as one string parted by bars, and the first of them also lends the guard its
  // figure.
  const talentRefIds = talents.split('|').map(Number);
  // Strength is a percentage of the guest's own team power, rounded up: 1000 at a strength of 85
  // gives guards of 850.
  const power = Math.ceil((talentTeam(player).power * strength) / 100);
  return madeTeam({ nickname: name, figure: talentRefIds[0]!, level: player.level, power, talentRefIds });
};

/** Phones ask once at login, when nobody looks at the doors yet. */
const asked = new WeakSet<object>();

/** The life that the rivals have lost from the first moment to the last. */
function lossOf({ enemyLineup, reportInfo }: net.ICmdBattleResultInfo) {
  // Starts with the full life of each rival and is overwritten by the reports in their order, so
  // the last value stands. Rivals with 100 and 80, the first brought to 60 and then to 30, make
  // 180 - 110 = 70. Life healed in between is thereby taken off again.
  const life = new Map(enemyLineup.talent!.map(({ id, hp }) => [id, hp]));
  // Must be summed before the loop, which changes the same map.
  const whole = sum(life);
  // Reports also name the player's own people. Ids that aren't among the rivals are passed over,
  // or their life would swell the sum.
  const note = (id: string, hp: number) => life.has(id) && life.set(id, hp);
  for (const { atkInfo, effectInfo } of reportInfo!) {
    for (const { defId, defAfterHp } of atkInfo ?? []) note(defId, defAfterHp);
    for (const { targetId, afterHp } of effectInfo?.targets ?? []) note(targetId, afterHp);
  }
  return whole - sum(life);
}

const sum = (life: Map<string, number>) => [...life.values()].reduce((total, hp) => total + hp, 0);

function enter(player: Player) {
  // A function that isn't open yet is refused before the guild is looked at.
  checkOpen(player, eOpenRefId.guildTrial);
  return guildOf(player);
}

/** Members without any damage who were not asked too often. */
const idlers = (player: Player, guild: Guild, playerId: number) =>
  membersOf(player, guild).filter(
    one =>
      one !== player &&
      (!playerId || one.playerId === playerId) &&
      !damageOf(one) &&
      (guild.trial.tips[one.playerId] ?? 0) < GUILD_TIPS_COUNT,
  );

// Ranks damage among the members of one guild. The test on guildId keeps people without a guild
// from being ranked together as if they shared one.
onCircle(
  net.CmdRankType.guildBossDamage,
  ({ everybody, guildId }) => everybody.filter(one => guildId && one.guildId === guildId),
  damageOf,
  one => ({ guildBossTips: seeGuild(one)?.trial.tips[one.playerId] ?? 0 }),
);

const door: Door = { fnId: eOpenRefId.guildTrial, looks: ['GuildBossList', 'GuildBossTips'] };

export const guildTrial = feature(door, {
  GuildBossList(player) {
    // Keyed by the session, so a new login counts as the first time again.
    const login = player.session ?? player;
    // Has to be read before the login is added, or the first call would already pass for looking.
    const isLooking = asked.has(login);
    asked.add(login);
    const guild = findGuild(player, player.guildId);
    if (!guild) return {};
    const trial = trialOf(player, guild);
    if (!openBoss(trial)) openSoon(player, guild);
    if (isLooking) trial.known = player.now;
    return {
      bossInfos: GuildBossRefMgr.it.getRefs().map(({ refId }) => describeBoss(trial, refId)),
      totalMemberPower: membersOf(player, guild).reduce((sum, one) => sum + talentTeam(one).power, 0),
    };
  },

  GuildBossBattle(player, { refId }) {
    const guild = enter(player);
    const boss = GuildBossRefMgr.it.getGuildBossRefById(refId) ?? refuse(ResultCode.badRequest);
    const { unlocked, dead } = describeBoss(trialOf(player, guild), refId);
    // A finished door is tested first, so it gets its own refusal whether or not it is unlocked.
    if (dead) refuse(ResultCode.guildDoorDone);
    if (!unlocked) refuse(ResultCode.guildDoorShut);
    // The challenge is paid after the door is checked and before the fight, so a lost fight costs
    // it too.
    player.pay(eCURRENCY_INITIAL_TYPE.GUILD_TRIAL_CHALLENGE, 1);
    const battleResult = battle(player, guards(player, boss));
    const damage = lossOf(battleResult);
    const bossInfo = hit(player, guild, refId, damage);
    // Whoever makes a door give in has won, though some of its guards still stand.
    battleResult.isVictory ||= bossInfo.dead;
    // The reward is granted for every fight, whatever its outcome; victory only shows in the
    // result.
    return { battleResult, damage, bossInfo, reward: player.grant(boss.reward) };
  },

  GuildUnlockBoss(player, { refId }) {
    const guild = enter(player);
    if (!isLeader(roleOf(guild, player.playerId))) refuse(ResultCode.guildDoorLeaders);
    unlock(player, guild, refId);
    return { refId };
  },

  /** A real player reads it, a resident gets up at once. */
  GuildBossTips(player, { playerId }) {
    const guild = enter(player);
    if (!isLeader(roleOf(guild, player.playerId))) refuse(ResultCode.guildRights);
    const trial = trialOf(player, guild);
    if (!openBoss(trial)) refuse(ResultCode.guildDoorShut);
    // A playerId of 0 or none asks for all idle members, any other for that one alone.
    const idle = idlers(player, guild, playerId);
    if (!idle.length) refuse(ResultCode.guildTipsFull);
    for (const one of idle) {
      // Counted for residents as well, so they also drop out of idlers at GUILD_TIPS_COUNT.
      trial.tips[one.playerId] = (trial.tips[one.playerId] ?? 0) + 1;
      if (isResident(one)) lendHand(player.other(one.playerId)!, guild, ASKED);
    }
    const reminded = idle.filter(one => !isResident(one)).map(({ nickname }) => nickname);
    // One message names all real players; if only residents were asked, nothing is posted.
    if (reminded.length) postAs(player, net.ChatChannel.Guild, 'trialTip', reminded.join('、'));
    return {};
  },
});
