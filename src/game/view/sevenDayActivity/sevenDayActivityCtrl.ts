/*
 * Keeps the activity's badge up to date from two sides: isDue works it out from the local tables,
 * and a red point message from the server sets it directly.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ACTIVITY_CAUSES } from '@/game/view/dynamicActivity/activityCtrl';
import { hasReward } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { RPBadge } from '@/qj/redpoint/RPBadge';

/**
 * Without the activity's data the badge is off; otherwise one claimable row in either table is
 * enough.
 */
function isDue() {
  const info = DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.sevenDayActivity);
  return !!info && ['sevenDayGoalTaskRef', 'sevenDayActiveRef'].some(table => hasReward(info, table));
}

/** The badge of the first week. */
class SevenDayActivityCtrl extends RPBadge {
  /** The server may have the last word. */
  checkFromServer({ show }: net.CmdRedPointInfo) {
    this.toggle(show, this.path);
  }
}

export const sevenDayActivityCtrl = new SevenDayActivityCtrl(eOpenRefId.sevenDayActivity, ACTIVITY_CAUSES, isDue);
// The arrow keeps the controller as this, which checkFromServer needs for toggle and path.
rechecks.server[net.CmdRedPointType.SevenDayActivityRed] = info => sevenDayActivityCtrl.checkFromServer(info);
