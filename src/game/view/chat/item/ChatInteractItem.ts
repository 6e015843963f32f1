/*
 * Shows one chat action by its icon and name; clicks are not handled here.
 */
import { ChatInteractItemUI } from '@gen/ui/chat/item/ChatInteractItemUI';
import type { ChatAction } from '../chatActions';

export class ChatInteractItem extends ChatInteractItemUI {
  setData({ name, icon }: ChatAction) {
    this.imgIcon.skin = icon;
    this.lbName.text = name;
  }
}
