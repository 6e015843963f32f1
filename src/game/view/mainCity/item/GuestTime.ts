import { CountDownItem } from '@/game/view/common/item/CountDownItem';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** How long a guest still waits, in hours: there is no room for days. */
export class GuestTime extends CountDownItem {
  protected override write(left: number) {
    return TimerUtils.leftTime(Math.max(left, 0));
  }
}
