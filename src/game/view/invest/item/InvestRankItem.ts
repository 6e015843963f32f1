/*
 * Draws one row of a season's ranking, or an empty place when it gets no row. It remembers the
 * row, so that a tap on the head can hand it to callBack.
 */
import { InvestRankItemUI } from '@gen/ui/invest/item/InvestRankItemUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { InvestRankRowVO } from '../InvestRankMgr';

const MEDALS = 3;
const [MEDAL_BG, PLAIN_BG] = ['ui/rank/zxl_03.png', 'ui/rank/zxl_04.png'];

/** A place in the ranks of a season. */
export class InvestRankItem extends InvestRankItemUI {
  callBack?: (row: InvestRankRowVO) => void;
  private row?: InvestRankRowVO;

  constructor() {
    super();
    // Bound once for the life of the item. The row and callBack are read at the moment of the tap,
    // so refilling needs no new binding and an empty place does nothing.
    UIHelper.bindClick(this.head, () => this.row && this.callBack?.(this.row));
  }

  setData(row?: InvestRankRowVO) {
    this.row = row;
    this.boxRecord.visible = !!row;
    this.lbNone.visible = !row;
    // Set back first, because an item that showed a medal before may now show a plain or an empty
    // place.
    this.imgBg.skin = PLAIN_BG;
    if (!row) return;
    const { rank, name, groupStr, resStr, iconSkin, iconSkin1, vipLevel } = row;
    const hasMedal = rank >= 1 && rank <= MEDALS;
    if (hasMedal) this.imgBg.skin = MEDAL_BG;
    this.imgMedal.visible = hasMedal;
    if (hasMedal) this.imgMedal.skin = `ui/rank/phb_pm_0${rank}.png`;
    // Ranks 1 to 3 show a medal and no number, 4 and above the number, and -1 only lblWSB.
    this.lblRank.text = rank > MEDALS ? `${rank}` : '';
    this.lblWSB.visible = rank === -1;
    this.lbName.text = name;
    this.lbGroup.text = groupStr;
    this.lbRes.text = resStr;
    this.head.setSkins(iconSkin, iconSkin1);
    this.head.setVip(vipLevel);
  }
}
