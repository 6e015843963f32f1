/*
 * Shows a guest's head and nickname, both from baseInfo, which must be there although its type
 * allows it to be missing.
 */
import type { net } from '@gen/net';
import { GuildFeastGuestItemUI } from '@gen/ui/guildFeast/item/GuildFeastGuestItemUI';

/** Somebody at the table. */
export class GuildFeastGuestItem extends GuildFeastGuestItemUI {
  setData({ baseInfo }: net.CmdGuildFeastRankInfo) {
    this.viewHead.setData(baseInfo!.playerPersonality);
    this.lbName.text = baseInfo!.nickname;
  }
}
