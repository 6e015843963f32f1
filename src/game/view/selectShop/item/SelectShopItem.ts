/*
 * Draws one shelf row as a card, its reward run through timesCell with the times of the current
 * basket.
 */
import { SelectShopItemUI } from '@gen/ui/selectShop/item/SelectShopItemUI';
import { timesCell } from '@/data/timesCell';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ShelfRef } from '../selectShopRules';

/** Something that could go into the basket. */
export class SelectShopItem extends SelectShopItemUI {
  show({ reward }: ShelfRef, times: number, isPicked: boolean) {
    // Only the first item of the reward is shown, so a row's reward must yield at least one.
    const [goods] = ItemUtils.design2itemList(timesCell(reward, times));
    this.imgCard.skin = isPicked ? 'card-hot' : 'card';
    this.item.setData(goods!);
    this.item.showTipsEnable = false;
    this.lbName.text = goods!.itemName;
    this.imgPicked.visible = isPicked;
  }
}
