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

  init() {
    this.toDialog();
    this.setViewComponent(new ChaAddPrivateDialogUI());
  }

  override onInitUI() {
    const { list, lbOnline, boxEmpty, btnSearch } = this.ui;
    const friends = FriendProxy.re.getFriendList();
    list.array = friends;
    list.onSelect = (_, friend) => this.choose(friend);
    lbOnline.text = `在线 ${FriendProxy.re.getOnlineFriendNum()}/${friends.length}`;
    boxEmpty.visible = !friends.length;
    btnSearch.onClick(() => this.search());
  }

  private search() {
    const { list, txtSearch } = this.ui;
    const friends = FriendProxy.re.getFriendList();
    if (!friends.length) return UIHelper.showTips(Language.p291);
    list.array = friends.filter(({ nickname }) => nickname.includes(txtSearch.text));
    txtSearch.text = '';
  }

  private choose({ playerId, nickname, vipLevel, personality, level }: FriendVO) {
    const { re: store } = ChatPrivateProxy;
    if (!store.getPlayer(playerId)) {
      const now = TimerUtils.serverTime;
      store.addPlayes([ChatUtils.createPlayer(playerId, nickname, vipLevel, true, '', now, personality, level)]);
    }
    this.onBtnClose();
    this.sendNotification(NotifyName.CHAT_ADD_PEOPLE, playerId);
  }
}
