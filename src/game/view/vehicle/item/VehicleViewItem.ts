/*
 * Shows a vehicle's icon, name and quality in a list where several can be ticked; the caller holds
 * the choice and passes it in with each call.
 */
import { VehicleViewItemUI } from '@gen/ui/vehicle/item/VehicleViewItemUI';
import { PathUtil } from '@/data/PathUtil';
import type { VehicleInfoVO } from '../VehicleInfoVO';

/** A vehicle that could be sold. */
export class VehicleViewItem extends VehicleViewItemUI {
  show({ itemRefId, paint, ref }: VehicleInfoVO, isChosen: boolean) {
    this.imgOrder.skin = PathUtil.getItemQualityBg(ref.order);
    this.imgVehicle.skin = PathUtil.getVehicleIcon(itemRefId, paint);
    this.lbName.text = ref.name;
    this.imgCheck.visible = isChosen;
  }
}
