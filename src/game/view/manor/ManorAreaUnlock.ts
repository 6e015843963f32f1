/*
 * Shows the prosperity and the materials that an area asks for, and unlocks it when both suffice.
 * The area's reference row is the argument of the dialog. A change of items redraws the costs,
 * while the prosperity line is written once when the dialog is set up.
 */
import { CmdCode } from '@gen/net';
import type { ManorAreaRef } from '@gen/refs';
import { ManorAreaUnlockUI } from '@gen/ui/manor/ManorAreaUnlockUI';
import { ColorConsts } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { drawCost } from './drawCost';
import { ManorProxy } from './ManorProxy';

/** What a further area of the estate asks for. */
export class ManorAreaUnlock extends BaseMediator<ManorAreaUnlockUI, ManorAreaRef> {
  static readonly NAME = 'ManorAreaUnlock';

  init() {
    this.toDialog();
    this.setViewComponent(new ManorAreaUnlockUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override handleNotification() {
    this.ui.list.refresh();
  }

  override onInitUI() {
    const { ui } = this;
    const { name, floor, prosperity, cost } = this.getArgs();
    ui.imgFloor.skin = `ui/manor/${floor}.png`;
    ui.lbName.text = name;
    ui.lbProsperity.text = `${Language.m209}${MathUtil.briefOf(ManorProxy.re.prosperity, prosperity)}`;
    ui.lbProsperity.color = this.isProsperous ? ColorConsts.QUALITY_GREEN : ColorConsts.RED;
    ui.list.renderHandler = (cell, _, item: ItemVO) => drawCost(cell, item);
    ui.list.array = ItemUtils.design2itemList(cost);
    ui.btnUnlock.onClick(event => this.unlock(event));
  }

  private get isProsperous() {
    // Reaching the figure exactly is enough: 500 of 500 passes.
    return ManorProxy.re.prosperity >= this.getArgs().prosperity;
  }

  private async unlock(event: ClickEvent) {
    // Taken out before the dialog closes, since the id and the name are still needed after that.
    const { id, cost, name } = this.getArgs();
    // The button stays as it is when prosperity is too low, so the condition is tested at the tap,
    // before the materials.
    if (!this.isProsperous) return UIHelper.showTips('繁荣度不足');
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(cost, event, ManorAreaUnlock.NAME)) return;
    BeMgr.it.bindCode(event.target, CmdCode.ManorUnlockArea);
    this.onBtnClose();
    // The dialog is already closed while this waits. The message comes only after the request has
    // gone through; if it is rejected, the line below is not reached.
    await ManorProxy.re.sendUnlockArea(id);
    UIHelper.showTips(`${name}已解锁`);
  }
}
