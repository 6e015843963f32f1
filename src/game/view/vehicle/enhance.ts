/*
 * Decides whether, how far and for how much iron a vehicle can be raised, and sends the raise.
 * `enhanceLimit`, `enhanceCost` and `canEnhance` only answer questions; `enhance` makes the same
 * checks, but tells the player what is in the way.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { VehicleLevelRefMgr } from '@/data/ref/VehicleRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import type { VehicleInfoVO } from './VehicleInfoVO';
import { VehicleProxy } from './VehicleProxy';
import { orderRefOf } from './vehicleRules';

/**
 * Read once when the module loads, so `Language.languageVehicle` has to be there by then.
 */
const { languageVehicle: texts } = Language;

/** How far a vehicle can be raised now. */
const capOf = ({ itemRefId }: VehicleInfoVO) =>
  Math.min(
    orderRefOf(itemRefId).maxLevel,
    PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)!.maxVehicleLevel,
  );

/** Why a vehicle can't be raised; nothing when only iron may be missing. */
export function enhanceLimit(vehicle: VehicleInfoVO) {
  // Tested before the player's cap, so a vehicle that has reached both limits is reported as fully
  // raised.
  if (vehicle.level >= orderRefOf(vehicle.itemRefId).maxLevel) return texts.vehicleIsMaxEnhancedLimit;
  return vehicle.level >= capOf(vehicle) ? texts.vehicleIsMaxIdentityLimit : '';
}

export const enhanceCost = ({ level }: VehicleInfoVO) =>
  new ItemVO(eCURRENCY_INITIAL_TYPE.ALUMINIUM, VehicleLevelRefMgr.it.getCost(level, level + 1));

export const canEnhance = (vehicle: VehicleInfoVO) => !enhanceLimit(vehicle) && enhanceCost(vehicle).isEnough;

/** Raises it by so many levels, or as far as there is iron. False when nothing happens. */
export function enhance(vehicle: VehicleInfoVO, times: number) {
  const limit = enhanceLimit(vehicle);
  if (limit) {
    UIHelper.showTips(limit);
    return false;
  }
  const cost = enhanceCost(vehicle);
  if (!ItemUtils.checkAndShowConsumeEnough([cost], '', texts.vehicleNoEnoughEnhanceMaterial)) return false;
  const { level, uniqueId } = vehicle;
  const held = cost.getBagCount();
  let target = level + 1;
  // Costs count from the present level, so each sum is held against all the iron. From level 10
  // with 5 `times` and a cap of 13, the target starts at 11 and ends at 13, or at 12 if the iron
  // lasts for two levels only.
  while (target < Math.min(level + times, capOf(vehicle)) && VehicleLevelRefMgr.it.getCost(level, target + 1) <= held)
    target++;
  return VehicleProxy.re.sendLevelUp(uniqueId, target);
}
