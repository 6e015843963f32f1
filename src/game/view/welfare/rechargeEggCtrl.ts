import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { dueFromServer } from '@/game/view/dynamicActivity/ServerBadge';

/** There is a draw to make, or a ball to take: the server knows. */
export const rechargeEggCtrl = dueFromServer(
  net.CmdRedPointType.DyRechargeEgg,
  eOpenRefId.rechargeEgg,
  net.CmdEnumActivityType.rechargeEgg,
  { untilGone: true },
);
