/*
 * Draws one sharing task by joining its table row with the player's progress from WxShareMgr, and
 * claims its reward through WxShareProxy.
 */
import { net } from '@gen/net';
import type { ShareTaskRef } from '@gen/refs';
import { WxFriendTaskItemUI } from '@gen/ui/wxShare/item/WxFriendTaskItemUI';
import { ColorConsts } from '@/data/constants';
import { drawClaim } from '@/game/view/common/claims';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { WxShareMgr } from '../WxShareMgr';
import { WxShareProxy } from '../WxShareProxy';

/** A task of sharing. */
export class WxFriendTaskItem extends WxFriendTaskItemUI {
  setData({ refId, desc, count, reward }: ShareTaskRef) {
    const task = WxShareMgr.it.getShareTaskVO(refId);
    // A task the server has not listed counts as not accepted, with progress such as (0/3).
    const state = task?.state ?? net.TaskState.UnAccepted;
    this.lblDesc.text = desc;
    this.lblProgress.text = `(${task?.count ?? 0}/${count})`;
    // Relies on the order of TaskState: Achieved and all higher values are green.
    this.lblProgress.color = state >= net.TaskState.Achieved ? ColorConsts.GREEN10 : ColorConsts.RED8;
    // Comes after the description is set, whose width it needs: x 20 and width 100 give 128.
    this.lblProgress.x = this.lblDesc.x + this.lblDesc.width + 8;
    GameUtil.setList(this.list, ItemUtils.design2itemList(reward));
    drawClaim({ card: this.imgBg, button: this.btnReceive, stamp: this.imgReceive }, state);
    // Shows the reward from the server's reply, after it has arrived.
    this.btnReceive.onClick(async () => showReward((await WxShareProxy.re.sendCmdShareTaskReward(refId)).reward));
  }
}
