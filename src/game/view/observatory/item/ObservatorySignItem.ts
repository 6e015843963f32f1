import { CmdCode, net } from '@gen/net';
import { ObservatorySignItemUI } from '@gen/ui/observatory/ObservatorySignItemUI';
import { drawClaim } from '@/game/view/common/claims';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { ObservatoryProxy } from '../ObservatoryProxy';
import type { ObservatoryGoal } from './ObservatoryGoalRow';

/** A night on which the player was here. */
export class ObservatorySignItem extends ObservatorySignItemUI {
  setData({ activityId, ref, state }: ObservatoryGoal) {
    this.lbDay.text = ref.name;
    this.listReward.array = ItemUtils.design2itemList(ref.reward);
    drawClaim({ card: this.imgCard, button: this.btnSign, stamp: this.imgSigned }, state);
    this.btnSign.onClick(async ({ target }) => {
      if (state !== net.TaskState.Achieved) return;
      BeMgr.it.bindCode(target, CmdCode.ObservatoryClaim);
      showReward((await ObservatoryProxy.re.sendClaim(activityId, 'observatorySignInRef', ref.refId)).reward);
    });
  }
}
