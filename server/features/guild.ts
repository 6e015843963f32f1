/*
 * Lets players look for guilds, apply to them, found one, handle applicants and change what a
 * guild shows. What concerns one player, such as his guildId and when he left, is kept on the
 * player, while members, applicants and logs are kept on the guild. An application either leads
 * straight in, where the guild accepts automatically, or puts the player on a list that a leader
 * works through later. Guilds in lists are shown by summary, and a member's own guild by describe,
 * which builds on it.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { GameUtil } from '@/game/view/common/GameUtil';
import { canChange, canFound, isDeclaration, isLeader, REJOIN_HOURS } from '@/game/view/guild/guildRules';
import { pick } from '@/qj/util/chance';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { post, postAs } from '../chat/channels';
import { checkText } from '../checkText';
import { ofToday } from '../days';
import { type Door, feature } from '../feature';
import { badgeOf, CHANGES, checkName } from '../guild/baseInfo';
import { answerSoon, attract, letIn } from '../guild/life';
import { dropApplicant, enter, membership, tellApplicants } from '../guild/membership';
import {
  allGuilds,
  builtBy,
  countBuilders,
  findGuild,
  type Guild,
  guildOf,
  idsOf,
  isFull,
  levelOf,
  makeGuild,
  membersOf,
  presidentOf,
  roleOf,
  tellChange,
  todayOf,
} from '../guilds';
import type { Player } from '../Player';
import { inShort } from '../people';
import { ResultCode, refuse } from '../refuse';
import { reach } from '../stats';
import { writeEmail } from './email';
import { checkOpen } from './funcOpen';

const { PRESIDENT } = net.CmdMemberType;
const { ALLOW, REJECT, ALLOW_ALL, REJECT_ALL } = net.CmdApplyAction;
const APPLICANTS_AT_MOST = 50;
const LISTED = 50;

const state = {
  ...membership,
  /** One letter a day comforts him. */
  refusals: ofToday({ letters: 0 }),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * The time from which the player may apply again. A guildLeftAt of 0 stays 0, so there is nothing
 * to wait for; otherwise the hours are added as milliseconds, and 2 hours would be 7,200,000.
 */
const mayApplyFrom = ({ guildLeftAt }: Player) => guildLeftAt && guildLeftAt + REJOIN_HOURS * 3600_000;

/**
 * nextCanApplyTime belongs to the player who asks and not to the guild, so the same guild can give
 * two players different summaries.
 */
const summary = (player: Player, guild: Guild): net.ICmdGuildBaseInfo => ({
  guildId: guild.id,
  badgeRefId: guild.badgeRefId,
  name: guild.name,
  level: levelOf(guild),
  memberCount: idsOf(guild).length,
  autoApply: guild.autoApply,
  declaration: guild.declaration,
  presidentName: presidentOf(player, guild)?.nickname ?? '',
  guildExp: guild.exp,
  nextCanApplyTime: mayApplyFrom(player),
  power: membersOf(player, guild).reduce((sum, { historyMaxPower }) => sum + historyMaxPower, 0),
});

function describe(player: Player, guild: Guild): net.ICmdGuildInfo {
  const { exp: dailyGuildExp, supplies: dailyGuildSupplies } = todayOf(player, guild);
  const { supplies: guildSupplies, bulletin } = guild;
  return {
    baseInfo: summary(player, guild),
    dailyGuildExp,
    guildSupplies,
    dailyGuildSupplies,
    bulletin,
    isConstruct: builtBy(player, guild, player.playerId) > 0,
    constructPeopleNum: countBuilders(player, guild),
  };
}

const describeMembers = (player: Player, guild: Guild) =>
  membersOf(player, guild).map(one => {
    const { type, contribution } = guild.members[one.playerId]!;
    return { baseInfo: inShort(one), type, guildContribution: contribution };
  });

/**
 * Whoever has no time to wait for gives 0 less now, which is below zero and passes.
 */
function checkRest(player: Player) {
  const left = mayApplyFrom(player) - player.now;
  if (left > 0) refuse(ResultCode.guildCooling, TimerUtils.leftTime(left));
}

function checkFree(player: Player) {
  checkOpen(player, eOpenRefId.guild);
  if (player.guildId) refuse(ResultCode.guildMember);
}

function turnAway(player: Player, guild: Guild, applicant: Player) {
  dropApplicant(player, guild, applicant.playerId);
  applicant.lastGuildId = guild.id;
  const { refusals } = applicant;
  // The counter is read before it goes up: the first refusal of the day finds 0 and sends the
  // letter, the second finds 1 and sends none.
  if (!refusals.letters++) writeEmail(applicant, '入会申请被拒', { guild: guild.name });
}

const door: Door = {
  fnId: eOpenRefId.guild,
  looks: ['GuildInfoList', 'GuildDetailedInfo', 'GuildInfo', 'GuildMemberList', 'GuildApplyList', 'GuildLogInfoList'],
};

export const guild = feature(door, state, {
  GuildInfoList(player, { searchKey }) {
    const key = searchKey?.trim();
    // Without a key, or with blanks alone, every guild matches. Otherwise a part of the name is
    // enough, while an id must match whole: 12 finds guild 123 only if its name contains 12.
    const found = allGuilds(player).filter(({ id, name }) => !key || name.includes(key) || `${id}` === key);
    // Guilds are listed by exp, with full ones behind those that have room: a full guild with 5000
    // counts as -999,995,000. This holds while exp stays below 1e9. The sort works on the array
    // that filter has made, not on the one from allGuilds.
    const rank = (guild: Guild) => guild.exp - (isFull(guild) ? 1e9 : 0);
    return {
      guildInfos: found
        .sort((a, b) => rank(b) - rank(a))
        .slice(0, LISTED)
        .map(guild => summary(player, guild)),
      appliedGuildIds: allGuilds(player)
        .filter(({ applicants }) => applicants.includes(player.playerId))
        .map(({ id }) => id),
      searchKey,
    };
  },

  GuildDetailedInfo(player, { guildId }) {
    const guild = findGuild(player, guildId) ?? refuse(ResultCode.guildGone);
    return { baseInfo: summary(player, guild), memberInfos: describeMembers(player, guild) };
  },

  GuildApply(player, { guildId }) {
    // Asked before checkFree, so that applying to one's own guild gets its own answer and not the
    // general one for members.
    if (guildId && guildId === player.guildId) refuse(ResultCode.guildKnown);
    checkFree(player);
    checkRest(player);
    const open = allGuilds(player).filter(guild => guild.autoApply && !isFull(guild));
    // Without a guildId, one of the guilds that accept automatically and have room is picked; if
    // there is none, the request is refused.
    const wanted = guildId || (pick(open)?.id ?? refuse(ResultCode.guildNoneOpen));
    const guild = findGuild(player, wanted) ?? refuse(ResultCode.guildGone);
    if (isFull(guild)) refuse(ResultCode.guildFull);
    if (guild.autoApply) enter(player, guild, guildId ? 'join' : 'joinRandom');
    else if (!guild.applicants.includes(player.playerId)) {
      // The newest 50 stay, so a 51st applicant pushes out the one who has waited longest.
      guild.applicants = [...guild.applicants, player.playerId].slice(-APPLICANTS_AT_MOST);
      tellApplicants(player, guild);
      answerSoon(player, guild);
    }
    return { guildId: guild.id };
  },

  GuildCancelApply(player, { guildId }) {
    dropApplicant(player, findGuild(player, guildId) ?? refuse(ResultCode.guildGone), player.playerId);
    return { guildId };
  },

  GuildCreate(player, { badgeRefId, name, declaration, autoApply }) {
    checkFree(player);
    if (!canFound(player)) refuse(ResultCode.guildVip, GameUtil.getConstantRefValue('GUILD_CREATE_VIP'));
    checkName(player, name);
    if (!isDeclaration(declaration)) refuse(ResultCode.guildText);
    checkText(declaration);
    // The right to found, the name and the declaration are checked first, so a request refused for
    // one of them costs nothing.
    player.pay(GameUtil.getConstantRefValue('GUILD_CREATE_COST'));
    const guild = makeGuild(player, { badgeRefId: badgeOf(badgeRefId), name, declaration, autoApply });
    enter(player, guild, 'found');
    attract(player, guild);
    post(player, net.ChatChannel.System, 'guildFound', name);
    postAs(player, net.ChatChannel.World, 'guildInvite', name, guild.id, badgeRefId);
    return { guildInfo: describe(player, guild), type: PRESIDENT };
  },

  GuildInfo(player) {
    // Having no guild is an ordinary state for this request, so it gets an empty answer and no
    // refusal.
    if (!player.guildId) return {};
    const guild = guildOf(player);
    const type = roleOf(guild, player.playerId);
    // Looking at the guild also reports its present level to the player's own stats.
    reach(player, 'guildLevel', levelOf(guild));
    return { guildInfo: describe(player, guild), type, applyCount: isLeader(type) ? guild.applicants.length : 0 };
  },

  GuildMemberList: player => ({ memberInfos: describeMembers(player, guildOf(player)) }),

  GuildApplyList(player) {
    const guild = guildOf(player);
    if (!isLeader(roleOf(guild, player.playerId))) refuse(ResultCode.guildLeadersOnly);
    // The list follows the order of everybody, not the order in which they applied.
    return { applies: player.everybody.filter(({ playerId }) => guild.applicants.includes(playerId)).map(inShort) };
  },

  GuildProcessApply(player, { type, targetId }) {
    const guild = guildOf(player);
    if (!isLeader(roleOf(guild, player.playerId))) refuse(ResultCode.guildRights);
    const isForAll = type === ALLOW_ALL || type === REJECT_ALL;
    // A single applicant may have gone in the meantime. When the action is for all, targetId is
    // not read here and an empty list passes.
    if (!isForAll && !guild.applicants.includes(targetId!)) refuse(ResultCode.guildApplicantGone);
    const applicants = isForAll ? guild.applicants : [targetId!];
    if (type === ALLOW || type === ALLOW_ALL) {
      // One free place is enough to go on, so letIn may get more applicants than there are places.
      if (isFull(guild)) refuse(ResultCode.guildFull);
      letIn(player, guild, applicants);
    } else if (type === REJECT || type === REJECT_ALL) {
      for (const id of applicants) turnAway(player, guild, player.other(id)!);
    } else refuse(ResultCode.badRequest);
    return { type, targetId };
  },

  GuildChangeBaseInfo(player, { type, param }) {
    const guild = guildOf(player);
    if (!CHANGES[type]) refuse(ResultCode.badRequest);
    if (!canChange(roleOf(guild, player.playerId), type)) refuse(ResultCode.guildRights);
    // The entry in CHANGES runs first, as an argument, and its result is what tellChange passes
    // on.
    tellChange(player, guild, CHANGES[type](player, guild, param));
    return { type, param };
  },

  GuildLogInfoList: player => ({ logInfos: guildOf(player).logs }),
});
