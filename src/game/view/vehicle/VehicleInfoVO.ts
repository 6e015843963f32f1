import { net } from '@gen/net';
import { VehicleRefMgr } from '@/data/ref/VehicleRefMgr';

/** A vehicle of the player. */
export class VehicleInfoVO extends net.CmdVehicleInfoVO {
  get ref() {
    return VehicleRefMgr.it.getVehicleRefById(this.itemRefId)!;
  }
}
