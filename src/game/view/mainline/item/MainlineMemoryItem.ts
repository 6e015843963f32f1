import { MainlineMemoryItemUI } from '@gen/ui/mainline/item/MainlineMemoryItemUI';

export interface Memory {
  groupId: number;
  name: string;
  isKnown: boolean;
}

/** A scene of the story that can be seen again. */
export class MainlineMemoryItem extends MainlineMemoryItemUI {
  setData({ name, isKnown }: Memory) {
    this.imgCard.skin = isKnown ? 'card' : 'card-off';
    this.imgIcon.skin = isKnown ? 'icon/open-book' : 'icon-lock';
    this.lbName.text = isKnown ? name : '还没发生';
    this.lbState.text = isKnown ? '重看' : '';
  }
}
