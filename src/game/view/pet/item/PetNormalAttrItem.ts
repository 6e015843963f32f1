/*
 * Shows the icon, name and formatted value of one attribute, all looked up through PetUtil;
 * setData replaces all three at once.
 */
import { PetNormalAttrItemUI } from '@gen/ui/pet/item/PetNormalAttrItemUI';
import type { AttributeVO } from '@/game/view/fight/FightAttributionVO';
import { PetUtil } from '../PetUtil';

/** What a pet gives of one attribute. */
export class PetNormalAttrItem extends PetNormalAttrItemUI {
  setData(attr: AttributeVO) {
    this.imgIcon.skin = PetUtil.getAttrIcon(attr.attrRefId);
    this.lbName.text = PetUtil.getPetAttrChineseName(attr.attrRefId);
    this.lbValue.text = PetUtil.getPetAttrShowStr(attr);
  }
}
