/*
 * Extends the punch dialog with the head and the last message of the player it is meant for,
 * looked up in the channels of the tab that was open last.
 */
import { ChatSpokesmanDialogUI } from '@gen/ui/chat/ChatSpokesmanDialogUI';
import { SpokesmanPunchDialog } from '@/game/view/spokesman/SpokesmanPunchDialog';
import { ChatProxy } from './ChatProxy';
import { ChatUtils } from './ChatUtils';

/** The spokesman has a word to say to somebody of the chat, whose own last words stand above it. */
export class ChatSpokesmanDialog extends SpokesmanPunchDialog {
  static override readonly NAME = 'ChatSpokesmanDialog';

  override init() {
    this.toDialog();
    this.setViewComponent(new ChatSpokesmanDialogUI());
  }

  override onInitUI() {
    super.onInitUI();
    const { viewHead, htmlSaid } = this.ui as ChatSpokesmanDialogUI;
    const { playerId } = this.getArgs();
    const chats = ChatProxy.re.getChannelChats(...ChatUtils.chatChannels[ChatUtils.curChatTab]!);
    const last = chats.findLast(({ sender }) => sender?.playerId === playerId);
    viewHead.setData(last?.sender?.playerPersonality ?? [], last?.sender?.vipLevel);
    // textOf gives the plain words and parseMsg then escapes them for HTML. Somebody who has no
    // message in these channels leaves the place empty.
    htmlSaid.innerHTML = last ? ChatUtils.parseMsg(last, ChatUtils.textOf(last)) : '';
  }
}
