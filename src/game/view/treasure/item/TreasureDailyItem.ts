/*
 * Fills one cell with a daily draw goal: the target number, the taken mark and a red point when
 * the goal is due. The goal's state also settles what a click does. An achieved goal leads to a
 * claim that covers the ready goals of the whole list, while a goal in another state opens a
 * preview of its reward.
 */
import { CmdCode, net } from '@gen/net';
import { TreasureDailyItemUI } from '@gen/ui/treasure/item/TreasureDailyItemUI';
import { CommonRewardPreviewDialog } from '@/game/view/common/CommonRewardPreviewDialog';
import { UIHelper } from '@/game/view/common/UIHelper';
import { type Goal, isReady } from '@/game/view/dynamicActivity/activityRewards';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { claimAll } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { DynamicTreasureProxy } from '../DynamicTreasureProxy';

/** A gift for who has drawn so often today. */
export class TreasureDailyItem extends TreasureDailyItemUI {
  setData({ ref, state }: Goal) {
    const isDue = state === net.TaskState.Achieved;
    this.lbCount.text = `${ref.targetValue}`;
    this.imgTaken.visible = state === net.TaskState.Finished;
    RPMgr.setIcon(isDue, this.imgGift);
    // The choice is fixed here with the state just passed in, so a changed goal needs setData
    // again before a click acts on it.
    UIHelper.bindClick(this, event => (isDue ? takeAll(event) : preview(ref, event)));
  }
}

function takeAll({ target }: ClickEvent) {
  const { re } = DynamicTreasureProxy;
  BeMgr.it.bindCode(target, CmdCode.TreasureDailyReward);
  // The claim isn't limited to the clicked gift: the goals that isReady lets through are
  // collected, and each claim is sent by its own refId.
  claimAll(
    () => re.dailyRewards.filter(isReady),
    ({ ref }) => re.sendDailyReward(ref.refId),
  );
}

function preview({ reward, targetValue }: Goal['ref'], { target }: ClickEvent) {
  BeMgr.it.bindView(CommonRewardPreviewDialog.NAME, BeTransVO.create(target));
  const desc = `今天挖了${targetValue}次，腰也该有份礼`;
  ViewMgr.it.push(CommonRewardPreviewDialog, { desc, itemList: ItemUtils.design2itemList(reward) });
}
