import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { dueFromServer } from '@/game/view/dynamicActivity/ServerBadge';

/** There are new tickets, and something to have for them: the server knows. */
export const cyclicityActivityCtrl = dueFromServer(
  net.CmdRedPointType.CyclicityActivityRed,
  eOpenRefId.CyclicityActivity,
  net.CmdEnumActivityType.CyclicityActivity,
  { untilGone: true },
);
