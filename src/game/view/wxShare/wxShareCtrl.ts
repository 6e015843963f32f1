import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { WxShareMgr } from './WxShareMgr';

class ShareFn extends RPBaseFn {
  protected onCheck() {
    this.toggle(this.isUse() && WxShareMgr.it.hasReward, this.prePath());
    return true;
  }
}

/** A task of sharing can be claimed. */
class WxShareCtrl extends RPBaseCtrl {
  protected readonly fn = new ShareFn(this, eOpenRefId.NativeFriendShare);
  protected readonly causes = [CmdCode.ShareInfo, CmdCode.ShareInfoBc, CmdCode.ShareDone, CmdCode.ShareTaskReward];
}

export const wxShareCtrl = new WxShareCtrl();
