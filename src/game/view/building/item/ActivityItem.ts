/*
 * Shows a reward given in minutes as the money the player would earn in that time; both ends are
 * drawn alike.
 */
import type { MarketingActivityOrderRef } from '@gen/refs';
import { ActivityItemUI } from '@gen/ui/building/item/ActivityItemUI';
import { GlobalData } from '@/data/GlobalData';
import { MathUtil } from '@/data/MathUtil';

/** One end of what a celebration may bring. */
export class ActivityItem extends ActivityItemUI {
  setMin(row: MarketingActivityOrderRef) {
    this.draw(row);
  }

  setMax(row: MarketingActivityOrderRef) {
    this.draw(row);
  }

  private draw({ rewardMinute }: MarketingActivityOrderRef) {
    // The speed counts by the second: 5 a second over 30 minutes makes 9,000.
    this.labShow.text = MathUtil.brief(GlobalData.player.makeMoneySpeed * 60 * rewardMinute);
    this.lbMinutes.text = `${rewardMinute}分钟收益`;
  }
}
