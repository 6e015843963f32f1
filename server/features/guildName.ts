import { net } from '@gen/net';
import { replaceShieldWorld } from '@/data/shieldWords';
import type { GuildNameTaskRef } from '@/game/view/guildName/guildNameRules';
import { PREFIX_LENGTH } from '@/game/view/guildName/guildNameRules';
import { StringUtil } from '@/qj/util/StringUtil';
import { isRunning, rowOf } from '../activities';
import { feature } from '../feature';
import {
  bearsName,
  choosePrefix,
  describeNames,
  lateNames,
  mark,
  nameActivity,
  nameStateOf,
  readyTasks,
  renamed,
} from '../guildNames';
import { findGuild, guildOf, roleOf } from '../guilds';
import { onOver } from '../lateRewards';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';

const activityOf = (player: Player) => nameActivity(player) ?? refuse(ResultCode.activityOver);

onOver(net.CmdEnumActivityType.guildNameActivity, (player, activity) =>
  readyTasks(player, activity, lateNames(player, activity)).map(({ reward }) => reward),
);

export const guildName = feature(renamed, {
  GuildNameInfo(player) {
    const activity = nameActivity(player);
    const names = describeNames(player, findGuild(player, player.guildId));
    // Who has looked in is remembered, and gets by mail what he leaves behind.
    if (activity) nameStateOf(player, activity);
    mark(player, names);
    return names;
  },

  GuildNamePrefix(player, { prefixName }) {
    const guild = guildOf(player);
    if (!isRunning(player, activityOf(player))) refuse(ResultCode.activityOver);
    if (roleOf(guild, player.playerId) !== net.CmdMemberType.PRESIDENT) refuse(ResultCode.guildRights);
    if (describeNames(player, guild).prefixName) refuse(ResultCode.guildPrefixTaken);
    if ([...prefixName].length !== PREFIX_LENGTH || StringUtil.isSpecialChar(prefixName))
      refuse(ResultCode.guildPrefix);
    if (!replaceShieldWorld(true, prefixName).result) refuse(ResultCode.nameForbidden);
    choosePrefix(player, guild, prefixName);
    return { prefixName: describeNames(player, guild).prefixName };
  },

  DyGuildNameReward(player, { refId }) {
    const activity = activityOf(player);
    const task = rowOf<GuildNameTaskRef>(activity, 'guildNameTaskRef', refId);
    const names = describeNames(player, guildOf(player));
    const { claimed } = nameStateOf(player, activity);
    if (claimed.includes(refId)) refuse(ResultCode.alreadyTaken);
    if (!bearsName(player, task, names)) refuse(ResultCode.guildNameNoPrefix);
    if (!readyTasks(player, activity, names).includes(task)) refuse(ResultCode.notCollected);
    claimed.push(refId);
    mark(player, names);
    return { refId, reward: player.grant(task.reward) };
  },
});
