/*
 * Draws a vehicle with its attributes, power and driver, and marks it when it is stronger than the
 * one it is compared with. `setData` fills the cell and takes the attribute lines from `linesOf`;
 * the constructor settles once how those lines are drawn and how touches on them reach
 * `scrollCallBack`.
 */
import type { net } from '@gen/net';
import { VehicleListItemUI } from '@gen/ui/vehicle/item/VehicleListItemUI';
import { BeVoF4Type } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { VehicleRefMgr } from '@/data/ref/VehicleRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { FightUtil } from '@/game/view/fight/FightUtil';
import type { Label, UIComponent } from '@/qj/engine';
import { VehicleUtil } from '../VehicleUtil';

interface Line {
  name: string;
  value: string;
}

/** A vehicle to choose for a talent. */
export class VehicleListItem extends VehicleListItemUI {
  static readonly $varName = 'VehicleListItem';

  /** Told false while a finger is on the attributes, and true when it leaves them. */
  scrollCallBack?: (isOut: boolean) => void;
  vehicle?: net.CmdVehicleInfoVO;
  $f4 = '';

  constructor() {
    super();
    this.boxAttr.mouseEnabled = true;
    // The callback is looked up at each touch, so it can be set after the cell is built; without
    // one, a touch does nothing here.
    this.boxAttr.touchHandler = { down: () => this.scrollCallBack?.(false), up: () => this.scrollCallBack?.(true) };
    this.listAttr.renderHandler = (cell: UIComponent, _, { name, value }: Line) => {
      cell.find<Label>('lblName')!.text = name;
      cell.find<Label>('lblValue')!.text = value;
    };
  }

  /** `compared` is the power of the one that he has. */
  setData(vehicle: net.CmdVehicleInfoVO, compared?: number | null) {
    this.vehicle = vehicle;
    const { itemRefId, level, talentRefId } = vehicle;
    this.$f4 = BeVoF4Type.VEHICLE + itemRefId;
    const { id, name, quality, order } = VehicleRefMgr.it.getVehicleRefById(itemRefId)!;
    this.imgStar.skin = `ui/common/newStar_v_0${quality}.png`;
    this.imgOrder.skin = PathUtil.getItemQualityBg(order);
    this.imgVehicle.skin = PathUtil.getItem(String(id));
    this.txtName.text = name;
    this.txtName.color = GameUtil.getOrderColor(order);
    this.txtLevel.text = `Lv.${level}`;
    this.listAttr.array = linesOf(vehicle);
    const power = VehicleUtil.getVehiclePower(id, vehicle);
    this.txtPower.text = `${Language.p411}:${power}`;
    const owner = VehicleUtil.getOwnerName(talentRefId);
    // Without a driver the name is empty, and `&&` passes that on, so no bare brackets appear.
    this.txtOwner.text = owner && `[${owner}]`;
    if (owner) this.txtOwner.color = GameUtil.getOrderColor(VehicleUtil.getOwnerOrder(talentRefId));
    // With null or undefined there is nothing to compare with, and the mark stays hidden, while a
    // power of 0 still counts. Against 500, a power of 500 shows no mark and 501 does.
    this.imgRP.visible = typeof compared === 'number' && power > compared;
  }
}

function linesOf(vehicle: net.CmdVehicleInfoVO): Line[] {
  const set = VehicleUtil.getTotalAttrVo(vehicle.itemRefId, vehicle.level, vehicle).calculateSelfRatio();
  const value = (attr: number) => MathUtil.brief(set.getAttrVOByType(attr).attrNum);
  // Empty attributes and those with `isFilter` get no line. One with a `minRefId` shows both ends,
  // so 80 and 120 read 80-120; `value` looks in the whole set, so the lower end is found even if
  // its own line is left out.
  return set.attrs
    .filter(attr => !attr.isEmpty() && !attr.isFilter)
    .map(({ attrRefId, minRefId }) => ({
      name: `${FightUtil.type2ChineseName(attrRefId)}：`,
      value: minRefId > 0 ? `${value(minRefId)}-${value(attrRefId)}` : value(attrRefId),
    }));
}
