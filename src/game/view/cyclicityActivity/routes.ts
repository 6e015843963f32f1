// 又转一圈, the big wheel

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

// The screen is imported when the callback runs, so registering the way doesn't load the wheel.
leadToActivity(
  eGetWayType.CYCLICITY_ACTIVITY,
  net.CmdEnumActivityType.CyclicityActivity,
  async () => (await import('./CyclicityMainView')).CyclicityMainView,
);
