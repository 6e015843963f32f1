/*
 * Draws the map of the activity and lets the player climb it stage by stage. onInitUI does the
 * fixed part: it takes the looks from the skin, lays a stone on each spot and binds the buttons to
 * their pages. draw reads the player's state from ObservatoryProxy and sets stones, suit count,
 * drops and the figure's place by it. Stones, spots and the rows of observatoryStageRef share one
 * index, so their orders must agree.
 */
import { CmdCode, net } from '@gen/net';
import { ObservatoryMainUI } from '@gen/ui/observatory/ObservatoryMainUI';
import { eCURRENCY_INITIAL_TYPE, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { DyRankActivityDetailDialog } from '@/game/view/dyRankActivity/DyRankActivityDetailDialog';
import { DyRankActivityProxy } from '@/game/view/dyRankActivity/DyRankActivityProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { type ClickEvent, Ease, Tween, wantsStillness } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { AstrologyMain } from './AstrologyMain';
import { climb } from './climb';
import { ObservatoryLevelItem } from './item/ObservatoryLevelItem';
import { ObservatoryBuilding } from './ObservatoryBuilding';
import { ObservatoryGift } from './ObservatoryGift';
import { ObservatoryLevelDetails } from './ObservatoryLevelDetails';
import { ObservatoryProxy } from './ObservatoryProxy';
import { ObservatorySeek } from './ObservatorySeek';
import { ObservatoryShop } from './ObservatoryShop';
import { ObservatoryUtils } from './ObservatoryUtils';
import { ObservatoryWelfare, SIGN_IN, TASKS } from './ObservatoryWelfare';
import { sumOf } from './observatoryRules';

/** Half of a stone, and where its top is. */
const STONE = { x: 56, y: 42 };
const WALK_MS = 900;
/** Where the suit's feet are, and how large it is: beside the road, whichever way that goes. */
const SUIT = { x: 622, y: 792, scale: 1 };
/**
 * Skins whose road leaves no room at the usual place; a skin without an entry here takes SUIT.
 */
const SUITS: Record<number, typeof SUIT> = { 3: { x: 330, y: 800, scale: 0.8 }, 5: { x: 480, y: 536, scale: 0.72 } };
/**
 * The feet inside the box at scale 1; standSuit multiplies them by the scale.
 */
const SUIT_FEET = { x: 120, y: 400 };

/** The hill of the star-gazers: seven stages, each for another outfit, and the tent of fortunes at its foot. */
export class ObservatoryMain extends BaseActivityMediator<ObservatoryMainUI> {
  static readonly NAME = 'ObservatoryMain';

  /**
   * In the order of the spots: index 0 is the stone of stage 1.
   */
  private readonly stones: ObservatoryLevelItem[] = [];
  /**
   * Index of the stone where the figure stands, or -1 before the first draw.
   */
  private place = -1;

  init() {
    this.setViewComponent(new ObservatoryMainUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.observatory;
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.GetPlayerDynamicActivityInfo, CmdCode.ItemBc];
  }

  private get refs() {
    return ObservatoryProxy.re.getRefMgr(this.getActivityId());
  }

  /**
   * Turns texts such as '338#1122' into { x: 338, y: 1122 }. The array is built anew on each
   * access.
   */
  private get spots() {
    return ObservatoryUtils.getLevelCoordinate(this.refs.getConfigRef().skin).map(spot => {
      const [x = 0, y = 0] = spot.split('#').map(Number);
      return { x, y };
    });
  }

  /** The first stage that is not passed; at the end the last one. */
  private get current() {
    const { stages } = ObservatoryProxy.re.getState(this.getActivityId());
    const all = this.refs.getRefs('observatoryStageRef');
    // No entry and 0 stars both count as not passed. With stars for stages 1 to 3, the row of
    // stage 4 is found, provided the table is in climbing order.
    return all.find(({ refId }) => !stages[refId]) ?? all.at(-1)!;
  }

  override onInitUI() {
    const { ui } = this;
    const activityId = this.getActivityId();
    const { skin, cost } = this.refs.getConfigRef();
    this.fitItemsTopHeight = [ui.boxTop];
    ui.imgMap.skin = ObservatoryUtils.getMap(skin);
    ui.title.setData(this.activity!, () => ui.title.setData(this.activity!));
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.observatory;
    ui.viewTicket.dataSource = eCURRENCY_INITIAL_TYPE.ObservatoryTicket;
    // The button has room for one price, so the first item of the cost is shown.
    const [price] = ItemUtils.design2itemList(cost);
    ui.imgCost.skin = price!.getItemIcon();
    ui.lbCost.text = `${price!.count}`;
    ObservatoryUtils.setLabelColor2(skin, ui.lbHall);
    ObservatoryUtils.setLabelColor5(skin, ui.lbSuit);
    ObservatoryUtils.setLabelColor7(skin, ui.lbStage);
    ObservatoryUtils.setLabelColor13(skin, ui.btnFeast);
    this.standSuit(skin);
    this.layStones();
    DressHelper.putModelWithClothes(ui.boxYou, DressProxy.re.shownLook);
    // current is looked up at the click, so the button leads to the next stage after progress
    // without being bound again.
    ui.btnGo.onClick(() => climb(activityId, this.current, ObservatoryMain.NAME));
    bindView(ui.boxHall, AstrologyMain, () => activityId);
    bindView(ui.boxSuit, ObservatorySeek, () => activityId);
    bindView(ui.btnTask, ObservatoryWelfare, () => ({ activityId, tab: TASKS }));
    bindView(ui.btnSign, ObservatoryWelfare, () => ({ activityId, tab: SIGN_IN }));
    bindView(ui.btnGift, ObservatoryGift, () => activityId);
    bindView(ui.btnShop, ObservatoryShop, () => activityId);
    bindView(ui.btnFeast, ObservatoryBuilding, () => activityId);
    this.bindRank();
    this.hangBadges();
  }

  private standSuit(skin: number) {
    const { boxSuit, boxModel } = this.ui;
    const { x, y, scale } = SUITS[skin] ?? SUIT;
    boxSuit.scale.set(scale);
    // Puts the feet, not the corner, on the given point. For skin 3 the corner is at 330 - 120 *
    // 0.8 = 234 and 800 - 400 * 0.8 = 480.
    boxSuit.position.set(x - SUIT_FEET.x * scale, y - SUIT_FEET.y * scale);
    DressHelper.putModelWithSuit(boxModel, ObservatoryProxy.re.getSuit(this.getActivityId()).refId);
  }

  /**
   * Must run once for each view, since every call adds another set of stones. Each click handler
   * keeps the index of its own stone.
   */
  private layStones() {
    for (const [i, { x, y }] of this.spots.entries()) {
      const stone = this.ui.boxStones.addChild(new ObservatoryLevelItem());
      // Moves the corner so that the spot lies at the STONE point: 338#1122 gives 282 and 1080.
      stone.position.set(x - STONE.x, y - STONE.y);
      UIHelper.bindClick(stone, event => this.look(i, event));
      this.stones.push(stone);
    }
  }

  /**
   * The button needs a race to open and is hidden as well when the config row has feedback set.
   * Without a race there is no activity id to pass, so nothing is bound.
   */
  private bindRank() {
    const race = DyRankActivityProxy.re.starRace;
    this.ui.btnRank.visible = !!race && !this.refs.getConfigRef().feedback;
    if (race) bindView(this.ui.btnRank, DyRankActivityDetailDialog, () => race.activityId);
  }

  /**
   * Rank, hall and feasts hang on named paths below the activity's badge; the others take the
   * badge of the table that holds their rows.
   */
  private hangBadges() {
    const { ui } = this;
    const info = this.activity!;
    const own = (name: string) => RPPathMgr.p2(activityBadge(info), name);
    RPMgr.setNode(ui.btnRank, own('Rank'));
    RPMgr.setNode(ui.imgHall, own('Astrology'));
    RPMgr.setNode(ui.btnFeast, own('Feast'));
    RPMgr.setNode(ui.btnTask, activityBadge(info, 'observatoryTaskRef'));
    RPMgr.setNode(ui.btnSign, activityBadge(info, 'observatorySignInRef'));
    RPMgr.setNode(ui.btnGift, activityBadge(info, 'observatoryGiftRef'));
    RPMgr.setNode(ui.imgSuit, activityBadge(info, 'observatoryStarRef'));
  }

  override draw() {
    const { ui, current, refs } = this;
    const activityId = this.getActivityId();
    const { stages, buffs } = ObservatoryProxy.re.getState(activityId);
    const all = refs.getRefs('observatoryStageRef');
    for (const [i, stone] of this.stones.entries()) {
      // Needs a row for each stone; a table shorter than the map's list of spots would throw here.
      const { refId } = all[i]!;
      // With stage 4 current, stones 1 to 4 count as reached and stone 4 alone as current.
      stone.setData(refId, stages[refId] ?? 0, refId <= current.refId, refId === current.refId);
    }
    this.walkTo(all.indexOf(current));
    const { name, pieces, owned } = ObservatoryProxy.re.getSuit(activityId);
    ui.lbSuit.text = `${name} ${owned.length}/${pieces.length}`;
    const held = refs.getRefs('observatoryBuffRef').filter(({ refId }) => buffs.includes(refId));
    ui.lbNumber.text = `第${current.refId}关`;
    ui.lbStage.text = current.name;
    // 100 is the share without buffs, and each held buff adds its drop: 10 and 20 together give
    // 130.
    ui.lbDrop.text = StringUtil.format(Language.m105, 100 + sumOf(held, 'drop'));
    ui.listDrop.array = ItemUtils.design2itemList(current.drop);
    ui.btnGo.skin = this.isGoing ? 'btn-yellow' : 'btn-grey';
  }

  /** The player goes on as soon as a stage is passed. */
  private walkTo(place: number) {
    // draw can run many times for one stage; without this return each run would start the walk
    // again.
    if (place === this.place) return;
    const { boxYou } = this.ui;
    const { x, y } = this.spots[place]!;
    // Centres the box on the spot, with its lower edge 4 below it. A box of 100 by 200 at 338#1122
    // goes to 288 and 926.
    const feet = { x: x - boxYou.width / 2, y: y + 4 - boxYou.height };
    // The first placing has no start to walk from, so it is set at once, as it is for players who
    // want stillness.
    if (this.place < 0 || wantsStillness()) boxYou.position.set(feet.x, feet.y);
    else Tween.to(boxYou, feet, WALK_MS, Ease.quadInOut);
    // Noted when the walk starts, not when it ends, so that a draw on the way doesn't restart it.
    this.place = place;
  }

  private look(index: number, { target }: ClickEvent) {
    const { refId } = this.current;
    // index counts from 0 and refId from 1. With stage 4 current, index 4 is stage 5 and gets the
    // tip.
    if (index >= refId) return UIHelper.showTips(`先走完第${refId}关`);
    BeMgr.it.bindView(ObservatoryLevelDetails.NAME, BeTransVO.create(target));
    ViewMgr.it.push(ObservatoryLevelDetails, { activityId: this.getActivityId(), refId: index + 1 });
  }
}
