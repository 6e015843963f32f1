/*
 * Checks and applies the changes that can be made to a guild's badge, name, declaration, bulletin
 * and automatic admission. CHANGES finds the handler by the type of change; each gets the new
 * value as text, writes it to the guild and returns just the field that changed. Checks come
 * before the write, so a refused value leaves the guild as it was.
 */
import type { net } from '@gen/net';
import { GuildBadgeRefMgr } from '@/data/ref/GuildBadgeRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import {
  GUILD_INFO_CHANGE_TYPE_ANNOUNCEMENT,
  GUILD_INFO_CHANGE_TYPE_AUTO_APPLY,
  GUILD_INFO_CHANGE_TYPE_BADGE,
  GUILD_INFO_CHANGE_TYPE_DECLARATION,
  GUILD_INFO_CHANGE_TYPE_NAME,
  isBulletin,
  isDeclaration,
  isGuildName,
} from '@/game/view/guild/guildRules';
import { checkText } from '../checkText';
import { type Guild, guildNamed, note } from '../guilds';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { letIn } from './life';

export function checkName(player: Player, name: string) {
  if (!isGuildName(name)) refuse(ResultCode.guildName);
  checkText(name, ResultCode.nameForbidden);
  if (guildNamed(player, name)) refuse(ResultCode.guildNameTaken);
}

export const badgeOf = (refId: number) =>
  GuildBadgeRefMgr.it.getGuildBadgeRefById(refId)?.refId ?? refuse(ResultCode.badRequest);

/** What a change may be, and where it is kept. */
export const CHANGES: Record<number, (player: Player, guild: Guild, value: string) => net.ICmdGuildOptionalInfo> = {
  [GUILD_INFO_CHANGE_TYPE_BADGE](player, guild, value) {
    // The value arrives as text, and badgeOf refuses a number without a row.
    guild.badgeRefId = badgeOf(Number(value));
    note(player, guild, 'badge');
    return { badgeRefId: guild.badgeRefId };
  },
  [GUILD_INFO_CHANGE_TYPE_NAME](player, guild, name) {
    checkName(player, name);
    // Paid after the name has passed, so a refused name costs nothing, and before it is written,
    // so a failed payment keeps the old name.
    player.pay(GameUtil.getConstantRefValue('GUILD_RENAME_COST'));
    guild.name = name;
    note(player, guild, 'name');
    return { name };
  },
  [GUILD_INFO_CHANGE_TYPE_DECLARATION](_player, guild, declaration) {
    if (!isDeclaration(declaration)) refuse(ResultCode.guildText);
    checkText(declaration);
    guild.declaration = declaration;
    return { declaration };
  },
  [GUILD_INFO_CHANGE_TYPE_ANNOUNCEMENT](player, guild, bulletin) {
    if (!isBulletin(bulletin)) refuse(ResultCode.guildText);
    checkText(bulletin);
    guild.bulletin = bulletin;
    note(player, guild, 'bulletin');
    return { bulletin };
  },
  [GUILD_INFO_CHANGE_TYPE_AUTO_APPLY](player, guild, value) {
    // Any value other than '1' switches it off.
    guild.autoApply = value === '1';
    // Runs each time '1' is sent, even if admission was already automatic.
    if (guild.autoApply) letIn(player, guild);
    return { autoApply: guild.autoApply };
  },
};
