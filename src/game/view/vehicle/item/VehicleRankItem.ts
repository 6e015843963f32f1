/*
 * Draws a row from what a ranking message holds, a reference id and a score, so no VehicleInfoVO
 * is needed. Name and quality are looked up by the reference id.
 */
import type { net } from '@gen/net';
import { VehicleChoiceItemUI } from '@gen/ui/vehicle/item/VehicleChoiceItemUI';
import { VehicleNameStrokeColor } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { refOf } from '../vehicleRules';

/** A vehicle of somebody else. */
export class VehicleRankItem extends VehicleChoiceItemUI {
  setData({ vehicleRefId, score }: net.CmdRankVehicleInfo) {
    const { name, order } = refOf(vehicleRefId);
    this.imgOrder.skin = PathUtil.getItemQualityBg(order);
    this.imgVehicle.skin = PathUtil.getVehicle(vehicleRefId);
    this.lbName.text = name;
    this.lbName.strokeColor = VehicleNameStrokeColor[order]!;
    this.lbLevel.text = `${Language.p411} ${MathUtil.brief(score)}`;
    // The layout is borrowed from the choice list; nothing is chosen here, so its mark is hidden.
    this.imgChosen.visible = false;
  }
}
