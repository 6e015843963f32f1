import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

GetWayMgr.it.register(eGetWayType.SelectShop, activityId =>
  openView(async () => (await import('./SelectShopView')).SelectShopView, activityId),
);
