import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ACTIVITY_CAUSES, dueBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { PayPuzzleProxy } from './PayPuzzleProxy';

/** A piece lies beside the board. */
export const payPuzzleCtrl = new RPBadge(
  eOpenRefId.PayPuzzle,
  ACTIVITY_CAUSES,
  () => PayPuzzleProxy.re.waiting > 0,
  dueBadge(net.CmdEnumActivityType.payPuzzle),
);
