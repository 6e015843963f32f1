// 首充好礼 and 找零红封

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

const { firstCharge, stochasticRecharge } = net.CmdEnumActivityType;

// The dialog's module is imported only when the way is taken, which keeps it out of this module's
// own imports.
leadToActivity(
  eGetWayType.DyFirstRecharge,
  firstCharge,
  async () => (await import('./DyFirstChargeDialog')).DyFirstChargeDialog,
);
leadToActivity(
  eGetWayType.StochasticRecharge,
  stochasticRecharge,
  async () => (await import('./StochasticRechargeView')).StochasticRechargeView,
);
