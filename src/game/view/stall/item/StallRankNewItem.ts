import type { net } from '@gen/net';
import { StallRankNewItemUI } from '@gen/ui/stall/item/StallRankNewItemUI';
import { MathUtil } from '@/data/MathUtil';
import { serverArms, serverName } from '@/game/view/common/serverName';

/** A place in a list of stalls: a player's, a guild's or a town's. */
export class StallRankNewItem extends StallRankNewItemUI {
  /** `town` is empty where all are from here. */
  setData(row: net.CmdKfStallRankRow, town = serverName(row.serverId, `S${row.serverId}`)) {
    const { rank, score, playerId, playerName, guildName, playerPersonality } = row;
    this.imgCard.skin = rank > 0 && rank <= 3 ? 'card-hot' : 'card';
    this.lbRank.text = rank > 0 ? String(rank) : '-';
    this.viewHead.visible = playerId > 0;
    if (playerId > 0) this.viewHead.setData(playerPersonality);
    this.imgArms.visible = playerId <= 0;
    if (playerId <= 0) this.imgArms.skin = serverArms(row.serverId);
    this.lbName.text = playerName || guildName || town;
    this.lbNote.text = playerName || guildName ? town || (playerName && guildName) : '';
    this.lbName.y = this.lbNote.text ? 14 : 32;
    this.lbScore.text = MathUtil.brief(score);
  }
}
