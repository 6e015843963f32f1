/*
 * Lights a badge under the welfare page when at least one gift in one of the limited-time
 * activities has state 0. The controller names the notifications that bear on this, and its check
 * passes on to the function object, which looks through the gifts and toggles the path.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { DyLimitTimeActivityProxy } from './DyLimitTimeActivityProxy';

const PATH = RPPathMgr.fnId2(eOpenRefId.welfare, eOpenRefId.limitActivity);

class LimitActivityFn extends RPBaseFn {
  onCheck() {
    if (!this.isUse()) return false;
    const { re } = DyLimitTimeActivityProxy;
    const isDue = re
      .getDyLimitTimeActivityVO()
      .some(({ activityId }) => re.getLimitTimeActivityRewardVO(activityId).some(gift => gift.getState() === 0));
    this.toggle(isDue, PATH);
    // true means that the check was carried out, not that the badge is lit; a function not in use
    // has already returned false above, without touching the path.
    return true;
  }
}

/** A gift of the races of two days waits among the welfare. */
class LimitActivityCtrl extends RPBaseCtrl {
  protected readonly fn = new LimitActivityFn(this, eOpenRefId.limitActivity);
  protected readonly causes = [
    NotifyName.MAIN_CITY_UPDATE_ICON,
    CmdCode.LimitRewardActivityInfo,
    CmdCode.LimitRewardActivityUpdateBc,
    CmdCode.LimitRewardActivityReward,
  ];

  check() {
    this.fn.onCheck();
  }
}

export const limitActivityCtrl = new LimitActivityCtrl();
