/*
 * Shows the medal and the number of maxRank, so a maxRank of 2 gives activity/medal-2 and the text
 * 2, then has drawTier lay out the reward.
 */
import { KfLimitTimeConsumeRankRewardTopItemUI } from '@gen/ui/kfLimitRank/item/KfLimitTimeConsumeRankRewardTopItemUI';
import type { ConsumePlaceRef } from '../consumeRules';
import { drawTier } from '../drawTier';

/** What one of the first three places brings. */
export class KfLimitTimeConsumeRankRewardTopItem extends KfLimitTimeConsumeRankRewardTopItemUI {
  setData(tier: ConsumePlaceRef) {
    this.imgMedal.skin = `activity/medal-${tier.maxRank}`;
    this.lbRank.text = String(tier.maxRank);
    drawTier(this, tier);
  }
}
