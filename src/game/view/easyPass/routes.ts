// 通行证

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { duringActivity, leadToActivity } from '@/game/view/dynamicActivity/activityWay';

/**
 * Must equal the position of the exchange tab in EasyPassView. It is repeated here because a plain
 * import from there would load the view at once, which load puts off until it is needed.
 */
const EXCHANGE = 2;
const { EasyPassActivity } = net.CmdEnumActivityType;
const { Easy_Pass, Easy_Pass_Exchange } = eGetWayType;
const load = async () => (await import('./EasyPassView')).EasyPassView;

leadToActivity(Easy_Pass, EasyPassActivity, load);
GetWayMgr.it.register(
  Easy_Pass_Exchange,
  () => openView(load, { tabIndex: EXCHANGE }),
  duringActivity(Easy_Pass_Exchange, EasyPassActivity),
);
