import { VehicleGarageItemUI } from '@gen/ui/vehicle/item/VehicleGarageItemUI';
import { PathUtil } from '@/data/PathUtil';
import type { VehicleInfoVO } from '../VehicleInfoVO';

/** One of the vehicles that wait beside the turntable. */
export class VehicleGarageItem extends VehicleGarageItemUI {
  show({ itemRefId, level, paint, talentRefId, ref }: VehicleInfoVO, isChosen: boolean) {
    this.imgOrder.skin = PathUtil.getItemQualityBg(ref.order);
    this.imgVehicle.skin = PathUtil.getVehicleIcon(itemRefId, paint);
    this.imgOwned.visible = talentRefId > 0;
    this.lbLevel.text = `${level}级`;
    this.imgChosen.visible = isChosen;
  }
}
