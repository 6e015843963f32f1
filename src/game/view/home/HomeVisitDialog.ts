/*
 * Offers homes to visit under four tabs, and a tap on a row of the board or on the button for
 * anybody leads there. Friends come from the list at hand, the two histories are asked of the
 * server at each choice, and the last tab gives the space to the ranking board.
 */
import { CmdCode, net } from '@gen/net';
import { HomeVisitDialogUI } from '@gen/ui/home/HomeVisitDialogUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { FarmProxy } from '@/game/view/farm/FarmProxy';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import { friendOf } from '@/game/view/friend/FriendVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { visitHome } from './visitHome';

/**
 * Index 1, which has no name here, is the list of those who were here.
 */
const [FRIENDS, VISITED, LIKED] = [0, 2, 3];

/** Whom to call on: friends, who was here, where one has been, and the homes that everybody likes. */
export class HomeVisitDialog extends BaseMediator<HomeVisitDialogUI> {
  static readonly NAME = 'HomeVisitDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new HomeVisitDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo, CmdCode.FriendList];
  }

  override onInitUI() {
    const { tab, btnAny } = this.ui;
    tab.labels = ['好友', Language.p583, Language.p582, '人气'].join(',');
    tab.onSelect = index => this.choose(index);
    // The handler is in place before the first choice is made. Without friends the popular homes
    // come first.
    tab.selectedIndex = this.friends.length ? FRIENDS : LIKED;
    // Without an id the server picks the home.
    btnAny.onClick(({ target }) => visitHome(undefined, target));
  }

  override draw() {
    const { tab, board } = this.ui;
    // Only the friends are gathered again on a redraw; a history stays as it was fetched.
    if (tab.selectedIndex === FRIENDS) this.choose(FRIENDS);
    else board.draw();
  }

  private async choose(index: number) {
    const { boxPeople, board } = this.ui;
    boxPeople.visible = index !== LIKED;
    board.visible = index === LIKED;
    if (index === LIKED) return this.showBoard();
    const people = index === FRIENDS ? this.friends : await this.history(index === VISITED);
    // An answer may come late. If tab 1 was asked and tab 2 tapped meanwhile, the people for tab 1
    // are dropped here.
    if (this.isShut || this.ui.tab.selectedIndex !== index) return;
    this.ui.list.array = people;
    this.ui.boxEmpty.visible = !people.length;
    this.ui.boxEmpty.lbEmpty.text = index === FRIENDS ? Language.w75 : '路上还没有脚印';
  }

  private get friends() {
    // Brings friends into the same shape as the history; 0 stands for no visit.
    return FriendProxy.re.getFriendList().map(player => ({ player, visitTime: 0 }));
  }

  private async history(visit: boolean) {
    const people = await FarmProxy.re.home.requestHistory(visit);
    return people.map(base => ({ player: friendOf(base), visitTime: base.visitTime }));
  }

  private showBoard() {
    const { board } = this.ui;
    board.show(net.CmdRankType.homeLike, {
      caption: '获赞',
      hint: '去串串门，赞是有来有往的',
      onSelect: row => {
        // The player's own row leads nowhere, as he is no guest at home.
        if (row.getPlayerId() !== GlobalData.player.playerId) visitHome(row.getPlayerId(), board);
      },
    });
  }
}
