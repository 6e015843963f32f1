/*
 * Answers what a player asks about his guild's name: how it stands, the choice of a prefix and the
 * rewards of the name activity. The handlers check rank, activity and text first and change
 * something only after every refusal is behind them. The changes themselves are made by
 * choosePrefix and claim, and the prefix sent back is read again through describeNames.
 */
import { net } from '@gen/net';
import type { GuildNameTaskRef } from '@/game/view/guildName/guildNameRules';
import { PREFIX_LENGTH } from '@/game/view/guildName/guildNameRules';
import { StringUtil } from '@/qj/util/StringUtil';
import { activityOf, rowOf, runningOf } from '../activities';
import { claim } from '../activities/rewards';
import { progressOf } from '../activities/state';
import { checkText } from '../checkText';
import { FOR_ALL, feature } from '../feature';
import { bearsName, choosePrefix, describeNames, GUILD_NAME, mark, nameActivity, renamed } from '../guildName/names';
import { findGuild, guildOf, roleOf } from '../guilds';
import { ResultCode, refuse } from '../refuse';

export const guildName = feature(FOR_ALL, renamed, {
  GuildNameInfo(player) {
    const activity = nameActivity(player);
    // findGuild can come back with nothing, and describeNames is given that as it is.
    const names = describeNames(player, findGuild(player, player.guildId));
    // Who has looked in is remembered, and gets by mail what he leaves behind.
    if (activity) progressOf(player, activity);
    mark(player);
    return names;
  },

  GuildNamePrefix(player, { prefixName }) {
    const guild = guildOf(player);
    // Called for its check alone, as the result is dropped.
    runningOf(player, GUILD_NAME);
    if (roleOf(guild, player.playerId) !== net.CmdMemberType.PRESIDENT) refuse(ResultCode.guildRights);
    // A guild chooses once: whatever prefix it already has blocks another.
    if (describeNames(player, guild).prefixName) refuse(ResultCode.guildPrefixTaken);
    // Spreading counts code points, so a rare character stored as two UTF-16 units still counts as
    // one.
    if ([...prefixName].length !== PREFIX_LENGTH || StringUtil.isSpecialChar(prefixName))
      refuse(ResultCode.guildPrefix);
    checkText(prefixName, ResultCode.nameForbidden);
    choosePrefix(player, guild, prefixName);
    return { prefixName: describeNames(player, guild).prefixName };
  },

  DyGuildNameReward(player, { refId }) {
    const activity = activityOf(player, GUILD_NAME);
    const task = rowOf<GuildNameTaskRef>(activity, 'guildNameTaskRef', refId);
    const names = describeNames(player, guildOf(player));
    if (!bearsName(player, task, names)) refuse(ResultCode.guildNameNoPrefix);
    const reward = claim(player, activity, 'guildNameTaskRef', refId);
    mark(player);
    return { refId, reward };
  },
});
