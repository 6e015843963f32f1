import { net } from '@gen/net';
import { GameUtil } from '@/game/view/common/GameUtil';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';

export const NO_MEMBER = '你已不在商会里了';

/** So much of what happens in a guild is remembered. */
export const LOGS = 60;

const { PRESIDENT, MEMBER } = net.CmdMemberType;

/** What `GuildChangeBaseInfo` changes. */
export const GUILD_INFO_CHANGE_TYPE_BADGE = 1;
export const GUILD_INFO_CHANGE_TYPE_NAME = 2;
export const GUILD_INFO_CHANGE_TYPE_DECLARATION = 3;
export const GUILD_INFO_CHANGE_TYPE_ANNOUNCEMENT = 4;
export const GUILD_INFO_CHANGE_TYPE_AUTO_APPLY = 5;

/** Who leaves a guild gives up so many percent of his contribution, and joins no other one for a while. */
export const LEAVE_LOSS = 30;
export const REJOIN_HOURS = 24;

/** Somebody who has built nothing today is reminded so often. */
export const GUILD_TIPS_COUNT = 2;

/** From this hour on no door of the trial opens any more: it would close at midnight. */
const LAST_HOUR = 23;
export const isTrialLate = (now: number) => now - TimerUtils.zeroPoint(now) >= LAST_HOUR * 3600_000;

/** Whoever has VIP founds a guild at once, everybody else when he knows the city. */
export const canFound = ({ vipLevel, level }: { vipLevel: number; level: number }) =>
  vipLevel >= GameUtil.getConstantRefNumber('GUILD_CREATE_VIP') ||
  level >= GameUtil.getConstantRefNumber('GUILD_CREATE_LEVEL');

/** 4 for the president down to 1. */
export const powerOf = (role: net.CmdMemberType) => MEMBER + 1 - role;

/** Below this power nobody leads. */
const LEADER_POWER = 3;
export const isLeader = (role: net.CmdMemberType) => powerOf(role) >= LEADER_POWER;

/** Whether somebody may appoint another one, or send him away. */
export const canLead = (own: net.CmdMemberType, other: net.CmdMemberType) =>
  isLeader(own) && powerOf(own) > powerOf(other);

/** Whether somebody may give a role: one below his own, or, as the president, any. */
export const canGive = (own: net.CmdMemberType, role: net.CmdMemberType) => own === PRESIDENT || canLead(own, role);

/** Name and badge are the president's, the rest belongs to both kinds of leaders. */
export const canChange = (own: net.CmdMemberType, what: number) =>
  what > GUILD_INFO_CHANGE_TYPE_NAME ? isLeader(own) : own === PRESIDENT;

/** The limits are named in full, so that whoever tidies the constants finds them. */
const isLong = (text: string, least: string, most: string) => {
  const length = StringUtil.getUtf8len(text);
  return length >= GameUtil.getConstantRefNumber(least) && length <= GameUtil.getConstantRefNumber(most);
};

export const isGuildName = (name: string) =>
  isLong(name, 'GUILD_NAME_MIN_LEN', 'GUILD_NAME_MAX_LEN') && !StringUtil.isSpecialChar(name);
export const isDeclaration = (text: string) => isLong(text, 'GUILD_DECLARATION_MIN_LEN', 'GUILD_DECLARATION_MAX_LEN');
export const isBulletin = (text: string) => isLong(text, 'GUILD_BULLETIN_MIN_LEN', 'GUILD_BULLETIN_MAX_LEN');
