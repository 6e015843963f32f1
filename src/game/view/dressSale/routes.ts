// 服装特卖

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { duringActivity } from '@/game/view/dynamicActivity/activityWay';

// The screen's code is loaded only when somebody goes there. The item he looks for becomes its
// argument, by which it picks the tab.
GetWayMgr.it.register(
  eGetWayType.DressSale,
  (_args, _event, item) =>
    openView(async () => (await import('./DressSaleView')).DressSaleView, item as number | undefined),
  duringActivity(eGetWayType.DressSale, net.CmdEnumActivityType.GarmentShop),
);
