// 服装目标

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// The import waits inside the callback, so the view's code loads when it is needed.
GetWayMgr.it.register(eGetWayType.CLOTHES_TARGET, () =>
  openView(async () => (await import('./ClothesTargetView')).ClothesTargetView),
);
