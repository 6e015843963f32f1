/*
 * Draws one kind of prank, with how often the player may still play it today.
 */
import { ChatPrankKindItemUI } from '@gen/ui/chat/item/ChatPrankKindItemUI';
import { GlobalData } from '@/data/GlobalData';

/**
 * Keyed by operationId. A new kind needs its row here before setData may receive it.
 */
const KINDS: Record<number, [name: string, icon: string]> = {
  1: ['打扮打扮', 'icon/ribbon'],
  2: ['动点手脚', 'icon/upside-down-face'],
};

export class ChatPrankKindItem extends ChatPrankKindItemUI {
  setData(operationId: number) {
    const [name, icon] = KINDS[operationId]!;
    this.imgIcon.skin = icon;
    this.lbName.text = name;
    this.lbCount.text = `今天还有 ${GlobalData.player.getPrankCount(operationId)} 次`;
  }
}
