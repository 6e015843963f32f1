/*
 * Fills a row in which a vehicle is given to a talent or taken from him. The proxy tells what he
 * drives now, which decides the icon and, together with isOwner, the button. The request itself is
 * left to the choose callback.
 */
import { CmdCode } from '@gen/net';
import { VehicleSelectTalentListItemUI } from '@gen/ui/vehicle/item/VehicleSelectTalentListItemUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { TalentInfoVO } from '@/game/view/talent/TalentInfoVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { VehicleProxy } from '../VehicleProxy';

/** A talent who could drive a vehicle, and the one that he has. */
export class VehicleSelectTalentListItem extends VehicleSelectTalentListItemUI {
  show({ ref, power, talentRefId }: TalentInfoVO, isOwner: boolean, choose: () => void) {
    const vehicle = VehicleProxy.re.getVehicleOf(talentRefId);
    this.imgFrame.skin = PathUtil.getItemQualityBg(ref.order);
    PathUtil.getPaintingHeadBg(ref, this.imgHead);
    this.lbName.text = ref.name;
    this.lbPower.text = `${Language.p411} ${MathUtil.brief(power)}`;
    // Both pictures are set on each call, so a row that is used again doesn't keep the vehicle of
    // the talent before.
    this.imgOrder.visible = this.imgVehicle.visible = !!vehicle;
    if (vehicle) {
      this.imgOrder.skin = PathUtil.getItemQualityBg(vehicle.ref.order);
      this.imgVehicle.skin = PathUtil.getVehicleIcon(vehicle.itemRefId, vehicle.paint);
    }
    // The owner comes first, as he has a vehicle too and would otherwise get the label of a talent
    // who drives another one.
    this.btnChoose.label = isOwner ? '卸下' : vehicle ? Language.p802 : Language.p803;
    this.btnChoose.skin = isOwner ? 'btn-white' : 'btn-yellow';
    UIHelper.bindClick(this.btnChoose, ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.VehiclePutOnOrTakeOff);
      choose();
    });
  }
}
