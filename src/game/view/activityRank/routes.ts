// 明天再比, the contest: seven pages of one week, each with something else to compare

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { duringActivity } from '@/game/view/dynamicActivity/activityWay';

const { ActivityRank } = eGetWayType;

GetWayMgr.it.register(
  ActivityRank,
  () => openView(async () => (await import('./ActivityRankMain')).ActivityRankMain),
  duringActivity(ActivityRank, net.CmdEnumActivityType.activityRank),
);
