/*
 * Writes one line about fireworks, choosing by playerId between a text for the player's own, which
 * needs just the count, and one that also names who lit them.
 */
import type { net } from '@gen/net';
import { GuildFeastFireworksItemUI } from '@gen/ui/guildFeast/GuildFeastFireworksItemUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { StringUtil } from '@/qj/util/StringUtil';

/** Somebody's fireworks. */
export class GuildFeastFireworksItem extends GuildFeastFireworksItemUI {
  setData({ playerId, name, count }: net.CmdGuildFeastFirework) {
    const isMine = playerId === GlobalData.player.playerId;
    this.lbText.text = isMine ? StringUtil.format(Language.m53, count) : StringUtil.format(Language.m54, name, count);
  }
}
