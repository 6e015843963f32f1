// 造星楼, the street of the theatre

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// Both ways share one handler. The main view is imported only when a way is followed, not when it
// is registered.
for (const way of [eGetWayType.BuildingStar, eGetWayType.BuildingStarPearOrchard])
  GetWayMgr.it.register(way, () =>
    openView(async () => (await import('./BuildingNewStarMainView')).BuildingNewStarMainView),
  );
