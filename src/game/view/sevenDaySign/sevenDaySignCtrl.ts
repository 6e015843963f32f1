import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { SevenDaySignProxy } from './SevenDaySignProxy';

/** The badge of a day whose reward waits. */
export const sevenDaySignCtrl = new RPBadge(
  eOpenRefId.sevenDaySign,
  [CmdCode.SevenDaySignInfo, CmdCode.SevenDaySign],
  () => !!SevenDaySignProxy.re.ready,
  RPPathMgr.fnId2(eOpenRefId.welfare, eOpenRefId.sevenDaySign),
);
