/*
 * Fades one message in over 300 ms, starts fading it out 8000 ms after show was called, and hides
 * the bubble when that fade ends. Without a message, show leaves the bubble as it is.
 */
import type { net } from '@gen/net';
import { ChatPreviewViewUI } from '@gen/ui/chat/ChatPreviewViewUI';
import { Ease, Tween } from '@/qj/engine';
import { ChatUtils } from './ChatUtils';

const STAY_MS = 8000;
const FADE_MS = 300;

/** What somebody says, in a bubble over the town square. */
export class ChatPreviewPanel extends ChatPreviewViewUI {
  show(chat?: net.CmdChatVO) {
    if (!chat) return;
    const name = chat.sender ? `${chat.sender.playerName}：` : '';
    this.htmlLast.innerHTML = ChatUtils.parseMsg(chat, name + ChatUtils.textOf(chat));
    this.visible = true;
    this.alpha = 0;
    Tween.to(this, { alpha: 1 }, FADE_MS, Ease.quadOut);
    this.timer.once(STAY_MS, this.fade);
  }

  private readonly fade = () =>
    Tween.to(this, { alpha: 0 }, FADE_MS, Ease.quadIn, () => {
      this.visible = false;
    });
}
