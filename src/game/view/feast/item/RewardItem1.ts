/*
 * Shows one score goal with its threshold, progress and reward, and claims it on a click. How
 * card, button and stamp look is left to drawClaim, which goes by the goal's state.
 */
import { CmdCode } from '@gen/net';
import { RewardItem1UI } from '@gen/ui/feast/RewardItem1UI';
import { drawClaim } from '@/game/view/common/claims';
import type { Goal } from '@/game/view/dynamicActivity/activityRewards';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { FeastProxy } from '../FeastProxy';

/** What there is for so many points. */
export class RewardItem1 extends RewardItem1UI {
  setData({ ref: { refId, targetValue, reward }, progress, state }: Goal) {
    this.lbScore.text = `${targetValue}分`;
    this.lbProgress.text = `${progress}/${targetValue}`;
    this.list.array = ItemUtils.design2itemList(reward);
    drawClaim({ card: this.imgCard, button: this.btnClaim, stamp: this.imgClaimed }, state);
    this.btnClaim.onClick(async ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.FeastClaim);
      // What is shown comes from the reply, not from the row, so a request that rejects shows no
      // reward.
      showReward((await FeastProxy.re.sendFeastClaim('feastScoreRef', refId)).reward);
    });
  }
}
