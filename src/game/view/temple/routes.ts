// 五路财神

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

const { Temple, Temple1, Temple2, Temple3, Temple4, Temple5, GodBuy1, GodBuy2, GodBuy3 } = eGetWayType;

// The position in the list becomes the refId, so Temple passes 0 and Temple3 passes 3: keep the
// order. The import waits inside the callback, so registering does not load the view.
for (const [refId, way] of [Temple, Temple1, Temple2, Temple3, Temple4, Temple5].entries())
  GetWayMgr.it.register(way, () => openView(async () => (await import('./TempleMain')).TempleMain, refId));

for (const way of [GodBuy1, GodBuy2, GodBuy3])
  GetWayMgr.it.register(way, () => openView(async () => (await import('../godBuy/GodBuyMain')).GodBuyMain));
