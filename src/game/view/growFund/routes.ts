// 成长基金 and the other funds

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { duringActivity } from '@/game/view/dynamicActivity/activityWay';

const { Cheng_Zhang_Ji_Jing, FUND_TALENT, FUND_DRESS, FUND_PLOT } = eGetWayType;

/** Jumps, and the kind of fund to which each leads. */
const KINDS = { [Cheng_Zhang_Ji_Jing]: 0, [FUND_TALENT]: 5, [FUND_DRESS]: 3, [FUND_PLOT]: 4 };

for (const [way, type] of Object.entries(KINDS))
  GetWayMgr.it.register(
    Number(way),
    () => openView(async () => (await import('./GrowFundView')).GrowFundView, { type }),
    duringActivity(Number(way), net.CmdEnumActivityType.GrowFundActivity),
  );
