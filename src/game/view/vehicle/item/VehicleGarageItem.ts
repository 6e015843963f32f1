/*
 * Draws one vehicle with its level and marks whether somebody drives it and whether it is chosen,
 * which the caller decides.
 */
import { VehicleGarageItemUI } from '@gen/ui/vehicle/item/VehicleGarageItemUI';
import { BeVoF4Type } from '@/data/constants';
import { PathUtil } from '@/data/PathUtil';
import type { VehicleInfoVO } from '../VehicleInfoVO';

/** One of the vehicles that wait beside the turntable. */
export class VehicleGarageItem extends VehicleGarageItemUI {
  $f4 = '';

  show({ itemRefId, level, paint, talentRefId, ref }: VehicleInfoVO, isChosen: boolean) {
    this.$f4 = BeVoF4Type.VEHICLE + itemRefId;
    this.imgOrder.skin = PathUtil.getItemQualityBg(ref.order);
    this.imgVehicle.skin = PathUtil.getVehicleIcon(itemRefId, paint);
    // A `talentRefId` of 0 stands for a vehicle without a driver.
    this.imgOwned.visible = talentRefId > 0;
    this.lbLevel.text = `${level}级`;
    this.imgChosen.visible = isChosen;
  }
}
