// 家具抽奖

import { net } from '@gen/net';
import { eGetWayType as Way } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

/**
 * The main view is imported when one of the ways is taken, not when the routes are set up.
 */
const load = async () => (await import('./FurnitureLotteryMainView')).FurnitureLotteryMainView;

// Three ways lead to the same view, since both the showroom and the playroom are activities of
// this type.
for (const way of [Way.FurnitureLottery, Way.FurnitureShowroom, Way.FurniturePlayroom])
  leadToActivity(way, net.CmdEnumActivityType.FurnitureLottery, load);
