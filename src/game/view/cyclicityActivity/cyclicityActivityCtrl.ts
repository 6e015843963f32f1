import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ServerBadge } from '@/game/view/dynamicActivity/ServerBadge';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

/** There are new tickets, and something to have for them: the server knows. */
export const cyclicityActivityCtrl = new ServerBadge(
  eOpenRefId.CyclicityActivity,
  () => DynamicActivityProxy.re.activityIsOpen(net.CmdEnumActivityType.CyclicityActivity),
  RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.CyclicityActivity), 'collect'),
);
rechecks.server[net.CmdRedPointType.CyclicityActivityRed] = info => cyclicityActivityCtrl.checkFromServer(info);
