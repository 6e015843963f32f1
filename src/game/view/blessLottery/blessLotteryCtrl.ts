import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { BlessLotteryProxy } from './BlessLotteryProxy';

/** A question has not been asked today. */
export const blessLotteryCtrl = new RPBadge(
  eOpenRefId.blessLottery,
  [CmdCode.BlessLotteryInfo, CmdCode.BlessLotteryDraw, CmdCode.FuncOpenBc],
  () => BlessLotteryProxy.re.left > 0,
);
