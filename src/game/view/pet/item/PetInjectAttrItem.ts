import { PetInjectAttrItemUI } from '@gen/ui/pet/item/PetInjectAttrItemUI';
import { PetUtil } from '../PetUtil';
import type { AttrGain } from './PetUpgradeAttrItem';

/** How far stones have filled an attribute of a pet. */
export class PetInjectAttrItem extends PetInjectAttrItemUI {
  setData({ attr, value, more, filled = 0 }: AttrGain) {
    this.imgIcon.skin = PetUtil.getAttrIcon(attr);
    this.lbName.text = PetUtil.getPetAttrChineseName(attr);
    this.lbValue.text = value + more;
    this.bar.value = filled;
  }
}
