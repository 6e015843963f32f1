/*
 * Shows three workshops as rooms and leads a tap on one of them to what its state allows: details
 * of the trip, choice of a new one, or collecting. The workshops themselves live in
 * SuperFactoryProxy and no copy is kept here, so draw and the tap handlers work out afresh which
 * are finished and which are free. The rooms and the main button share collect, and a repeat of
 * earlier trips goes out one workshop after another.
 */
import { CmdCode, net } from '@gen/net';
import { SuperFactoryNewViewUI } from '@gen/ui/superFactory/SuperFactoryNewViewUI';
import { CGuideUid, eCURRENCY_INITIAL_TYPE, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { SuperFactoryRefMgr } from '@/data/ref/SuperFactoryRefMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { claimAll } from '@/game/view/item/showReward';
import { dutyOf } from '@/game/view/talent/talentDuty';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { CREW } from './factoryRules';
import { WorkshopRoom } from './item/WorkshopRoom';
import { SuperFactoryItemDialog } from './SuperFactoryItemDialog';
import { SuperFactoryPlunderDialog } from './SuperFactoryPlunderDialog';
import { SuperFactoryPlunderInfoDialog } from './SuperFactoryPlunderInfoDialog';
import { SuperFactoryProductionDialog } from './SuperFactoryProductionDialog';
import { SuperFactoryProxy } from './SuperFactoryProxy';
import { tellTrip } from './tellTrip';

const { canReceived, free, producing } = net.SuperFactoryState;

/** The factory, cut open like a doll's house: one workshop a floor. */
export class SuperFactoryNewView extends BaseMediator<SuperFactoryNewViewUI> {
  static readonly NAME = 'SuperFactoryNewView';

  init() {
    this._atlasNames = ['superFactory'];
    this._laterPictures = [1, 2, 3].flatMap(WorkshopRoom.pictures);
    this.setViewComponent(new SuperFactoryNewViewUI());
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid212, () => this.ui.btnMain);
  }

  override listNotificationInterests() {
    return [CmdCode.SuperFactoryInfo, CmdCode.SuperFactoryStart, CmdCode.SuperFactoryComplete];
  }

  /**
   * Order matters: the room at index i belongs to the workshop with refId i + 1, and draw goes
   * back from refId to room by subtracting one.
   */
  private get rooms() {
    const { room1, room2, room3 } = this.ui;
    return [room1, room2, room3];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.superFactory;
    showCurrencies(ui, [eCURRENCY_INITIAL_TYPE.DIAMONDS]);
    for (const [i, room] of this.rooms.entries()) {
      room.onHome = () => this.draw();
      UIHelper.bindClick(room.btnDo, event => this.enter(i + 1, event));
      UIHelper.bindClick(room.imgRoom, event => this.enter(i + 1, event));
      // room.info is read at the tap, not when the handler is bound, so the dialog gets what the
      // room holds by then.
      UIHelper.bindClick(room.boxRobbed, () => ViewMgr.it.push(SuperFactoryPlunderInfoDialog, [room.info!]));
    }
    UIHelper.bindClick(ui.btnPlunder, () => ViewMgr.it.push(SuperFactoryPlunderDialog));
    UIHelper.bindClick(ui.btnAgain, event => this.sendAgain(event));
    UIHelper.bindClick(ui.btnMain, event => this.act(event));
  }

  /** Others may have been at the carts meanwhile. */
  override askServer() {
    SuperFactoryProxy.re.sendInfo();
  }

  /**
   * Goes by getState, not by the stored state: a trip whose end has passed still says producing in
   * the proxy, yet counts as canReceived here.
   */
  private in(state: net.SuperFactoryState) {
    const { re } = SuperFactoryProxy;
    return re.workshops.filter(shop => re.getState(shop) === state);
  }

  override draw() {
    const { ui } = this;
    const { re } = SuperFactoryProxy;
    for (const [i, room] of this.rooms.entries()) room.show(i + 1, re.getWorkshop(i + 1));
    const [done, idle] = [this.in(canReceived), this.in(free)];
    ui.btnMain.label = done.length ? '全部领取' : '出发采购';
    ui.btnMain.skin = done.length ? 'btn-green' : idle.length ? 'btn-yellow' : 'btn-grey';
    // Names what a tap on the main button will deal with: all finished workshops, or else just the
    // first free one. With 1 on the way and 2 and 3 free, the button is yellow and names room 2
    // alone.
    const names = (done.length ? done : idle.slice(0, 1)).map(({ refId }) => this.rooms[refId - 1]!.lbName.text);
    ui.lbMain.text = names.join(' ') || '人都在路上';
    // Who has never sent anybody can't send them again.
    ui.btnAgain.visible = re.workshops.some(({ productId }) => productId);
    ui.btnAgain.skin = this.again.length ? 'btn-white' : 'btn-grey';
    // The right edge stays at 726: beside btnAgain the main button is 726 - 228 = 498 wide,
    // without it 726 - 24 = 702.
    ui.btnMain.x = ui.btnAgain.visible ? 228 : 24;
    ui.btnMain.width = ui.lbMain.width = 726 - ui.btnMain.x;
  }

  /** Free workshops whose last people are all at home. */
  private get again() {
    // Worked out at each reading, which sendAgain relies on. A single member with a duty rules out
    // the whole workshop, since nobody is put in his place.
    return this.in(free).filter(({ talentRefId }) => talentRefId.length === CREW && !talentRefId.some(dutyOf));
  }

  private enter(refId: number, event: ClickEvent) {
    const shop = SuperFactoryProxy.re.getWorkshop(refId);
    // The proxy holds no entry for a workshop that is not open yet, so the level it needs comes
    // from the reference data instead.
    if (!shop) return UIHelper.showTips(`${Language.p747}${SuperFactoryRefMgr.it.getWorkshop(refId)!.level}级开启`);
    const state = SuperFactoryProxy.re.getState(shop);
    if (state === producing) return ViewMgr.it.push(SuperFactoryItemDialog, refId);
    if (state === free) return ViewMgr.it.push(SuperFactoryProductionDialog, refId);
    return this.collect(event, () => this.in(canReceived).filter(one => one.refId === refId));
  }

  private act(event: ClickEvent) {
    // Keeps the order that draw uses for label and colour: finished trips first, then the first
    // free workshop. If one changes without the other, the button no longer does what it says.
    if (this.in(canReceived).length) return this.collect(event, () => this.in(canReceived));
    const [shop] = this.in(free);
    if (!shop) return UIHelper.showTips('人都在路上，等他们回来再说');
    return ViewMgr.it.push(SuperFactoryProductionDialog, shop.refId);
  }

  /**
   * Takes a function instead of a list, so that each call of ready sees the proxy as it is by
   * then.
   */
  private collect({ target }: ClickEvent, ready: () => net.CmdSuperFactoryInfo[]) {
    BeMgr.it.bindCode(target, CmdCode.SuperFactoryComplete);
    // Told before claiming, because sendComplete replaces the stored workshop with the one in the
    // reply. However many are collected, one trip is told of.
    tellTrip('back', ready()[0]);
    return claimAll(ready, ({ refId }) => SuperFactoryProxy.re.sendComplete(refId));
  }

  /** The same people set out for the same things, from every workshop that is free. */
  private async sendAgain({ target }: ClickEvent) {
    if (!this.again.length) return UIHelper.showTips('上回的班子还没凑齐，先去挑人吧');
    BeMgr.it.bindCode(target, CmdCode.SuperFactoryStart);
    // Reads again anew after each reply instead of walking a fixed list. The reply is stored in
    // the proxy, and those who have left count as travellers. If workshops 1 and 2 last had the
    // same five people, starting 1 makes them busy and 2 drops out. The loop ends once no free
    // workshop has its full crew at home.
    for (let [shop] = this.again; shop; [shop] = this.again) {
      await SuperFactoryProxy.re.sendStart(shop.refId, [...shop.talentRefId], shop.productId);
      // Fetched again by refId, since shop is still the entry from before the start.
      tellTrip('out', SuperFactoryProxy.re.getWorkshop(shop.refId));
    }
  }
}
