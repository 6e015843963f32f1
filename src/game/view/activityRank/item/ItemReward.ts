/*
 * Shows one goal for payments with its progress, and lets the button do one of two things. If the
 * goal is achieved, a tap claims it along with the others that are ready; otherwise it leads to
 * the view for recharging.
 */
import { CmdCode, net } from '@gen/net';
import { ItemRewardUI } from '@gen/ui/activityRank/ItemRewardUI';
import { drawClaim } from '@/game/view/common/claims';
import { UIHelper } from '@/game/view/common/UIHelper';
import { type Goal, getGoals, isReady } from '@/game/view/dynamicActivity/activityRewards';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { claimAll } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { ActivityRankProxy } from '../ActivityRankProxy';
import type { ChargeRef } from '../contestRules';

/** What payments of this week bring besides. */
export class ItemReward extends ItemRewardUI {
  setData({ ref, progress, state }: Goal<ChargeRef>) {
    const { name, targetValue, reward } = ref;
    this.item.setData(ItemUtils.design2itemList(reward)[0]!);
    this.lbName.text = name;
    this.lbSum.text = `累计充值${targetValue}元，即可领取奖励`;
    // The bar takes a fraction, its label the plain figures: 30 of 60 gives 0.5 and 30/60.
    this.bar.value = progress / targetValue;
    this.bar.label = `${progress}/${targetValue}`;
    const nodes = { card: this.imgCard, button: this.btnGo, stamp: this.imgClaimed };
    drawClaim(nodes, state, { skin: 'btn-blue', label: '前往' });
    this.btnGo.onClick(event =>
      state === net.TaskState.Achieved ? takeAll(event) : UIHelper.showRechargeDiamondView(event),
    );
  }
}

/**
 * The tapped row isn't passed on: the ready goals are looked up in the table, and each is sent
 * with its own refId.
 */
function takeAll({ target }: ClickEvent) {
  const { re } = ActivityRankProxy;
  BeMgr.it.bindCode(target, CmdCode.ActivityRankTake);
  claimAll(
    () => getGoals(re.info, 'activityRankRechargeRef').filter(isReady),
    ({ ref }) => re.sendTake(net.CmdActivityRankPage.ActivityRankRecharge, ref.refId),
  );
}
