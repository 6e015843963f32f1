// 小城第一周

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

// Ties the way type to the activity type; the view's module loads when the callback runs.
leadToActivity(
  eGetWayType.SEVEN_DAY_ACTIVITY,
  net.CmdEnumActivityType.sevenDayActivity,
  async () => (await import('./SevenDayActivityView')).SevenDayActivityView,
);
