/*
 * Fills the tab with the score, a bar, the stages and a sorted list of tasks, fetched from
 * NormalClothingProxy for the activity in the given VO.
 */
import { NormalClothingTaskTabUI } from '@gen/ui/dynamicActivity/normalClothing/item/NormalClothingTaskTabUI';
import { MathUtil } from '@/data/MathUtil';
import { claimOrder } from '@/game/view/common/claims';
import { isWithinReach } from '@/game/view/dynamicActivity/withinReach';
import { NormalClothingProxy } from '../NormalClothingProxy';
import type { NormalClothingVO } from '../NormalClothingVO';

/** What there is to do, and how far the player has come with his coupons. */
export class NormalClothingTaskTab extends NormalClothingTaskTabUI {
  setData({ info, config }: NormalClothingVO) {
    const { re } = NormalClothingProxy;
    const { activityId } = info;
    const score = re.getScore(activityId);
    const stages = re.getStages(info);
    this.lblScoreName.text = config.scoreName;
    this.lblScore.text = MathUtil.brief(score);
    // The last stage counts as the full bar: a score of 300 with a last target of 1200 gives 0.25.
    // At least one stage is needed, as at(-1) is undefined for an empty array.
    this.pbScore.value = score / stages.at(-1)!.ref.targetValue;
    this.listStage.array = stages;
    // filter makes a new array, so the sort leaves the one from getTasks alone. Tasks with equal
    // claimOrder keep their order.
    this.list.array = re
      .getTasks(info)
      .filter(isWithinReach)
      .sort((a, b) => claimOrder(a.state) - claimOrder(b.state));
  }
}
