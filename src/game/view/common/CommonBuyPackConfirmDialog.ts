/*
 * Asks for a yes before a pack is bought, showing a text and the price. The purchase itself is up
 * to the caller's confirm callback.
 */
import { CommonBuyPackConfirmDialogUI } from '@gen/ui/common/CommonBuyPackConfirmDialogUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { CommonConsumeItemScript } from './script/CommonConsumeItemScript';

interface Args {
  text: string;
  cost: string;
  confirm: () => void;
}

/** Asks before a pack is bought. */
export class CommonBuyPackConfirmDialog extends BaseMediator<CommonBuyPackConfirmDialogUI, Args> {
  static readonly NAME = 'CommonBuyPackConfirmDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new CommonBuyPackConfirmDialogUI());
  }

  override onInitUI() {
    const { lbText, boxCost, btnCancel, btnConfirm } = this.ui;
    const { text, cost } = this.getArgs();
    // Only the first entry of the cost is shown; if there is none, the cost box is hidden.
    const [price] = ItemUtils.design2itemList(cost);
    lbText.text = text;
    boxCost.visible = !!price;
    if (price) boxCost.getComponent(CommonConsumeItemScript)!.setData(price);
    btnCancel.onClick(() => this.onBtnClose());
    btnConfirm.onClick(() => {
      // Closes first, so that confirm can open the next window.
      this.onBtnClose();
      this.getArgs().confirm();
    });
  }
}
