import { CmdCode, net } from '@gen/net';
import { GrowFundViewUI } from '@gen/ui/growFund/GrowFundViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemRewardDialog } from '@/game/view/item/ItemRewardDialog';
import { ItemUtils, type Received } from '@/game/view/item/ItemUtils';
import { RoadMediator } from '@/game/view/road/RoadMediator';
import { isOwed, isReady, type Stop, sumRewards } from '@/game/view/road/stops';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { GrowFundInvestView } from './GrowFundInvestView';
import { GrowFundProxy } from './GrowFundProxy';
import { FUND_TITLES, GrowFundUtil } from './GrowFundUtil';
import { RPFundPath } from './growFundCtrl';
import { FOR_MONEY } from './growFundRules';

/** Smaller vessels are for smaller sums. */
const VESSEL = 2;

/** The funds, a tab for each kind and a road for each page: what is there for everybody, and what a fund adds. */
export class GrowFundView extends RoadMediator<GrowFundViewUI, { type: number } | undefined> {
  static readonly NAME = 'GrowFundView';
  static readonly fnId = eOpenRefId.growFund;

  override _atlasNames = ['road', 'recharge'];
  private readonly types = GrowFundProxy.re.getTypes();
  private type = this.types[0]!;
  private page = 0;
  /** The fund whose last reward was just taken. */
  private finished = '';

  init() {
    this.setViewComponent(new GrowFundViewUI());
    const wanted = this.getArgs()?.type ?? 0;
    if (this.types.includes(wanted)) this.type = wanted;
    this.page = this.pageToShow;
  }

  getActivityType() {
    return net.CmdEnumActivityType.GrowFundActivity;
  }

  override getActivityId() {
    return this.ids[this.page] ?? '';
  }

  private get ids() {
    return GrowFundProxy.re.getActivityIdsByType(this.type);
  }

  private get fund() {
    return GrowFundProxy.re.getTypeRefById(this.getActivityId());
  }

  protected get theme() {
    return this.fund.bg;
  }

  /** Where something waits, or else the first one that is not through. */
  private get pageToShow() {
    const roads = this.ids.map(id => GrowFundProxy.re.getStops(id));
    const due = roads.findIndex(stops => stops.some(isReady));
    const open = roads.findIndex(stops => !stops.every(isDone));
    return Math.max(due < 0 ? open : due, 0);
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.DynamicGrowFundBuyBc, CmdCode.ItemBc, NotifyName.DIALOG_CLOSE];
  }

  override handleNotification(notification: Notification) {
    if (notification.getName() !== NotifyName.DIALOG_CLOSE) this.draw();
    else if (notification.getBody() === ItemRewardDialog.NAME) this.offerNext();
  }

  override onInitUI() {
    const { ui, types } = this;
    this.fitItemsTopHeight = [ui.btnClose, ui.btnTips, ui.lblTitle];
    for (const type of types) RPMgr.setNode(ui.tab.addItem(FUND_TITLES[type] ?? ''), RPFundPath.kind(type));
    ui.tab.selectedIndex = types.indexOf(this.type);
    ui.tab.onSelect = index => {
      this.type = types[index]!;
      this.show(this.pageToShow);
    };
    ui.road.onStone = stop => this.goFor(stop);
    ui.road.onTake = stop => this.take(stop);
    ui.btnBuy.onClick(event => GrowFundUtil.growthFundBuy(this.getActivityId(), event));
    ui.btnTake.onClick(event => this.takeAll(event));
    this.drawPages();
  }

  private show(page: number) {
    this.logEvent(false, this.getActivityId());
    this.page = page;
    this.logEvent(true, this.getActivityId());
    this.drawPages();
    this.draw();
  }

  private drawPages() {
    const { tabPage } = this.ui;
    const { re } = GrowFundProxy;
    tabPage.onSelect = null;
    tabPage.labels = this.ids.map(id => re.getTypeRefById(id).name).join(',');
    tabPage.selectedIndex = this.page;
    tabPage.onSelect = page => this.show(page);
    for (const [i, item] of tabPage.items.entries()) RPMgr.setNode(item, RPFundPath.page(this.type, i + 1));
  }

  override draw() {
    const { ui, fund } = this;
    const stops = this.stops;
    const next = stops.find(({ isReached }) => !isReached);
    const isDue = stops.some(isReady);
    this.drawRoad(stops);
    ui.lblTitle.text = FUND_TITLES[fund.type] ?? '';
    ui.lblPrize.text = `共${fund.value}份`;
    ui.imgValue.skin = `recharge/vessel-${VESSEL + fund.page}`;
    ui.lblDesc.text = fund.fundDesc;
    ui.lblGoal.text = next ? `下一份：${this.taskOf(next).desc}` : '全部走到了';
    ui.btnBuy.visible = !GrowFundProxy.re.isBought(this.getActivityId());
    ui.btnBuy.label = GrowFundUtil.genGrowthFundBtnName(fund);
    ui.btnTake.skin = isDue ? 'btn-yellow' : 'btn-grey';
    RPMgr.setIcon(isDue, ui.btnTake);
    this.placeButtons(ui.btnBuy, ui.btnTake);
  }

  private get stops() {
    return GrowFundProxy.re.getStops(this.getActivityId());
  }

  private taskOf({ refId }: Stop) {
    return GrowFundProxy.re.getTaskRefs(this.getActivityId()).find(task => task.refId === refId)!;
  }

  /** A stone says what is to be done, and leads there. */
  private goFor(stop: Stop) {
    const { desc, targetLocation } = this.taskOf(stop);
    if (isOwed(stop) && !isReady(stop)) return UIHelper.showTips(Language.p436);
    UIHelper.showTips(desc);
    if (!stop.isReached) GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number(targetLocation));
  }

  private async take(stop: Stop) {
    const activityId = this.getActivityId();
    if (!isReady(stop)) {
      return ViewMgr.it.push(GrowFundInvestView, [activityId, () => GrowFundUtil.growthFundBuy(activityId)]);
    }
    this.celebrate((await GrowFundProxy.re.sendDynamicGrowFundReward(activityId, stop.refId)).reward);
  }

  private async takeAll({ target }: ClickEvent) {
    if (!this.stops.some(isReady)) return UIHelper.showTips(Language.zz116);
    BeMgr.it.bindCode(target, CmdCode.DynamicGrowFundOnceReward);
    const { reward } = await GrowFundProxy.re.sendDynamicGrowFundOnceReward(this.getActivityId(), this.fund.refId);
    this.celebrate(reward);
  }

  /** Who has not bought the fund sees what it would have brought besides. */
  private celebrate(reward: readonly Received[]) {
    const { fund, stops } = this;
    const activityId = this.getActivityId();
    const items = ItemUtils.server2itemList(reward);
    const owed = sumRewards(stops.filter(isOwed).map(({ paid }) => paid!.reward));
    this.finished = stops.every(isDone) ? activityId : '';
    if (!owed.length) return UIHelper.showRewardView(items);
    UIHelper.showExtraRewardView(
      items,
      Language.t49,
      owed,
      () => GrowFundUtil.growthFundBuy(activityId),
      GrowFundUtil.genGrowthFundBtnName(fund),
      fund.priceType === FOR_MONEY,
      GrowFundUtil.genLabVipExp(fund),
    );
  }

  /** A fund that is through leads on to the next one of its kind. */
  private offerNext() {
    const { finished, page, type } = this;
    this.finished = '';
    if (!finished || finished !== this.getActivityId() || page + 1 >= this.ids.length) return;
    const text = StringUtil.format(Language.w227, FUND_TITLES[type], page + 1, page + 2);
    UIHelper.showConfirmView(text, () => this.show(page + 1));
  }
}

const isDone = ({ free, paid }: Stop) => [free, paid].every(prize => !prize || prize.state === net.TaskState.Finished);
