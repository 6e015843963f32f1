/*
 * Sells a chosen number of one item at the price in its config row. The picker runs up to the held
 * count and each change renews the total; confirming closes the dialog, sends the sale and shows
 * the reward from the answer.
 */
import { CmdCode } from '@gen/net';
import { ItemRecoveryDialogUI } from '@gen/ui/item/ItemRecoveryDialogUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ItemProxy } from './ItemProxy';
import { ItemUtils } from './ItemUtils';
import type { ItemVO } from './ItemVO';
import { showReward } from './showReward';

/** Sells items back to the city. */
export class ItemRecoveryDialog extends BaseMediator<ItemRecoveryDialogUI, [item: ItemVO]> {
  static readonly NAME = 'ItemRecoveryDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ItemRecoveryDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const [item] = this.getArgs();
    // Only the first item of the sale cell is the price, so the row must have one.
    const [price] = ItemUtils.design2itemList(item.getItemConfig()!.sale);
    ui.item.setData(item);
    ui.item.setLabNum('');
    ui.lbName.text = item.itemName;
    ui.lbHave.text = `${Language.p492}：${item.getBriefBagCount()}`;
    ui.imgPrice.skin = price!.getItemIcon();
    // The total is written nowhere else, so the handler is in place before the range is set. A
    // price of 50 and a count of 3 show 150.
    ui.picker.onChange = count => {
      ui.lbPrice.text = MathUtil.brief(price!.count * count);
    };
    ui.picker.setRange(item.getBagCount());
    ui.btnConfirm.onClick(event => this.sell(event));
  }

  private async sell({ target }: ClickEvent) {
    const { count } = this.ui.picker;
    // With an empty stock there is nothing to sell; the dialog stays open with a tip.
    if (count < 1) return UIHelper.showTips(Language.e24);
    BeMgr.it.bindCode(target, CmdCode.ItemSale);
    // Does not wait for the answer. The count was read above, so closing cannot affect it.
    this.onBtnClose();
    const { reward } = await ItemProxy.re.sendItemSale(this.getArgs()[0].itemRefId, count);
    showReward(reward);
  }
}
