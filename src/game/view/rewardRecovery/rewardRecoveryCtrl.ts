import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { RewardRecoveryProxy } from './RewardRecoveryProxy';

/** Something that was missed can be fetched. */
export const rewardRecoveryCtrl = new RPBadge(
  eOpenRefId.rewardRecovery,
  [CmdCode.RewardRecoveryTake],
  () => RewardRecoveryProxy.re.canRecover,
);
