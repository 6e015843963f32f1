/*
 * Shows the player's vehicles as a list sorted by VehicleUtil.byPower, in a dialog. It watches for
 * the VehicleShow code, and draw builds the list anew from the proxy, so the view keeps no state
 * of its own.
 */
import { CmdCode } from '@gen/net';
import { VehicleChoiceViewUI } from '@gen/ui/vehicle/VehicleChoiceViewUI';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { VehicleProxy } from './VehicleProxy';
import { VehicleUtil } from './VehicleUtil';

/** Chooses the vehicle in which the player goes out. */
export class VehicleChoiceView extends BaseMediator<VehicleChoiceViewUI> {
  static readonly NAME = 'VehicleChoiceView';

  init() {
    this.toDialog();
    this.setViewComponent(new VehicleChoiceViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.VehicleShow];
  }

  override draw() {
    this.ui.list.array = VehicleProxy.re.all.sort(VehicleUtil.byPower);
  }
}
