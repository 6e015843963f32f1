/*
 * Shows the pagoda and hangs sachets, by tap or by itself. A tap goes through ask and a timer tick
 * through hangByItself; both end in hang, which lets drawOn send the request and play the flight,
 * then redraws and takes the reward if a floor was lit. isHanging ties this together: while it is
 * set, draw does nothing and the timer starts no further sachet. What the server knows is read
 * from GlazedPagodaProxy, and the view keeps just the last finds and its prize nodes.
 */
import { CmdCode, net } from '@gen/net';
import { GlazedPagodaViewUI } from '@gen/ui/glazedPagoda/GlazedPagodaViewUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { GameUtil } from '@/game/view/common/GameUtil';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DrawPoolDialog } from '@/game/view/draw/DrawPoolDialog';
import { askToDraw, costOf, drawOn, type Stage } from '@/game/view/draw/drawOn';
import { ownPrize } from '@/game/view/draw/ownPrize';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { GIFTS_PAGE } from '@/game/view/dynamicActivity/ActivityTokensDialog';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { GlazedPagodaProxy } from './GlazedPagodaProxy';
import { GlazedPagodaTaskView } from './GlazedPagodaTaskView';
import { PagodaPrize } from './item/PagodaPrize';
import type { PagodaCostRef } from './pagodaRules';

const { OnceSummon, TenSummon } = net.WishTreeCostType;
/** So often it is looked whether the next one can go: its flight sets the pace. */
const AUTO_MS = 150;

/** A pagoda by a lake, which lights up floor by floor for who hangs sachets at its eaves. */
export class GlazedPagodaView extends BaseActivityMediator<GlazedPagodaViewUI> {
  static readonly NAME = 'GlazedPagodaView';
  static readonly fnId = eOpenRefId.GlazedPagoda;

  /** While sachets fly, the picture is behind what the server knows. */
  private isHanging = false;
  /** What the last ones have brought. */
  private found: ItemVO[] = [];
  /**
   * In the order of the proxy's prizes; draw pairs the two by index.
   */
  private readonly prizes: PagodaPrize[] = [];

  init() {
    this._atlasNames = ['glazedPagoda'];
    this.setViewComponent(new GlazedPagodaViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.GlazedPagoda;
  }

  override listNotificationInterests() {
    // Both change what is drawn: the first the floor and its sachets, the second how many are in
    // the bag.
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = GlazedPagodaProxy;
    const info = this.activity!;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.lbTitle.text = info.activityName;
    ui.lbTime.show(info);
    ui.viewRes.dataSource = GlazedPagodaProxy.itemId;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.GlazedPagoda;
    // The nodes are made once here, and draw fills them again with fresh goals.
    this.prizes.push(...re.prizes.map((_, i) => ui.boxPrizes.addChild(new PagodaPrize(i))));
    // The figure at the pagoda wears the prize of the highest floor.
    const top = re.getRef(GlazedPagodaProxy.glazedPagodaFloorRef).at(-1)!;
    DressHelper.putModelWithSuit(ui.boxHost, ownPrize(top.reward).itemRefId);
    // The sources are given as a function, so they are read when the dialog opens and not now.
    for (const node of [ui.btnTask, ui.btnMore]) bindView(node, GlazedPagodaTaskView, () => re.sources());
    bindView(ui.btnGift, GlazedPagodaTaskView, () => re.sources(GIFTS_PAGE));
    bindView(ui.btnOdds, DrawPoolDialog, () => re.pool);
    RPMgr.setNode(ui.btnTask, activityBadge(info, GlazedPagodaProxy.glazedPagodaTaskRef));
    RPMgr.setNode(ui.btnGift, activityBadge(info, GlazedPagodaProxy.glazedPagodaGiftRef));
    UIHelper.bindClick(ui.btnOne, event => this.ask(OnceSummon, event));
    UIHelper.bindClick(ui.btnAll, event => this.ask(TenSummon, event));
    ui.checkAuto.onChange = () => {
      // Saved with each change, so the choice also holds on the next visit.
      re.saveAuto(ui.checkAuto.selected);
      UIHelper.showTips(ui.checkAuto.selected ? '你坐着。香囊自己爬，它不喘' : `停在${re.state.floor}层，风景正好`);
    };
    ui.timer.loop(AUTO_MS, this.hangByItself);
    re.loadAuto().then(isAuto => {
      // The answer may come after the view has been shut, when its nodes must be left alone.
      if (!this.isShut) ui.checkAuto.selected = isAuto;
    });
  }

  override draw() {
    // The server's news can arrive while the sachets are in the air. Drawing then would show them
    // hung before they land; hang draws once the flight is over.
    if (this.isHanging) return;
    const { ui } = this;
    const { re } = GlazedPagodaProxy;
    const { floor, state } = re;
    // Floors count from 1 and the tower from 0. With all floors lit there is no count, and 1 takes
    // its place.
    ui.tower.show(state.floor - 1, state.hung, floor?.count ?? 1);
    for (const [i, goal] of re.prizes.entries()) this.prizes[i]!.show(goal, () => this.take(goal.ref.refId));
    // Sachets can be hung while a floor is left and the activity goes on; either one missing turns
    // the buttons grey.
    const isOpen = !!floor && this.isGoing;
    ui.btnOne.skin = isOpen ? 'btn-blue' : 'btn-grey';
    ui.btnAll.skin = isOpen ? 'btn-yellow' : 'btn-grey';
    ui.btnOdds.visible = !!floor;
    ui.checkAuto.visible = ui.costOne.visible = ui.costAll.visible = isOpen;
    ui.btnOne.labelY = ui.btnAll.labelY = isOpen ? -20 : -4;
    // The badge on the button for all appears as soon as there is enough for a single sachet.
    RPMgr.setIcon(isOpen && ItemUtils.isCostEnough(floor.cost), ui.btnAll);
    // What follows is the picture for a finished pagoda, which has no floor row to describe.
    if (floor) return this.drawFloor(floor);
    ui.lbFloor.text = '塔顶';
    ui.barHung.value = 1;
    ui.barHung.label = ui.lbLeft.text = '';
    ui.listFound.array = [];
    ui.lbFound.text = '七层都亮着。夜里路过的人，不用提灯了。';
    ui.lbTale.text = '';
    ui.btnAll.label = '全亮了';
  }

  private drawFloor({ refId, count, name: place, desc }: PagodaCostRef) {
    const { ui } = this;
    const { pool, state } = GlazedPagodaProxy.re;
    const name = `第${GameUtil.numberToChinese(refId)}层`;
    // With 3 of 12 hung, 9 are left, the bar stands at 0.25 and its label reads 3/12.
    const left = count - state.hung;
    ui.lbFloor.text = name;
    ui.lbTale.text = `${place}：${desc}`;
    ui.barHung.value = state.hung / count;
    ui.barHung.label = `${state.hung}/${count}`;
    ui.lbLeft.text = this.isGoing ? `再挂 ${left} 个点亮` : Language.p181;
    // toReversed makes a new list, so the order inside the pool stays as it was.
    ui.listFound.array = pool.prizes.toReversed().map(({ reward }) => ownPrize(reward));
    // If the sachets at hand cover the rest, the button promises to light the floor: 9 left and
    // many 9. With many 5 it speaks of hanging 5.
    ui.btnAll.label = pool.many === left ? `点亮${name}` : `挂上${pool.many}个`;
    ui.costOne.setData(costOf({ pool }, OnceSummon));
    ui.costAll.setData(costOf({ pool }, TenSummon));
  }

  /**
   * Made anew for each draw, because it holds the pool, state and floor as they were when it was
   * made. The flight needs that floor, so callers check that there is one first.
   */
  private get stage(): Stage {
    const { re } = GlazedPagodaProxy;
    const { pool, state, floor } = re;
    return {
      pool,
      code: CmdCode.GlazedPagodaHang,
      // TenSummon means all here, not ten.
      send: costType => re.sendHang(costType === TenSummon),
      // Starts from the sachets that hung before this draw. When the view is no longer open, no
      // flight is played.
      play: async drawn => this.isOpen && this.ui.tower.hang(state.floor - 1, state.hung, drawn.length, floor!.count),
      // Collects the finds instead of showing them, so that hang can show them together with the
      // floor's reward. The list is new each time, which keeps the previous finds out.
      show: items => {
        this.found = [];
        ItemUtils.addItem(this.found, items);
      },
      // Confirms at once, so hanging sachets asks no question first.
      ask: (_, confirm) => confirm(),
      onShort: () => {
        UIHelper.showTips('香囊不够了。先下楼晒晒太阳');
        ViewMgr.it.push(GlazedPagodaTaskView, re.sources());
      },
    };
  }

  private ask(costType: net.WishTreeCostType, event: ClickEvent) {
    if (!this.isGoing) return UIHelper.showTips(Language.p181);
    if (!GlazedPagodaProxy.re.floor) return UIHelper.showTips(Language.y123);
    // Taken once, so that the question and the draw are about the same pool.
    const { stage } = this;
    askToDraw(stage, costType, event, () => this.hang(stage, costType, event));
  }

  private async hang(stage: Stage, costType: net.WishTreeCostType, event?: ClickEvent) {
    // The number is noted before the draw, since a lit floor is recognised by the state having
    // moved past it.
    const { floor } = GlazedPagodaProxy.re.state;
    this.isHanging = true;
    try {
      await drawOn(stage, costType, event);
    } finally {
      // Also reset when the request fails; otherwise the view would not draw again and the
      // automatic hanging would stand still.
      this.isHanging = false;
    }
    // Catches up with whatever draw skipped during the flight.
    if (this.isOpen) this.draw();
    // If 3 was noted and the state now says 4, floor 3 was lit: its reward is taken and shown with
    // the finds. In other cases, and when the view was left meanwhile, the finds just fly in.
    if (this.isOpen && GlazedPagodaProxy.re.state.floor > floor) await this.take(floor, this.found);
    else (await import('@/game/view/common/flyItems')).showGain(this.found);
  }

  /** What a floor held for who lit it, together with what else he has just found. */
  private async take(refId: number, found: readonly ItemVO[] = []) {
    // The tips and the reward wait for the server's answer, so a refused request shows neither.
    const { reward } = await GlazedPagodaProxy.re.sendTakeFloor(refId);
    // There is one prize for each floor and floors count from 1, so the highest refId equals their
    // number.
    const isLast = refId === this.prizes.length;
    UIHelper.showTips(isLast ? '琉璃响了一声，七层都听见了' : '又上一层。这层的楼梯不吱呀');
    await UIHelper.showRewardView([...ItemUtils.server2itemList(reward), ...found]);
  }

  /** The next sachet goes by itself, while nothing else is open. */
  private readonly hangByItself = () => {
    const { floor } = GlazedPagodaProxy.re;
    // Only the topmost view hangs by itself, so a dialog or reward in front makes it pause.
    const isSeen = ViewMgr.it.views.at(-1) === this;
    if (!this.ui.checkAuto.selected || this.isHanging || !isSeen || !floor || !this.isGoing) return;
    // Goes straight to hang, without a click event. It is not awaited, but isHanging is set before
    // hang first waits, so the next tick 150 ms later already sees it. With too few sachets
    // nothing happens and the box stays ticked, so it goes on once new ones come.
    if (ItemUtils.isCostEnough(floor.cost)) this.hang(this.stage, OnceSummon);
  };
}
