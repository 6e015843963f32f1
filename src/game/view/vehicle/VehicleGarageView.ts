/*
 * Runs the garage screen around one selected vehicle, with a list to choose from, four parts, side
 * entries and two modes for enhancing and refitting. `uniqueId` holds the selection and `mode` the
 * tab; both lead to draw, which fills the shared parts and leaves the rest to drawMode. The
 * buttons read uniqueId only when clicked, so draw must first write the vehicle really shown into
 * it. Without any vehicle only the empty state is shown.
 */
import { CmdCode } from '@gen/net';
import { VehicleGarageViewUI } from '@gen/ui/vehicle/VehicleGarageViewUI';
import { CGuideUid, eOpenRefId, eCURRENCY_INITIAL_TYPE as Item, VehicleGarageShowType } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { PathUtil } from '@/data/PathUtil';
import { VehicleRefitRefMgr } from '@/data/ref/VehicleRefMgr';
import { UserLocalStore } from '@/data/UserLocalStore';
import { bindView } from '@/game/view/common/bindView';
import { GameUtil } from '@/game/view/common/GameUtil';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { drawHead } from '@/game/view/talent/drawHead';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { canEnhance, enhance, enhanceCost, enhanceLimit } from './enhance';
import { GARAGE_ENTRIES } from './garageEntries';
import { GarageEntryItem } from './item/GarageEntryItem';
import { VehicleDetailView } from './VehicleDetailView';
import type { VehicleInfoVO } from './VehicleInfoVO';
import { VehiclePaintDialog } from './VehiclePaintDialog';
import { VehicleProduceView } from './VehicleProduceView';
import { VehicleProxy } from './VehicleProxy';
import { VehicleRefinementDialog } from './VehicleRefinementDialog';
import { VehicleRefitView } from './VehicleRefitView';
import { VehicleSelectTalentView } from './VehicleSelectTalentView';
import { VehicleUtil } from './VehicleUtil';
import { RPVehiclePath } from './vehicleCtrl';
import { MATCHES, matchOf, orderRefOf, PARTS, scoreOf, turningOf } from './vehicleRules';
import { PAINT_NAMES, refitCost } from './workshopRules';

/**
 * The number of levels that the second button asks for at once.
 */
const MANY = 10;
/** Where the entries stand, the first ones nearest to the parts. */
const PLACES = [
  [20, 506],
  [646, 506],
  [20, 620],
  [646, 620],
] as const;

/** The garage: one vehicle on the turntable, and all that can be done to it. */
export class VehicleGarageView extends BaseMediator<VehicleGarageViewUI, number | undefined> {
  static readonly NAME = 'VehicleGarageView';
  static readonly fnId = eOpenRefId.vehicle;

  private uniqueId = 0;
  private entries: GarageEntryItem[] = [];
  private mode = VehicleGarageShowType.Enhance;

  init() {
    // A vehicle passed by the caller goes before the remembered one. An id that matches no vehicle
    // does no harm, since the getter `vehicle` falls back on the first of the sorted list.
    this.uniqueId = this.getArgs() ?? Number(UserLocalStore.get(UserLocalStore.VehicleChoice));
    this._atlasNames = ['dress'];
    this.setViewComponent(new VehicleGarageViewUI());
  }

  override collectGuideNode() {
    // The target is given as a function because it depends on whether there is a vehicle: the
    // guide points to the normal produce button or to the one for the first vehicle.
    this.setGuideUI(CGuideUid.uid172, () => (this.vehicle ? this.ui.btnProduce : this.ui.btnFirst));
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, CmdCode.VehicleCreateBc, CmdCode.VehicleCompose, NotifyName.FIGHT_ATTR_CHANGE];
  }

  private get vehicles() {
    return VehicleProxy.re.all.sort(VehicleUtil.byPower);
  }

  /** The one that the player chose last, or the strongest. */
  private get vehicle(): VehicleInfoVO | undefined {
    // Undefined only when the player has no vehicle at all, a case that draw handles before
    // anything else uses it.
    return VehicleProxy.re.getVehicle(this.uniqueId) ?? this.vehicles[0];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    showCurrencies(ui, [Item.ALUMINIUM, Item.RefitItem]);
    this.entries = GARAGE_ENTRIES.map((_, i) => {
      const item = ui.boxEntries.addChild(new GarageEntryItem());
      // Each entry needs its own place, so an entry added to GARAGE_ENTRIES also needs a pair in
      // PLACES.
      item.position.set(...PLACES[i]!);
      return item;
    });
    ui.btnEnhance.onClick(() => this.choose(VehicleGarageShowType.Enhance));
    ui.btnRefit.onClick(() => this.choose(VehicleGarageShowType.Refit));
    UIHelper.bindClick(ui.btnGrow, event => this.grow(event, 1));
    UIHelper.bindClick(ui.btnMany, event => this.grow(event, MANY));
    // Parts are numbered from 1 while the buttons are counted from 0, hence `i + 1`.
    for (const [i, button] of this.parts.entries()) bindView(button, VehicleRefitView, () => [this.uniqueId, i + 1]);
    bindView(ui.btnRefine, VehicleRefinementDialog, () => this.uniqueId);
    for (const button of [ui.btnProduce, ui.btnFirst]) bindView(button, VehicleProduceView);
    bindView(ui.btnPaint, VehiclePaintDialog, () => this.uniqueId);
    bindView(ui.btnDriver, VehicleSelectTalentView, () => this.uniqueId);
    bindView(ui.boxPlate, VehicleDetailView, () => [this.uniqueId]);
    UIHelper.bindClick(ui.btnTips, () => UIHelper.showDescView(Language.Lang.lb56, HELP));
    ui.boxTouch.onClick(() => ui.vehicle.cheer());
    // The mark compares objects and not ids, so it relies on the list and getVehicle handing out
    // the same object for a vehicle.
    ui.listVehicles.renderHandler = (cell, _, vehicle: VehicleInfoVO) => cell.show(vehicle, vehicle === this.vehicle);
    ui.listVehicles.onSelect = (_, { uniqueId }) => {
      this.uniqueId = uniqueId;
      // Only a choice made by hand is remembered; the fallback in draw changes uniqueId but not
      // the store.
      UserLocalStore.set(UserLocalStore.VehicleChoice, uniqueId);
      this.draw();
    };
  }

  private get parts() {
    const { btnPart1, btnPart2, btnPart3, btnPart4 } = this.ui;
    return [btnPart1, btnPart2, btnPart3, btnPart4];
  }

  private get scores() {
    const { lbPart1, lbPart2, lbPart3, lbPart4 } = this.ui;
    return [lbPart1, lbPart2, lbPart3, lbPart4];
  }

  private get worstPart() {
    const vehicle = this.vehicle!;
    // The comparison is strict, so the earlier part wins a tie: scores of 30, 12, 12 and 40 give
    // the second part.
    return PARTS.reduce((worst, part) => (scoreOf(vehicle, part) < scoreOf(vehicle, worst) ? part : worst));
  }

  private choose(mode: VehicleGarageShowType) {
    this.mode = mode;
    this.draw();
  }

  override draw() {
    const { ui, vehicles, vehicle } = this;
    // Everything that needs a vehicle is hidden together, and the return below keeps the rest of
    // draw from reading a missing one.
    for (const part of [ui.boxVehicle, ui.vehicle, ui.boxTouch, ui.boxParts, ui.boxEntries, ui.boxPlate])
      part.visible = !!vehicle;
    ui.boxNone.visible = !vehicle;
    if (!vehicle) return;
    // If the getter fell back on another vehicle, the id is brought into line here, before the
    // list is filled and before a button can pass it on.
    this.uniqueId = vehicle.uniqueId;
    ui.vehicle.show(vehicle.itemRefId, vehicle.paint);
    ui.lbName.text = vehicle.ref.name;
    ui.lbName.color = GameUtil.getOrderColor(vehicle.ref.order);
    ui.imgStar.skin = `ui/common/newStar_h_0${vehicle.ref.quality}.png`;
    ui.listVehicles.array = vehicles;
    for (const [i, button] of this.parts.entries()) {
      const turning = turningOf(vehicle, i + 1);
      // A part that was never refitted has no turning; it gets the background of quality 0 and a
      // score of 0.
      button.skin = PathUtil.getItemQualityBg(turning ? VehicleRefitRefMgr.it.getRefitRef(turning.refId)!.order : 0);
      this.scores[i]!.text = `${turning?.score ?? 0}分`;
      // The red point of the vehicle's refit path shows only on parts still without a turning,
      // while the tab button further down carries it as a whole.
      RPMgr.setIcon(!turning && RPMgr.isShow(RPVehiclePath.refit(vehicle.uniqueId)), button);
    }
    RPMgr.setNode(ui.btnRefit, RPVehiclePath.refit(vehicle.uniqueId));
    for (const [i, item] of this.entries.entries()) item.show(GARAGE_ENTRIES[i]!, vehicle.uniqueId);
    this.drawDriver(vehicle);
    this.drawMode(vehicle);
  }

  private drawMode(vehicle: VehicleInfoVO) {
    const { ui, mode } = this;
    const isRefit = mode === VehicleGarageShowType.Refit;
    const limit = enhanceLimit(vehicle);
    ui.btnEnhance.selected = !isRefit;
    ui.btnRefit.selected = isRefit;
    // The enhance tab gets its point only while the refit tab is open; on the enhance tab itself
    // the mark would tell nothing new.
    RPMgr.setIcon(isRefit && canEnhance(vehicle), ui.btnEnhance);
    ui.boxScore.visible = ui.btnPaint.visible = isRefit;
    ui.listAttr.visible = ui.btnDriver.visible = !isRefit;
    // Several levels at once make sense only when enhancing and below the limit. This must be set
    // before the place of the other button is worked out from it.
    ui.btnMany.visible = !isRefit && !limit;
    ui.btnGrow.x = ui.btnMany.visible ? 408 : 254;
    // The right edge stays at 726: beside the second button the width is 726 - 408 = 318, and
    // alone it is 726 - 254 = 472.
    ui.btnGrow.width = 726 - ui.btnGrow.x;
    ui.btnGrow.skin = !isRefit && limit ? 'btn-grey' : 'btn-yellow';
    ui.btnGrow.label = isRefit ? '改装' : '强化';
    const cost = isRefit ? new ItemVO(Item.RefitItem, refitCost()) : enhanceCost(vehicle);
    // Refitting always shows its cost, while enhancing hides it at the limit, where there is
    // nothing left to pay for.
    ui.boxCost.visible = isRefit || !limit;
    ui.btnGrow.labelY = ui.boxCost.visible ? -22 : -4;
    ui.imgCost.skin = cost.getItemIcon();
    ui.lbCost.text = cost.heldOfCount;
    // The return keeps the enhancement hint below from replacing the one that drawRefit sets in
    // the same label.
    if (isRefit) return this.drawRefit(vehicle);
    const { level, itemRefId } = vehicle;
    // At the limit no next level is passed, so the list shows the present values without a
    // comparison.
    ui.listAttr.array = VehicleUtil.getGains(vehicle, limit ? undefined : { level: level + 1 });
    ui.lbHint.text = limit || StringUtil.format(Language.Lang.lb33, level, orderRefOf(itemRefId).maxLevel);
  }

  private drawRefit(vehicle: VehicleInfoVO) {
    const { ui } = this;
    const total = PARTS.reduce((sum, part) => sum + scoreOf(vehicle, part), 0);
    const reached = matchOf(vehicle);
    // The first match above the one reached is the next goal, which relies on MATCHES rising by
    // score. With steps at 100 and 200 and the first one reached, 200 is shown.
    const next = MATCHES.find(({ score }) => score > (reached?.score ?? 0));
    // Beyond the last step there is no next one, and the step reached is shown instead.
    const { score, ratio } = next ?? reached!;
    ui.lbScore.text = `${Language.Lang.lb47} ${total}`;
    ui.lbMatch.text = StringUtil.format(Language.c64, score, `，所有属性+${ratio / 100}%`);
    ui.lbPaint.text = PAINT_NAMES[vehicle.paint]!;
    ui.lbHint.text = '点两边的部位，也能改装它';
  }

  private drawDriver({ talentRefId }: VehicleInfoVO) {
    const { ui } = this;
    // drawHead draws the pictures and also returns the talent, which is missing when nobody
    // drives; both texts follow from that.
    const talent = drawHead(ui.imgDriver, ui.imgHead, talentRefId);
    ui.lbDriver.text = talent?.name ?? '还没人开';
    ui.lbDriven.text = talent ? Language.p802 : '找个伙伴';
  }

  private async grow({ target }: ClickEvent, times: number) {
    // In refit mode the button sends nothing itself but opens the refit view on the part with the
    // lowest score.
    if (this.mode === VehicleGarageShowType.Refit)
      return ViewMgr.it.push(VehicleRefitView, [this.uniqueId, this.worstPart]);
    // The vehicle is taken before the wait, so the request keeps to the one clicked even if the
    // player selects another meanwhile.
    const vehicle = this.vehicle!;
    BeMgr.it.bindCode(target, CmdCode.VehicleLevelUp);
    // The cheer needs a successful enhancement and a screen that is still open after the wait.
    if ((await enhance(vehicle, times)) && this.isOpen) this.ui.vehicle.cheer();
  }
}

/**
 * Declared after the class, which works because the text is read only when the tips button is
 * clicked, long after the module has loaded.
 */
const HELP = [
  '一、强化：用精铁提升等级，驾着它的伙伴也会变强。',
  '二、改造：车轮添攻击，车厢添经营，车架添生命，车轴样样都添一点。',
  '三、洗炼：重新打磨三种属性，满意了再替换。',
  '四、合成：用精铁打造新车，好车还要拿旧车来换。',
  '五、每位伙伴驾一辆，每辆车也只跟一位伙伴。',
].join('<br><br>');
