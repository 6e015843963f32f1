import { CmdCode } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { EmailProxy } from './EmailProxy';
import { isDone } from './emailRules';

const MAIL = RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.email), RPPath.MAIN_CITY_BTN_MAIL);

class EmailFn extends RPBaseFn {
  protected onCheck() {
    this.toggle(!EmailProxy.re.emails.every(isDone), MAIL);
    return true;
  }
}

/** A letter waits to be read, or something in it to be taken. */
class EmailCtrl extends RPBaseCtrl {
  protected readonly fn = new EmailFn(this, eOpenRefId.email);
  protected readonly causes = [
    CmdCode.EmailList,
    CmdCode.EmailAddBc,
    CmdCode.EmailRead,
    CmdCode.EmailReceive,
    CmdCode.EmailDelete,
  ];
}

export const emailCtrl = new EmailCtrl();
