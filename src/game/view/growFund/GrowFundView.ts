/*
 * Shows one fund at a time, chosen by a kind and a position among that kind's open activities.
 * Activity id, fund and rows are all derived from these two, so changing either through show and
 * then drawing is enough to move the view. Server messages, tab taps and the closing of the reward
 * dialog lead back to show or draw. Taking goals goes through the proxy and ends in celebrate,
 * which tells buyers what they got and others also what they missed.
 */
import { CmdCode, net } from '@gen/net';
import { GrowFundViewUI } from '@gen/ui/welfare/GrowFundViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemRewardDialog } from '@/game/view/item/ItemRewardDialog';
import { ItemUtils, type Received } from '@/game/view/item/ItemUtils';
import { RoadMediator } from '@/game/view/road/RoadMediator';
import { isOwed, sumRewards } from '@/game/view/road/stops';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { GrowFundInvestView } from './GrowFundInvestView';
import { GrowFundProxy } from './GrowFundProxy';
import { FundState, type GrowFundRow } from './GrowFundRow';
import { FUND_TITLES, GrowFundUtil } from './GrowFundUtil';
import { RPFundPath } from './growFundCtrl';
import { FOR_MONEY } from './growFundRules';

/** Smaller vessels are for smaller sums. */
const VESSEL = 2;

/** The funds, a tab for each kind and a road for each page: what is there for everybody, and what a fund adds. */
export class GrowFundView extends RoadMediator<GrowFundViewUI, { type: number } | undefined> {
  static readonly NAME = 'GrowFundView';
  static readonly fnId = eOpenRefId.growFund;

  override _atlasNames = ['road', 'recharge', 'growFund'];
  private readonly types = GrowFundProxy.re.getTypes();
  /**
   * Needs at least one kind, since the view has no empty state for it.
   */
  private type = this.types[0]!;
  private page = 0;
  /** The fund whose goals were brought into sight. */
  private sought = '';

  init() {
    this.setViewComponent(new GrowFundViewUI());
    const wanted = this.getArgs()?.type ?? 0;
    // A kind that is not on offer is ignored, and the first one stays chosen.
    if (this.types.includes(wanted)) this.type = wanted;
    this.page = this.lastPage;
  }

  getActivityType() {
    return net.CmdEnumActivityType.GrowFundActivity;
  }

  override getActivityId() {
    // The page held here is a position in ids, from 0, unlike the page number in the table. With
    // no ids the position is -1 and the id is empty.
    return this.ids[this.page] ?? '';
  }

  private get ids() {
    return GrowFundProxy.re.getActivityIdsByType(this.type);
  }

  private get lastPage() {
    return this.ids.length - 1;
  }

  private get fund() {
    return GrowFundProxy.re.getTypeRefById(this.getActivityId());
  }

  private get rows() {
    // The record is keyed by the table's page number, so the fund's own page is used and not the
    // position.
    return GrowFundUtil.getPageListData(this.type)[this.fund.page]!;
  }

  protected get theme() {
    return this.fund.bg;
  }

  override listNotificationInterests() {
    return [
      CmdCode.PlayerDynamicInfoChangeBc,
      CmdCode.DynamicGrowFundBuy,
      CmdCode.DynamicGrowFundBuyBc,
      CmdCode.DynamicGrowFundProgressUpdateBc,
      NotifyName.DIALOG_CLOSE,
    ];
  }

  override handleNotification(notification: Notification) {
    switch (notification.getName()) {
      case CmdCode.DynamicGrowFundBuy:
      case CmdCode.DynamicGrowFundBuyBc:
        // More waits there now than a moment ago.
        this.sought = '';
        // Clearing sought first lets seek scroll again, though the activity is still the same.
        return this.show();
      case CmdCode.DynamicGrowFundProgressUpdateBc:
        return this.show();
      case NotifyName.DIALOG_CLOSE:
        return notification.getBody() === ItemRewardDialog.NAME && this.offerNext();
      default:
        // Other player changes only redraw, so the chosen page stays, whereas show without
        // arguments goes to the last one.
        this.draw();
    }
  }

  override onInitUI() {
    const { ui, types } = this;
    ui.viewRes.dataSource = eCURRENCY_INITIAL_TYPE.DIAMONDS;
    for (const type of types) {
      const item = ui.tab.addItem(FUND_TITLES[type] ?? '');
      item.name = `fund${type}`;
      RPMgr.setNode(item, RPFundPath.kind(type));
    }
    ui.tab.selectedIndex = types.indexOf(this.type);
    ui.tab.onSelect = index => this.show(types[index]!);
    // Looked up at the moment of the tap, so the row carries the current state and not that of the
    // last drawing.
    ui.road.onStone = ui.road.onTake = ({ refId }) => this.go(this.rows.find(row => row.getRefId() === refId)!);
    ui.btnBuy.onClick(event => GrowFundUtil.growthFundBuy(this.getActivityId(), event));
    ui.btnTake.onClick(event => this.takeAll(event));
  }

  override finalClose() {
    this.sendNotification(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  private show(type = this.type, page?: number) {
    // Must be read before type and page change, because the id is derived from both.
    const left = this.getActivityId();
    this.type = type;
    this.page = page ?? this.lastPage;
    const entered = this.getActivityId();
    // Showing the same fund again is a mere redraw and is not logged as leaving and entering.
    if (entered !== left) {
      this.logEvent(false, left);
      this.logEvent(true, entered);
    }
    this.draw();
  }

  override draw() {
    const { ui, fund, rows } = this;
    // The first goal not yet reached; undefined once all are reached, which the label below words
    // differently.
    const next = rows.find(({ stop }) => !stop.isReached);
    const isDue = rows.some(row => row.state() === FundState.ready);
    const { buy } = GrowFundProxy.re.getFundInfo(this.getActivityId());
    this.drawRoad(rows.map(({ stop }) => stop));
    // Comes after drawRoad, since it scrolls to a position among the stops just handed over.
    this.seek();
    this.drawPages();
    ui.lblTitle.text = FUND_TITLES[fund.type] ?? '';
    ui.lblPrize.text = `共值${fund.value}钻石`;
    ui.imgTitle.skin = `single/growFund/${fund.imgTitle}.png`;
    // Page 1 gives vessel-3, page 2 gives vessel-4.
    ui.imgValue.skin = `recharge/vessel-${VESSEL + fund.page}`;
    ui.lblGoal.text = next ? `下一份：${next.getLvDesc()}` : '全部走到了';
    ui.lblVip.text = buy ? '' : GrowFundUtil.genLabVipExp(fund);
    ui.btnBuy.disabled = buy;
    ui.btnBuy.label = buy ? Language.p294 : GrowFundUtil.genGrowthFundBtnName(fund);
    ui.btnTake.skin = isDue ? 'btn-yellow' : 'btn-grey';
    RPMgr.setIcon(isDue, ui.btnTake);
  }

  /** The only page of a kind says what it is about, several have a button each. */
  private drawPages() {
    const { tabPage, lblDesc } = this.ui;
    const { re } = GrowFundProxy;
    const { ids } = this;
    const isAlone = re.getFundInfos(this.type).length === 1;
    const labels = isAlone ? '' : ids.map(id => re.getTypeRefById(id).name).join(',');
    lblDesc.text = isAlone ? this.fund.fundDesc : '';
    // Silent while labels and index are set: show draws, and drawing comes back here, so a
    // selection reported by these assignments would start the round again.
    tabPage.onSelect = null;
    if (tabPage.labels !== labels) tabPage.labels = labels;
    tabPage.selectedIndex = this.page;
    tabPage.onSelect = page => this.show(this.type, page);
    for (const [i, item] of tabPage.items.entries())
      RPMgr.setNode(item, RPFundPath.page(this.type, re.getTypeRefById(ids[i]!).page));
  }

  /** Whoever comes to a fund sees first what waits there, or what he would have with it. */
  private seek() {
    const activityId = this.getActivityId();
    // Scrolls once per fund, so that later redraws leave the road where the player has moved it.
    if (this.sought === activityId) return;
    this.sought = activityId;
    const states = this.rows.map(row => row.state());
    // Ready goals win over owed ones wherever they stand: for owed, taken, ready the result is 2.
    // Without a ready goal the first owed one is sought, and with neither the road stays put.
    const first = [FundState.ready, FundState.owed].map(state => states.indexOf(state)).find(index => index >= 0);
    if (first !== undefined) this.ui.road.goTo(first);
  }

  /** A tap on a goal takes what is there, or leads to where it is reached. */
  private async go(row: GrowFundRow) {
    // Held apart from the view's state, so the purchase offered in the dialog concerns this row's
    // fund even if another page is shown by then.
    const activityId = row.getActivityId();
    const { targetLocation } = row.getTaskRef();
    switch (row.state()) {
      case FundState.ready:
        return this.celebrate(await GrowFundProxy.re.sendDynamicGrowFundReward(activityId, row.getRefId()));
      case FundState.owed:
        return ViewMgr.it.push(GrowFundInvestView, [activityId, () => GrowFundUtil.growthFundBuy(activityId)]);
      case FundState.taken:
        return UIHelper.showTips(row.getLvDesc());
      default:
        if (row.notBuyAndFinish()) return UIHelper.showTips(Language.p436);
        // An empty jump id means that there is no place to go to, so the recharge view opens
        // instead.
        if (!targetLocation) return UIHelper.showRechargeDiamondView();
        UIHelper.showTips(row.getLvDesc());
        return GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number(targetLocation));
    }
  }

  private async takeAll({ target }: ClickEvent) {
    // Checked before the button is bound, so that no request leaves when nothing is ready.
    if (!this.rows.some(row => row.state() === FundState.ready)) return UIHelper.showTips(Language.zz116);
    BeMgr.it.bindCode(target, CmdCode.DynamicGrowFundOnceReward);
    this.celebrate(await GrowFundProxy.re.sendDynamicGrowFundOnceReward(this.getActivityId(), this.fund.refId));
  }

  /** Who has not bought the fund sees what it would have brought besides. */
  private celebrate({ reward }: { reward: Received[] }) {
    const items = ItemUtils.server2itemList(reward);
    const { fund } = this;
    // Fixed now for the buy button of the dialog, which may be pressed after the page has changed.
    const activityId = this.getActivityId();
    if (GrowFundProxy.re.getFundInfo(activityId).buy) return UIHelper.showRewardView(items);
    // Only the paid part of owed goals is added up; what everybody gets is already among the
    // items.
    const owed = this.rows.filter(({ stop }) => isOwed(stop)).map(({ stop }) => stop.paid!.reward);
    UIHelper.showExtraRewardView(
      items,
      Language.t49,
      sumRewards(owed),
      () => GrowFundUtil.growthFundBuy(activityId),
      GrowFundUtil.genGrowthFundBtnName(fund),
      fund.priceType === FOR_MONEY,
      GrowFundUtil.genLabVipExp(fund),
    );
  }

  /** A fund that is through has opened the next one of its kind. */
  private offerNext() {
    const { page } = this.fund;
    // On position 0 with two open funds the last position is 1, so the second is offered. On the
    // last one there is nothing to offer.
    if (this.page >= this.lastPage) return;
    const text = StringUtil.format(Language.w227, FUND_TITLES[this.type] ?? '', page, page + 1);
    // Without arguments show goes to the last page, where the newly opened fund stands.
    UIHelper.showConfirmView(text, () => this.show());
  }
}
