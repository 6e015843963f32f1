// 限时福利

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

// The view is imported inside the callback, so this module does not load it before the callback
// runs.
leadToActivity(
  eGetWayType.LimitBene,
  net.CmdEnumActivityType.limitBenefits,
  async () => (await import('./LimitBeneView')).LimitBeneView,
);
