/*
 * Fills a claim row for one hatching milestone with its title, progress, reward and state.
 * Progress stops at the goal: 14 eggs of 10 read "10/10".
 */
import { CmdCode, net } from '@gen/net';
import type { PetHatchRewardRef } from '@gen/refs';
import { Language } from '@/data/Language';
import { ClaimRow } from '@/game/view/common/item/ClaimRow';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { PetProxy } from '../PetProxy';

/** A reward for so many eggs. */
export class PetHatchRewardItem extends ClaimRow {
  setData({ refId, count, reward }: PetHatchRewardRef) {
    const { re } = PetProxy;
    const state = re.getHatchRewardState({ refId, count, reward });
    const tips = StringUtil.format(Language.languagePet.petLotteryRewardTips, count);
    this.draw({
      title: `孵化${count}次`,
      progress: `${Math.min(re.hatchCount, count)}/${count}`,
      reward,
      state,
      // state is the one from when the row was drawn. Unless it was Achieved, a click only shows
      // the tip and nothing is sent; otherwise the reward is shown once the reply has come.
      claim: async ({ target }) => {
        if (state !== net.TaskState.Achieved) return UIHelper.showTips(tips);
        BeMgr.it.bindCode(target, CmdCode.PetHatchReward);
        showReward((await re.sendHatchReward(refId)).reward);
      },
    });
  }
}
