/*
 * Draws a piece of horse gear with its quality and level, or an empty place.
 */
import type { net } from '@gen/net';
import { VehicleGearItemUI } from '@gen/ui/vehicle/item/VehicleGearItemUI';
import { PathUtil } from '@/data/PathUtil';
import { gearRefOf } from '../gearRules';

/** A piece of horse gear, or its empty place. */
export class VehicleGearItem extends VehicleGearItemUI {
  show(piece: net.VehicleEquipment | undefined, isChosen: boolean) {
    // Set before the early return, so a cell that held a piece hides its picture and level when
    // the place is empty.
    this.imgGear.visible = this.lbLevel.visible = !!piece;
    this.imgOwned.visible = !!piece?.vehicleUniqueId;
    this.imgChosen.visible = isChosen;
    this.imgOrder.skin = piece ? PathUtil.getItemQualityBg(gearRefOf(piece).order) : 'item-empty';
    if (!piece) return;
    this.imgGear.skin = PathUtil.getItem(piece.vehicleEquipmentRefId);
    // Level 3 reads +3; level 0 shows no text.
    this.lbLevel.text = piece.level ? `+${piece.level}` : '';
  }
}
