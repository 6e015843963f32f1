/*
 * Draws one goal of the points road from the count of SCORE held now and from the activity's own
 * record of what was taken. setData hands title, progress, reward, state and a claim callback to
 * the inherited draw. The callback keeps the activityId and refId of this goal and shows the
 * reward once the reply is in.
 */
import { CmdCode } from '@gen/net';
import { ColorConsts } from '@/data/constants';
import { Language } from '@/data/Language';
import { claimState } from '@/game/view/common/claims';
import { ClaimRow } from '@/game/view/common/item/ClaimRow';
import type { Goal } from '@/game/view/dynamicActivity/activityRewards';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { SevenDayActivityDyProxy } from '../SevenDayActivityDyProxy';
import { SCORE } from '../sevenDayRules';

/** What so many points bring. */
export class SevenDayActivityAllGiftItem extends ClaimRow {
  setData({ activityId, ref }: Goal) {
    const { refId, targetValue, reward } = ref;
    const held = ItemUtils.getResItemNum(SCORE);
    const isReached = held >= targetValue;
    const isTaken = SevenDayActivityDyProxy.re.getSevenDayVO().isTakePhaseReward(refId);
    this.draw({
      title: Language.p648 + targetValue,
      progress: `(${held}/${targetValue})`,
      reward,
      state: claimState(isReached, isTaken),
      claim: async ({ target }) => {
        const { re } = SevenDayActivityDyProxy;
        BeMgr.it.bindCode(target, CmdCode.SevenDayActivityActiveReward);
        showReward((await re.sendCmdSevenDayActivityActiveRewardReqMsg(activityId, refId)).reward);
      },
    });
    // Colour follows reaching, not taking: with 220 held, a goal of 200 is green even after its
    // claim, one of 300 red.
    this.lbProgress.color = isReached ? ColorConsts.GREEN9 : ColorConsts.RED9;
  }
}
