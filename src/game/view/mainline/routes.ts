// 主线剧情

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// The view is imported inside the callback, so registering the way does not load the view's code
// yet.
GetWayMgr.it.register(eGetWayType.MAINLINE, () =>
  openView(async () => (await import('./MainlineChapterView')).MainlineChapterView),
);
GetWayMgr.it.register(eGetWayType.mainlineClothes, () =>
  openView(async () => (await import('./MainlineClothesView')).MainlineClothesView),
);
