/*
 * Shows a shop's picture and name with a count that the caller has already put into words.
 */
import { BuildingTypeItemUI } from '@gen/ui/building/item/BuildingTypeItemUI';
import { BuildingUtil } from '../BuildingUtil';
import type { IndustryInfoVO } from '../IndustryInfoVO';

/** A shop to choose, with how full it is. */
export class BuildingTypeItem extends BuildingTypeItemUI {
  setData(shop: IndustryInfoVO, count: string) {
    this.imgBuilding.skin = `shop/${BuildingUtil.getLook(shop)}`;
    this.lbName.text = shop.ref.name;
    this.lbCount.text = count;
  }

  /**
   * Touches the frame alone, so data and selection may be set in either order.
   */
  set selected(selected: boolean) {
    this.imgFrame.skin = selected ? 'item-q4' : 'item-q0';
  }
}
