import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

GetWayMgr.it.register(eGetWayType.DOUBLE_SEVENTH_FESTIVAL, activityId =>
  openView(async () => (await import('./SevenHappyView')).SevenHappyView, activityId),
);
