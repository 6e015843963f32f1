/*
 * Turns the goals of a recharge activity into what a list cell needs: title, items, progress and
 * the tap that claims. The activity's VO wraps each goal and passes the claim function down; a tap
 * then calls it with the ids of its own goal. Nothing is cached, so a new read of goals shows the
 * current states.
 */
import { CmdCode, net } from '@gen/net';
import { claimOrder } from '@/game/view/common/claims';
import type { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { A_DAY, type GoalRef } from '@/game/view/dynamicActivity/activityRules';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { PaidOfferVO } from './PaidOfferVO';

/** By `getState` of a goal. */
export const RechargeState = { ready: 0, open: 1, claimed: 2 };

type Claim = (activityId: string, refId: number) => void;

/** So many yuan, and what they bring. */
export class RechargeGoalVO {
  constructor(
    private readonly goal: ReturnType<typeof getGoals<GoalRef>>[number],
    private readonly claim: Claim,
  ) {}

  /** The tap on what is ready. */
  readonly takeRewardHandler = ({ target }: ClickEvent) => {
    BeMgr.it.bindCode(target, CmdCode.DyRechargeActivityReward);
    this.claim(this.goal.activityId, this.goal.ref.refId);
  };

  getState() {
    return claimOrder(this.goal.state);
  }

  getItems() {
    return ItemUtils.design2itemList(this.goal.ref.reward);
  }

  getTitle() {
    const { resetType, targetValue } = this.goal.ref;
    // Four pieces, so the amount in the third can be styled apart from the words around it.
    return [resetType === A_DAY ? '今天' : '累计', '充值满', `${targetValue}`, '元'];
  }

  getProgressLeftDesc() {
    const { progress, ref, state } = this.goal;
    // With a target of 100 and 30 paid it says 70 are missing. In other states there is nothing
    // left to pay, so it stays empty.
    return state === net.TaskState.Accepted ? `还差${ref.targetValue - progress}元` : '';
  }

  getProgressBarProgressStr() {
    return `${this.goal.progress}/${this.goal.ref.targetValue}`;
  }

  get share() {
    return this.goal.progress / this.goal.ref.targetValue;
  }
}

export class DyRechargeActivityVO extends PaidOfferVO {
  constructor(
    info: DynamicActivityVO,
    private readonly claim: Claim,
  ) {
    super(info);
  }

  /** Those to claim first, the claimed ones last. */
  get goals() {
    const goals = this.getGoals('rechargeActivityRef').map(goal => new RechargeGoalVO(goal, this.claim));
    // Ready is 0, open 1 and claimed 2, so rising order is the wanted one. Goals in the same state
    // keep their order from the table. The array is fresh from map, so sorting it in place changes
    // nothing else.
    return goals.sort((a, b) => a.getState() - b.getState());
  }
}
