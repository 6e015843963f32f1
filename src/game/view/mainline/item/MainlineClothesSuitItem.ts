/*
 * Draws one suit with its progress: locked with no piece, a count with some, complete with all.
 * The states come in with `parts`; name, star, total and chapter are looked up by the suit's id.
 */
import { MainlineClothesSuitItemUI } from '@gen/ui/mainline/item/MainlineClothesSuitItemUI';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { MainlineRewardClothesRefMgr } from '@/data/ref/MainlineRewardClothesRefMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { type Part, PartState } from '../clothesState';

/** A suit whose pieces lie along the way, and how many of them the player has. */
export class MainlineClothesSuitItem extends MainlineClothesSuitItemUI {
  setData([suitId, parts]: [suitId: number, parts: Part[]]) {
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitId)!;
    const owned = parts.filter(([, state]) => state === PartState.owned).length;
    // The total is taken from the suit itself, not from `parts.length`: three owned of eight read
    // as 3 and /8.
    const total = ClothingSuitRefMgr.it.getPieces(suit).length;
    const isComplete = owned === total;
    PathUtil.getDressSuitIconPathByRef(suit, this.imgIcon);
    this.imgStar.skin = `ui/common/newStar_v_0${suit.star}.png`;
    this.lbName.text = suit.name;
    this.lbComplete.visible = isComplete;
    this.lbCount.text = isComplete ? '' : `${owned}`;
    this.lbTotal.text = isComplete ? '' : `/${total}`;
    this.imgLock.visible = !owned;
    const chapter = MainlineRewardClothesRefMgr.it.getChapterIdBySuitId(suitId);
    this.lbLock.text = owned ? '' : StringUtil.format(Language.zz100, chapter);
  }

  /**
   * Empty as soon as one piece is owned, so it also tells whether the suit is locked. It holds the
   * text of the last `setData`.
   */
  getLockStr() {
    return this.lbLock.text;
  }

  /**
   * `setData` leaves the background alone, so an item given another suit keeps its look until this
   * is set again.
   */
  set selected(value: boolean) {
    this.imgBg.skin = `ui/plot/clothes/jq_sjtz_0${value ? 3 : 2}.png`;
  }
}
