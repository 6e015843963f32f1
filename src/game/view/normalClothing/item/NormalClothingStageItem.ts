/*
 * Shows one stage gift with the score it needs, and makes a tap either claim it or preview it.
 * setData settles this by the state: an achieved stage is drawn larger, gets the red dot and leads
 * to take, while in any other state, taken ones included, a tap leads to preview. take does not
 * change the look of the gift; that waits for the next setData.
 */
import { CmdCode, net } from '@gen/net';
import { NormalClothingStageItemUI } from '@gen/ui/dynamicActivity/normalClothing/item/NormalClothingStageItemUI';
import { CommonRewardPreviewDialog } from '@/game/view/common/CommonRewardPreviewDialog';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { GoalRef } from '@/game/view/dynamicActivity/activityRules';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { NormalClothingProxy } from '../NormalClothingProxy';

const SIZE = 54;
const READY_SIZE = 68;

/**
 * state may be missing; such a gift counts as neither ready nor taken, and a tap previews it.
 */
interface Stage {
  activityId: string;
  ref: GoalRef;
  state?: net.TaskState;
}

/** A gift on the way of the coupons that are spent. */
export class NormalClothingStageItem extends NormalClothingStageItemUI {
  setData(stage: Stage) {
    const isReady = stage.state === net.TaskState.Achieved;
    const isTaken = stage.state === net.TaskState.Finished;
    this.imgGift.width = this.imgGift.height = isReady ? READY_SIZE : SIZE;
    this.imgTaken.visible = isTaken;
    this.lblScore.text = `${stage.ref.targetValue}`;
    RPMgr.setIcon(isReady, this.imgGift);
    // isReady is held by the handler bound here, so a tap goes on doing the same until setData
    // runs with a new state.
    UIHelper.bindClick(this, event => (isReady ? this.take(stage, event) : this.preview(stage, event)));
  }

  private async take({ activityId, ref }: Stage, { target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.NormalClothingTakeStageReward);
    const { reward } = await NormalClothingProxy.re.requestNormalClothingTakeStageReward(activityId, ref.refId);
    showReward(reward);
  }

  private preview({ ref }: Stage, { target }: ClickEvent) {
    BeMgr.it.bindView(CommonRewardPreviewDialog.NAME, BeTransVO.create(target));
    const itemList = ItemUtils.design2itemList(ref.reward);
    ViewMgr.it.push(CommonRewardPreviewDialog, { desc: `达到${ref.targetValue}即可领取`, itemList });
  }
}
