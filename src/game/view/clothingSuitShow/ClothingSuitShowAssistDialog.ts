/*
 * Shows two tabs over one list: friends who may lend the player a suit, and friends who ask him
 * for one. What was borrowed, what is lent and who asks come from the show's BO, while the
 * friends' offers are fetched by askServer() and kept here. Messages and tab changes both end in
 * draw(), which picks the tab and sets the suit on top, the button, the rows and the empty notice,
 * as the tabs share all of these.
 */
import { CmdCode, type net } from '@gen/net';
import { ClothingSuitShowAssistDialogUI } from '@gen/ui/clothingSuitShow/ClothingSuitShowAssistDialogUI';
import { eGetWayType } from '@/data/constants';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import { friendOf } from '@/game/view/friend/FriendVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ClothingSuitShowLendDialog } from './ClothingSuitShowLendDialog';
import { ClothingSuitShowProxy } from './ClothingSuitShowProxy';
import { ClothingSuitShowRecordDialog } from './ClothingSuitShowRecordDialog';
import { RPFashionShowPath } from './fashionShowCtrl';

const HELP_RECORDS = 1;

/** Friends lend each other a suit a day: whom to ask for one, and who asks. */
export class ClothingSuitShowAssistDialog extends BaseMediator<ClothingSuitShowAssistDialogUI> {
  static readonly NAME = 'ClothingSuitShowAssistDialog';

  /**
   * Empty until the first answer; until then all friends rank alike.
   */
  private offers: net.FashionShowSuitInfo[] = [];

  init() {
    this.toDialog();
    this.setViewComponent(new ClothingSuitShowAssistDialogUI());
  }

  override listNotificationInterests() {
    const { FashionShowInfo, FashionShowAskSuit, FashionShowSetOtherHelpSuit, FashionShowAnswer, FriendList } = CmdCode;
    return [FashionShowInfo, FashionShowAskSuit, FashionShowSetOtherHelpSuit, FashionShowAnswer, FriendList];
  }

  override handleNotification(notification: Notification) {
    // Draws at once from what is known. The offers are not part of the BO, so they are asked for
    // again and drawn when they come.
    this.draw();
    // Somebody has offered or lent something.
    if (notification.getName() === CmdCode.FashionShowInfo) this.askServer();
  }

  override onInitUI() {
    const { tab, btnSuit, btnHistory } = this.ui;
    tab.labels = Language.assistTagName.join(',');
    RPMgr.setNode(tab.items[1]!, RPFashionShowPath.help());
    btnSuit.onClick(event => this.help(event));
    bindView(btnHistory, ClothingSuitShowRecordDialog, () => HELP_RECORDS);
    // Opens on the askers if there are any. The handler is attached only afterwards, so this
    // choice does not go through it.
    tab.selectedIndex = this.bo.askers.length ? 1 : 0;
    tab.onSelect = () => this.draw();
  }

  private get bo() {
    return ClothingSuitShowProxy.re.getClothingSuitShowBO();
  }

  override async askServer() {
    this.offers = await ClothingSuitShowProxy.re.requestHelpSuits();
    // The dialog may have been closed while the answer was on its way.
    if (this.isOpen) this.draw();
  }

  override draw() {
    if (this.ui.tab.selectedIndex) this.drawAskers();
    else this.drawFriends();
  }

  private drawFriends() {
    const { list, boxEmpty } = this.ui;
    const { otherHelpSuit } = this.bo;
    this.drawSuit(otherHelpSuit, '今天还没借到时装', otherHelpSuit ? Language.x15 : Language.x16);
    // Undefined for a friend who offers nothing.
    const offerOf = (id: number) => this.offers.find(({ suitPlayerId }) => suitPlayerId === id);
    // Offers first, then who can be asked, then what is gone.
    const rank = (id: number) => (offerOf(id)?.lent ? 2 : offerOf(id) ? 0 : 1);
    // Sorts a copy and leaves the proxy's list as it is. If A's suit is lent, B offers one and C
    // has none, the ranks 2, 0 and 1 give B, C, A; equal ranks keep their order.
    const friends = FriendProxy.re.getFriendList().toSorted((a, b) => rank(a.playerId) - rank(b.playerId));
    // Exchanged before the rows are set, or the other tab's handler would be given friends to
    // draw.
    list.renderHandler = (cell, _, friend) => cell.showFriend(friend, offerOf(friend.playerId));
    list.array = friends;
    boxEmpty.lbEmpty.text = '身边还没有好友';
    boxEmpty.lbEmptyHint.text = Language.xf76;
    boxEmpty.visible = !friends.length;
    // With friends the rows are enough; without any, the button leads to finding some.
    this.offer(friends.length ? '' : '加好友');
  }

  private drawAskers() {
    const { list, boxEmpty } = this.ui;
    const { myHelpSuit, askers } = this.bo;
    this.drawSuit(myHelpSuit, '选一套借给好友', myHelpSuit?.lent ? Language.x14 : Language.x18);
    // A suit that is already lent cannot be changed, so the button goes; an offered one can still
    // be swapped.
    this.offer(myHelpSuit?.lent ? '' : myHelpSuit ? '换一套' : '选一套');
    list.renderHandler = (cell, _, asker) => cell.showAsker(asker);
    // Askers are turned into friend objects, the kind of row the other tab puts into this list.
    list.array = askers.map(asker => friendOf(asker));
    boxEmpty.lbEmpty.text = '这会儿没人来敲门';
    boxEmpty.lbEmptyHint.text = Language.xf77;
    boxEmpty.visible = !askers.length;
  }

  private drawSuit(info: net.FashionShowSuitInfo | null | undefined, missing: string, rule: string) {
    const { imgSuit, lbSuit, lbRule } = this.ui;
    // Without a suit, or with an id the table does not know, the bust and the missing text are
    // shown.
    const suit = info && ClothingSuitRefMgr.it.getClothingSuitRefById(info.suitRefId);
    if (suit) PathUtil.getDressSuitIconPathByRef(suit, imgSuit);
    else imgSuit.skin = 'clothingSuitShow/bust';
    imgSuit.width = suit ? 90 : 52;
    lbSuit.text = suit?.name ?? missing;
    lbRule.text = rule;
  }

  /** The button beside the suit; the rule takes its place when there is none. */
  private offer(label: string) {
    const { btnSuit, lbRule } = this.ui;
    // An empty label hides the button and widens the rule from 330 to 510.
    btnSuit.visible = !!label;
    btnSuit.label = label;
    lbRule.width = label ? 330 : 510;
  }

  private help(event: ClickEvent) {
    const { tab } = this.ui;
    // The same button serves both tabs: on the first it leads to the friends, on the second it
    // opens the choice of a suit to lend.
    if (!tab.selectedIndex) return GetWayMgr.it.pushMediatorOfId(eGetWayType.Friends, undefined, event);
    // Bound by name before the push, so the tapped button is known when the dialog opens.
    BeMgr.it.bindView(ClothingSuitShowLendDialog.NAME, BeTransVO.create(event.target));
    return ViewMgr.it.push(ClothingSuitShowLendDialog);
  }
}
