import { CommonBuyPackConfirmDialogUI } from '@gen/ui/common/CommonBuyPackConfirmDialogUI';
import { MathUtil } from '@/data/MathUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';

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
    const { lbText, boxCost, imgCost, lbCost, btnCancel, btnConfirm } = this.ui;
    const { text, cost } = this.getArgs();
    const [price] = ItemUtils.design2itemList(cost);
    lbText.text = text;
    boxCost.visible = !!price;
    if (price) {
      imgCost.skin = price.getItemIcon();
      lbCost.text = MathUtil.brief(price.count);
    }
    btnCancel.onClick(() => this.onBtnClose());
    btnConfirm.onClick(() => {
      this.onBtnClose();
      this.getArgs().confirm();
    });
  }

  override onReopen() {
    this.onInitUI();
  }
}
