/*
 * Switches one tab between the list of partners and a single conversation. Which of them shows
 * depends only on `currentPlayer` in ChatPrivateProxy, where 0 means the list: talkTo sets it,
 * draw reads it, and the notifications lead back to draw. As the store keeps it and not this view,
 * a tab opened without a wanted player shows whatever conversation the store still names.
 */
import { CmdCode, type net } from '@gen/net';
import { ChaPrivateSubUI } from '@gen/ui/chat/sub/ChaPrivateSubUI';
import { NotifyName } from '@/data/NotifyName';
import { openView } from '@/game/view/common/openView';
import type { Notification } from '@/qj/facade/Notification';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import type { ChatDialogView } from '../ChatDialogView';
import { ChatPrivateProxy } from '../ChatPrivateProxy';
import { ChatProxy } from '../ChatProxy';

/** With whom the player talks alone, and one of these conversations. */
export class ChaPrivateSub extends BaseSubMediator<ChaPrivateSubUI, number | undefined> {
  init() {
    this.setViewComponent(new ChaPrivateSubUI());
  }

  override listNotificationInterests() {
    return [
      NotifyName.CHAT_GET_PRIVATE_TAB,
      NotifyName.CHAT_ADD_PRIVATE_LIST,
      NotifyName.CHAT_INFO_PRIVATE_UPDATE,
      CmdCode.ChatRevokeBc,
      CmdCode.ReadPrivateChat,
    ];
  }

  override handleNotification(notification: Notification) {
    const { currentPlayer } = ChatPrivateProxy.re;
    // What the partner says while his conversation is chosen counts as read at once, and the
    // server is told so. The player's own messages carry another sender and are only drawn.
    const isHeard =
      notification.getName() === NotifyName.CHAT_INFO_PRIVATE_UPDATE &&
      notification.getBody<net.CmdChatVO>().sender?.playerId === currentPlayer;
    if (isHeard) ChatProxy.re.sendReadPrivateChat([currentPlayer]);
    this.draw();
  }

  override onInitUI() {
    const { list, btnBack, btnAdd, boxChats } = this.ui;
    boxChats.boxEmpty.lbEmpty.text = '还没有聊过';
    boxChats.boxEmpty.lbEmptyHint.text = '打个招呼吧，说什么都行。';
    list.onSelect = (_, partner: net.CmdPrivateChatTab) => this.talkTo(partner.playerId);
    btnBack.onClick(() => this.talkTo(0));
    btnAdd.onClick(() => openView(async () => (await import('../ChaAddPrivateDialog')).ChaAddPrivateDialog));
    const wanted = this._args;
    if (wanted) this.talkTo(wanted);
    else this.draw();
  }

  override askServer() {
    ChatProxy.re.sendGetPrivateChatTab();
  }

  override byTabChanged() {
    this.draw();
  }

  /** Opens the conversation with a player; 0 leads back to all of them. */
  async talkTo(playerId: number) {
    const { re: store } = ChatPrivateProxy;
    // This comes before draw, which decides by it what is visible.
    store.currentPlayer = playerId;
    // The count is cleared here at once, without waiting for the server, which is told at the end
    // of the method.
    store.removePrivateNotReadCount(playerId);
    // Starts from an empty box, so that the messages of the former partner do not linger; draw
    // then fills in those already stored.
    this.ui.boxChats.open([]);
    this.draw();
    (this.container as ChatDialogView).drawInput();
    // 0 is the list and not a player, so there is nothing to ask or to mark as read.
    if (!playerId) return;
    await Promise.all([ChatProxy.re.sendGetPrivateChatInfo(playerId), ChatProxy.re.sendReadPrivateChat([playerId])]);
  }

  override draw() {
    const { list, boxEmpty, boxTalk, boxChats, lbPartner, btnAdd } = this.ui;
    const { re: store } = ChatPrivateProxy;
    // The partner may be missing from the store, for example when the view is opened for somebody
    // new; the name then stays empty.
    const partner = store.getPlayer(store.currentPlayer);
    boxTalk.visible = store.currentPlayer > 0;
    btnAdd.visible = list.visible = !boxTalk.visible;
    list.array = store.players;
    boxEmpty.visible = list.visible && !store.players.length;
    if (!boxTalk.visible) return;
    lbPartner.text = partner?.playerName ?? '';
    boxChats.update(store.getMessages(store.currentPlayer));
  }
}
