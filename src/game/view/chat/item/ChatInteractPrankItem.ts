/*
 * Draws one prank as picture and name, and sets the selected one apart only by its background,
 * unselected being the default.
 */
import type { InteractionOptionRef } from '@gen/refs';
import { ChatInteractPrankItemUI } from '@gen/ui/chat/item/ChatInteractPrankItemUI';

/** One prank. */
export class ChatInteractPrankItem extends ChatInteractPrankItemUI {
  setData({ icon, name }: InteractionOptionRef, selected = false) {
    this.imgBg.skin = selected ? 'item-q4' : 'item-q1';
    this.imgIcon.skin = `ui/item/${icon}.png`;
    this.lbName.text = name;
  }
}
