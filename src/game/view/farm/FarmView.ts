/*
 * Shows the farm and turns taps into requests. A tap unlocks, harvests or selects a land,
 * depending on its state in `FarmProxy`; the reply comes back as a notification, which is first
 * acted out by `follow` and then drawn. The selected land lives in the proxy, while `isChoosing`
 * here tells whether the sheet with seeds or fertiliser is open. Both are set together through
 * `choose`, though replies may move the selection on their own.
 */
import { CmdCode, type net } from '@gen/net';
import { FarmViewUI } from '@gen/ui/farm/FarmViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId, eShopId, eSystemType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { isEvening } from '@/data/isEvening';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { HomeVisitDialog } from '@/game/view/home/HomeVisitDialog';
import { gather, ownFolk } from '@/game/view/home/homeFolk';
import { ItemVO } from '@/game/view/item/ItemVO';
import { ManorMain } from '@/game/view/manor/ManorMain';
import { openShop } from '@/game/view/shop/openShop';
import { ShopProxy } from '@/game/view/shop/ShopProxy';
import { utter } from '@/game/view/talent/liveliness';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { type ClickEvent, Stage, Tween } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FarmProxy } from './FarmProxy';
import { FarmSeedRefMgr } from './FarmSeedRefMgr';
import { FarmUnlockRefMgr } from './FarmUnlockRefMgr';
import { reap, sow } from './farmMoves';
import { canUnlock, isRipe, stageOf, unlockText } from './farmRules';
import type { FarmLandItem } from './item/FarmLandItem';

const { FarmInfo, FarmPlantTree, FarmUseFood, FarmHarvest, FarmUnlockIndex, ItemBc, ShopInfo, ShopPurchaseItem } =
  CmdCode;
const { Fertilizer } = eCURRENCY_INITIAL_TYPE;
const SKY = { day: '#6CC8F2', evening: '#7A6AB8' };
/** On tall phones there is more sky than meadow. */
const LOW = 0.6;
const GARDEN = 1334;
/** Where the field ends; the garden makes room for the seeds below it. */
const FIELD_END = 1152;
const RISE_MS = 220;

/** The field before the house: sown, tended and harvested land by land, or all at once. */
export class FarmView extends BaseMediator<FarmViewUI> {
  static readonly NAME = 'FarmView';
  static readonly fnId = eOpenRefId.farm;

  /** The player looks at what could go onto a land. */
  private isChoosing = false;
  /**
   * Read once for each view, so that sky and garden match even if evening falls while it is open.
   */
  private readonly hour = isEvening() ? 'evening' : 'day';

  init() {
    this._atlasNames = ['home'];
    this.setViewComponent(new FarmViewUI());
  }

  private get garden() {
    return `ui/farm/garden-${this.hour}.png`;
  }

  override listNotificationInterests() {
    return [FarmInfo, FarmPlantTree, FarmUseFood, FarmHarvest, FarmUnlockIndex, ItemBc, ShopInfo, ShopPurchaseItem];
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = FarmProxy;
    // The proxy outlives the view and may still hold a selection from an earlier visit.
    re.select = 0;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.imgSky.color = SKY[this.hour];
    ui.imgGarden.skin = this.garden;
    ui.boxSpeech.visible = false;
    gather(ui, ownFolk());
    for (const [i, land] of this.lands.entries()) {
      // Numbers the lands by their place in the box, from 1, because 0 stands for no land.
      land.index = i + 1;
      // A crop ripens without any message from the server, so the land itself has to ask for the
      // redraw.
      land.onRipe = () => this.draw();
      UIHelper.bindClick(land, event => this.tap(land.index, event));
    }
    UIHelper.bindClick(ui.btnTips, () => UIHelper.showSysDescView(eSystemType.farm));
    UIHelper.bindClick(ui.btnShop, event => openShop(eShopId.HundredGoodsShop, event));
    bindView(ui.btnManor, ManorMain);
    bindView(ui.btnVisit, HomeVisitDialog);
    // Opens the sheet even when no land is empty; the index is 0 then, and the sheet says that all
    // is sown.
    ui.btnSow.onClick(() => this.choose(re.emptyLand, true));
    ui.btnHarvest.onClick(event => this.harvest(event));
    ui.btnSowAll.onClick(event => this.sowAll(event));
    ui.btnFold.onClick(() => this.choose(0));
    UIHelper.addVipUnlockItem(ui.boxAuto, eOpenRefId.FarmAuto);
    RPMgr.setNode(ui.btnHarvest, re.getRewardRPPath());
    RPMgr.setNode(ui.btnSow, re.getPlantRPPath());
  }

  override askServer() {
    ShopProxy.re.requestShopInfo(eShopId.HundredGoodsShop);
  }

  override handleNotification(notification: Notification) {
    // Must come before `draw`: the harvest scene reads the crop from the land items, while the
    // reply already describes the lands as they are after it.
    this.follow(notification);
    this.draw();
  }

  override settle() {
    // Shares out the height beyond the garden's own: a stage of 1634 leaves 300, of which 180 go
    // above the garden. At 1334 it sits at the top.
    this.ui.boxGarden.y = (Stage.it.height - GARDEN) * LOW;
  }

  private get lands() {
    return this.ui.boxLands.children as FarmLandItem[];
  }

  private landAt(index: number) {
    return this.lands[index - 1]!;
  }

  override draw() {
    const { ui } = this;
    const { select } = FarmProxy.re;
    // A selection is marked only while the sheet is open, since `select` can point to a land when
    // it is closed.
    for (const land of this.lands) land.draw(this.isChoosing && land.index === select);
    ui.btnHarvest.skin = FarmUnlockRefMgr.it.canOnceReward ? 'btn-yellow' : 'btn-grey';
    this.drawSheet(FarmProxy.re.getLand(select));
  }

  /** What grows on the chosen land takes fertiliser, an empty one any seed. */
  private drawSheet(land?: net.ICmdFarmLandVO) {
    const { ui } = this;
    // An empty land and no land at all both end up without a seed here; `land` tells them apart
    // below.
    const seed = FarmSeedRefMgr.it.getFarmSeedRefById(land?.seedRefId ?? 0);
    ui.boxSheet.visible = this.isChoosing;
    ui.boxBar.visible = !this.isChoosing;
    if (!this.isChoosing) return;
    // Three cases: a crop with its present look, an empty land that waits for a seed, or no land
    // left to choose.
    ui.lbLand.text = seed ? `${seed.name}　${this.look(land!)}` : land ? '种点什么好呢？' : '地里都种满了';
    ui.btnSowAll.visible = !seed && !!land && FarmSeedRefMgr.it.hasSeed;
    const ids = seed ? [Fertilizer] : FarmSeedRefMgr.it.getRefs().map(({ refId }) => refId);
    const items = ids.map(id => new ItemVO(id));
    // What the player owns comes first. The sort is stable, so within both groups the order of the
    // table remains.
    ui.listItem.array = items.sort((a, b) => Number(b.getBagCount() > 0) - Number(a.getBagCount() > 0));
  }

  private look({ seedRefId, harvestTime }: net.ICmdFarmLandVO) {
    const seed = FarmSeedRefMgr.it.getFarmSeedRefById(seedRefId)!;
    // The order must match the stages of `stageOf`, from 0 for sown to 3 for ripe. A crop of 120
    // minutes with 60 left has lived half its time, past 0.2 but not 0.6, and gives 1, the sprout.
    return [seed.sown, seed.sprout, seed.young, seed.ripe][stageOf(seed, harvestTime, TimerUtils.serverTime)]!;
  }

  /**
   * A land that isn't held is locked, so the tap tries to unlock it. A ripe one is harvested, and
   * any other, empty or growing, is selected for the sheet.
   */
  private tap(index: number, { target }: ClickEvent) {
    const { re } = FarmProxy;
    const land = re.getLand(index);
    if (!land) return this.unlock(index, target);
    if (!isRipe(land, TimerUtils.serverTime)) return this.choose(index);
    BeMgr.it.bindCode(target, FarmHarvest);
    re.cmdFarmHarvestReqMsg(false, index);
  }

  private unlock(index: number, target: ClickEvent['target']) {
    const row = FarmUnlockRefMgr.it.getFarmUnlockRefByIndex(index)!;
    if (!canUnlock(row, GlobalData.player)) return UIHelper.showTips(unlockText(row));
    // Lands open in order: the sixth needs the fifth to be held already.
    if (!FarmProxy.re.getLand(index - 1)) return UIHelper.showTips(Language.y52);
    BeMgr.it.bindCode(target, FarmUnlockIndex);
    FarmProxy.re.cmdFarmUnlockIndexReqMsg(index);
  }

  private harvest({ target }: ClickEvent) {
    // Whether anything is ripe comes first, so a player without `FarmAuto` hears about that only
    // when there is something to harvest.
    if (!FarmUnlockRefMgr.it.canOnceReward) return UIHelper.showTips(Language.p375);
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.FarmAuto)) return;
    BeMgr.it.bindCode(target, FarmHarvest);
    FarmProxy.re.cmdFarmHarvestReqMsg(true);
  }

  private sowAll({ target }: ClickEvent) {
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.FarmAuto)) return;
    BeMgr.it.bindCode(target, FarmPlantTree);
    // Folds the sheet before the requests start. Each reply moves `select` to the next empty land,
    // but `isChoosing` stays false and the sheet remains closed.
    this.choose(0);
    FarmProxy.re.sowAll();
  }

  /**
   * A land opens the sheet and 0 closes it, unless the second argument says otherwise.
   */
  private choose(index: number, isChoosing = index > 0) {
    FarmProxy.re.select = index;
    this.isChoosing = isChoosing;
    this.draw();
    const { boxGarden, boxSheet } = this.ui;
    // How far the field reaches below the sheet's upper edge: with the garden at 0 and the sheet
    // at 900 it is 1152 - 900 = 252. Moving the pivot down by that much lifts the garden; if
    // nothing is covered, it stays put.
    const hidden = Math.max(boxGarden.y + FIELD_END - boxSheet.y, 0);
    Tween.to(boxGarden.pivot, { y: isChoosing ? hidden : 0 }, RISE_MS);
  }

  /** Shows what has just been done to the lands. */
  private follow(notification: Notification) {
    const { boxFlight } = this.ui;
    if (notification.getName() === FarmPlantTree) {
      const { index, seedRefId } = notification.getBody<net.CmdFarmPlantTreeRspMsg>().farmland;
      sow(boxFlight, this.landAt(index), seedRefId);
      this.say(FarmSeedRefMgr.it.getFarmSeedRefById(seedRefId)!.sown);
    }
    if (notification.getName() === FarmHarvest) {
      const { farmland } = notification.getBody<net.CmdFarmHarvestRspMsg>();
      // These are the items on screen, not the lands of the reply, because only they still know
      // what grew there.
      const lands = farmland.map(({ index }) => this.landAt(index));
      reap(boxFlight, lands);
      this.say(FarmSeedRefMgr.it.getFarmSeedRefById(lands[0]!.seedRefId)!.reaped);
    }
    // All is sown, or the crop is ripe.
    if ([FarmPlantTree, FarmUseFood].some(code => code === notification.getName()) && !FarmProxy.re.select)
      this.choose(0);
  }

  private say(text: string) {
    utter(this.ui.boxSpeech, this.ui.lbSpeech, text);
  }
}
