/*
 * Shows how many of the talents stationed in the bought shops have a vehicle, and leads to the
 * garage. The shops give the ids, and TalentProxy tells for each id which vehicle belongs to it.
 */
import { MakeMoneyZJSDItemUI } from '@gen/ui/makeMoney/item/MakeMoneyZJSDItemUI';
import { eGetWayType } from '@/data/constants';
import { Language } from '@/data/Language';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { VehicleUtil } from '@/game/view/vehicle/VehicleUtil';
import { closeHub } from '../closeHub';

/** Vehicles for those who work in the shops. */
export class MakeMoneyZJSDItem extends MakeMoneyZJSDItemUI {
  constructor() {
    super();
    this.item.setIcon('icon/sport-utility-vehicle', Language.p817);
    this.item.setTitle(Language.p571);
    this.item.setHandler(event => {
      VehicleUtil.showVehicleGarageView('MakeMoneyZJSDItem', event);
      closeHub();
    }, eGetWayType.VEHICLE_GARAGE);
    this.update();
  }

  update() {
    const stationed = BuildingProxy.re.boughtShops.flatMap(shop => shop.stationed);
    // A talent without info or without a vehicle id falls back to 0 and counts as not driving; it
    // still counts in the total, so 2 drivers among 6 read 2/6.
    const driving = stationed.filter(id => (TalentProxy.re.getTalentInfoVO(id)?.carUniqueId ?? 0) > 0);
    this.lb1.text = `${Language.p572}:`;
    this.lb2.text = `${driving.length}/${stationed.length}`;
  }
}
