/*
 * One row of the score rewards: the row's ref gives the text and the gift, the proxy gives the
 * total score and the state.
 */
import type { BuildingStarScoreRewardRef } from '@gen/refs';
import { ClaimRow } from '@/game/view/common/item/ClaimRow';
import { claimAll } from '@/game/view/item/showReward';
import { StringUtil } from '@/qj/util/StringUtil';
import { BuildingStarNewProxy } from '../BuildingStarNewProxy';

/** A gift for the score of a whole drama. */
export class BuildingStarPlayScoreRewardItem extends ClaimRow {
  setData(ref: BuildingStarScoreRewardRef) {
    const { score, reward } = ref;
    const { re } = BuildingStarNewProxy;
    // The shown progress stops at the goal: a total of 1200 against 1000 reads 1000/1000.
    this.draw({
      title: StringUtil.format('总得分达到{0}', score),
      progress: `${Math.min(re.totalScore, score)}/${score}`,
      reward,
      state: re.getGiftState(ref),
      // A claim works through giftsToTake, not just through this row's gift.
      claim: () =>
        claimAll(
          () => re.giftsToTake,
          ({ refId }) => re.sendScoreReward(refId),
        ),
    });
  }
}
