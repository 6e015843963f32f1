import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

GetWayMgr.it.register(eGetWayType.LIMIT_CARAVAN, () =>
  openView(async () => (await import('./LimitCaravanView')).LimitCaravanView),
);
