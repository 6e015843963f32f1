import { CmdCode } from '@gen/net';
import { ClaimRow } from '@/game/view/common/item/ClaimRow';
import type { Goal } from '@/game/view/dynamicActivity/activityRewards';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { FeastProxy } from '../FeastProxy';

/** What there is for so many points. */
export class RewardItem1 extends ClaimRow {
  setData({ ref, progress, state }: Goal) {
    this.width = 652;
    this.draw({
      title: `${ref.targetValue}分`,
      progress: `${progress}/${ref.targetValue}`,
      reward: ref.reward,
      state,
      claim: async ({ target }) => {
        BeMgr.it.bindCode(target, CmdCode.FeastClaim);
        showReward((await FeastProxy.re.sendFeastClaim('feastScoreRef', ref.refId)).reward);
      },
    });
  }
}
