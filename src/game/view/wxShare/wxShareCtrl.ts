import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { WxShareMgr } from './WxShareMgr';

/** A task of sharing can be claimed. */
export const wxShareCtrl = new RPBadge(
  eOpenRefId.NativeFriendShare,
  [CmdCode.ShareInfo, CmdCode.ShareInfoBc, CmdCode.ShareDone, CmdCode.ShareTaskReward],
  () => WxShareMgr.it.hasReward,
);
