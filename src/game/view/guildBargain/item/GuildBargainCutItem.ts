import type { net } from '@gen/net';
import { GuildBargainCutItemUI } from '@gen/ui/guildBargain/item/GuildBargainCutItemUI';

/** Somebody who has bargained, and how far the price fell. */
export class GuildBargainCutItem extends GuildBargainCutItemUI {
  setData({ playerPersonality, percent }: net.CmdGuildBargainCut) {
    this.viewHead.setData(playerPersonality);
    this.lbPercent.text = `-${percent}%`;
  }
}
