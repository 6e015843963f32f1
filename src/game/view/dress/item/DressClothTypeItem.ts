/*
 * Shows one tab of the dressing room and tells of clicks on it through global events, so it knows
 * nothing of the view that holds it. `setData` compares the tab with the player's clothes and the
 * look being tried, and `selected` changes only its appearance. The suits have a tab without a
 * main type, which is why they are told apart at nearly every step.
 */
import type { ClothingTypeRef } from '@gen/refs';
import { DressClothTypeItemUI } from '@gen/ui/dress/item/DressClothTypeItemUI';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { EventCenter } from '@/qj/facade/EventCenter';
import { DressProxy } from '../DressProxy';
import { DressUtil } from '../DressUtil';
import { isMaleLook, mainTypeOf } from '../dressRules';

const WIDE = 110;
const NARROW = 98;

/** A tab of the dressing room: a main type of clothes, or the suits. */
export class DressClothTypeItem extends DressClothTypeItemUI {
  /** While an occasion asks for some styles, tabs with pieces that suit it are marked. */
  setData({ refId }: Pick<ClothingTypeRef, 'refId'>, styles?: readonly number[]) {
    const { re } = DressProxy;
    const isSuit = refId === DressUtil.suitType;
    // The list has one entry for each figure, the woman's at 0 and the man's at 1.
    const best = styles && re.getBestList(styles)[Number(isMaleLook(re.look))];
    this.imgIcon.skin = isSuit ? 'ui/dress/dress_icon_09.png' : DressUtil.getClothTypeSkin(refId);
    this.lbName.text = isSuit ? Language.p318 : Language.ClothTypeName[refId - 1]!;
    this.gray = !(isSuit ? re.getMySuit() : re.getMyClothesByType(refId)).length;
    this.boxNew.visible = !isSuit && re.checkTypeHasNewClothes(refId);
    // The mark for new clothes goes first; a tab never shows both.
    this.boxBest.visible = !isSuit && !this.boxNew.visible && !!best?.some(ref => mainTypeOf(ref) === refId);
    UIHelper.bindClick(this, () => {
      if (isSuit) EventCenter.eventAll(NotifyName.DRESS_MAIN_VIEW_CLICK_CLOTH_SUIT);
      else EventCenter.eventAll(NotifyName.DRESS_MAIN_VIEW_CLICK_CLOTH_TYPE, [refId, styles]);
    });
  }

  set selected(value: boolean) {
    this.imgTab.skin = value ? 'dress/type-on' : 'dress/type-off';
    this.imgTab.width = value ? WIDE : NARROW;
    // The right edge stays at 110: a narrow tab begins at 110 - 98 = 12, a wide one at 0.
    this.imgTab.x = WIDE - this.imgTab.width;
    this.lbName.color = value ? '#FFFFFF' : '#7A4426';
  }
}
