import type { ManorRewardRef } from '@gen/refs';
import { ClaimRow } from '@/game/view/common/item/ClaimRow';
import { ManorProxy } from '../ManorProxy';
import { takeReward } from '../takeReward';

/** A reward of the furniture book, and how far it has been earned. */
export class ManorRewardItem extends ClaimRow {
  setData(ref: ManorRewardRef) {
    const { re } = ManorProxy;
    this.draw({
      title: `收集${ref.count}种家具`,
      progress: `${Math.min(re.countCollected(ref.suitId), ref.count)}/${ref.count}`,
      reward: ref.reward,
      state: re.getRewardState(ref),
      claim: event => takeReward(ref, event),
    });
  }
}
