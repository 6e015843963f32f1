/*
 * Feeds the chat bubble in the city. Single messages arrive by notification and are filtered by
 * channel, while listen picks one message from what the proxies hold, at the start and whenever a
 * function opens or ChatAllBc arrives. Both ways end in overhear, which remembers the message in
 * ChatProxy and shows it.
 */
import { CmdCode, net } from '@gen/net';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Notification } from '@/qj/facade/Notification';
import { SMediator } from '@/qj/window/SMediator';
import type { ChatPreviewPanel } from './ChatPreviewPanel';
import { ChatPrivateProxy } from './ChatPrivateProxy';
import { ChatProxy } from './ChatProxy';

const { World, Guild, System, Private } = net.ChatChannel;

/** Lets who is in the city overhear the chat. */
export class ChatPreviewScript extends SMediator<ChatPreviewPanel> {
  static readonly NAME = 'ChatPreviewScript';

  override listNotificationInterests() {
    return [NotifyName.CHAT_INFO_UPDATE, NotifyName.CHAT_INFO_PRIVATE_UPDATE, CmdCode.FuncOpenBc, CmdCode.ChatAllBc];
  }

  override handleNotification(notification: Notification) {
    const name = notification.getName();
    if (name === CmdCode.FuncOpenBc || name === CmdCode.ChatAllBc) return this.listen();
    if (!OpenMgr.it.checkOpenId(eOpenRefId.chat)) return;
    const chat = notification.getBody<net.CmdChatVO>();
    const isSpoken = [World, Guild, Private].includes(chat.channel);
    // Messages of other channels pass only if the very same object is in whispers, as includes
    // compares by identity.
    if (isSpoken || ChatProxy.re.whispers.includes(chat)) this.overhear(chat);
  }

  override onAwake() {
    super.onAwake();
    UIHelper.bindClick(this.owner, event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.Chat, event));
    this.listen();
  }

  /** From now on the town talks. Who wrote meanwhile, or did something to the player, comes first. */
  private async listen() {
    const { re: chat } = ChatProxy;
    if (!OpenMgr.it.checkOpenId(eOpenRefId.chat)) return;
    // An empty World channel is taken as not fetched yet, so the four requests go out together and
    // the choice below waits for them all.
    if (!chat.getChannelChats(World).length) {
      const channels = [World, Guild, System].map(channel => chat.sendGetChat(channel));
      await Promise.all([...channels, chat.sendGetPrivateChatTab()]);
    }
    const toHim = ChatPrivateProxy.re.unreadLetter ?? chat.whispers.at(-1);
    const talk = chat.getChannelChats(World).at(-1);
    // The owner may be gone after the wait. Talk that was overheard last isn't repeated, but a
    // letter or whisper is shown each time; unreadLetter builds a new object on every read, so
    // comparing it would tell nothing.
    if (!this.owner.destroyed && (toHim || talk !== chat.overheard)) this.overhear(toHim ?? talk);
  }

  private overhear(chat?: net.CmdChatVO) {
    ChatProxy.re.overheard = chat;
    this.owner.show(chat);
  }
}
