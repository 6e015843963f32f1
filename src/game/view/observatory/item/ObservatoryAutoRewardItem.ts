import type { net } from '@gen/net';
import { ObservatoryAutoRewardItemUI } from '@gen/ui/observatory/ObservatoryAutoRewardItemUI';
import { starText } from '@/game/view/dress/dressRules';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** What one run has brought. */
export class ObservatoryAutoRewardItem extends ObservatoryAutoRewardItemUI {
  setData({ star, score, reward }: net.CmdObservatoryRun, number: number) {
    this.lbRun.text = score ? `服装得分 ${score}` : `第${number}趟`;
    this.lbScore.text = starText(star);
    this.listReward.array = ItemUtils.server2itemList(reward);
  }
}
