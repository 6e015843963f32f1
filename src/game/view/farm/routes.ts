// 农场

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// The import sits inside the callback, so registering the route does not load FarmView.
GetWayMgr.it.register(eGetWayType.FARM, () => openView(async () => (await import('./FarmView')).FarmView));
