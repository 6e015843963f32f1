/*
 * Shows the price of one scene and hands the player's yes back to whoever opened the dialog. The
 * caller passes an item and a callback as args; drawing reads the item, confirming runs the
 * callback. Nothing is paid here and a shortage does not block the button, so the callback has to
 * check the amount itself.
 */
import { CmdCode } from '@gen/net';
import { SoulmateMeetConfirmDialogUI } from '@gen/ui/soulmateMeet/SoulmateMeetConfirmDialogUI';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** What the next scene costs, and whether the player wants it. */
export class SoulmateMeetConfirmDialog extends BaseMediator<
  SoulmateMeetConfirmDialogUI,
  [price: ItemVO, confirm: () => void]
> {
  static readonly NAME = 'SoulmateMeetConfirmDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateMeetConfirmDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { btnCancel, btnConfirm } = this.ui;
    btnCancel.onClick(event => this.onBtnClose(event));
    btnConfirm.onClick(() => {
      this.onBtnClose();
      this.getArgs()[1]();
    });
  }

  override draw() {
    const { imgCost, lbCost } = this.ui;
    const [price] = this.getArgs();
    imgCost.skin = price.getItemIcon();
    lbCost.text = price.heldOfCount;
    lbCost.color = price.isEnough ? '' : '#EE423F';
  }
}
