/*
 * Builds a scrolling street from the TENANTS table and keeps its houses up to date while it is
 * seen. build() runs once and places a house or an empty plot for each row. After that show()
 * switches the life of the street on and off, draw() refreshes it, and a timer calls liven().
 * Badges, newly opened houses and the tutorial all move the panel through glide(). Positions run
 * downwards, so the furthest house has the smallest y.
 */
import { CmdCode } from '@gen/net';
import { MainShopViewUI } from '@gen/ui/building/MainShopViewUI';
import { CGuideUid, eGetWayType, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { playingText } from '@/game/view/buildingNewStar/seasonText';
import { streetBadge } from '@/game/view/common/badgePath';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import type { PlaceItem } from '@/game/view/common/item/PlaceItem';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { whenSeen } from '@/game/view/common/whenSeen';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { guestLook } from '@/game/view/dress/guestLook';
import { InvestmentProxy } from '@/game/view/investment/InvestmentProxy';
import { ShopPromoteDialog } from '@/game/view/shop/ShopPromoteDialog';
import { SpokesmanProxy } from '@/game/view/spokesman/SpokesmanProxy';
import { TaskProxy } from '@/game/view/task/TaskProxy';
import { VehicleProxy } from '@/game/view/vehicle/VehicleProxy';
import { Ease, Tween, type UIComponent, wantsStillness } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { StreetFolk } from './item/StreetFolk';
import { riseHeart, twinkle } from './streetLife';
import { HOUSE_PLACES, type HouseName, STREET_HEIGHT } from './streetPlaces';

/** Which feature lives in which house. It stands there as soon as the feature has registered its jump. */
const TENANTS = [
  ['boxTalentShop', 'talentShop', eGetWayType.TalentRecruit],
  ['boxTalkHall', 'talkHall', eGetWayType.PLAYER_INFO_VIEW],
  ['boxGuild', 'guild', eGetWayType.SHANG_HUI],
  ['boxClothesShop', 'clothesShop', eGetWayType.Fu_Zhuan_Dian],
  ['boxBargain', 'bargain', eGetWayType.Bargain],
  ['boxArena', 'arena', eGetWayType.arena],
  ['boxFamous', 'famous', eGetWayType.BigFour2],
  ['boxGlobalTalent', 'globalTalent', eGetWayType.Global_Talent],
  ['boxWishTree', 'wishTree', eGetWayType.DIAMOND_WISH],
  ['boxPetHome', 'petHome', eGetWayType.PetBag],
  ['boxPetCall', 'petCall', eGetWayType.PET_LOTTERY],
  ['boxClothesShow', 'clothesShow', eGetWayType.FASHION_SHOW],
  ['boxVehicle', 'vehicle', eGetWayType.VEHICLE_GARAGE],
  ['boxInvestment', 'investment', eGetWayType.investor],
  ['boxBanquet', 'banquet', eGetWayType.BuildingStar],
  ['boxSpokesman', 'spokesman', eGetWayType.spokesman],
  ['boxStall', 'stallRow', eGetWayType.STALL],
  ['boxBlessLottery', 'blessLottery', eGetWayType.BlessLottery],
  ['boxTemple', 'temple', eGetWayType.Temple],
  ['boxBuy', 'buy', eGetWayType.SUPER_FACTORY_Production],
  ['boxSilkWay', 'silkWay', eGetWayType.SilkRoad],
] as const satisfies [string, HouseName, eGetWayType | undefined][];

/** Where a tap on a house of size 1 reaches it. */
const HOUSE = { width: 300, height: 370 };
const GLIDE_MS = 600;
const LIVEN_MS = 2000;
/** The height of the title over the street. */
const TITLE = 110;
/** Kinds of plots that wait for their house. */
const PLOTS = 3;
/** What is seen of the street beyond its last house. */
const BEYOND = 560;

/**
 * Each way in TENANTS needs a row in the reference table, as the result is used without a check.
 */
const fnOf = (way: eGetWayType) => GetAwayRefMgr.it.getGetAwayRefById(way)!.jumpClass;
/** The functions that have a house here. */
export const streetFunctions = () => TENANTS.map(([, , way]) => fnOf(way));
/**
 * A way counts as let once GetWayMgr knows it. The type guard lets build() pass it on as a defined
 * value.
 */
const isLet = (way?: eGetWayType): way is eGetWayType => !!way && GetWayMgr.it.has(way);

/** The shopping street: a house for every great feature, in the order in which they open. */
export class MainShopView extends BaseSubMediator<MainShopViewUI> {
  static readonly NAME = 'MainShopView';
  static readonly fnId = eOpenRefId.industry;

  /** The house to which the tutorial led last. */
  private sought?: UIComponent;

  init() {
    this.setViewComponent(new MainShopViewUI());
    // Which houses stand is settled here once, so features must have registered their jumps before
    // the view is made. The first pictures are read after the panel has been furnished.
    this.build();
    this._pictures = [...this.ui.panel.firstPictures, ...StreetFolk.firstPictures];
  }

  override collectGuideNode() {
    // The functions run when the guide asks for its target, and asking may scroll the street.
    this.setGuideUI(CGuideUid.uid102, () => this.led(this.ui.boxArena));
    this.setGuideUI(CGuideUid.uid161, () => this.led(this.ui.boxPetHome));
    this.setGuideUI(CGuideUid.uid171, () => this.led(this.ui.boxVehicle));
    this.setGuideUI(CGuideUid.uid211, () => this.led(this.ui.boxBuy));
    this.setGuideUI(CGuideUid.uid191, () => this.led(this.ui.boxSilkWay));
  }

  override listNotificationInterests() {
    return [
      CmdCode.FuncOpenBc,
      CmdCode.ShopInfo,
      CmdCode.ShopPurchaseItem,
      CmdCode.ShopRefresh,
      CmdCode.BuildingStarNewMain,
      CmdCode.SpokesmanInfo,
      CmdCode.SpokesmanWorship,
      CmdCode.TaskInfoVobc,
      CmdCode.VehicleShow,
      CmdCode.InvestmentPersonalInvited,
    ];
  }

  /** Whoever follows the street's badge sees whom it is for. */
  override byTabChanged() {
    const calling = TENANTS.filter(([, , way]) => RPMgr.isShow(streetBadge(fnOf(way)))).map(([name]) => this.ui[name]);
    // New houses take precedence, because unlock() leads to them by itself. A calling house
    // already in sight needs no scrolling either, even if others call from further away.
    const isLed = this.news.length > 0 || calling.some(house => this.isInSight(house));
    if (calling.length && !isLed) this.glide(calling[0]!);
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    bindView(ui.boxSalesman, ShopPromoteDialog);
    // The player starts at the lower end, where the street begins.
    ui.panel.scrollPosition = STREET_HEIGHT;
    // Work that needs a visible street hangs on this callback; draw() does nothing until it has
    // reported the view as seen.
    whenSeen(this, isSeen => this.show(isSeen));
  }

  private get houses(): PlaceItem[] {
    return TENANTS.map(([name]) => this.ui[name]);
  }

  private get news() {
    return this.houses.filter(({ isNew }) => isNew);
  }

  private isInSight({ y, height }: UIComponent) {
    const { panel, boxStreet } = this.ui;
    // The whole house must be clear of the title and the lower edge. With the street at -340, a
    // house at 1500 and the panel scrolled to 1000, top is 160 and passes; scrolled to 1100 it is
    // 60, under the title.
    const top = boxStreet.y + y - panel.scrollPosition;
    return top > TITLE && top + height < panel.height;
  }

  private show(isSeen: boolean) {
    const { panel, boxFolk, boxStreet } = this.ui;
    // Must come before draw(), which returns at once while the flag is false.
    panel.isWatched = isSeen;
    // Clearing first keeps a single loop running even if the view is reported as seen twice.
    boxStreet.timer.clear(this.liven);
    if (!isSeen) {
      this.ui.vehicle.rest();
      return boxFolk.leave();
    }
    // Takes the street's shift out again: with the street at -340 the folk get 900, a height in
    // the street's own coordinates.
    boxFolk.gather(BEYOND - boxStreet.y);
    boxStreet.timer.loop(LIVEN_MS, this.liven);
    // Catches up on messages that came while the street was hidden. The houses are drawn before
    // unlock() asks which of them are new.
    this.draw();
    this.unlock();
  }

  private build() {
    const { ui } = this;
    for (const [i, [name, house, way]] of TENANTS.entries()) {
      const { x, y, size } = HOUSE_PLACES[house];
      // The three kinds of plots take turns by row: rows 0, 1, 2 and 3 would get plots 0, 1, 2 and
      // 0.
      const picture = isLet(way) ? house : `plot-${i % PLOTS}`;
      const box = Object.assign(ui[name], { size, file: `ui/street/${picture}.png` });
      // A small house leaves its neighbour's walls to the neighbour.
      Object.assign(box, { width: HOUSE.width * size, height: HOUSE.height * size });
      box.stand(x, y);
      // A plot stands in its place but gets no function and no tap.
      if (!isLet(way)) continue;
      box.lead(fnOf(way), event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event));
    }
    // Finds the furthest let house. Plots count as STREET_HEIGHT, so they don't lengthen the
    // street.
    const last = Math.min(...TENANTS.map(([, house, way]) => (isLet(way) ? HOUSE_PLACES[house].y : STREET_HEIGHT)));
    // Pulls the street up until 560 remain above that house: at y 900 the shift is -340. At y 400
    // it would be +160, which the limit turns into 0.
    ui.boxStreet.y = Math.min(BEYOND - last, 0);
    ui.panel.furnish(ui.buildingBg, this.houses);
  }

  /** Something moves, one thing at a time. */
  private readonly liven = () => {
    // Tried again at each round, so a house that opened behind a dialog is shown once the dialog
    // has gone. It precedes the check for stillness, which holds back mere decoration.
    this.unlock();
    if (wantsStillness()) return;
    const { boxBargain, boxBanquet } = this.ui;
    if (playingText()) twinkle(boxBanquet);
    if (OpenMgr.it.checkOpenId(eOpenRefId.Bargain)) riseHeart(boxBargain);
  };

  /** Leads to what has opened, unless something else is in front. */
  private unlock() {
    // The list is taken once: the houses unlocked after the glide are those that were new at its
    // start, and later ones wait for the next round.
    const { news } = this;
    if (!news.length || ViewMgr.it.views.at(-1) !== this.container) return;
    this.glide(news[0]!, () => {
      for (const house of news) house.unlock();
    });
  }

  /** Brings a house into sight, then goes on. */
  private glide(house: UIComponent, then?: () => void) {
    const { panel, boxStreet } = this.ui;
    // Centres the house: with the street at -340, y 1500, height 370 and a panel of 1200 this is
    // 1160 - 415 = 745. The next line keeps it within the scrollable range.
    const middle = boxStreet.y + house.y + (house.height - panel.height) / 2;
    const scrollPosition = Math.min(Math.max(middle, 0), panel.contentSize - panel.height);
    Tween.to(panel, { scrollPosition }, GLIDE_MS, Ease.quadInOut, then);
  }

  /** Whom the tutorial leads doesn't have to look for the house. */
  private led(house: UIComponent) {
    if (!this.ui.panel.isWatched) return house;
    // The guide may ask repeatedly. Remembering the house keeps a running glide from starting anew
    // and leaves the player free to scroll away afterwards.
    if (!this.isInSight(house) && this.sought !== house) this.glide(house);
    this.sought = house;
    return house;
  }

  override draw() {
    const { ui } = this;
    if (!ui.panel.isWatched) return;
    // In the city a reward waits.
    RPMgr.setIcon(TaskProxy.re.isMainTaskDone, ui.btnClose);
    for (const house of this.houses) house.draw();
    this.drawSpokesman();
    this.drawVehicle();
    ui.viewTheatre.setData();
    ui.lblBuildingStarTime.text = playingText();
    ui.imgTipInvestment.visible =
      OpenMgr.it.checkOpenId(eOpenRefId.investor) && InvestmentProxy.re.getInvitedsInfoVOs().length > 0;
    ui.boxSalesman.visible = !!ShopPromoteDialog.bargain;
  }

  /** The player's vehicle waits at the beginning of the street. */
  private drawVehicle() {
    const { vehicle } = this.ui;
    const { shown } = VehicleProxy.re;
    vehicle.visible = !!shown;
    if (shown) vehicle.show(shown.itemRefId, shown.paint);
  }

  private drawSpokesman() {
    const { ui } = this;
    const { current, worshipped } = SpokesmanProxy.re.infoVO;
    const isOpen = OpenMgr.it.checkOpenId(eOpenRefId.spokesman);
    // The figure needs a spokesman, but the name stays once the feature is open and then says that
    // the place is vacant. The state shows until the player has paid his respects.
    ui.roleBox.visible = isOpen && !!current;
    if (ui.roleBox.visible) DressHelper.putModelWithClothes(ui.roleBox, guestLook(current!.clothingRefId));
    ui.lbDyrName.visible = isOpen;
    ui.lbDyrName.text = current?.nickname ?? '虚位以待';
    ui.lbDyrState.visible = isOpen && !!current && !worshipped;
    ui.lbDyrState.text = Language.zz81;
  }
}
