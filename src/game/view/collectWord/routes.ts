import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

GetWayMgr.it.register(eGetWayType.CollectWord, (_args, _event, activityId) =>
  openView(async () => (await import('./CollectWordMain')).CollectWordMain, activityId as string | undefined),
);
