import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { WelfareProxy } from './WelfareProxy';

/** Today is not signed yet. */
export const monthSignInCtrl = new RPBadge(
  eOpenRefId.welfare,
  [CmdCode.MonthSignInInfo, CmdCode.MonthSignIn],
  () => WelfareProxy.re.monthSignInInfoVO?.signIn === false,
  RPPathMgr.fnId2(eOpenRefId.welfare, eOpenRefId.monthSignIn),
);
