/*
 * Runs the window of the treasure island: it paints the proxy's state and starts draws and
 * purchases. Notifications all lead to `redraw`, which holds back while a draw is running. A click
 * on a draw button goes through `search` with a fresh `stage`, whose `play` lets the board run and
 * then tells the tale of the find. The news box is shared by the finds of others, the tale, the
 * greeting and the farewell, and each new text replaces the one before.
 */
import { CmdCode, net } from '@gen/net';
import { TreasureViewUI } from '@gen/ui/treasure/TreasureViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { CommonBuyConfirmDialog2 } from '@/game/view/common/CommonBuyConfirmDialog2';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DrawPoolDialog } from '@/game/view/draw/DrawPoolDialog';
import { DrawProxy } from '@/game/view/draw/DrawProxy';
import { askToDraw, costOf, drawOn, type Stage } from '@/game/view/draw/drawOn';
import { ownPrize } from '@/game/view/draw/ownPrize';
import { ActivityTokensDialog } from '@/game/view/dynamicActivity/ActivityTokensDialog';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { type ClickEvent, Tween } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { DynamicTreasureProxy } from './DynamicTreasureProxy';
import { dynamicTreasureCtrl } from './dynamicTreasureCtrl';

const { FreeSummon, OnceSummon, TenSummon } = net.WishTreeCostType;
const NEWS_MS = 3000;
const NEWS_Y = 10;
const RISE = 26;
const RISE_MS = 240;
const FAREWELL = '岛要沉下去歇着了，铲子已经洗干净';
/** Where gifts lie on the bar, as shares of it. */
const FIRST_GIFT = 0.165;
const GIFT_STEP = 0.256;

/** The treasure island: who draws runs around it until he finds something. */
export class DynamicTreasureView extends BaseSubMediator<TreasureViewUI> {
  static readonly NAME = 'DynamicTreasureView';
  static readonly fnId = eOpenRefId.DynamicTreasure;

  /**
   * Index of the last news told; -1 makes the first one 0.
   */
  private told = -1;

  init() {
    this._atlasNames = ['treasure'];
    // This reads the pool, so the activity must be there before the window is set up.
    this._pictures = DynamicTreasureProxy.re.pool.prizes.map(({ reward }) => ownPrize(reward).getItemIcon());
    this.setViewComponent(new TreasureViewUI());
  }

  override listNotificationInterests() {
    const { DrawBc, ItemBc, PlayerDynamicInfoChangeBc, TreasureInfo, TreasureAnimateButton, TreasureShowBc } = CmdCode;
    return [DrawBc, ItemBc, PlayerDynamicInfoChangeBc, TreasureInfo, TreasureAnimateButton, TreasureShowBc];
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = DynamicTreasureProxy;
    ui.viewRes.dataSource = DynamicTreasureProxy.itemId;
    ui.btnTen.label = Language.lo3;
    bindView(ui.btnPool, DrawPoolDialog, () => re.pool);
    bindView(ui.btnTask, ActivityTokensDialog, () => re.sources);
    UIHelper.bindClick(ui.btnBuy, event => this.buy(event));
    // Whether it is free is asked at the click, as that changes while the window is open.
    UIHelper.bindClick(ui.btnOnce, event => this.search(re.isFree() ? FreeSummon : OnceSummon, event));
    UIHelper.bindClick(ui.btnTen, event => this.search(TenSummon, event));
    RPMgr.setNode(ui.btnOnce, dynamicTreasureCtrl.path);
    ui.checkPlay.onChange = () => {
      // The tip comes at once, but `stage` follows the new setting only after the reply.
      re.sendAnimate(ui.checkPlay.selected);
      if (!ui.checkPlay.selected) UIHelper.showTips('不看铲子了，直接看结果');
    };
    ui.timer.loop(NEWS_MS, this.tell);
    if (re.isFree()) this.say('石头', '铲子借好了，头一铲不要钱');
    else ui.boxNews.visible = false;
    re.sendEnter();
  }

  override askServer() {
    DynamicTreasureProxy.re.sendInfo();
  }

  override onClose() {
    // Once the activity is gone there is nothing to leave, so no request is sent.
    if (DynamicTreasureProxy.re.isShown) DynamicTreasureProxy.re.sendExit();
  }

  /** What others have found, one after another, while somebody looks. */
  private readonly tell = () => {
    const { showInfo } = DynamicTreasureProxy.re;
    // Nothing is told while the list is empty or another window lies on top; the turn is not used
    // up.
    if (!showInfo.length || ViewMgr.it.views.at(-1) !== this.container) return;
    // The remainder starts the list over: with three finds, 2 is followed by 0.
    this.told = (this.told + 1) % showInfo.length;
    const { playerName, reward } = showInfo[this.told]!;
    const [item] = ItemUtils.server2itemList([reward!]);
    this.say(playerName, `从土里拎出了${item!.itemName}×${item!.count}，抖了抖`);
  };

  private say(who: string, text: string) {
    const { boxNews, lbWho, lbFound } = this.ui;
    lbWho.text = who;
    lbFound.text = text;
    // It starts 26 lower and unseen, then rises into place, so each text is noticed as new.
    Object.assign(boxNews, { y: NEWS_Y + RISE, alpha: 0, visible: true });
    Tween.to(boxNews, { y: NEWS_Y, alpha: 1 }, RISE_MS);
  }

  /**
   * The window may close while the board plays, hence the second check of `isOpen`. After several
   * draws only the first one's tale is told, the one at whose field the seeker stops.
   */
  private async play(drawn: readonly net.CmdDrawn[]) {
    if (this.isOpen) await this.ui.board.play(drawn);
    const { place, tale } = DynamicTreasureProxy.re.pool.prizes.find(({ refId }) => refId === drawn[0]!.refId)!;
    if (this.isOpen) this.say(place, tale);
  }

  override handleNotification() {
    this.redraw();
  }

  override redraw() {
    // Painting during a draw would show the new counts before the board has shown the find.
    if (!DrawProxy.re.isDrawing) this.draw();
  }

  override draw() {
    const { ui } = this;
    const { re } = DynamicTreasureProxy;
    // This must stay first: the lines below read `info`, which needs the activity.
    if (!re.isShown) return;
    const { pool, countDaily, dailyRewards, indexInfo, isGoing } = re;
    const { activityName, endTime, awardEndTime } = re.info;
    ui.lbTime.setData(isGoing ? endTime : awardEndTime, `${activityName}　${isGoing ? '还剩' : '领奖还剩'}{0}`);
    // A field the server has not listed counts as holding its prize once.
    const countOf = (refId: number) => indexInfo.find(({ index }) => index === refId)?.count ?? 1;
    ui.board.show(pool.prizes.map(prize => ({ ...prize, count: countOf(prize.refId) })));
    ui.lbDaily.text = `${countDaily} 次`;
    ui.listDaily.array = dailyRewards;
    // Passed as plain numbers; the goals must rise from row to row for `wayTo` to find the next
    // one.
    ui.barDaily.value = wayTo(
      countDaily,
      dailyRewards.map(({ ref }) => ref.targetValue),
    );
    ui.checkPlay.selected = re.animateOpen;
    const isFree = re.isFree();
    // Grey once the digging is over, green for a free draw, blue for a paid one.
    ui.btnOnce.skin = !isGoing ? 'btn-grey' : isFree ? 'btn-green' : 'btn-blue';
    ui.btnOnce.label = Language.lo2;
    ui.btnTen.skin = isGoing ? 'btn-yellow' : 'btn-grey';
    ui.costOnce.visible = isGoing && !isFree;
    ui.costTen.visible = isGoing;
    // The label moves up by 16 to make room whenever a cost is shown.
    ui.btnOnce.labelY = ui.costOnce.visible ? -20 : -4;
    ui.btnTen.labelY = isGoing ? -20 : -4;
    ui.costOnce.setData(costOf({ pool }, OnceSummon));
    ui.costTen.setData(costOf({ pool }, TenSummon));
    const freeTime = DrawProxy.re.getFreeTime(pool);
    // What would be free after the end is not promised.
    if (isFree || !isGoing || freeTime >= endTime) ui.lbFree.text = StringUtil.format(Language.lo4, isFree ? 1 : 0);
    else ui.lbFree.setData(freeTime, `{0}${Language.lo5}`, () => this.draw());
    if (!isGoing) {
      ui.lbSure.text = '寻宝结束了，没领的记得领';
      // `draw` runs on many notifications; without this check the farewell would rise again each
      // time.
      if (ui.lbFound.text !== FAREWELL) this.say('石头', FAREWELL);
      return;
    }
    const left = DrawProxy.re.getDrawsToSure(pool);
    // At 1 or less the coming draw is the sure one, so the number is left out.
    ui.lbSure.text = left > 1 ? `再寻${left}次，必得${pool.sure!.name}` : `下一次必得${pool.sure!.name}`;
  }

  /**
   * Built anew for each draw, so pool and animation setting are those of the click. Without `play`
   * the board does not run.
   */
  private get stage(): Stage {
    const { re } = DynamicTreasureProxy;
    return {
      pool: re.pool,
      code: CmdCode.Treasure,
      send: costType => re.sendTreasure(costType as number),
      play: re.animateOpen ? drawn => this.play(drawn) : undefined,
    };
  }

  private search(costType: net.WishTreeCostType, event: ClickEvent) {
    if (!DynamicTreasureProxy.re.isGoing) return UIHelper.showTips(Language.p181);
    // A free draw costs nothing and starts directly; the others go through `askToDraw`.
    if (costType === FreeSummon) return drawOn(this.stage, costType, event);
    askToDraw(this.stage, costType, event);
  }

  private buy({ target }: ClickEvent) {
    const { re } = DynamicTreasureProxy;
    const { price } = re.config;
    // The refusals go from the general to the particular: digging over, no purchases left today,
    // too little to pay with.
    if (!re.isGoing) return UIHelper.showTips(Language.p181);
    const left = DrawProxy.re.getTicketsLeft(re.pool);
    if (!left) return UIHelper.showTips('今天用钻石补的够多了');
    if (!ItemUtils.checkAndShowConsumeEnough(price)) return;
    const [cost] = ItemUtils.design2itemList(price);
    const buy = async (count: number) => {
      BeMgr.it.bindCode(target, CmdCode.TreasureBuy);
      await re.sendBuy(count);
    };
    // The smaller of what the bag can pay and what today allows: 250 owned at a price of 60 with
    // 10 left gives 4.
    const most = Math.min(Math.floor(cost!.getBagCount() / cost!.count), left);
    BeMgr.it.bindView(CommonBuyConfirmDialog2.NAME, BeTransVO.create(target));
    ViewMgr.it.push(CommonBuyConfirmDialog2, [new ItemVO(DynamicTreasureProxy.itemId, 1), cost!, buy, null, most]);
  }
}

/** How far the bar reaches, below which the gifts lie equal steps apart. */
function wayTo(count: number, goals: readonly number[]) {
  // With goals of 10, 30 and 60, a count of 5 gives 0.0825, half the way to the first gift. A
  // count of 10 gives 0.165, exactly on it, and 20 gives 0.165 + 0.5 × 0.256 = 0.293. From 60 on,
  // or without any goals, the bar is full.
  const next = goals.findIndex(goal => goal > count);
  if (next < 0) return 1;
  const from = goals[next - 1] ?? 0;
  const way = next + (count - from) / (goals[next]! - from);
  return next ? FIRST_GIFT + (way - 1) * GIFT_STEP : way * FIRST_GIFT;
}
