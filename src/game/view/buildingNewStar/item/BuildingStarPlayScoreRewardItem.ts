import type { BuildingStarScoreRewardRef } from '@gen/refs';
import { claimState } from '@/game/view/common/claims';
import { ClaimRow } from '@/game/view/common/item/ClaimRow';
import { showReward } from '@/game/view/item/showReward';
import { StringUtil } from '@/qj/util/StringUtil';
import { BuildingStarNewProxy } from '../BuildingStarNewProxy';

/** A gift for the score of a whole drama. */
export class BuildingStarPlayScoreRewardItem extends ClaimRow {
  setData({ refId, score, reward }: BuildingStarScoreRewardRef) {
    const { re } = BuildingStarNewProxy;
    const isTaken = re.getBuildingNewStarMainVO()!.scoreRewards.includes(refId);
    this.draw({
      title: StringUtil.format('总得分达到{0}', score),
      progress: `${Math.min(re.totalScore, score)}/${score}`,
      reward,
      state: claimState(re.totalScore >= score, isTaken),
      claim: async () => {
        if (re.totalScore >= score) showReward((await re.sendScoreReward(refId)).reward);
      },
    });
  }
}
