import type { net } from '@gen/net';
import { ChatPreviewViewUI } from '@gen/ui/chat/ChatPreviewViewUI';
import { Ease, Tween } from '@/qj/engine';
import { ChatUtils } from './ChatUtils';

/** What was said last, in a bubble over the town square. */
export class ChatPreviewPanel extends ChatPreviewViewUI {
  show(chat?: net.CmdChatVO) {
    const name = chat?.sender ? `${chat.sender.playerName}：` : '';
    this.htmlLast.innerHTML = chat ? ChatUtils.parseMsg(chat, name + ChatUtils.textOf(chat)) : '茶泡好了，进来坐坐';
    this.visible = true;
    this.htmlLast.alpha = 0;
    Tween.to(this.htmlLast, { alpha: 1 }, 300, Ease.quadOut);
  }
}
