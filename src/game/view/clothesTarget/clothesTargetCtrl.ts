import { CmdCode } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { hasTargetReward } from './clothesTargets';

/** A suit is complete whose reward waits. */
export const clothesTargetCtrl = new RPBadge(
  eOpenRefId.clothesTarget,
  [CmdCode.TaskInfoList, CmdCode.TaskInfoVobc],
  hasTargetReward,
  RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.clothesTarget), RPPath.CLOTHES_TARGET),
);
