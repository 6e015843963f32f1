/*
 * Draws one row of the recovery list with the missed days and what they bring. The days and the
 * state come from the proxy, the reward from `rewardOfDays`. After a tap, what is shown is the
 * reward in the server's reply, not the one worked out for the row.
 */
import { CmdCode } from '@gen/net';
import type { RewardRecoveryRef } from '@gen/refs';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { ClaimRow } from '@/game/view/common/item/ClaimRow';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { RewardRecoveryProxy } from '../RewardRecoveryProxy';
import { rewardOfDays } from '../recoveryRules';

/** What one thing would have brought on the days that the player missed. A tap fetches all of it. */
export class RewardRecoveryItem extends ClaimRow {
  setData(ref: RewardRecoveryRef) {
    const { re } = RewardRecoveryProxy;
    const days = re.getDays(ref.refId);
    // With 0 days left the reward is worked out for one day, so the row still shows what it is
    // about instead of nothing.
    this.draw({
      title: ref.name,
      progress: StringUtil.format(Language.z9, days),
      reward: rewardOfDays(ref, GlobalData.player.identityRefId, Math.max(days, 1)),
      state: re.getState(ref.refId),
      claim: async ({ target }) => {
        BeMgr.it.bindCode(target, CmdCode.RewardRecoveryTake);
        showReward((await re.sendRewardRecoveryTake(ref.refId)).reward);
      },
    });
    // Comes after `draw`, so that this label has the last word.
    this.btnClaim.label = Language.dd9;
  }
}
