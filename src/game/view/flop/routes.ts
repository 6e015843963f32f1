import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

const load = async () => (await import('./FlopView')).FlopView;

GetWayMgr.it.register(eGetWayType.FLOP, activityId => openView(load, activityId));
for (const [page, way] of [eGetWayType.FLOP_TASK, eGetWayType.FLOP_GIFT].entries())
  GetWayMgr.it.register(way, () => openView(load, { page }));
