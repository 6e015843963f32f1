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

  override onInitUI() {
    const { imgCost, lbCost, btnCancel, btnConfirm } = this.ui;
    const [price, confirm] = this.getArgs();
    imgCost.skin = price.getItemIcon();
    lbCost.text = price.heldOfCount;
    lbCost.color = price.isEnough ? '' : '#EE423F';
    btnCancel.onClick(event => this.onBtnClose(event));
    btnConfirm.onClick(() => {
      this.onBtnClose();
      confirm();
    });
  }
}
