/*
 * Labels a row with its places and lets drawTier fill in the reward. Places 4 to 10 read 4-10名;
 * with rank1 and maxRank both 4 it reads 第4名.
 */
import { KfLimitTimeConsumeRankRewardItemUI } from '@gen/ui/kfLimitRank/item/KfLimitTimeConsumeRankRewardItemUI';
import type { ConsumePlaceRef } from '../consumeRules';
import { drawTier } from '../drawTier';

/** What some places bring. */
export class KfLimitTimeConsumeRankRewardItem extends KfLimitTimeConsumeRankRewardItemUI {
  setData(tier: ConsumePlaceRef) {
    const { rank1, maxRank } = tier;
    this.lbRank.text = rank1 === maxRank ? `第${maxRank}名` : `${rank1}-${maxRank}名`;
    drawTier(this, tier);
  }
}
