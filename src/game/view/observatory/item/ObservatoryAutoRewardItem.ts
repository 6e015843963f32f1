/*
 * Shows one run with its stars and rewards. A run whose score is missing or 0 is titled by its
 * number in the list instead.
 */
import type { net } from '@gen/net';
import { ObservatoryAutoRewardItemUI } from '@gen/ui/observatory/ObservatoryAutoRewardItemUI';
import { DressUtil } from '@/game/view/dress/DressUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** What one run has brought. */
export class ObservatoryAutoRewardItem extends ObservatoryAutoRewardItemUI {
  setData({ star, score, reward }: net.CmdObservatoryRun, number: number) {
    this.lbRun.text = score ? `服装得分 ${score}` : `第${number}趟`;
    DressUtil.setStarByCount(this.imgStars, star);
    this.listReward.array = ItemUtils.server2itemList(reward);
  }
}
