// 青蛙开嗓, a mountain of ten stops

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

// The view is imported inside the callback, so registering the way does not load it yet.
leadToActivity(
  eGetWayType.Climbing,
  net.CmdEnumActivityType.Climbing,
  async () => (await import('./ClimbingMainView')).ClimbingMainView,
);
