// 聚宝盆

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

// The view is imported inside the callback, so registering this way in doesn't load the screen.
leadToActivity(
  eGetWayType.Cornucopia,
  net.CmdEnumActivityType.cornucopia,
  async () => (await import('./CornucopiaView')).CornucopiaView,
);
