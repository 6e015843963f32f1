/*
 * Runs the weekly title of spokesman as the player sees it: the page, rewards for terms served, a
 * daily worship, and the packets and punishments that only the holder may hand out. Elections,
 * packets and bans themselves are kept in the spokesman modules, while the daily limits are
 * counted here in honours. Opening the page moves the week on before anything is read, and the
 * holder's requests all pass through reign first.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { SpokesmanDrawRefMgr } from '@/data/ref/SpokesmanDrawRefMgr';
import { SpokesmanRewardRefMgr } from '@/data/ref/SpokesmanRewardRefMgr';
import { FRIEND_PACKETS, HOURS_PUNISHED, PUNISHMENTS } from '@/game/view/spokesman/spokesmanRules';
import { draw } from '@/qj/util/chance';
import { whisper } from '../chat/channels';
import { ofToday } from '../days';
import { feature } from '../feature';
import type { Player } from '../Player';
import { nameOf } from '../people';
import { onRank } from '../ranks';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { bagsOf, giveBag, takeBag } from '../spokesman/bags';
import { punished } from '../spokesman/punishments';
import { endOfTerm, enterWeek, holders, race, raceScore } from '../spokesman/terms';
import { tally } from '../stats';
import { isFriend } from './friend';

const HOUR = 3600_000;

const state = {
  ...race,
  spokesmanRewards: [] as number[],
  /** What he has done with his title today, and whether he paid his respects. */
  honours: ofToday({ worshipped: false, friends: [] as number[], given: [] as number[], punishments: 0 }),
  ...punished,
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

onRank(net.CmdRankType.spokesman, raceScore);

/**
 * The last entry among the holders is the one in office. What comes back is his own honours of
 * today, so the handlers use up his limits by writing to it.
 */
function reign(player: Player) {
  if (holders(player).at(-1)?.playerId !== player.playerId) refuse(ResultCode.notSpokesman);
  return player.honours;
}

/** A resident with the title is as generous as a player would be. */
function letTownGive(player: Player) {
  const holder = player.other(holders(player).at(-1)!.playerId);
  const { everybody } = net.CmdSpokesmanBagKind;
  // Nothing happens when the holder is not found or is a real player, who gives for himself. The
  // list given keeps a resident to one packet a day, however many people open the page.
  if (!holder || !isResident(holder) || holder.honours.given.includes(everybody)) return;
  holder.honours.given.push(everybody);
  giveBag(holder, everybody);
}

export const spokesman = feature({ fnId: eOpenRefId.spokesman, looks: ['SpokesmanInfo'] }, state, {
  SpokesmanInfo(player) {
    enterWeek(player);
    // He may be elected in this moment.
    const spokesman = holders(player).map(one => ({ ...one, nickname: nameOf(player, one.playerId) }));
    // Has to run before bagsOf below, so that a packet given just now is already in this answer.
    letTownGive(player);
    const { honours, termsServed, spokesmanRewards } = player;
    return {
      spokesman,
      endTime: endOfTerm(player),
      serveCount: termsServed,
      dailyRPCount: FRIEND_PACKETS - honours.friends.length,
      reward: spokesmanRewards,
      worshipped: honours.worshipped,
      friendId: honours.friends,
      given: honours.given,
      punishments: PUNISHMENTS - honours.punishments,
      bag: bagsOf(player),
    };
  },

  SpokesmanReward(player, { refId }) {
    const row = SpokesmanRewardRefMgr.it.getRef(refId) ?? refuse(ResultCode.badRequest);
    if (player.spokesmanRewards.includes(refId)) refuse(ResultCode.alreadyTaken);
    // The row's count is the number of terms needed: with 2 served, a row asking for 3 is refused.
    if (player.termsServed < row.count) refuse(ResultCode.notCollected);
    player.spokesmanRewards.push(refId);
    return { refId, reward: player.grant(row.reward) };
  },

  SpokesmanWorship(player) {
    const { honours } = player;
    if (honours.worshipped) refuse(ResultCode.alreadyTaken);
    honours.worshipped = true;
    tally(player, 'worships');
    // Rows are drawn by their weight: one with weight 30 comes up three times as often as one with
    // 10.
    const { refId, reward } = draw(SpokesmanDrawRefMgr.it.getRefs(), ({ weight }) => weight);
    return { reward: player.grant(reward), drawRefId: refId };
  },

  SpokesmanRedPackage(player, { playerId }) {
    const { friends } = reign(player);
    if (friends.length >= FRIEND_PACKETS) refuse(ResultCode.soldOut);
    // Each friend gets at most one packet a day, even while some of the daily number are left.
    if (!isFriend(player, playerId) || friends.includes(playerId)) refuse(ResultCode.badRequest);
    friends.push(playerId);
    giveBag(player, net.CmdSpokesmanBagKind.friend, playerId);
    return { playerId, dailyRPCount: FRIEND_PACKETS - friends.length };
  },

  SpokesmanGiveBag(player, { kind }) {
    const { given } = reign(player);
    const { everybody, guild } = net.CmdSpokesmanBagKind;
    // Packets for a single friend are turned away here, as they have their own request with its
    // own limit. A guild packet needs a guild to go to.
    if ((kind !== everybody && kind !== guild) || (kind === guild && !player.guildId)) refuse(ResultCode.badRequest);
    if (given.includes(kind)) refuse(ResultCode.soldOut);
    given.push(kind);
    return { bag: giveBag(player, kind, kind === guild ? player.guildId : 0) };
  },

  SpokesmanTakeBag: (player, { id }) => takeBag(player, id),

  SpokesmanPunish(player, { playerId, punishment }) {
    const honours = reign(player);
    if (honours.punishments >= PUNISHMENTS) refuse(ResultCode.soldOut);
    // Naming himself is treated like naming an unknown player, and both are refused before a
    // punishment is counted.
    const culprit = playerId === player.playerId ? undefined : player.other(playerId);
    if (!culprit) return refuse(ResultCode.badRequest);
    honours.punishments++;
    const until = player.now + HOURS_PUNISHED * HOUR;
    const isSilence = punishment === net.CmdSpokesmanPunishment.silence;
    // The end is set, not added to. With two hours per punishment, one given at 10:00 and another
    // of the same kind at 11:00 end at 13:00, not at 14:00. Silence and seclusion have separate
    // fields and can run side by side.
    Object.assign(culprit, isSilence ? { silentUntil: until } : { secludedUntil: until });
    const what = isSilence ? '先别在公开频道说话' : '先别送花，也别收花';
    whisper(culprit, `代言人${player.nickname}请您冷静${HOURS_PUNISHED}小时，${what}。`);
    return { playerId, punishments: PUNISHMENTS - honours.punishments };
  },
});
