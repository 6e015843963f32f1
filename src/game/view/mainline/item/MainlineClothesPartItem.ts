/*
 * Draws one piece of a suit, with a lock and a line of text as long as the player lacks it.
 * `setData` takes the pair that `partsOf` makes and looks up the rest by the id. A click opens the
 * details in whatever state the piece is.
 */
import { MainlineClothesPartItemUI } from '@gen/ui/mainline/item/MainlineClothesPartItemUI';
import { Language } from '@/data/Language';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { MainlineRewardClothesRefMgr } from '@/data/ref/MainlineRewardClothesRefMgr';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressUtil } from '@/game/view/dress/DressUtil';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { type Part, PartState } from '../clothesState';

/** A piece that the mainline gives, or where on the way it lies. */
export class MainlineClothesPartItem extends MainlineClothesPartItemUI {
  setData([partId, state]: Part) {
    this.lbName.text = ClothingRefMgr.it.getClothingRefById(partId)!.name;
    this.imgStar.skin = `ui/common/newStar_v_0${ItemRefMgr.it.getItemRef(partId)!.order}.png`;
    DressHelper.putClothes(partId, this.boxModel);
    // A piece without an entry here gets an empty text; the lookups of name and star above need
    // theirs to exist.
    const way = MainlineRewardClothesRefMgr.it.getRefByPartId(partId)?.desc ?? '';
    this.imgLock.visible = state !== PartState.owned;
    // The lock covers two cases: an unclaimed piece gets the common text, one still ahead its own
    // `desc`.
    this.lbLock.text = state === PartState.owned ? '' : state === PartState.unclaimed ? Language.zz101 : way;
    this.onClick(({ target }) => {
      BeMgr.it.bindView('DressDetailView', BeTransVO.create(target));
      DressUtil.openDressDetailView(partId);
    });
  }
}
