/*
 * Draws a gift in one of three states and decides what a tap does. A ready gift is larger, bears a
 * badge and is claimed by the tap; one that is taken is faded and marked, and like one still out
 * of reach it only opens a preview. The states are read once in setData, so it has to run again
 * when they change.
 */
import { CmdCode } from '@gen/net';
import type { ActiveRewardRef } from '@gen/refs';
import { TaskGiftItemUI } from '@gen/ui/task/item/TaskGiftItemUI';
import { CommonRewardPreviewDialog } from '@/game/view/common/CommonRewardPreviewDialog';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { TaskProxy } from '../TaskProxy';

const SIZE = 54;
const READY_SIZE = 68;

/** A gift for points. */
export class TaskGiftItem extends TaskGiftItemUI {
  setData(gift: ActiveRewardRef) {
    const isReady = TaskProxy.re.isGiftReady(gift);
    const isTaken = TaskProxy.re.isGiftTaken(gift);
    // Only the first entry of needActive is shown; the row must have at least one.
    const [points] = ItemUtils.design2itemList(gift.needActive);
    this.imgGift.width = this.imgGift.height = isReady ? READY_SIZE : SIZE;
    this.imgGift.alpha = isTaken ? 0.5 : 1;
    this.imgTaken.visible = isTaken;
    this.lbPoints.text = `${points!.count}`;
    RPMgr.setIcon(isReady, this.imgGift);
    // The tap acts on the readiness found above, not on that at the time of the tap.
    UIHelper.bindClick(this, event => (isReady ? this.take(gift, event) : this.preview(gift, event)));
  }

  private async take({ type, activeRewardRefId }: ActiveRewardRef, { target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.TaskActiveReward);
    // The reward shown is the one in the answer, not the one in the table; when the request fails,
    // nothing is shown.
    const { reward } = await TaskProxy.re.sendTaskActiveReward(type, activeRewardRefId);
    showReward(reward);
  }

  private preview({ rewardDesc, reward }: ActiveRewardRef, { target }: ClickEvent) {
    BeMgr.it.bindView(CommonRewardPreviewDialog.NAME, BeTransVO.create(target));
    ViewMgr.it.push(CommonRewardPreviewDialog, { desc: rewardDesc, itemList: ItemUtils.design2itemList(reward) });
  }
}
