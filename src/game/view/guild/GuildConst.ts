/*
 * Gathers the guild's tips, role powers, change types, limits and red point paths in one object.
 * All entries but the four text lengths are worked out once, when the module loads; those four are
 * getters that ask GameUtil at each read. The change types and GUILD_TIPS_COUNT come from
 * guildRules and are passed on unchanged.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { badgePath } from '@/game/view/common/badgePath';
import { GameUtil } from '@/game/view/common/GameUtil';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import type { Unfilled } from '@/qj/util/StringUtil';
import {
  GUILD_INFO_CHANGE_TYPE_ANNOUNCEMENT,
  GUILD_INFO_CHANGE_TYPE_AUTO_APPLY,
  GUILD_INFO_CHANGE_TYPE_BADGE,
  GUILD_INFO_CHANGE_TYPE_DECLARATION,
  GUILD_INFO_CHANGE_TYPE_NAME,
  GUILD_TIPS_COUNT,
  powerOf,
} from './guildRules';

const { PRESIDENT, VICE_PRESIDENT, ELITE, MEMBER } = net.CmdMemberType;
/**
 * Root of the guild's red point paths. Changing it moves all the paths below, those made by badge
 * as well as those built with p3.
 */
const BASE = badgePath(eOpenRefId.guild);
/**
 * Puts one name under the root; the entries that need a further level, such as APPLY under HALL,
 * call p3 themselves.
 */
const badge = (name: string) => RPPathMgr.p2(BASE, name);
/**
 * The question stands in red with its question mark added here, and the cost follows on the next
 * line. The result holds markup, so it belongs in a label that renders tags.
 */
const warning = (text: string, cost: Unfilled) => `<font color="#ff625e">${text}？</font><br/>${String(cost)}`;

/** The guild's texts, limits and badges. */
export const GuildConst = {
  GUILD_NAME_TIP: Language.p457,
  GUILD_DECLARATION_TIP: Language.p458,
  CREATE_GUILD_VIP_TIP: Language.p459,
  CREATE_GUILD_DIAMOND_TIP: Language.p460,
  GUILD_JURISDICTION_NOT_ENOUGH_TIP: Language.p461,
  GUILD_JURISDICTION_NOT_ENOUGH_TIP_1: Language.p462,
  CHAIRMAN_EXIT_GUILD_TIP: warning(Language.p464, Language.p465),
  OTHER_EXIT_GUILD_TIP: warning(Language.p466, Language.p467),
  OUT_GUILD_TIP: `${Language.p468}？`,
  MEMBER_ENOUGH_TIP: Language.p469,
  APPOINT_SUCCESS_TIP: Language.p470,
  CHAIR_MAN_TRANSFER_TIP: Language.p471,
  GUILD_APPLY_CD_TIP: Language.p474,
  GUILD_RANDOM_JOIN_TIP: Language.p475,
  MEMBER_POWER_CHAIRMAN_LEVEL: powerOf(PRESIDENT),
  MEMBER_POWER_VICE_CHAIRMAN_LEVEL: powerOf(VICE_PRESIDENT),
  MEMBER_POWER_ELITE_LEVEL: powerOf(ELITE),
  MEMBER_POWER_MEMBER_LEVEL: powerOf(MEMBER),
  GUILD_BUILD_SPECIAL_ID: 1,
  GUILD_LOG_STYLE1: Language.p472,
  GUILD_LOG_STYLE2: Language.p473,
  GUILD_INFO_CHANGE_TYPE_BADGE,
  GUILD_INFO_CHANGE_TYPE_NAME,
  GUILD_INFO_CHANGE_TYPE_DECLARATION,
  GUILD_INFO_CHANGE_TYPE_ANNOUNCEMENT,
  GUILD_INFO_CHANGE_TYPE_AUTO_APPLY,
  GUILD_EXIT_TYPE_1: 1,
  GUILD_EXIT_TYPE_2: 2,
  GUILD_TIPS_COUNT,
  /** Whoever is away for longer is marked among the members. */
  GUILD_OFF_LINE_TIME: 72 * 3600_000,
  GUILD_HOLD_ON_TIME: 5,
  BUILD_RED_POINT_PATH: badge('BUILD'),
  TECHNOLOGY_RED_POINT_PATH: badge('TECHNOLOGY'),
  TRIAL_RED_POINT_PATH: badge('TRIAL'),
  GUILD_TRIAL_NOT_ENOUGH_TIP: Language.p463,
  HALL_RED_POINT_PATH: badge('HALL'),
  GuildFeastRPPath: badge('Feast'),
  GuildInvestPath: badge('invest'),
  HALL_APPLY_RED_POINT_PATH: RPPathMgr.p3(BASE, 'HALL', 'APPLY'),
  NOCTIVAGANT_RED_POINT_PATH: badge('NOCTIVAGANT'),
  NOCTIVAGANT_RED_POINT_PATH1: badge('NOCTIVAGANT1'),
  GuildHaggleRPPath1: badge('boxGuildBargain1'),
  GuildHaggleRPPath2: badge('boxGuildBargain2'),
  GuildHaggleRPPathImgBuy1: RPPathMgr.p3(BASE, 'boxGuildBargain1', 'imgBuy'),
  GuildHaggleRPPathImgBuy2: RPPathMgr.p3(BASE, 'boxGuildBargain2', 'imgBuy'),

  // A getter puts the lookup off until somebody needs the limit; a plain property would read the
  // constant as soon as the module is imported.
  get GUILD_BULLETIN_MIN_LEN() {
    return GameUtil.getConstantRefNumber('GUILD_BULLETIN_MIN_LEN');
  },
  // The announcement dialog uses this as its max and lets the field take half of it, so 200 would
  // allow 100 characters.
  get GUILD_BULLETIN_MAX_LEN() {
    return GameUtil.getConstantRefNumber('GUILD_BULLETIN_MAX_LEN');
  },
  // Passed as min by the declaration dialog, which compares it only when the player saves.
  get GUILD_DECLARATION_MIN_LEN() {
    return GameUtil.getConstantRefNumber('GUILD_DECLARATION_MIN_LEN');
  },
  // Halved for the declaration's field, but used whole in the check before sending.
  get GUILD_DECLARATION_MAX_LEN() {
    return GameUtil.getConstantRefNumber('GUILD_DECLARATION_MAX_LEN');
  },
};
