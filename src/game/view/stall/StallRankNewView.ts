/*
 * Shows the rankings of stall earnings, for the markets of the city or for that of all towns. The
 * upper tabs choose the market and the lower ones a list within it; both lead to a rank type,
 * which is requested from KFStallProxy and drawn from what it holds. The arguments decide which
 * list is open at first. The answer comes as a notification, and then the window can draw the
 * rows.
 */
import { CmdCode, net } from '@gen/net';
import { StallRankNewViewUI } from '@gen/ui/stall/StallRankNewViewUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { AccountManager } from '@/login/AccountManager';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { KFStallProxy } from './KFStallProxy';

const { stallRank, stallGuildRank, stallLastRank, stallGuildLastRank } = net.CmdRankType;
const Kf = net.CmdKfRankType;

/** The lists of the city's markets, and of that of all towns. */
const LISTS = [
  [stallRank, stallGuildRank, stallLastRank, stallGuildLastRank],
  [Kf.kfStallRank, Kf.kfStallGuildRank, Kf.kfStallLastRank, Kf.kfStallGuildLastRank, Kf.kfStallServerRank],
] as const;
/**
 * The order must be that of each row in `LISTS`. The city has four lists and uses the first four
 * names; all towns have a fifth.
 */
const NAMES = ['本周个人', '本周商会', '上周个人', '上周商会', '各城'];

interface Choice {
  /** Of a market: 1 for that of all towns. */
  index: number;
  rankType: number;
}

/** Who earns most with stalls. */
export class StallRankNewView extends BaseMediator<StallRankNewViewUI, Choice> {
  static readonly NAME = 'StallRankNewView';
  private type = 0;

  init() {
    this.toDialog();
    this.setViewComponent(new StallRankNewViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.KfStallRankInfo];
  }

  override onInitUI() {
    const { ui } = this;
    const { index, rankType } = this.getArgs();
    // The rank type alone tells the market, as each type stands in one of the two rows.
    const market = LISTS.findIndex(list => (list as readonly number[]).includes(rankType));
    ui.boxEmpty.lbEmpty.text = '榜上还空着';
    ui.boxEmpty.lbEmptyHint.text = '摆摊赚到的、抢到的都算数';
    ui.tabMarket.labels = `${Language.c105},${Language.c106}`;
    ui.tabMarket.canSelect = at => {
      const isOpen = !at || OpenMgr.it.checkOpenId(eOpenRefId.kfStall);
      if (!isOpen) UIHelper.showTips('南唐商圈还没到开的时候');
      return isOpen;
    };
    // Either argument can lead to the market of all towns: `kfStallRank` with index 0 gives max(1,
    // 0) = 1. The handlers are set afterwards, and `showLists` at the end draws the first list.
    ui.tabMarket.selectedIndex = Math.max(market, index > 0 ? 1 : 0);
    ui.tabMarket.onSelect = () => this.showLists(0);
    // The market is read at the click, because the same tab position means another type in each
    // market.
    ui.tabList.onSelect = at => this.show(LISTS[ui.tabMarket.selectedIndex]![at]!);
    ui.list.renderHandler = (cell, _, row) => cell.setData(row, this.town);
    // Rows without a `playerId` don't react to a click.
    ui.list.onSelect = (_, { playerId, serverId }) => playerId && FriendUtil.showPlayerDetail(playerId, serverId);
    this.showLists((LISTS[ui.tabMarket.selectedIndex] as readonly number[]).indexOf(rankType));
  }

  private get town() {
    return this.ui.tabMarket.selectedIndex ? undefined : '';
  }

  private showLists(at: number) {
    const { tabList, tabMarket } = this.ui;
    const lists = LISTS[tabMarket.selectedIndex]!;
    tabList.labels = NAMES.slice(0, lists.length).join(',');
    tabList.selectedIndex = at;
    this.show(lists[at]!);
  }

  private show(type: number) {
    // Setting the tab in `showLists` may already have come here through `onSelect`; the second
    // call with the same type then ends without another request.
    if (this.type === type) return;
    this.type = type;
    this.ui.list.scrollPosition = 0;
    KFStallProxy.re.sendKFStallRankInfo(type);
    // Draws at once with what is already known of this type, so the rows of the list before don't
    // stay until the answer comes.
    this.draw();
  }

  override draw() {
    const { list, boxEmpty, mine } = this.ui;
    const rank = KFStallProxy.re.getRank(this.type);
    list.array = rank?.rows ?? [];
    // The empty box waits for an answer: an unknown ranking isn't yet an empty one.
    boxEmpty.visible = !!rank && !rank.rows.length;
    const { playerId, nickname: playerName, playerPersonality } = GlobalData.player;
    const serverId = AccountManager.ins().getLoginServer()?.id ?? 1;
    const self = { rank: 0, score: 0, serverId, playerId, playerName, guildName: '', playerPersonality };
    mine.visible = !!rank;
    // A player who isn't ranked still sees himself, with rank 0 and score 0. Fields that `self`
    // doesn't name keep what a new row has.
    mine.setData(rank?.mine ?? Object.assign(new net.CmdKfStallRankRow(), self), this.town);
  }
}
