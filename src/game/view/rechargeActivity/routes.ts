import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

GetWayMgr.it.register(eGetWayType.DyFirstRecharge, () =>
  openView(async () => (await import('./DyFirstChargeDialog')).DyFirstChargeDialog),
);
GetWayMgr.it.register(eGetWayType.StochasticRecharge, () =>
  openView(async () => (await import('./StochasticRechargeView')).StochasticRechargeView),
);
