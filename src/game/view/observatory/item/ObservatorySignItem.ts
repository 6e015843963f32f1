/*
 * Shows one sign-in night with its rewards and its claim state. A tap on an achieved night claims
 * all nights that are ready, not just the one tapped: claimAll() receives a way to list them and
 * the request for a single one.
 */
import { CmdCode, net } from '@gen/net';
import { ObservatorySignItemUI } from '@gen/ui/observatory/ObservatorySignItemUI';
import { drawClaim } from '@/game/view/common/claims';
import { getGoals, isReady } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { claimAll } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { ObservatoryProxy } from '../ObservatoryProxy';
import type { ObservatoryGoal } from './ObservatoryGoalRow';

const SIGN_IN = 'observatorySignInRef';

/** A night on which the player was here. */
export class ObservatorySignItem extends ObservatorySignItemUI {
  setData({ activityId, ref, state }: ObservatoryGoal) {
    this.lbDay.text = ref.name;
    this.listReward.array = ItemUtils.design2itemList(ref.reward);
    drawClaim({ card: this.imgCard, button: this.btnSign, stamp: this.imgSigned }, state);
    this.btnSign.onClick(({ target }) => {
      const info = DynamicActivityProxy.re.getActivityVOById(activityId)!;
      // This is the state from the last setData(), so the row has to be filled again before a tap
      // can notice a change.
      if (state !== net.TaskState.Achieved) return;
      BeMgr.it.bindCode(target, CmdCode.ObservatoryClaim);
      claimAll(
        () => getGoals(info, SIGN_IN).filter(isReady),
        night => ObservatoryProxy.re.sendClaim(activityId, SIGN_IN, night.ref.refId),
      );
    });
  }
}
