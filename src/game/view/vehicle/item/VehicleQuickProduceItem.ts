import { VehicleQuickProduceItemUI } from '@gen/ui/vehicle/item/VehicleQuickProduceItemUI';
import { PathUtil } from '@/data/PathUtil';
import { VehicleRefMgr } from '@/data/ref/VehicleRefMgr';
import { orderRefOf } from '../vehicleRules';

/** A vehicle that could be made of old ones. */
export class VehicleQuickProduceItem extends VehicleQuickProduceItemUI {
  show(itemRefId: number, isChosen: boolean) {
    const { name, order } = VehicleRefMgr.it.getVehicleRefById(itemRefId)!;
    const { taken, iron } = orderRefOf(itemRefId);
    this.imgCheck.skin = isChosen ? 'check-on' : 'check-off';
    this.imgOrder.skin = PathUtil.getItemQualityBg(order);
    this.imgVehicle.skin = PathUtil.getVehicleIcon(itemRefId);
    this.lbName.text = name;
    this.lbTaken.text = `旧车${taken}辆，精铁${iron}`;
  }
}
