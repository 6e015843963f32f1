import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ACTIVITY_CAUSES, activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';

/** A wish waits: below the badge of the activity. */
export const WISH = 'wish';

class LimitFn extends RPBaseFn {
  private isLit = false;
  private path = '';

  checkFromServer({ show }: net.CmdRedPointInfo) {
    this.isLit = show;
    this.onCheck();
  }

  protected onCheck() {
    const activity = DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.LimitLottery);
    const path = activity ? activityBadge(activity, WISH) : '';
    if (this.path && this.path !== path) this.toggle(false, this.path);
    if (path) this.toggle(this.isUse() && this.isLit, path);
    this.path = path;
    return true;
  }
}

/** A free wish, or rings for ten: the server knows. */
class LimitLotteryCtrl extends RPBaseCtrl {
  protected readonly fn = new LimitFn(this, eOpenRefId.LimitLottery);
  protected readonly causes = ACTIVITY_CAUSES;

  checkFromServer(info: net.CmdRedPointInfo) {
    this.fn.checkFromServer(info);
  }
}

export const limitLotteryCtrl = new LimitLotteryCtrl();
