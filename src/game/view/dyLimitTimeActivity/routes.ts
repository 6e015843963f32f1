// 限时奖励, a page of 福利

import { net } from '@gen/net';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { duringActivity } from '@/game/view/dynamicActivity/activityWay';

const load = async () => (await import('@/game/view/welfare/WelfareDialog')).WelfareDialog;

// What is spent is one of the figures that count there.
for (const way of [eGetWayType.LIMIT_TIME_ACTIVTY, eGetWayType.DiamondConsume])
  GetWayMgr.it.register(
    way,
    () => openView(load, [eOpenRefId.limitActivity]),
    duringActivity(way, net.CmdEnumActivityType.limitReward),
  );
