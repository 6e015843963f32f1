/*
 * Draws the shops from BuildingProxy and animates them while the city is watched. Notifications
 * lead either to a narrow update (income, prices, the feast) or to a full draw(). look() decides
 * whether the city is watched, and that flag governs the guests' words, the greetings, the coins
 * and the way a new shop appears. Roofs, coins and plots are made on demand and kept by shop
 * refId, so that repeated draws reuse them.
 */
import { CmdCode } from '@gen/net';
import { MainHallViewUI } from '@gen/ui/building/MainHallViewUI';
import { CGuideUid, eOpenRefId } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { openActivity } from '@/game/view/dynamicActivity/openActivity';
import { praiseOf } from '@/game/view/industry/shopLife';
import { MainCityRollingProxy } from '@/game/view/mainCity/MainCityRollingProxy';
import { type ClickEvent, Ease, type Image, Stage, Tween, type UIComponent, wantsStillness } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { pick } from '@/qj/util/chance';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { Sound } from '@/sound/Sound';
import { BuildingProxy } from './BuildingProxy';
import { BuildingUtil } from './BuildingUtil';
import type { IndustryInfoVO } from './IndustryInfoVO';
import { BuildingRandomAnimationBox } from './item/BuildingRandomAnimationBox';
import { BuildingWordAnimation } from './item/BuildingWordAnimation';
import { EarnedCoin } from './item/EarnedCoin';
import { FreePlot } from './item/FreePlot';
import type { MainBuildingNameItem } from './item/MainBuildingNameItem';
import { ShopRoof } from './item/ShopRoof';
import { TapIncome } from './item/TapIncome';
import { openShop } from './openShop';
import { tapIncome } from './shopIncome';

const SPEAK_EVERY_MS = 5000;
const COIN_AFTER_COIN_MS = 90;
const POP_MS = 400;

/** The city leaves the stage while another screen covers it. */
const COVERED = ['added', 'removed'] as const;

/** The player's shops in their streets. The city lives as long as somebody looks at it. */
export class MainHallView extends BaseSubMediator<MainHallViewUI> {
  static readonly NAME = 'MainHallView';
  static readonly fnId = eOpenRefId.industry;

  private coins = new Map<number, EarnedCoin>();
  private roofs = new Map<number, ShopRoof>();
  /**
   * An entry exists just as long as the plot stands; build() takes it as the sign that a shop has
   * newly appeared.
   */
  private plots = new Map<number, FreePlot>();
  /**
   * The last result of look(). It keeps repeated events from starting the guests' timer again.
   */
  private isWatched = false;

  init() {
    this.setViewComponent(new MainHallViewUI());
  }

  override collectGuideNode() {
    // The target is worked out when the guide asks for it, since the buy button may have gone by
    // then and the door takes its place.
    this.setGuideUI(CGuideUid.uid1, () => {
      const { boxDoor, name1 } = this.ui;
      return name1.btnBuy.visible ? name1.btnBuy : boxDoor;
    });
    this.setGuideUI(CGuideUid.uid5, () => this.ui.imgFountain);
  }

  override listNotificationInterests() {
    return [
      CmdCode.ClickHouse,
      CmdCode.ItemBc,
      CmdCode.BuildingInfoList,
      CmdCode.IndustryInfoBc,
      CmdCode.IndustryInfoCanUnlockBc,
      CmdCode.UnlockIndustry,
      CmdCode.BuildingLevelUp,
      CmdCode.IndustryRecruitment,
      CmdCode.ResetIndustry,
      CmdCode.BuildingRandomEventInfo,
      CmdCode.BuildingRandomEventComplete,
      NotifyName.MAIN_CITY_UPDATE_ICON,
    ];
  }

  override handleNotification(notification: Notification) {
    switch (notification.getName()) {
      case CmdCode.ClickHouse:
        // Income and item messages get their own small updates, while codes without a case of
        // their own end in a full draw.
        return this.showIncome();
      case CmdCode.ItemBc:
        return this.drawPrices();
      case NotifyName.MAIN_CITY_UPDATE_ICON:
        return this.drawFeast();
      default:
        this.draw();
    }
  }

  override onInitUI() {
    const { ui, container } = this;
    // Building, name plate and buy button all lead to the same place. The handler keeps the refId
    // and not the shop object, as a later message may bring a new one.
    for (const { refId } of BuildingProxy.re.industryInfoVOs) {
      const enter = ({ target }: ClickEvent) => openShop(refId, target);
      const plate = this.plate(refId);
      for (const node of [this.place(refId), plate, plate.btnBuy]) UIHelper.bindClick(node, enter);
    }
    UIHelper.bindClick(ui.boxFeast, event => this.enterFeast(event));
    ui.mainPanel.onClick(event => this.tapCity(event));
    // These listeners sit on the container's node, not on this view's own, so onClose() has to
    // take them off. It must pass the same function and context, or they would not be found.
    for (const change of COVERED) container.ui.on(change, this.look, this);
    ui.on('visibleChanged', this.look, this);
    this.look();
  }

  override onClose() {
    for (const change of COVERED) this.container.ui.off(change, this.look, this);
  }

  private place(refId: number) {
    return this.node<UIComponent>(`p${refId}`);
  }

  private plate(refId: number) {
    return this.node<MainBuildingNameItem>(`name${refId}`);
  }

  private node<Node>(name: string) {
    // The cast hides a missing node from the compiler. For each shop the layout must have `p`,
    // `name` and `imgIdle` followed by its refId.
    return this.ui[name as keyof MainHallViewUI] as Node;
  }

  /** The shops stand in the middle of the stage, however high it is. */
  override settle() {
    // A city higher than the stage gets a negative y and loses as much above as below: 1400 on a
    // stage of 1200 gives -100.
    this.ui.boxCity.y = (Stage.it.height - this.ui.boxCity.height) / 2;
  }

  private look() {
    // Players who want stillness count as not watching, which also spares them the coins and the
    // pop of a new shop.
    const watched = this.ui.displayed && !wantsStillness();
    if (watched === this.isWatched) return;
    this.isWatched = watched;
    // `speak` is an arrow function held in a field, so clear() gets the very function that loop()
    // got.
    if (watched) this.ui.timer.loop(SPEAK_EVERY_MS, this.speak);
    else this.ui.timer.clear(this.speak);
    if (watched) for (const shop of BuildingProxy.re.boughtShops) this.roofOf(shop.refId).greet(shop);
  }

  private roofOf(refId: number) {
    // A roof is made at first need, whether look() or draw() comes first.
    const roof = this.roofs.get(refId) ?? this.place(refId).addChild(new ShopRoof());
    this.roofs.set(refId, roof);
    return roof;
  }

  override draw() {
    const shops = BuildingProxy.re.industryInfoVOs;
    // Closed shops keep their order from the proxy, and that order decides which of them is still
    // shown as a building.
    const closed = shops.filter(({ isBought, isBuyable }) => !isBought && !isBuyable);
    for (const shop of shops) {
      // The first closed shop has index 0 and stands there, tinted, as the next goal; later ones
      // are free plots. With A bought, B buyable, C and D closed, `closed` is [C, D]: A and B give
      // -1, C gives 0, and D gives 1 and is fenced.
      const isFree = closed.indexOf(shop) > 0;
      const picture = this.node<Image>(`imgIdle${shop.refId}`);
      picture.skin = `shop/${BuildingUtil.getLook(shop)}`;
      picture.tint = BuildingUtil.tintOf(shop.isBought || shop.isBuyable);
      picture.visible = !isFree;
      this.plate(shop.refId).setData(shop, isFree);
      if (isFree) this.fence(shop);
      else this.build(shop.refId, picture);
      if (shop.isBought) this.roofOf(shop.refId).setData(shop);
    }
    this.drawEvents();
    this.drawFeast();
  }

  private drawPrices() {
    // Items change often, and prices are shown for buyable shops, so the other plates are left
    // alone.
    for (const shop of BuildingProxy.re.industryInfoVOs) if (shop.isBuyable) this.plate(shop.refId).drawPrice(shop);
  }

  private fence({ refId, ref }: IndustryInfoVO) {
    // Runs at every draw, hence the check: a second plot would cover the first.
    if (!this.plots.has(refId)) this.plots.set(refId, this.place(refId).addChild(new FreePlot(refId, ref.playerLevel)));
  }

  /** The shop pops up where a free plot was. */
  private build(refId: number, picture: Image) {
    const plot = this.plots.get(refId);
    // Shops that had no plot leave here, so an ordinary redraw pops nothing up.
    if (!plot) return;
    this.plots.delete(refId);
    // Unwatched, the plot just disappears and the picture stays at full size. The entry is already
    // deleted, so the pop isn't made up for later.
    if (!this.isWatched) return plot.destroy();
    plot.sink();
    // The origin at the middle of the lower edge makes the shop grow out of the ground.
    picture.origin.set(picture.width / 2, picture.height);
    picture.scale.set(0);
    Tween.to(picture.scale, { x: 1, y: 1 }, POP_MS, Ease.backOut);
  }

  private get feast() {
    return MainCityRollingProxy.re.mainActivity;
  }

  private drawFeast() {
    this.ui.imgFeast.skin = MainCityRollingProxy.re.plotSkin;
  }

  private enterFeast(event: ClickEvent) {
    // Without a running activity the feast's plot is ordinary ground, and a tap on it earns like
    // one elsewhere.
    if (this.feast) openActivity(this.feast, event);
    else this.tapCity(event);
  }

  private drawEvents() {
    const { boxEvents } = this.ui;
    // Runs over a copy, because destroying a box takes it out of `children` and the loop would
    // skip its neighbour.
    for (const box of [...boxEvents.children]) box.destroy();
    for (const [i, event] of BuildingProxy.re.pendingEvents.entries()) {
      const { x, y } = this.place(event.buildingRefId);
      // Of several in one shop the first lies on top.
      const box = boxEvents.addChildAt(new BuildingRandomAnimationBox(), 0);
      box.position.set(x + 127, y + 64);
      box.setData(event, i === 0);
    }
  }

  /** The shops' money has come in. */
  private showIncome() {
    if (!this.isWatched) return;
    // Some events may have expired meanwhile.
    if (this.ui.boxEvents.children.length !== BuildingProxy.re.getEventLength()) this.drawEvents();
    // The coins rise one after another: the first at once, the third after 180 ms. Each shop keeps
    // its coin for the next income.
    for (const [i, { refId }] of BuildingProxy.re.boughtShops.entries()) {
      let coin = this.coins.get(refId);
      if (!coin) {
        coin = this.place(refId).addChild(new EarnedCoin());
        this.coins.set(refId, coin);
      }
      coin.rise(i * COIN_AFTER_COIN_MS);
    }
  }

  /** A guest is heard, where his words cover no event. */
  private readonly speak = () => {
    const { boughtShops, pendingEvents } = BuildingProxy.re;
    // Shops with a pending event are left out before the draw, so a round stays silent when no
    // other shop remains.
    const shop = pick(boughtShops.filter(({ refId }) => !pendingEvents.some(event => event.buildingRefId === refId)));
    if (!shop) return;
    const { x, y } = this.place(shop.refId);
    const word = Object.assign(new BuildingWordAnimation(), { x: x + 20, y: y + 40 });
    this.ui.boxWordAnimation.addChild(word).say(praiseOf(shop.refId));
  };

  /** Every tap on the city brings a little. */
  private tapCity({ x, y }: ClickEvent) {
    BuildingProxy.re.tapHouse();
    Sound.play('coin');
    // The tap comes in stage coordinates, while the city is shifted by settle(); without the
    // conversion the text would float beside the finger.
    const at = this.ui.boxCity.toLocal({ x, y });
    const text = `+${MathUtil.brief(tapIncome(BuildingUtil.getCityIncome()))}`;
    this.ui.boxWordAnimation.addChild(new TapIncome(text, at.x, at.y)).float();
  }
}
