import { VehicleQuickProduceItemUI } from '@gen/ui/vehicle/item/VehicleQuickProduceItemUI';
import { PathUtil } from '@/data/PathUtil';
import { VehicleRefMgr } from '@/data/ref/VehicleRefMgr';
import { orderRefOf } from '../vehicleRules';
import { namesOf, type Parked } from '../workshopRules';

interface Built {
  id: number;
  /** What goes into it; nothing while it isn't chosen. */
  taken?: readonly Parked[];
}

/** A vehicle that could be made of old ones. */
export class VehicleQuickProduceItem extends VehicleQuickProduceItemUI {
  setData({ id, taken }: Built) {
    const { name, order } = VehicleRefMgr.it.getVehicleRefById(id)!;
    const { iron, taken: count } = orderRefOf(id);
    this.imgCheck.skin = taken ? 'check-on' : 'check-off';
    this.imgOrder.skin = PathUtil.getItemQualityBg(order);
    this.imgVehicle.skin = PathUtil.getVehicleIcon(id);
    this.lbName.text = name;
    this.lbTaken.text = taken ? `拆${namesOf(taken)}，精铁${iron}` : `旧车${count}辆，精铁${iron}`;
  }
}
