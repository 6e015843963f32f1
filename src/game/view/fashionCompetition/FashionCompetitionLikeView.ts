/*
 * Lists the entries of other players to be liked, with a tab of its own for friends. Choosing a
 * tab or pressing refresh asks the proxy, which keeps the reply in its entries; the notification
 * then fills the list from there, so ask() itself draws no entries. New entries scroll the list
 * back to the top, while a like or a change of items refills it where it stands.
 */
import { CmdCode } from '@gen/net';
import { FashionCompetitionLikeViewUI } from '@gen/ui/fashionCompetition/FashionCompetitionLikeViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { VipProxy } from '@/game/view/vip/VipProxy';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FashionCompetitionProxy } from './FashionCompetitionProxy';
import { RPFashionPath } from './fashionCompetitionCtrl';

const { FASHION_COMPETITION_LIKE_COUNT } = eCURRENCY_INITIAL_TYPE;
const FRIENDS = 1;

/** Outfits of others, to be liked. */
export class FashionCompetitionLikeView extends BaseMediator<FashionCompetitionLikeViewUI> {
  static readonly NAME = 'FashionCompetitionLikeView';
  static readonly fnId = eOpenRefId.FashionCompetition;

  init() {
    this.setViewComponent(new FashionCompetitionLikeViewUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.FashionCompetitionEntries,
      CmdCode.FashionCompetitionLike,
      CmdCode.VipModuleChallengeCountList,
      CmdCode.ItemBc,
    ];
  }

  override handleNotification(notification: Notification) {
    if (notification.getName() === CmdCode.FashionCompetitionEntries) this.ui.list.scrollPosition = 0;
    this.fill();
  }

  override onInitUI() {
    const { ui } = this;
    ui.viewCount.dataSource = FASHION_COMPETITION_LIKE_COUNT;
    ui.boxEmpty.lbEmpty.text = Language.fc11;
    RPMgr.setNode(ui.tab.items[FRIENDS]!, RPFashionPath.friend);
    ui.btnRefresh.onClick(() => this.ask());
    // The handler is attached first so that setting the index below asks for the first entries;
    // nothing else in this class does so on opening.
    ui.tab.onSelect = () => this.ask();
    ui.tab.selectedIndex = 0;
  }

  private get isFriends() {
    return this.ui.tab.selectedIndex === FRIENDS;
  }

  private async ask() {
    this.ui.btnRefresh.visible = !this.isFriends;
    await FashionCompetitionProxy.re.sendEntries(this.isFriends);
  }

  private fill() {
    const { list, lbRestore, boxEmpty } = this.ui;
    const { entries } = FashionCompetitionProxy.re;
    const next = VipProxy.re.getNextRestoreTime(FASHION_COMPETITION_LIKE_COUNT);
    // A next of 0 means that nothing is waiting to be restored: the label then gets no time to
    // count to and is hidden by the line below.
    if (next) lbRestore.setData(next, `${Language.fc07}{0}`);
    lbRestore.visible = next > 0;
    boxEmpty.visible = !entries.length;
    boxEmpty.lbEmptyHint.text = this.isFriends ? '好友还没有人参赛，去喊一声？' : '赛季刚开始，选手还在挑衣服';
    list.array = entries;
  }
}
