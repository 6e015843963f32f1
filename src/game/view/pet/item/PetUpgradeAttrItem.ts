import { PetUpgradeAttrItemUI } from '@gen/ui/pet/item/PetUpgradeAttrItemUI';
import { eAttributeType } from '@/data/constants';
import { PetUtil } from '../PetUtil';

const ICONS: Readonly<Record<number, string>> = {
  [eAttributeType.operate]: 'icon/money-bag',
  [eAttributeType.minAtk]: 'icon/crossed-swords',
  [eAttributeType.minHp]: 'icon/beating-heart',
};

export interface AttrGain {
  attr: eAttributeType;
  value: string;
  more: string;
}

/** What a pet gives of one attribute, and what a step would add. */
export class PetUpgradeAttrItem extends PetUpgradeAttrItemUI {
  setData({ attr, value, more }: AttrGain) {
    this.imgIcon.skin = ICONS[attr]!;
    this.lbName.text = PetUtil.getPetAttrChineseName(attr);
    this.lbValue.text = value;
    this.lbMore.text = more;
  }
}
