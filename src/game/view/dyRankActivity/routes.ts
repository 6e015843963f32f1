// 冲榜, the hub of all races of this city

import { eGetWayType, eOpenRefId } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

/**
 * The view is imported when a way is followed, not when the ways are registered. Without `fnId`
 * the hub opens with no function asked for.
 */
const open = (fnId?: eOpenRefId) =>
  openView(async () => (await import('./DyRankActivityNewView')).DyRankActivityNewView, fnId);

// These name no function, unlike the two below.
for (const way of [eGetWayType.DyRankActivity, eGetWayType.RANK_ACTIVITY_GIFT, eGetWayType.ForwardRank])
  GetWayMgr.it.register(way, () => open());
GetWayMgr.it.register(eGetWayType.BigFour2, () => open(eOpenRefId.bigFour2));
GetWayMgr.it.register(eGetWayType.spokesman, () => open(eOpenRefId.spokesman));
