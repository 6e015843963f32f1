// 贵宾特权

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

/**
 * The view's module is imported only when the way is taken, so registering it doesn't load it.
 */
const open = () => openView(async () => (await import('./VipDetailView')).VipDetailView);

// Two separate keys lead to the same view.
GetWayMgr.it.register(eGetWayType.VIP, open);
GetWayMgr.it.register(eGetWayType.Vip, open);
GetWayMgr.it.register(eGetWayType.vipCustomer, () =>
  openView(async () => (await import('./VipCustomerDialog')).VipCustomerDialog),
);
GetWayMgr.it.register(eGetWayType.VipChargeGift, () =>
  openView(async () => (await import('./VipChargeGift')).VipChargeGift),
);
