/*
 * Decides which vehicle badges are lit. A check goes through the player's vehicles and talents and
 * switches each badge on or off by its path, so one that is no longer due goes out again.
 * RPVehiclePath builds those paths, and views have to use the same ones to find their badge.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item, RPPath } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { VehicleRefMgr } from '@/data/ref/VehicleRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import type { VehicleInfoVO } from './VehicleInfoVO';
import { VehicleProxy } from './VehicleProxy';
import { nextLine, orderRefOf, PARTS, scoreOf } from './vehicleRules';
import { REFIT_COST } from './workshopRules';

/**
 * Without an id the path stands for the whole segment, with one for a single vehicle or talent
 * below it.
 */
const path = (segment: string, id?: number) => {
  const own = RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.vehicle), segment);
  return id ? RPPathMgr.p2(own, id) : own;
};

export const RPVehiclePath = {
  /** The first vehicle can be built. */
  first: path(RPPath.VEHICLE_PRODUCE),
  refit: (vehicleUniqueId: number) => path(RPPath.VEHICLE_REFIF, vehicleUniqueId),
  epigraph: (vehicleUniqueId: number) => path(RPPath.VEHICLE_EPIGRAPH, vehicleUniqueId),
  /** A talent walks although a vehicle is free. */
  driver: (talentRefId: number) => path(RPPath.TALENT_FREE_CAR, talentRefId),
};

const held = (itemRefId: number) => ItemUtils.getResItemNum(itemRefId);
const isDriven = ({ talentRefId }: VehicleInfoVO) => talentRefId > 0;

class VehicleFn extends RPBaseFn {
  protected onCheck() {
    if (!this.isUse()) return false;
    const { all } = VehicleProxy.re;
    // Takes the first entry of the table for the cheapest, so this relies on the order of
    // getRefs().
    const [cheapest] = VehicleRefMgr.it.getRefs();
    this.toggle(!all.length && held(Item.ALUMINIUM) >= orderRefOf(cheapest!.id).iron, RPVehiclePath.first);
    const isEpigraphOpen = this.owner.isUse(eOpenRefId.vehicleEpigraph);
    for (const vehicle of all) {
      // One part without a score is enough, and a vehicle that nobody drives gets no badge for it.
      const isBare = PARTS.some(part => !scoreOf(vehicle, part));
      // A part with no further line has no cost; Infinity keeps it from ever counting as
      // affordable.
      const canEngrave = PARTS.some(part => (nextLine(vehicle, part)?.cost ?? Infinity) <= held(Item.EPIGRAPH));
      this.toggle(
        isDriven(vehicle) && isBare && held(Item.RefitItem) >= REFIT_COST,
        RPVehiclePath.refit(vehicle.uniqueId),
      );
      this.toggle(isDriven(vehicle) && isEpigraphOpen && canEngrave, RPVehiclePath.epigraph(vehicle.uniqueId));
    }
    // every() is true for an empty garage, so a player without vehicles isn't told that one is
    // free.
    const hasFree = !all.every(isDriven);
    // Only talents in battle are marked. One free vehicle lights the badge of each of them who has
    // none.
    for (const { talentRefId, onBattle } of TalentProxy.re.talentInfoVOs)
      this.toggle(hasFree && onBattle && !VehicleProxy.re.getVehicleOf(talentRefId), RPVehiclePath.driver(talentRefId));
    return true;
  }
}

/** Badges of the vehicles: the first one, parts and lines that are due, and talents who walk. */
class VehicleCtrl extends RPBaseCtrl {
  protected readonly fn = new VehicleFn(this, eOpenRefId.vehicle);
  protected readonly causes = [CmdCode.ItemBc, CmdCode.VehicleCreateBc, NotifyName.FIGHT_ATTR_CHANGE];
}

export const RPVehicleCtrl = new VehicleCtrl();
