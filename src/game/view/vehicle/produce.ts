/*
 * Leads the player from a click to a built vehicle. The checks run from ingredients to iron to
 * room in the garage, and the first that fails ends the attempt with its own message or offer.
 * Only then is the request sent, after a confirmation if old vehicles are used up, and the result
 * is shown as a reward.
 */
import { CmdCode, type net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eGetWayType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { VipLevelRefMgr } from '@/data/ref/VipLevelRefMgr';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { keptVehicles } from './keptVehicles';
import { VehicleProxy } from './VehicleProxy';
import { orderRefOf, refOf } from './vehicleRules';
import { ingredientsFor, namesOf } from './workshopRules';

export const garageLimit = () => VipLevelRefMgr.it.getVipLevelRefById(GlobalData.player.vipLevel)!.garage;

/** Shows what came out of the workshop. */
export const celebrate = (vehicles: readonly net.CmdVehicleInfoVO[]) =>
  UIHelper.showRewardView(vehicles.map(({ itemRefId }) => new ItemVO(itemRefId)));

/** Builds a vehicle. What goes into it is named first. */
export function produce(itemRefId: number, { target }: ClickEvent) {
  const { re } = VehicleProxy;
  const { vehicleNoEnoughProduceMaterial } = Language.languageVehicle;
  // No list means that ingredients are lacking; an empty one means that none are needed. The steps
  // below depend on the difference.
  const taken = ingredientsFor(itemRefId, re.all, keptVehicles());
  if (!taken) return UIHelper.showTips(vehicleNoEnoughProduceMaterial);
  const iron = new ItemVO(eCURRENCY_INITIAL_TYPE.ALUMINIUM, orderRefOf(itemRefId).iron);
  if (!ItemUtils.checkAndShowConsumeEnough([iron], '', vehicleNoEnoughProduceMaterial)) return;
  // Room matters only when nothing is taken apart. Otherwise at least one vehicle leaves for the
  // one that comes, so a full garage is no obstacle.
  if (!taken.length && re.all.length >= garageLimit()) return offerVip();
  const build = async () => {
    BeMgr.it.bindCode(target, CmdCode.VehicleCompose);
    celebrate((await re.sendCompose(itemRefId)).vehicleInfo);
  };
  if (!taken.length) return build();
  UIHelper.showConfirmView(`${namesOf(taken)}要拆了做材料，打造${refOf(itemRefId).name}吗？`, build);
}

const offerVip = () => UIHelper.showConfirmView(Language.p812, () => GetWayMgr.it.pushMediatorOfId(eGetWayType.VIP));
