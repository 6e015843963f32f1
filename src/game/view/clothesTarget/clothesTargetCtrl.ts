import { CmdCode } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { readyTargets } from './clothesTargets';

/** A suit is complete whose reward waits. */
export const clothesTargetCtrl = new RPBadge(
  eOpenRefId.clothesTarget,
  [CmdCode.TaskInfoList, CmdCode.TaskInfoVobc],
  () => readyTargets().length > 0,
  RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.clothesTarget), RPPath.CLOTHES_TARGET),
);
