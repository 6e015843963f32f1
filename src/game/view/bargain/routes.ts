// 上街带货

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// The view is imported inside the callback, so registering the way doesn't load its module.
GetWayMgr.it.register(eGetWayType.Bargain, () =>
  openView(async () => (await import('./BargainMainView')).BargainMainView),
);
