import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { ACTIVITY_CAUSES } from '@/game/view/dynamicActivity/activityCtrl';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { ClimbingProxy } from './ClimbingProxy';

/** The mountain is checked by its controller alone: whoever looks at the badge changes nothing. */
class ClimbingFn extends RPBaseFn {
  protected onCheck() {
    return true;
  }
}

/** The next keeper would let the player by, or a chest can be opened. */
class ClimbingCtrl extends RPBaseCtrl {
  protected readonly fn = new ClimbingFn(this, eOpenRefId.Climbing);
  protected readonly causes = [...ACTIVITY_CAUSES, CmdCode.ClimbingInfo, NotifyName.FIGHT_ATTR_CHANGE];

  override init() {
    const climb = ClimbingProxy.re.getClimbingVO();
    if (climb) ClimbingProxy.re.sendClimbingInfo(climb.info.activityId);
  }

  override throttle() {
    super.throttle();
    this.checkRed();
  }

  checkRed() {
    const climb = ClimbingProxy.re.getClimbingVO();
    this.toggle(!!climb && (climb.isNextFightLevel() || climb.isTreasureReward()), this.fn.prePath());
  }
}

export const climbingCtrl = new ClimbingCtrl();
