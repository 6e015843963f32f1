/*
 * Paints one quality as a row: its order picks both the background and the name, and a tick stands
 * before the name while it is chosen.
 */
import { VehicleQualityItemUI } from '@gen/ui/vehicle/item/VehicleQualityItemUI';
import { TalentOrderColorName } from '@/data/constants';
import { PathUtil } from '@/data/PathUtil';

/** Chooses all vehicles of a quality. */
export class VehicleQualityItem extends VehicleQualityItemUI {
  show(order: number, isChosen: boolean) {
    this.imgOrder.skin = PathUtil.getItemQualityBg(order);
    this.lbName.text = `${isChosen ? '✓ ' : ''}${TalentOrderColorName[order]}`;
  }
}
