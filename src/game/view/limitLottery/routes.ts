// 限时许愿

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

const { LimitLottery } = net.CmdEnumActivityType;

// The view is imported when the way is taken, not when it is registered.
leadToActivity(
  eGetWayType.LimitLottery,
  LimitLottery,
  async () => (await import('./LimitLotteryTreeView')).LimitLotteryTreeView,
);
// The same activity, but whoever needs rings is led to the tasks and gifts.
leadToActivity(
  eGetWayType.LimitLotteryRing,
  LimitLottery,
  async () => (await import('./LimitLotteryView')).LimitLotteryView,
);
