/*
 * Lists the talents who could drive one vehicle, whose unique id is the view's args. `draw` works
 * out the present driver and gives each cell a callback into `choose`, which takes the driver off
 * or puts the talent on, and asks first when somebody already has a part in the change. The view
 * closes once the answer has come.
 */
import { CmdCode } from '@gen/net';
import { VehicleSelectTalentViewUI } from '@gen/ui/vehicle/VehicleSelectTalentViewUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { TalentInfoVO } from '@/game/view/talent/TalentInfoVO';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { VehicleProxy } from './VehicleProxy';
import { VehicleUtil } from './VehicleUtil';

/** Chooses who drives a vehicle: its owner first, then the line-up, the strongest before the others. */
export class VehicleSelectTalentView extends BaseMediator<VehicleSelectTalentViewUI, number> {
  static readonly NAME = 'VehicleSelectTalentView';

  init() {
    this.toDialog();
    this.setViewComponent(new VehicleSelectTalentViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.VehiclePutOnOrTakeOff];
  }

  override draw() {
    const { list, lbTotal } = this.ui;
    // A talent without a vehicle yields an empty array, which `flatMap` drops, so the total counts
    // driven vehicles only.
    const driven = TalentProxy.re
      .getTypeTalentInfoVOs1(true)
      .flatMap(one => VehicleProxy.re.getVehicleOf(one.talentRefId) ?? []);
    const total = driven.reduce((sum, vehicle) => sum + VehicleUtil.powerOf(vehicle), 0);
    lbTotal.text = Language.w50 + MathUtil.brief(total);
    const ownerId = VehicleProxy.re.getVehicle(this.getArgs())?.talentRefId;
    // The driver ranks 2, the line-up 1, the rest 0. Power decides only between equal ranks, so a
    // talent of the line-up with power 500 stands before a resting one with 900.
    const rank = ({ talentRefId, onBattle }: TalentInfoVO) => (talentRefId === ownerId ? 2 : Number(onBattle));
    list.renderHandler = (cell, _, talent: TalentInfoVO) => {
      const isOwner = talent.talentRefId === ownerId;
      cell.show(talent, isOwner, () => this.choose(talent, isOwner));
    };
    list.array = TalentProxy.re.talentInfoVOs.sort((a, b) => rank(b) - rank(a) || b.power - a.power);
  }

  private choose({ talentRefId }: TalentInfoVO, isOwner: boolean) {
    const { re } = VehicleProxy;
    const take = async () => {
      await (isOwner ? re.sendTakeOff(this.getArgs()) : re.sendPutOn(this.getArgs(), talentRefId));
      this.onBtnClose();
    };
    const driver = VehicleUtil.getOwnerName(re.getVehicle(this.getArgs())!.talentRefId);
    // Taking off needs no question, nor does a free vehicle for a talent without one. When both
    // are taken, the question names this vehicle's driver.
    if (isOwner || !(driver || re.getVehicleOf(talentRefId))) return take();
    UIHelper.showConfirmView(driver ? StringUtil.format(Language.p813, driver) : Language.zz115, take);
  }
}
