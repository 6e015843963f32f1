/*
 * Keeps the red point of the climbing activity. The condition asks ClimbingProxy for the climb at
 * each check and is false while there is none, so the badge can exist before the activity does.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { ACTIVITY_CAUSES, dueBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { ClimbingProxy } from './ClimbingProxy';

/** The next keeper would let the player by, or a chest can be opened. */
class ClimbingCtrl extends RPBadge {
  constructor() {
    const isDue = () => {
      const climb = ClimbingProxy.re.getClimbingVO();
      return !!climb && (climb.isNextFightLevel() || climb.isTreasureReward());
    };
    // Talent power decides whether the next keeper can be beaten, so a change of fight attributes
    // must trigger a check too.
    const causes = [...ACTIVITY_CAUSES, CmdCode.ClimbingInfo, NotifyName.FIGHT_ATTR_CHANGE];
    super(eOpenRefId.Climbing, causes, isDue, dueBadge(net.CmdEnumActivityType.Climbing));
  }

  override init() {
    const climb = ClimbingProxy.re.getClimbingVO();
    if (climb) ClimbingProxy.re.sendClimbingInfo(climb.info.activityId);
  }

  checkRed() {
    this.throttle();
  }
}

export const climbingCtrl = new ClimbingCtrl();
