/*
 * Lets members build for their guild, open boxes for its daily exp, see who has built and remind
 * those who have not. Building by a row of the table, by using an item and by a reminded resident
 * all end in build, which keeps the limit of builders and passes exp and contribution to work.
 * Counts, waiting times and opened boxes are kept on the player, and reminders in the guild's
 * record of the member.
 */
import { net } from '@gen/net';
import { eOpenRefId, eUSE_TYPE } from '@/data/constants';
import { GuildBoxRefMgr } from '@/data/ref/GuildBoxRefMgr';
import { GuildConstructRefMgr } from '@/data/ref/GuildConstructRefMgr';
import { GUILD_TIPS_COUNT, isLeader } from '@/game/view/guild/guildRules';
import { postAs } from '../chat/channels';
import { ofToday } from '../days';
import { type Door, feature } from '../feature';
import { builtBy, countBuilders, guildOf, idsOf, limitsOf, membersOf, note, roleOf, todayOf, work } from '../guilds';
import type { Player } from '../Player';
import { inShort } from '../people';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { tally } from '../stats';
import { onUse } from './item';

const WEEK = 7;
const MINUTE = 60_000;

const state = {
  /** What he has done for his guild today, by the rows of the table, and which boxes he has opened. */
  construction: ofToday({
    counts: {} as Record<number, number>,
    next: {} as Record<number, number>,
    boxes: [] as number[],
  }),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * A row he has not used has no entry and reads as 0 times with no wait.
 */
const describe = ({ construction: { counts, next } }: Player, refId: number) => ({
  refId,
  dailyCount: counts[refId] ?? 0,
  nextConstructTime: next[refId] ?? 0,
});

/** So many may build on one day; who has begun goes on. */
function build(player: Player, event: string, exp: number, contribution: number) {
  const guild = guildOf(player);
  // With a limit of 30 and 30 builders today, a 31st is refused, while one of the 30 may build
  // again.
  const isFull = countBuilders(player, guild) >= limitsOf(guild).dailyGuildPeopleLimit;
  if (isFull && !builtBy(player, guild, player.playerId)) refuse(ResultCode.guildBuilders);
  const reward = work(player, guild, exp, contribution);
  tally(player, 'guildBuilds');
  note(player, guild, event, { count: exp });
  return reward;
}

onUse(eUSE_TYPE.guildBuild, (player, { effectValue }, count) => {
  // effectValue holds exp and contribution joined by an underscore: 20_10 with a count of 3 gives
  // 60 and 30.
  const [exp, contribution] = effectValue.split('_').map(Number) as [number, number];
  return build(player, 'build3', exp * count, contribution * count);
});

const door: Door = {
  fnId: eOpenRefId.guild,
  looks: ['GuildConstructInfo', 'GuildConstructHistory', 'GuildConstructTips'],
};

export const guildConstruct = feature(door, state, {
  GuildConstructInfo: player => ({
    boxRefIds: player.construction.boxes,
    constructInfos: GuildConstructRefMgr.it.getRefs().map(({ refId }) => describe(player, refId)),
  }),

  GuildConstruct(player, { refId }) {
    const row = GuildConstructRefMgr.it.getGuildConstructRefById(refId) ?? refuse(ResultCode.badRequest);
    const { dailyCount, nextConstructTime } = describe(player, refId);
    if (dailyCount >= row.limit) refuse(ResultCode.guildBuilt);
    if (nextConstructTime > player.now) refuse(ResultCode.guildResting);
    // dailyCount is the number before this time. With free at 1 and limit at 3, the first costs
    // nothing, the second and third are paid, and the fourth has been refused above.
    if (dailyCount >= row.free) player.pay(row.cost);
    player.construction.counts[refId] = dailyCount + 1;
    // The wait is given in minutes, so 5 becomes 300,000 ms.
    player.construction.next[refId] = player.now + row.wait * MINUTE;
    const reward = build(player, `build${refId}`, row.exp, row.contribution);
    // Described anew, so that the answer holds the raised count and the next time, not the values
    // read above.
    return { constructInf: describe(player, refId), reward };
  },

  GuildConstructBoxReward(player, { boxRefId }) {
    const box = GuildBoxRefMgr.it.getGuildBoxRefById(boxRefId) ?? refuse(ResultCode.badRequest);
    const { boxes } = player.construction;
    if (boxes.includes(boxRefId)) refuse(ResultCode.alreadyTaken);
    // The guild's exp of today decides and not the player's own share, so a member who has built
    // nothing can open the box too.
    if (todayOf(player, guildOf(player)).exp < box.exp) refuse(ResultCode.guildBoxShut);
    boxes.push(boxRefId);
    return { boxRefId, reward: player.grant(box.reward) };
  },

  GuildConstructHistory(player) {
    const guild = guildOf(player);
    const { day } = todayOf(player, guild);
    return {
      histories: membersOf(player, guild).map(one => {
        const { playerId, playerPersonality, nickname: name, online, offlineTime } = inShort(one);
        // tips carry the day they were given on. An older count stays stored until the next
        // reminder, so it is compared with today and shown as 0.
        const { type, tips } = guild.members[playerId]!;
        return {
          playerId,
          playerPersonality,
          name,
          online,
          offlineTime,
          type,
          daily: builtBy(player, guild, playerId),
          sevenDays: builtBy(player, guild, playerId, WEEK),
          constructTips: tips.day === day ? tips.count : 0,
        };
      }),
    };
  },

  /** A real player reads it, a resident puts down his tea. */
  GuildConstructTips(player, { playerId }) {
    const guild = guildOf(player);
    if (!isLeader(roleOf(guild, player.playerId)) || playerId === player.playerId) refuse(ResultCode.guildRights);
    const member = idsOf(guild).includes(playerId) ? player.other(playerId)! : refuse(ResultCode.guildMemberGone);
    // A reminder is meant for members who have built nothing today, so one who has is left alone.
    if (builtBy(player, guild, playerId)) refuse(ResultCode.guildBuilt);
    const { day } = todayOf(player, guild);
    const record = guild.members[playerId]!;
    // The count starts again with the first reminder of a new day, which must happen before it is
    // compared with the limit.
    if (record.tips.day !== day) record.tips = { day, count: 0 };
    if (record.tips.count >= GUILD_TIPS_COUNT) refuse(ResultCode.guildTipsFull);
    record.tips.count++;
    note(player, guild, 'remind', { other: member.nickname });
    // The resident is passed as the builder, so the tally and the note of the building go to him
    // and not to the leader.
    if (isResident(member)) build(member, 'build1', 20, 20);
    else postAs(player, net.ChatChannel.Guild, 'buildTip', member.nickname);
    return {};
  },
});
