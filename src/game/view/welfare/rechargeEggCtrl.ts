import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ACTIVITY_CAUSES, activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';

class EggFn extends RPBaseFn {
  private isLit = false;
  private path = '';

  checkFromServer({ show }: net.CmdRedPointInfo) {
    this.isLit = show;
    this.onCheck();
  }

  protected onCheck() {
    const activity = DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.rechargeEgg);
    const path = activity ? activityBadge(activity) : '';
    if (this.path && this.path !== path) this.toggle(false, this.path);
    if (path) this.toggle(this.isUse() && this.isLit, path);
    this.path = path;
    return true;
  }
}

/** There is a draw to make, or a ball to take: the server knows. */
class RechargeEggCtrl extends RPBaseCtrl {
  protected readonly fn = new EggFn(this, eOpenRefId.rechargeEgg);
  protected readonly causes = ACTIVITY_CAUSES;

  checkFromServer(info: net.CmdRedPointInfo) {
    this.fn.checkFromServer(info);
  }
}

export const rechargeEggCtrl = new RechargeEggCtrl();
