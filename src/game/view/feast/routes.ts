// 花宴

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

// The window comes by a dynamic import, so its code loads when this function runs.
leadToActivity(
  eGetWayType.Feast,
  net.CmdEnumActivityType.feastActivity,
  async () => (await import('./FeastMain')).FeastMain,
);
