import { net } from '@gen/net';
import { RankBoardUI } from '@gen/ui/rank/RankBoardUI';
import { GlobalData } from '@/data/GlobalData';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { RankDataVO } from './RankDataVO';
import { RankProxy } from './RankProxy';

interface Look {
  /** Stands before each score. */
  caption?: string;
  /** How one gets onto the list, while nobody is there. */
  hint: string;
  /** What a tap on a row does; without it, it shows who stands there. */
  onSelect?: (row: RankDataVO) => void;
  /** Names each player's server. */
  showServer?: boolean;
}

const showPlayer = (row: RankDataVO) => {
  FriendUtil.showPlayerDetail(row.getPlayerId(), row.getServerId());
};

/**
 * A ranking list and the player's own place below it. Its screen says which one to `show`, and to `draw` it on
 * `CmdCode.RankInfo`.
 */
export class RankBoard extends RankBoardUI {
  private type = net.CmdRankType.makeMoney;
  private caption = '';

  show(type: net.CmdRankType, { caption = '', hint, onSelect = showPlayer, showServer = false }: Look) {
    this.type = type;
    this.caption = caption;
    this.boxEmpty.lbEmpty.text = '还没有人上榜';
    this.boxEmpty.lbEmptyHint.text = hint;
    this.list.renderHandler = (cell, _, row) => {
      cell.width = this.width;
      cell.setData(row, caption, showServer);
    };
    this.list.onSelect = (_, row) => onSelect(row);
    this.list.scrollPosition = 0;
    this.draw();
    RankProxy.re.send2203(type);
  }

  draw() {
    const { type, list, boxEmpty, mine } = this;
    const own = ownRow(type);
    list.array = RankProxy.re.getRanks(type);
    mine.visible = RankProxy.re.isKnown(type);
    boxEmpty.visible = mine.visible && !list.array.length;
    mine.setData(own, this.caption);
    // Who has no place in the arena is in none of its divisions.
    if (type === net.CmdRankType.arena && own.getRank() <= 0) mine.lblScore.text = '';
  }
}

/** The player himself as a row of a list. */
export function ownRow(type: net.CmdRankType) {
  const own = RankProxy.re.myRankVO(type);
  const { playerId, nickname: playerName, playerPersonality, identityRefId, vipLevel } = GlobalData.player;
  const entry = { playerId, playerName, playerPersonality, identityRefId, vipLevel, playerScore: own.myScore() };
  return new RankDataVO(Object.assign(new net.CmdRankDataInfo(), entry), type, own.getRank());
}
