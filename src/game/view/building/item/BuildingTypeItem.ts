import { BuildingTypeItemUI } from '@gen/ui/building/item/BuildingTypeItemUI';
import { BuildingUtil } from '../BuildingUtil';
import type { IndustryInfoVO } from '../IndustryInfoVO';

/** A shop in which talents can be stationed. */
export class BuildingTypeItem extends BuildingTypeItemUI {
  setData(shop: IndustryInfoVO) {
    this.imgBuilding.skin = `shop/${BuildingUtil.getLook(shop)}`;
    this.lbName.text = `${shop.ref.name} ${shop.stationed.length}/${shop.talentInfo.filter(({ unlock }) => unlock).length}`;
  }

  set selected(selected: boolean) {
    this.imgFrame.skin = selected ? 'item-q4' : 'item-q0';
  }
}
