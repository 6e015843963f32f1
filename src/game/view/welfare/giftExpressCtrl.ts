import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { WelfareProxy } from './WelfareProxy';

/** A gift is at the door. */
export const giftExpressCtrl = new RPBadge(
  eOpenRefId.giftExpress,
  [CmdCode.GlobalTalentSignForInfo, CmdCode.GlobalTalentSignFor],
  () => !!WelfareProxy.re.giftAtDoor,
  RPPathMgr.fnId2(eOpenRefId.welfare, eOpenRefId.giftExpress),
);
