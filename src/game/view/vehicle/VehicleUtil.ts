/*
 * Works out what a vehicle is worth, for the screens that show, compare and sort vehicles. Power
 * is built in steps: `getTotalAttrVo` gathers the attributes, `getVehiclePower` turns them into a
 * number, and `powerOf` and `byPower` rest on that. `getGains` compares two such sets of
 * attributes instead.
 */
import type { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import type { FightAttributionVO } from '@/game/view/fight/FightAttributionVO';
import { TalentAttrUtil } from '@/game/view/talent/TalentAttrUtil';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import type { VehicleInfoVO } from './VehicleInfoVO';
import { VehicleProxy } from './VehicleProxy';
import { ATTRS, PARTS, vehicleAttrs } from './vehicleRules';

/** How screens show vehicles. */
export class VehicleUtil {
  static readonly maxRefitPartNum = PARTS.length;

  /** The empty text for nobody. */
  static getOwnerName(talentRefId: number) {
    return TalentRefMgr.it.getTalentRefById(talentRefId)?.name ?? '';
  }

  static getOwnerOrder(talentRefId: number) {
    return TalentRefMgr.it.getTalentRefById(talentRefId)?.order ?? 0;
  }

  /** With the gear of its horses. */
  static getTotalAttrVo(itemRefId: number, level: number, vehicle: net.CmdVehicleInfoVO): FightAttributionVO {
    // Model and level are arguments and aren't read from the record, so a caller can ask about the
    // same vehicle at another level.
    const { turnings, refinements, epigraphs, paint, uniqueId } = vehicle;
    const own = vehicleAttrs({ itemRefId, level, turnings, refinements, epigraphs, paint });
    // `calculateSelfRatio` runs before the horse gear is added, so here it works on the vehicle's
    // own attributes alone.
    return own.calculateSelfRatio().addTo(VehicleProxy.re.stable.attrsOf(uniqueId));
  }

  static getVehiclePower(itemRefId: number, vehicle: net.CmdVehicleInfoVO) {
    return TalentAttrUtil.getPower(VehicleUtil.getTotalAttrVo(itemRefId, vehicle.level, vehicle));
  }

  static powerOf(vehicle: VehicleInfoVO) {
    return VehicleUtil.getVehiclePower(vehicle.itemRefId, vehicle);
  }

  /** The strongest first, like ones by their age. */
  static byPower(a: VehicleInfoVO, b: VehicleInfoVO) {
    // Equal powers give 0, which is falsy, so the lower `uniqueId` then decides.
    return VehicleUtil.powerOf(b) - VehicleUtil.powerOf(a) || a.uniqueId - b.uniqueId;
  }

  /** What it gives, and what it would give besides if it were like this. */
  static getGains(vehicle: VehicleInfoVO, changed?: Partial<VehicleInfoVO>) {
    const like = (one: VehicleInfoVO) => VehicleUtil.getTotalAttrVo(one.itemRefId, one.level, one);
    const now = like(vehicle);
    // The copy has the vehicle as its prototype: fields in `changed` hide the old ones, the others
    // are read through, and the vehicle itself stays as it is. `uniqueId` is read through too, so
    // both sides count the same gear unless `changed` replaces it.
    const then = like(Object.assign(Object.create(vehicle), changed));
    return ATTRS.map(({ attr }) => {
      const value = now.getAttrVOByType(attr).attrNum;
      // 100 that would become 130 gives 30 with a plus sign; no difference gives an empty text.
      const more = then.getAttrVOByType(attr).attrNum - value;
      return { attr, value: MathUtil.brief(value), more: more ? `+${MathUtil.brief(more)}` : '' };
    });
  }

  /** `source` tells the log from where the player came. */
  static showVehicleGarageView(source: string, event: ClickEvent) {
    BeMgr.it.bindView('VehicleGarageView', BeTransVO.create({ name: source, parent: event.target }));
    return GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.VEHICLE_GARAGE, event);
  }
}
