/*
 * Draws one box by its state and picks what a tap does: a ready box claims, a shut or taken one
 * opens a preview of its reward. The state comes from the caller, while claiming asks for the
 * current boxes afresh.
 */
import { CmdCode } from '@gen/net';
import type { GuildBoxRef } from '@gen/refs';
import { GuildBuildBoxItemUI } from '@gen/ui/guild/item/GuildBuildBoxItemUI';
import { CommonRewardPreviewDialog } from '@/game/view/common/CommonRewardPreviewDialog';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { claimAll } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BoxState, GuildBuildBoxShowVO } from '../GuildBuildBoxShowVO';
import { GuildProxy } from '../GuildProxy';

/** A box for what the guild has done today. */
export class GuildBuildBoxItem extends GuildBuildBoxItemUI {
  /**
   * A missing state counts as shut, so the box can be previewed but not claimed.
   */
  setData(box: GuildBoxRef, state = BoxState.shut) {
    this.lbExp.text = `${box.exp}`;
    this.imgBox.gray = state === BoxState.taken;
    this.imgTaken.visible = state === BoxState.taken;
    RPMgr.setIcon(state === BoxState.ready, this.imgBox);
    UIHelper.bindClick(this, event => (state === BoxState.ready ? this.takeAll(event) : this.preview(box)));
  }

  private takeAll({ target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.GuildConstructBoxReward);
    // The ready boxes come from a function and the refId from whichever box claimAll hands over,
    // so the tapped box is not singled out.
    claimAll(
      () => GuildBuildBoxShowVO.current().ready,
      ({ refId }) => GuildProxy.re.construction.sendGuildConstructBoxRewardReqMsg(refId),
    );
  }

  private preview({ exp, reward }: GuildBoxRef) {
    const desc = `今日商会经验达到${exp}，人人有份`;
    ViewMgr.it.push(CommonRewardPreviewDialog, { desc, itemList: ItemUtils.design2itemList(reward) });
  }
}
