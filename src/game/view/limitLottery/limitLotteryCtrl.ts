import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { dueFromServer } from '@/game/view/dynamicActivity/ServerBadge';

/** A free wish, or rings for ten: the server knows. */
export const limitLotteryCtrl = dueFromServer(
  net.CmdRedPointType.LimitLotteryRed,
  eOpenRefId.LimitLottery,
  net.CmdEnumActivityType.LimitLottery,
);
