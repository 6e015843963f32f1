// 全城午睡, a pagoda hung with sachets

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

// The view is imported inside the callback, so this module doesn't load it until the callback
// runs.
leadToActivity(
  eGetWayType.GLAZED_PAGODA,
  net.CmdEnumActivityType.GlazedPagoda,
  async () => (await import('./GlazedPagodaView')).GlazedPagodaView,
);
