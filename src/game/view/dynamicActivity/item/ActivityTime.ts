/*
 * Picks the end time and the text for the countdown by the activity's state, and formats what is
 * left as days or a clock.
 */
import { DynamicActivityState } from '@/data/constants';
import { CountDownItem } from '@/game/view/common/item/CountDownItem';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { DynamicActivityProxy } from '../DynamicActivityProxy';
import type { DynamicActivityVO } from '../DynamicActivityVO';

/** How long an activity still runs, or can be claimed. */
export class ActivityTime extends CountDownItem {
  show(activity: DynamicActivityVO, going = '剩余 {0}') {
    const { state } = DynamicActivityProxy.re.getActivityState(activity);
    const { endTime, awardEndTime } = activity;
    // The callback runs show again, which reads the state afresh and so can move on to the claim
    // time.
    if (state === DynamicActivityState.going) this.setData(endTime, going, () => this.show(activity, going));
    else this.setData(awardEndTime, '领奖 {0}');
  }

  protected override write(left: number) {
    return TimerUtils.daysOrClock(left);
  }
}
