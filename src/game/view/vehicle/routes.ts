// 座驾

import { eITEM_TYPE, VehicleDetailViewType, eGetWayType as Way } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { VehicleProxy } from './VehicleProxy';

/** To the garage; for a talent, to the vehicle that he drives, or to the choice of one. */
GetWayMgr.it.register(Way.VEHICLE_GARAGE, (talentRefId?: number) => {
  if (!talentRefId) return openView(async () => (await import('./VehicleGarageView')).VehicleGarageView);
  const vehicle = VehicleProxy.re.getVehicleOf(talentRefId);
  return vehicle
    ? openView(
        async () => (await import('./VehicleDetailView')).VehicleDetailView,
        [vehicle.uniqueId, VehicleDetailViewType.ENHANCE],
      )
    : openView(async () => (await import('./VehicleListView')).VehicleListView, talentRefId);
});

ItemUtils.registerDetail(eITEM_TYPE.vehicle, async () => (await import('./VehicleDetailView')).VehicleDetailView);
