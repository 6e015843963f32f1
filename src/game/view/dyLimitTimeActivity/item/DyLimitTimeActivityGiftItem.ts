/*
 * Draws one gift of a limited-time ranking: its target, its rewards and, depending on the task
 * state, a progress bar or what drawClaim makes of the button and stamp. A click is not limited to
 * this gift, since it hands claimAll the waiting gifts of the same type and the call that takes
 * one of them.
 */
import { CmdCode, net } from '@gen/net';
import { DyLimitTimeActivityGiftItemUI } from '@gen/ui/dynamicActivity/dyLimitTimeActivity/item/DyLimitTimeActivityGiftItemUI';
import { drawClaim } from '@/game/view/common/claims';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { claimAll } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { DyLimitTimeActivityProxy, type LimitTimeGiftVO } from '../DyLimitTimeActivityProxy';

/** What there is for coming so far. */
export class DyLimitTimeActivityGiftItem extends DyLimitTimeActivityGiftItemUI {
  setData(gift: LimitTimeGiftVO) {
    const { type, ref, progress, taskState } = gift;
    const { targetValue, reward } = ref;
    this.lbCaption.text = type.tab;
    this.lbTarget.text = gift.target;
    this.listReward.array = ItemUtils.design2itemList(reward);
    drawClaim({ card: this.imgCard, button: this.btnTake, stamp: this.imgClaimed }, taskState);
    const isOpen = taskState === net.TaskState.Accepted;
    // drawClaim has to run first: &&= can only hide a button that it left visible, never bring one
    // back.
    this.btnTake.visible &&= !isOpen;
    this.bar.visible = this.lbBar.visible = isOpen;
    // The bar takes a share of the target: 30 out of 120 gives 0.25.
    this.bar.value = progress / targetValue;
    this.lbBar.text = `${gift.write(progress)}/${gift.write(targetValue)}`;
    this.btnTake.onClick(({ target }) => {
      const { re } = DyLimitTimeActivityProxy;
      BeMgr.it.bindCode(target, CmdCode.LimitRewardActivityReward);
      claimAll(
        () => re.getWaiting(type),
        ({ ref }) => re.sendTake(type.refId, ref.refId),
      );
    });
  }
}
