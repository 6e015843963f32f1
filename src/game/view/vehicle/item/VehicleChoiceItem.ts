/*
 * Shows one vehicle as a choice for going out; a click sends it as the one to show. `setData`
 * compares it with the proxy's `shown` vehicle, which settles the label, the mark and what a click
 * does.
 */
import { CmdCode } from '@gen/net';
import { VehicleChoiceItemUI } from '@gen/ui/vehicle/item/VehicleChoiceItemUI';
import { VehicleNameStrokeColor } from '@/data/constants';
import { PathUtil } from '@/data/PathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { VehicleInfoVO } from '../VehicleInfoVO';
import { VehicleProxy } from '../VehicleProxy';

/** A vehicle in which the player could go out. */
export class VehicleChoiceItem extends VehicleChoiceItemUI {
  setData({ uniqueId, itemRefId, level, paint, ref }: VehicleInfoVO) {
    const isShown = VehicleProxy.re.shown?.uniqueId === uniqueId;
    this.imgOrder.skin = PathUtil.getItemQualityBg(ref.order);
    this.imgVehicle.skin = PathUtil.getVehicle(itemRefId, paint);
    this.lbName.text = ref.name;
    this.lbName.strokeColor = VehicleNameStrokeColor[ref.order]!;
    this.lbLevel.text = isShown ? '就开这辆' : `${level}级`;
    this.imgChosen.visible = isShown;
    UIHelper.bindClick(this, ({ target }) => {
      // `isShown` dates from the last `setData`, so the cell must be set again once another
      // vehicle is shown.
      if (isShown) return;
      BeMgr.it.bindCode(target, CmdCode.VehicleShow);
      VehicleProxy.re.sendShow(uniqueId);
    });
  }
}
