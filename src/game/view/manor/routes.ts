// 庄园

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// The view is imported only when this way is taken, so registering it loads nothing.
GetWayMgr.it.register(eGetWayType.ManorMake, () => openView(async () => (await import('./MakeView')).MakeView));
GetWayMgr.it.register(eGetWayType.homeBook, () =>
  openView(async () => (await import('./ManorBookMain')).ManorBookMain),
);
