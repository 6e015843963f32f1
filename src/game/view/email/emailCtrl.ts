import { CmdCode } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { EmailProxy } from './EmailProxy';
import { isDone } from './emailRules';

/** A letter waits to be read, or something in it to be taken. */
export const emailCtrl = new RPBadge(
  eOpenRefId.email,
  [CmdCode.EmailList, CmdCode.EmailAddBc, CmdCode.EmailRead, CmdCode.EmailReceive, CmdCode.EmailDelete],
  () => !EmailProxy.re.emails.every(isDone),
  RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.email), RPPath.MAIN_CITY_BTN_MAIL),
);
