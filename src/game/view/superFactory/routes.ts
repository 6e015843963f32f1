// 超级工坊

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// The views are imported inside the callbacks, so registering these two ways does not load them;
// that happens when one is taken.
GetWayMgr.it.register(eGetWayType.SUPER_FACTORY_Production, () =>
  openView(async () => (await import('./SuperFactoryNewView')).SuperFactoryNewView),
);
GetWayMgr.it.register(eGetWayType.SUPER_FACTORY_Compete, () =>
  openView(async () => (await import('./SuperFactoryPlunderDialog')).SuperFactoryPlunderDialog),
);
