import { PetItemBoxUI } from '@gen/ui/pet/item/PetItemBoxUI';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { ItemVO } from '@/game/view/item/ItemVO';
import type { PetInfoVO } from '../PetInfoVO';

/** A pet in its frame: its stage, its level, and a heart when somebody wears it. */
export class PetItemBox extends PetItemBoxUI {
  setData({ itemRefId, level, talentRefId, injectionInfo }: PetInfoVO) {
    this.setFragment(new ItemVO(itemRefId));
    this.lbStage.text = injectionInfo.level > 1 ? injectionInfo.level + Language.p908 : '';
    this.lbLevel.text = `Lv.${level}`;
    this.imgOwned.visible = talentRefId > 0;
  }

  setFragment(item: ItemVO) {
    this.imgQuality.skin = PathUtil.getItemQualityBg(item.order);
    this.imgIcon.skin = item.getItemIcon();
    this.lbStage.text = this.lbLevel.text = '';
    this.hideOwned();
  }

  hideOwned() {
    this.imgOwned.visible = false;
  }
}
