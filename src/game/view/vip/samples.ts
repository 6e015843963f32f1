/*
 * Offers ready-made scenes of the VIP screens to the workbench. The packages scene waits for its
 * two gm commands before pushing the view, so that the view opens on the changed player; the
 * others open as the player is.
 */
import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { VipDetailView } from './VipDetailView';
import { VipPrivilegeView } from './VipPrivilegeView';

export const samples: Samples = {
  async packages(gm) {
    await gm('level', 60);
    await gm('pay', 4);
    await ViewMgr.it.push(VipDetailView);
  },
  customer: () => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.vipCustomer),
  privileges: () => ViewMgr.it.push(VipPrivilegeView),
  gifts: () => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.VipChargeGift),
};
