/*
 * Runs a guild's weekly feast, from candidates and votes through donations to the table, where
 * members eat, light fireworks and collect scores. The feast is shared by the guild, while each
 * player keeps his own week of votes, donations and claims, which goes with him from guild to
 * guild. Most requests pass through enter or sitDown, which find both and the present phase; those
 * that change the feast then send it out with tellFeast. mineOf starts a player's week anew when
 * it has changed, so his week is read through it.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { GuildFeastRefMgr } from '@/data/ref/GuildFeastRefMgr';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { feastTimes, GIVEN_AT_ONCE, ROCKETS_AT_ONCE, servedAt, weekOf } from '@/game/view/guildFeast/guildFeastRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { onDay } from '../days';
import { feature } from '../feature';
import { addScore, describeFeast, endOf, type Feast, feastOf, phaseAt, ranksOf, tellFeast } from '../guildFeast/feast';
import { give } from '../guildFeast/life';
import { findGuild, guildOf, membersOf, note, tellGuild } from '../guilds';
import { timesCell } from '../items';
import type { Player } from '../Player';
import { inShort } from '../people';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { writeEmail } from './email';
import { checkOpen, hasFunction } from './funcOpen';

const { Guild_Feast_Apply, Guild_Feast_Vote, Guild_Feast_Task, Guild_Feast_End } = net.CmdGuildFeastStatus;
const SUNDAY = 7;

const FRESH = {
  week: 0,
  donateCount: 0,
  rewardDonate: [] as number[],
  votePlayerIds: [] as number[],
  foods: [] as number[],
  watched: 0,
};
const state = { guildFeast: FRESH };

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/** What the player has done this week, wherever he was a member. What he forgot to claim last week comes by mail. */
function mineOf(player: Player) {
  const week = weekOf(player.now);
  if (player.guildFeast.week !== week) {
    // The old week is still on the player here, so isEarned judges what he gave then. This must
    // run before the state is replaced, or there would be nothing left to claim.
    const left = GuildFeastRefMgr.it.getFeastDonateRefs().filter(row => isEarned(player, row));
    if (left.length) writeEmail(player, '花朝宴的谢礼没领', { reward: left.map(({ reward }) => reward).join(',') });
    // The arrays are changed in place later. Without the clone players would share those of FRESH,
    // and one player's vote would show up in another's week.
    player.guildFeast = { ...structuredClone(FRESH), week };
  }
  return player.guildFeast;
}

/**
 * The player's total must reach the row's count, and the row must be unclaimed: 50 points earn
 * rows at 20 and at 50, but not one at 80.
 */
const isEarned = ({ guildFeast }: Player, { refId, count }: { refId: number; count: number }) =>
  guildFeast.donateCount >= count && !guildFeast.rewardDonate.includes(refId);

const describeGuest = (player: Player): net.ICmdGuildFeastPlayerInfo => {
  // week only serves mineOf and is not sent.
  const { week: _, ...mine } = mineOf(player);
  return { ...mine, voteTimes: mine.votePlayerIds.length };
};

/** The guild and its feast, for who may take part. */
function enter(player: Player) {
  checkOpen(player, eOpenRefId.guildFeast);
  const guild = guildOf(player);
  const feast = feastOf(player, guild);
  return { guild, feast, mine: mineOf(player), status: phaseAt(player, feast).status };
}

/** The same once the guests are at the table. */
function sitDown(player: Player) {
  const found = enter(player);
  if (found.status === Guild_Feast_End) refuse(ResultCode.feastOver);
  // The phase alone is not enough here: the start is compared with the clock, as the host can move
  // it.
  if (player.now < found.feast.startTime) refuse(ResultCode.feastNotYet);
  return found;
}

const clock = (time: number) => TimerUtils.timeFormat(time, 'hh:mm');
/** The earliest and the latest at which it may begin. */
const hoursOf = ({ week }: Feast) => [feastTimes(week)[0]!, feastTimes(week).at(-1)!].map(clock) as [string, string];

/**
 * Gives the start to be set, or refuses. With hours of 18:00, 19:00 and 20:00, at 18:30 a wish for
 * 18:30 or earlier means at once, 19:00 is taken as it is and 19:15 is refused. From 20:00 on
 * neither way is left.
 */
function checkTime({ now }: Player, feast: Feast, wanted: number) {
  const times = feastTimes(feast.week);
  // Who doesn't want to wait begins at once.
  const isNow = wanted <= now && now >= times[0]! && now < times.at(-1)!;
  if (!isNow && !(times.includes(wanted) && wanted > now)) {
    refuse(ResultCode.feastTime, hoursOf(feast).join('~'));
  }
  // One millisecond ahead, so the start still lies after the moment of the request.
  return isNow ? now + 1 : wanted;
}

onDay('guildFeast', player => {
  if (isResident(player)) return;
  // Comes before the guild is looked up, so that the mail about last week also reaches a player
  // who has no guild now.
  mineOf(player);
  const guild = findGuild(player, player.guildId);
  if (!guild || !hasFunction(player, eOpenRefId.guildFeast)) return;
  const feast = feastOf(player, guild);
  if (TimerUtils.getNowTimeWeek(player.now) === SUNDAY && player.now < feast.startTime) {
    // The host may still choose another hour.
    const [from, to] = hoursOf(feast);
    // The mail expires with the end of the feast, worked out from the start as it stands now.
    writeEmail(player, '花朝宴当天', { guild: guild.name, from, to }, { expireTime: endOf(feast) });
  }
});

export const guildFeast = feature({ fnId: eOpenRefId.guildFeast, looks: ['GuildFeastInfo', 'GuildFeastRank'] }, state, {
  GuildFeastInfo(player) {
    // Asked first, so that a player without a guild or the function gets an empty answer and does
    // not go on to enter, which needs both.
    if (!player.guildId || !hasFunction(player, eOpenRefId.guildFeast)) return {};
    return { feast: describeFeast(player, enter(player).feast), player: describeGuest(player) };
  },

  GuildFeastApply(player) {
    const { guild, feast, status } = enter(player);
    if (status !== Guild_Feast_Apply) refuse(ResultCode.feastApplyOver);
    if (!hasFunction(player, eOpenRefId.manor)) refuse(ResultCode.feastManor);
    const { playerId } = player;
    // Votes find a candidate by his playerId, so he may stand in the list once.
    if (feast.candidates.some(candidate => candidate.playerId === playerId)) refuse(ResultCode.feastApplied);
    feast.candidates.push({ playerId, votes: 0 });
    tellFeast(player, guild, feast);
  },

  GuildFeastVote(player, { playerId }) {
    const { guild, feast, mine, status } = enter(player);
    if (status !== Guild_Feast_Vote) refuse(ResultCode.feastVoteOver);
    const candidate = feast.candidates.find(one => one.playerId === playerId) ?? refuse(ResultCode.guildMemberGone);
    // Two limits hold: one vote for the same candidate, and voteNum votes in a week. Both are
    // counted on the player, so changing the guild gives him no new votes.
    if (mine.votePlayerIds.includes(playerId)) refuse(ResultCode.feastVoted);
    if (mine.votePlayerIds.length >= GuildFeastRefMgr.it.getConfigRef().voteNum) refuse(ResultCode.feastNoVotes);
    mine.votePlayerIds.push(playerId);
    candidate.votes++;
    tellFeast(player, guild, feast);
    return { player: describeGuest(player) };
  },

  GuildFeastDonate(player, { refId, count }) {
    const { guild, feast, mine, status } = enter(player);
    if (status !== Guild_Feast_Task) refuse(ResultCode.feastTaskOver);
    const task = GuildFeastRefMgr.it.getTaskRef(refId) ?? refuse(ResultCode.badRequest);
    // count comes from the request and multiplies both cost and reward, so its range is checked
    // before it is used.
    if (count < 1 || count > GIVEN_AT_ONCE) refuse(ResultCode.badRequest);
    player.pay(task.itemId, count);
    // With 10 points a piece, 3 pieces add 30 to the player's own week, which decides his claims,
    // and the same 30 are handed to give for the feast. The contribution he is granted is reckoned
    // apart from these points.
    mine.donateCount += task.point * count;
    give(player, feast, task.point * count);
    note(player, guild, 'feastGive', { item: ItemRefMgr.it.getItemRef(task.itemId)!.name });
    tellFeast(player, guild, feast);
    const reward = player.grant(eCURRENCY_INITIAL_TYPE.GUILD_CONTRIBUTION, task.contribution * count);
    return { player: describeGuest(player), reward };
  },

  /** His own work has earned it, so it is his also without a guild. */
  GuildFeastDonateCount(player, { refId }) {
    const mine = mineOf(player);
    const row = GuildFeastRefMgr.it.getFeastDonateRef(refId) ?? refuse(ResultCode.badRequest);
    if (mine.rewardDonate.includes(refId)) refuse(ResultCode.alreadyTaken);
    // Asked after the test for claimed rows, because isEarned is false for those as well and would
    // lead to the wrong reason.
    if (!isEarned(player, row)) refuse(ResultCode.notCollected);
    mine.rewardDonate.push(refId);
    return { refId, reward: player.grant(row.reward) };
  },

  GuildFeastSetTime(player, { startTime }) {
    const { guild, feast } = enter(player);
    if (feast.hostId !== player.playerId) refuse(ResultCode.guildRights);
    // The host may move the start repeatedly, but not once it has been reached.
    if (player.now >= feast.startTime) refuse(ResultCode.feastOver);
    feast.startTime = checkTime(player, feast, startTime);
    note(player, guild, 'feastTime', { time: clock(feast.startTime) });
    tellFeast(player, guild, feast);
    tellGuild(player, guild, CmdCode.GuildFeastSetTimeBc, { startTime: feast.startTime });
  },

  GuildFeastEat(player, { refId }) {
    const { guild, feast, mine } = sitDown(player);
    const food = GuildFeastRefMgr.it.getFoodRef(refId) ?? refuse(ResultCode.badRequest);
    if (mine.foods.includes(refId)) refuse(ResultCode.alreadyTaken);
    // Both must hold: enough heat, and the dish's own time, which is reckoned from the start and
    // so moves with it.
    if (feast.heat < food.heat || player.now < servedAt(feast.startTime, food)) refuse(ResultCode.feastFoodSoon);
    mine.foods.push(refId);
    addScore(player, feast, GuildFeastRefMgr.it.getConfigRef().foodScore);
    tellFeast(player, guild, feast);
    return { player: describeGuest(player), reward: player.grant(food.reward) };
  },

  GuildFeastFireworks(player, { count }) {
    const { guild, feast } = sitDown(player);
    const { fireworkCost, fireworkReward, fireworkScore } = GuildFeastRefMgr.it.getConfigRef();
    if (count < 1 || count > ROCKETS_AT_ONCE) refuse(ResultCode.badRequest);
    player.pay(timesCell(fireworkCost, count));
    const { playerId, nickname: name } = player;
    // Each launch is an entry of its own with the nickname of that moment; GuildFeastWatch adds up
    // the counts.
    feast.fireworks.push({ playerId, name, count });
    addScore(player, feast, fireworkScore * count);
    tellFeast(player, guild, feast);
    return { reward: player.grant(timesCell(fireworkReward, count)) };
  },

  /** Everybody's fireworks are worth a look, up to a limit. */
  GuildFeastWatch(player) {
    const { feast, mine } = sitDown(player);
    const { watchReward, watchNum } = GuildFeastRefMgr.it.getConfigRef();
    const total = feast.fireworks.reduce((sum, { count }) => sum + count, 0);
    // With a watchNum of 30, 12 fired and 5 seen, 7 are new; later, with 40 fired and 12 seen, 30
    // - 12 = 18 are. Since watched goes with the player, he may have seen more in another guild
    // than were fired here, and the negative difference becomes 0.
    const fresh = Math.max(Math.min(total, watchNum) - mine.watched, 0);
    mine.watched += fresh;
    return { player: describeGuest(player), reward: fresh ? player.grant(timesCell(watchReward, fresh)) : [] };
  },

  GuildFeastRank(player) {
    const { guild, feast } = enter(player);
    const members = new Map(membersOf(player, guild).map(one => [one.playerId, one]));
    return {
      ranks: ranksOf(feast).flatMap(({ playerId, score }) => {
        const member = members.get(playerId);
        // Somebody who has left the guild is passed over in the list, while the others keep the
        // order that ranksOf gave.
        return member ? [{ baseInfo: inShort(member), score }] : [];
      }),
    };
  },
});
