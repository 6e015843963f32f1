/*
 * Shows one of the player's products as a candidate for a joint sale, with its rewards.
 */
import { SelectCombineItemUI } from '@gen/ui/investment/item/SelectCombineItemUI';
import type { InvestmentInfoVO } from '../InvestmentInfoVO';
import { writeName } from './InvestmentItem';
import { fillRewards, rewardOf } from './rewardList';

/** A product that the player could put beside somebody else's. */
export class SelectCombineItem extends SelectCombineItemUI {
  setData({ baseInfo }: InvestmentInfoVO, isWithFriend: boolean) {
    this.viewItem.setData(baseInfo);
    writeName(this.lbName, baseInfo);
    // The friend matters only for a forecast: a reward already recorded on the product is shown as
    // it is.
    fillRewards(this.uiReward, rewardOf(baseInfo, isWithFriend), 3);
  }
}
