// 翻牌寻宝

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { duringActivity, leadToActivity } from '@/game/view/dynamicActivity/activityWay';

const { Flop } = net.CmdEnumActivityType;
/**
 * The view is imported when a way is first followed, not when the ways are registered.
 */
const load = async () => (await import('./FlopView')).FlopView;

leadToActivity(eGetWayType.FLOP, Flop, load);
// The index in this list is the page of the dialog: FLOP_TASK opens page 0, FLOP_GIFT page 1.
// Reordering it swaps the pages.
for (const [page, way] of [eGetWayType.FLOP_TASK, eGetWayType.FLOP_GIFT].entries())
  GetWayMgr.it.register(way, () => openView(load, { page }), duringActivity(way, Flop));
