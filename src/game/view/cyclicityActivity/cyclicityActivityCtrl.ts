import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { dueBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ServerBadge } from '@/game/view/dynamicActivity/ServerBadge';
import { rechecks } from '@/game/view/redPoint/rechecks';

const { CyclicityActivity } = net.CmdEnumActivityType;

/** There are new tickets, and something to have for them: the server knows. */
export const cyclicityActivityCtrl = new ServerBadge(
  eOpenRefId.CyclicityActivity,
  () => DynamicActivityProxy.re.activityIsOpen(CyclicityActivity),
  dueBadge(CyclicityActivity),
);
rechecks.server[net.CmdRedPointType.CyclicityActivityRed] = info => cyclicityActivityCtrl.checkFromServer(info);
