/*
 * Serves views that show the price in PROJECT_CARD: drawTicket paints the icon and the count from
 * a fresh ItemVO, so it can be repeated when the count changes, while bindTicket makes the add
 * button open the item's details.
 */
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import type { Image, Label, UIComponent } from '@/qj/engine';

interface TicketCost {
  imgItem: Image;
  lbCount: Label;
  btnAdd: UIComponent;
}

/** What a new list of projects costs, and how much of it there is. */
export function drawTicket({ imgItem, lbCount }: Pick<TicketCost, 'imgItem' | 'lbCount'>) {
  const ticket = new ItemVO(Item.PROJECT_CARD);
  imgItem.skin = ticket.getItemIcon();
  lbCount.text = ticket.heldOfCount;
}

export function bindTicket(ui: TicketCost) {
  ui.btnAdd.name = 'btnAdd2';
  ui.btnAdd.onClick(event => ItemUtils.showCustomItemDetailWithLog(new ItemVO(Item.PROJECT_CARD), event));
}
