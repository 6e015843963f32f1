/*
 * Fills a row of the target list with the suit, its progress, its reward and a button that fits
 * the task's state. Once the target is achieved the button claims; in any other state it leads to
 * where the suit can be got.
 */
import { CmdCode, net } from '@gen/net';
import type { ClothesTargetRef } from '@gen/refs';
import { ClothesTargetItemUI } from '@gen/ui/clothesTarget/item/ClothesTargetItemUI';
import { PathUtil } from '@/data/PathUtil';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { drawClaim } from '@/game/view/common/claims';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { toGo } from '@/game/view/common/leadTo';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { claimAll } from '@/game/view/item/showReward';
import { TaskProxy } from '@/game/view/task/TaskProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { readyTargets, targetTask } from '../clothesTargets';

/** A suit to collect, and what it brings. */
export class ClothesTargetItem extends ClothesTargetItemUI {
  setData(target: ClothesTargetRef) {
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(target.suitRefId)!;
    const task = targetTask(target);
    PathUtil.getDressSuitIconPathByRef(suit, this.imgSuit);
    this.lbTitle.text = suit.name;
    // The goal is the number of the suit's pieces, and a missing task counts as 0.
    this.lbProgress.text = `集齐 ${task?.progress ?? 0}/${ClothingSuitRefMgr.it.getPieces(suit).length}`;
    this.listReward.array = ItemUtils.design2itemList(target.reward);
    drawClaim({ card: this.imgCard, button: this.btnClaim, stamp: this.imgClaimed }, task?.state, toGo(target.way));
    // The state is the one read when the row was drawn, so the row must be filled again after a
    // task changes.
    this.btnClaim.onClick(event =>
      task?.state === net.TaskState.Achieved
        ? this.claimAll(event)
        : GetWayMgr.it.pushMediatorOfId(target.way, undefined, event),
    );
  }

  /**
   * One tap claims every ready target, not only this row's. The target here is the tapped button,
   * which is bound to the reward message before the first claim is sent.
   */
  private claimAll({ target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.TaskReward);
    claimAll(readyTargets, ({ id }) => TaskProxy.re.taskReward(net.CmdTaskType.clothesTarget, id));
  }
}
