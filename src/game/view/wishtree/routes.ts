// 许愿树

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// The place in this array becomes the tab: DIAMOND_WISH opens tab 0, SILVER_WISH tab 1.
for (const [tabIndex, way] of [eGetWayType.DIAMOND_WISH, eGetWayType.SILVER_WISH].entries())
  GetWayMgr.it.register(way, () => openView(async () => (await import('./WishTreeView')).WishTreeView, { tabIndex }));
