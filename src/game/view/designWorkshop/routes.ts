// 设计工坊

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// The view's module is imported when this way is taken, not at registration.
GetWayMgr.it.register(eGetWayType.DesignWorkshop, () =>
  openView(async () => (await import('./DesignWorkshopView')).DesignWorkshopView),
);
