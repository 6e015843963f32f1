import { PetItemBoxUI } from '@gen/ui/pet/item/PetItemBoxUI';
import { Language } from '@/data/Language';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemVO } from '@/game/view/item/ItemVO';
import type { PetInfoVO } from '../PetInfoVO';

/** A pet in its frame: its stage, its level, its stars, and a heart when somebody wears it. */
export class PetItemBox extends PetItemBoxUI {
  setData({ itemRefId, level, talentRefId, breakLevel, injectionInfo }: PetInfoVO) {
    this.setFragment(new ItemVO(itemRefId));
    this.item.showTipsEnable = this.item.showOperation = false;
    this.lbStage.text = injectionInfo.level + Language.p908;
    this.lbLevel.text = `Lv.${level}`;
    this.imgOwned.visible = talentRefId > 0;
    this.boxStars.visible = breakLevel > 0;
    GameUtil.setCommonStarPro(this.boxStars, breakLevel, 5);
  }

  /** An item in the same frame; a tap shows what it is. */
  setFragment(item: ItemVO) {
    this.item.setData(item);
    this.item.setLabNum('');
    this.item.showTipsEnable = this.item.showOperation = true;
    this.lbStage.text = this.lbLevel.text = '';
    this.boxStars.visible = false;
    this.hideOwned();
  }

  hideOwned() {
    this.imgOwned.visible = false;
  }
}
