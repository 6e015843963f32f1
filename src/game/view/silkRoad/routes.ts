// 丝绸之路

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// The import stands inside the callback, so registering this way does not yet load the view.
GetWayMgr.it.register(eGetWayType.SilkRoad, () =>
  openView(async () => (await import('./SilkRoadMainView')).SilkRoadMainView),
);
