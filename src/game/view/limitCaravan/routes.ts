// 限时商队

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

// The view is imported inside the callback, so this module does not load it before then.
leadToActivity(
  eGetWayType.LIMIT_CARAVAN,
  net.CmdEnumActivityType.limitCaravan,
  async () => (await import('./LimitCaravanView')).LimitCaravanView,
);
