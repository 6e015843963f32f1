import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { DollarRewardRefMgr } from '@/data/ref/DollarRewardRefMgr';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { isClaimable } from './makeMoneyTarget';

/** The income has reached the next make-money target. */
export const makeMoneyTargetCtrl = new RPBadge(
  eOpenRefId.makeMoney,
  [CmdCode.DollarRewardInfo, CmdCode.DollarRewardInfoBc, CmdCode.DollarRewardTake],
  () => DollarRewardRefMgr.it.getAllRefs().some(isClaimable),
);
