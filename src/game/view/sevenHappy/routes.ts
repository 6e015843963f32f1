// 喜鹊搭桥

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

// Ties the festival's way type to its activity type; the view loads when the callback runs.
leadToActivity(
  eGetWayType.DOUBLE_SEVENTH_FESTIVAL,
  net.CmdEnumActivityType.SevenHappy,
  async () => (await import('./SevenHappyView')).SevenHappyView,
);
