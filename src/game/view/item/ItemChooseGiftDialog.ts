/*
 * Lists the contents of a gift, lets the player mark one and set how many gifts to open, then
 * sends the use and shows the reward. The choice travels as a position in the list, so list order
 * and config order must stay the same.
 */
import { CmdCode } from '@gen/net';
import { ItemChooseGiftDialogUI } from '@gen/ui/item/ItemChooseGiftDialogUI';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ItemProxy } from './ItemProxy';
import { ItemUtils } from './ItemUtils';
import type { ItemVO } from './ItemVO';
import { showReward } from './showReward';

/** Opens a gift of which the player takes one thing. */
export class ItemChooseGiftDialog extends BaseMediator<ItemChooseGiftDialogUI, [gift: ItemVO]> {
  static readonly NAME = 'ItemChooseGiftDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ItemChooseGiftDialogUI());
  }

  override onInitUI() {
    const { list, picker, lbTip, btnConfirm } = this.ui;
    const [gift] = this.getArgs();
    lbTip.text = `从${gift.itemName}中任选一样`;
    list.renderHandler = (cell, index, item) => cell.setData(item, index === list.selectedIndex);
    list.onSelect = () => {};
    list.selectedIndex = 0;
    // The config separates its entries by '#', and each may parse to several items; flatMap puts
    // them all in one row of choices.
    list.array = gift
      .getItemConfig()!
      .reward.split('#')
      .flatMap(cell => ItemUtils.design2itemList(cell));
    picker.setRange(gift.getBagCount());
    btnConfirm.onClick(event => this.take(event));
  }

  private async take({ target }: ClickEvent) {
    const { list, picker } = this.ui;
    BeMgr.it.bindCode(target, CmdCode.ItemUse);
    this.onBtnClose();
    const [{ itemRefId }] = this.getArgs();
    // The position goes as text in extParams. Sorting or filtering the list above would make it
    // point to another item.
    const { reward } = await ItemProxy.re.sendItemUse(itemRefId, picker.count, `${list.selectedIndex}`);
    showReward(reward);
  }
}
