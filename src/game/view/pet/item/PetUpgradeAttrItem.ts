import { PetUpgradeAttrItemUI } from '@gen/ui/pet/item/PetUpgradeAttrItemUI';
import type { eAttributeType } from '@/data/constants';
import { PetUtil } from '../PetUtil';

export interface AttrGain {
  attr: eAttributeType;
  value: string;
  more: string;
  /** The share of its cap that it has reached. */
  filled?: number;
}

/** What a pet gives of one attribute, and what a step would add. */
export class PetUpgradeAttrItem extends PetUpgradeAttrItemUI {
  setData({ attr, value, more }: AttrGain) {
    this.imgIcon.skin = PetUtil.getAttrIcon(attr);
    this.lbName.text = PetUtil.getPetAttrChineseName(attr);
    this.lbValue.text = value;
    this.lbMore.text = more;
  }
}
