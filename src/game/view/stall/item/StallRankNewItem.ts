import type { net } from '@gen/net';
import { StallRankNewItemUI } from '@gen/ui/stall/item/StallRankNewItemUI';
import { MathUtil } from '@/data/MathUtil';
import { serverArms, serverName } from '@/game/view/common/serverName';
import { badgeSkin } from '@/game/view/guild/GuildMainShowVO';

/** A place in a list of stalls: a player's, a guild's or a town's. */
export class StallRankNewItem extends StallRankNewItemUI {
  /** `town` is empty where all are from here. */
  setData(row: net.CmdKfStallRankRow, town = serverName(row.serverId)) {
    const { rank, score, playerId, playerName, guildName, playerPersonality, badgeRefId } = row;
    this.imgCard.skin = rank > 0 && rank <= 3 ? 'card-hot' : 'card';
    this.lbRank.text = rank > 0 ? String(rank) : '未上榜';
    this.viewHead.visible = playerId > 0;
    if (playerId > 0) this.viewHead.setData(playerPersonality);
    this.imgArms.visible = playerId <= 0;
    // Among towns a guild stands for its own.
    if (badgeRefId && !town) Object.assign(this.imgArms, { skin: badgeSkin(badgeRefId), y: 17, height: 72 });
    else Object.assign(this.imgArms, { skin: serverArms(row.serverId), y: 9, height: 88 });
    this.lbName.text = playerName || guildName || town;
    this.lbNote.text = playerName || guildName ? town || (playerName && guildName) : '';
    this.lbName.y = this.lbNote.text ? 14 : 32;
    this.lbScore.text = MathUtil.brief(score);
  }
}
