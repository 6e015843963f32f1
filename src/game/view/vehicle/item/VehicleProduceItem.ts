import type { VehicleRef } from '@gen/refs';
import { VehicleProduceItemUI } from '@gen/ui/vehicle/item/VehicleProduceItemUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { PathUtil } from '@/data/PathUtil';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { produce } from '../produce';
import { VehicleProxy } from '../VehicleProxy';
import { orderRefOf } from '../vehicleRules';
import { ingredientsFor } from '../workshopRules';

const [SHORT, ENOUGH] = ['#EE423F', ''];

/** A vehicle that can be built, and what it takes. */
export class VehicleProduceItem extends VehicleProduceItemUI {
  setData({ id, name, order }: VehicleRef) {
    const { iron, taken } = orderRefOf(id);
    const cost = new ItemVO(eCURRENCY_INITIAL_TYPE.ALUMINIUM, iron);
    const vehicles = VehicleProxy.re.all;
    const hasTaken = !!ingredientsFor(id, vehicles);
    const held = vehicles.filter(({ itemRefId }) => itemRefId === id).length;
    this.imgOrder.skin = PathUtil.getItemQualityBg(order);
    this.imgVehicle.skin = PathUtil.getVehicle(id);
    this.lbHeld.text = held ? `有${held}辆` : '';
    this.lbName.text = name;
    this.lbName.color = GameUtil.getOrderColor(order);
    this.imgIron.skin = cost.getItemIcon();
    this.lbIron.text = String(iron);
    this.lbIron.color = cost.isEnough ? ENOUGH : SHORT;
    this.imgTaken.visible = this.lbTaken.visible = taken > 0;
    this.lbTaken.text = `旧车${taken}`;
    this.lbTaken.color = hasTaken ? ENOUGH : SHORT;
    this.btnBuild.skin = cost.isEnough && hasTaken ? 'btn-yellow' : 'btn-grey';
    UIHelper.bindClick(this.btnBuild, event => produce(id, event));
  }
}
