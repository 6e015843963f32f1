/*
 * Shows the owner's name, the number of vehicles and the list, all from the arguments, so it asks
 * neither the proxy nor the server.
 */
import type { net } from '@gen/net';
import { VehicleRankDialogUI } from '@gen/ui/vehicle/VehicleRankDialogUI';
import { BaseMediator } from '@/qj/window/BaseMediator';

type Args = [owner: string, vehicles: net.CmdRankVehicleInfo[]];

/** The garage of somebody from the ranking. */
export class VehicleRankDialog extends BaseMediator<VehicleRankDialogUI, Args> {
  static readonly NAME = 'VehicleRankDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new VehicleRankDialogUI());
  }

  override onInitUI() {
    const [owner, vehicles] = this.getArgs();
    this.ui.lbOwner.text = `${owner}的车库，共${vehicles.length}辆`;
    this.ui.list.array = vehicles;
  }
}
