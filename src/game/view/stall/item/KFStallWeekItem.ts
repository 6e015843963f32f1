/*
 * Fills one row of last week's list with rank, score and name, for a player or for a guild.
 */
import { net } from '@gen/net';
import { KFStallWeekItemUI } from '@gen/ui/stall/item/KFStallWeekItemUI';
import { MathUtil } from '@/data/MathUtil';
import { serverName } from '@/game/view/common/serverName';

const LAST = 2;

/** One of the best of last week. */
export class KFStallWeekItem extends KFStallWeekItemUI {
  /**
   * Only an instance of the net class counts as a player's row; a plain object is read as a
   * guild's. `index` starts at 0, so the third row goes without a line.
   */
  setData(row: net.CmdKFStallWeekTipsPlayer | { rank: number; score: number; guildName: string }, index: number) {
    this.lblRank.text = String(row.rank);
    this.lblValue.text = MathUtil.brief(row.score);
    this.lblName.text =
      row instanceof net.CmdKFStallWeekTipsPlayer
        ? `[${serverName(row.serverId, `S${row.serverId}`)}]${row.playerName}`
        : (row as { guildName: string }).guildName;
    this.imgLine.visible = index !== LAST;
  }
}
