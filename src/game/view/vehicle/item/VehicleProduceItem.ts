/*
 * Shows a vehicle that can be built, the iron and old vehicles it takes, and how many of it the
 * player holds. `setData` works this out from the proxy's vehicles, and a click on the button
 * hands the id to `produce`.
 */
import type { VehicleRef } from '@gen/refs';
import { VehicleProduceItemUI } from '@gen/ui/vehicle/item/VehicleProduceItemUI';
import { BeVoF4Type, eCURRENCY_INITIAL_TYPE, VehicleNameStrokeColor } from '@/data/constants';
import { PathUtil } from '@/data/PathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { keptVehicles } from '../keptVehicles';
import { produce } from '../produce';
import { VehicleProxy } from '../VehicleProxy';
import { orderRefOf } from '../vehicleRules';
import { ingredientsFor } from '../workshopRules';

const [SHORT, ENOUGH] = ['#EE423F', ''];

/** A vehicle that can be built, and what it takes. */
export class VehicleProduceItem extends VehicleProduceItemUI {
  $f4 = '';

  setData({ id, name, order }: VehicleRef) {
    this.$f4 = BeVoF4Type.VEHICLE + id;
    const { iron, taken } = orderRefOf(id);
    const cost = new ItemVO(eCURRENCY_INITIAL_TYPE.ALUMINIUM, iron);
    const vehicles = VehicleProxy.re.all;
    // Only whether `ingredientsFor` finds something matters here; the result itself isn't used.
    const hasTaken = !!ingredientsFor(id, vehicles, keptVehicles());
    const held = vehicles.filter(({ itemRefId }) => itemRefId === id).length;
    this.imgOrder.skin = PathUtil.getItemQualityBg(order);
    this.imgVehicle.skin = PathUtil.getVehicle(id);
    this.lbHeld.text = held ? `有${held}辆` : '';
    this.lbName.text = name;
    this.lbName.strokeColor = VehicleNameStrokeColor[order]!;
    this.imgIron.skin = cost.getItemIcon();
    this.lbIron.text = String(iron);
    this.lbIron.color = cost.isEnough ? ENOUGH : SHORT;
    // A vehicle that takes no old ones shows neither their picture nor their number.
    this.imgTaken.visible = this.lbTaken.visible = taken > 0;
    this.lbTaken.text = `旧车${taken}`;
    this.lbTaken.color = hasTaken ? ENOUGH : SHORT;
    // Both are needed: with 500 iron to pay and 300 held, the button is grey even if the old
    // vehicles suffice. The skin doesn't stop a click, which calls `produce` either way.
    this.btnBuild.skin = cost.isEnough && hasTaken ? 'btn-yellow' : 'btn-grey';
    UIHelper.bindClick(this.btnBuild, event => produce(id, event));
  }
}
