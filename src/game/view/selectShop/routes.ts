// 自选商店

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

// The view is imported inside the callback, so its code is not loaded until the callback runs.
leadToActivity(
  eGetWayType.SelectShop,
  net.CmdEnumActivityType.selectShop,
  async () => (await import('./SelectShopView')).SelectShopView,
);
