/*
 * Asks before a vehicle is reset and shows the iron that comes back. `onInitUI` finds the vehicle
 * by the unique id in the view's args; the reset button awaits `sendReset`, closes the dialog,
 * then shows the reward from the answer.
 */
import { CmdCode } from '@gen/net';
import { VehicleResetConfirmViewUI } from '@gen/ui/vehicle/VehicleResetConfirmViewUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { VehicleLevelRefMgr } from '@/data/ref/VehicleRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { VehicleProxy } from './VehicleProxy';

/** What comes back of a vehicle, before it begins anew. */
export class VehicleResetConfirmView extends BaseMediator<VehicleResetConfirmViewUI, number> {
  static readonly NAME = 'VehicleResetConfirmView';

  init() {
    this.toDialog();
    this.setViewComponent(new VehicleResetConfirmViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { level } = VehicleProxy.re.getVehicle(this.getArgs())!;
    ui.lbText.text = Language.languageVehicle.vehicleResetTips;
    // Counted from level 0 up to the present level, so a vehicle at level 3 shows the iron of all
    // three raises together.
    ui.boxIron.setData(new ItemVO(eCURRENCY_INITIAL_TYPE.ALUMINIUM, VehicleLevelRefMgr.it.getCost(0, level)));
    UIHelper.bindClick(ui.btnCancel, () => this.onBtnClose());
    UIHelper.bindClick(ui.btnReset, async ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.VehicleReset);
      // If the request throws, the lines below don't run: the dialog stays open and no reward is
      // shown.
      const { reward } = await VehicleProxy.re.sendReset(this.getArgs());
      this.onBtnClose();
      showReward(reward);
    });
  }
}
