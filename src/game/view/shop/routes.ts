// 商城 and all other shops for goods

import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openShop } from './openShop';
import { SHOP_WAYS } from './shopWays';

for (const [way, shopId] of Object.entries(SHOP_WAYS)) {
  GetWayMgr.it.register(Number(way), (_, event, item) => openShop(shopId, event, item as number | undefined));
}
