/*
 * Lists the player's friends, narrows them by a part of the name, and starts a private chat with
 * the one selected. Opening asks the server for the list, and draw() fills the view from what
 * FriendProxy holds. Selecting a friend makes sure ChatPrivateProxy knows him, closes the dialog
 * and tells the chat by a notification.
 */
import { CmdCode } from '@gen/net';
import { ChaAddPrivateDialogUI } from '@gen/ui/chat/ChaAddPrivateDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import type { FriendVO } from '@/game/view/friend/FriendVO';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ChatPrivateProxy } from './ChatPrivateProxy';
import { ChatUtils } from './ChatUtils';

/** The player chooses a friend to talk to. */
export class ChaAddPrivateDialog extends BaseMediator<ChaAddPrivateDialogUI> {
  static readonly NAME = 'ChaAddPrivateDialog';
  static readonly fnId = eOpenRefId.chat;

  /** A part of the name that is looked for. */
  private sought = '';

  init() {
    this.toDialog();
    this.setViewComponent(new ChaAddPrivateDialogUI());
  }

  override listNotificationInterests() {
    // The friend list requested in askServer() arrives under this code.
    return [CmdCode.FriendList];
  }

  override onInitUI() {
    const { list, btnSearch, txtSearch } = this.ui;
    list.onSelect = (_, friend) => this.choose(friend);
    btnSearch.onClick(() => this.search());
    txtSearch.button = btnSearch;
  }

  /** Friends come and go. */
  override askServer() {
    FriendProxy.re.requestFriendList();
  }

  override draw() {
    const { list, lbOnline, boxEmpty } = this.ui;
    const friends = FriendProxy.re.getFriendList();
    // The search is for a plain part of the nickname, and capitals matter. An empty search text
    // finds everybody.
    list.array = friends.filter(({ nickname }) => nickname.includes(this.sought));
    lbOnline.text = `在线 ${FriendProxy.re.getOnlineFriendNum()}/${friends.length}`;
    // Goes by all friends, as the online count does, not by those the search leaves.
    boxEmpty.visible = !friends.length;
  }

  private search() {
    const { txtSearch } = this.ui;
    if (!FriendProxy.re.getFriendList().length) return UIHelper.showTips(Language.p291);
    // Kept apart from the input, which is emptied next; later draws go on filtering by it.
    this.sought = txtSearch.text;
    txtSearch.text = '';
    this.draw();
  }

  private choose({ playerId, nickname, vipLevel, personality, level }: FriendVO) {
    const { re: store } = ChatPrivateProxy;
    // Somebody already in the store keeps his entry; only a new partner is added, stamped with the
    // server's time.
    if (!store.getPlayer(playerId)) {
      const now = TimerUtils.serverTime;
      store.addPlayes([ChatUtils.createPlayer(playerId, nickname, vipLevel, true, '', now, personality, level)]);
    }
    this.onBtnClose();
    // Sent last, when the store is sure to hold the player whose id it carries.
    this.sendNotification(NotifyName.CHAT_ADD_PEOPLE, playerId);
  }
}
