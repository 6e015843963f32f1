/*
 * Runs the map from which the rest of the silk road is reached: the exchange, the automatic trade,
 * the ranking and the journey to the next city. draw() rebuilds the labels, the goods and the
 * target from SilkRoadProxy. tick() runs once a second and looks for due events on the way, an
 * arrival, and a text left by another window. setOut() begins a journey, and the change in
 * isOnTheWay that tick() later sees ends it in arrive().
 */
import { CmdCode } from '@gen/net';
import { MapViewUI } from '@gen/ui/silkRoad/MapViewUI';
import { CGuideUid, eGetWayType, eOpenRefId, eSystemType, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { Language } from '@/data/Language';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent, Label } from '@/qj/engine';
import { pick } from '@/qj/util/chance';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ExchangeDialog } from './ExchangeDialog';
import { hasStrength } from './hasStrength';
import { SilkRankDialog } from './SilkRankDialog';
import { SilkRoadAutoDialog } from './SilkRoadAutoDialog';
import { SilkRoadProxy } from './SilkRoadProxy';
import { SilkRoadPunchDialog } from './SilkRoadPunchDialog';
import { SilkRoadUtil } from './SilkRoadUtil';
import { SEEN_EVENTS } from './silkRoadCtrl';
import { caravanOf, seasonText } from './silkRules';

const HALF = 0.5;
/** The saved list of cities that the player has seen. */
const SEEN_CITIES = 'SilkRoadCity';
/**
 * Counted as seen from the start, so arriving here does not open the punch window for a player
 * with nothing saved.
 */
const HOME = 1;

/** The map: where the caravan is, what its goods bring in each city, and who waits on the way. */
export class SilkRoadMainView extends BaseMediator<MapViewUI> {
  static readonly NAME = 'SilkRoadMainView';
  static readonly fnId = eOpenRefId.SilkRoad;

  /** Where the player wants to go; until he has chosen, where his goods bring most. */
  private chosen?: number;
  /**
   * What the last tick saw; true followed by false means an arrival.
   */
  private wasOnTheWay = false;

  init() {
    this._atlasNames = ['silkRoad'];
    this.setViewComponent(new MapViewUI());
  }

  override prepare() {
    return SilkRoadProxy.re.send7000();
  }

  override listNotificationInterests() {
    return [
      CmdCode.SilkRoadInfo,
      CmdCode.SilkRoadBuy,
      CmdCode.SilkRoadSell,
      CmdCode.SilkRoadTravel,
      CmdCode.SilkRoadDealEvent,
      CmdCode.SilkRoadAuto,
    ];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.silkRoad;
    showCurrencies(ui, [Item.SILK_ROAD_COIN1, Item.SILK_ROAD_COIN2]);
    bindView(ui.btnRank, SilkRankDialog);
    UIHelper.bindClick(ui.btnShop, event => GetWayMgr.it.pushMediatorOfId(eGetWayType.SilkRoadShop, event));
    // Map numbers are 0 and 1, so 1 minus the current one is the other.
    UIHelper.bindClick(ui.btnMap, () => this.turnTo(1 - ui.map.map));
    ui.map.onCity = cityId => this.choose(cityId);
    ui.map.onPass = () => this.follow();
    ui.btnExchange.onClick(event => this.trade(event));
    ui.btnAuto.onClick(event => this.tradeByItself(event));
    ui.btnGo.onClick(event => this.setOut(event));
    ui.timer.loop(1000, () => this.tick());
    // Set before the first tick, so a journey that ended before the window opened is not taken for
    // an arrival.
    this.wasOnTheWay = SilkRoadProxy.re.isOnTheWay;
    ui.map.follow();
    this.greet();
  }

  private greet() {
    // A player with no experience and no goods gets the hint on how to begin instead of the city's
    // greeting.
    const { re } = SilkRoadProxy;
    if (re.isOnTheWay) this.say(pick(SilkRoadRefMgr.it.getLines('road'))!);
    else this.say(re.exp || re.getItemCount() ? this.city.hello : '先去交易所进货，再挑一座城。');
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid192, () => this.ui.btnExchange);
  }

  private get city() {
    return SilkRoadRefMgr.it.getCityRef(SilkRoadProxy.re.getCurCity())!;
  }

  private get target() {
    const { re } = SilkRoadProxy;
    const others = SilkRoadRefMgr.it
      .getCityRefs()
      .map(({ refId }) => refId)
      .filter(id => id !== re.getCurCity() && SilkRoadUtil.isOpen(id));
    // A choice counts only while it is open and is not the city the caravan stands in.
    if (this.chosen && others.includes(this.chosen)) return this.chosen;
    if (!re.getItemCount()) return undefined;
    // On a tie the earlier city stays: gains of 40, 90 and 90 give the second. With goods aboard
    // there must be at least one other open city, since reduce() has no starting value here.
    return others.reduce((best, id) => (SilkRoadUtil.getGain(id) > SilkRoadUtil.getGain(best) ? id : best));
  }

  private turnTo(map: number) {
    this.ui.map.turnTo(map);
    this.draw();
  }

  /** To the map on which the caravan is. */
  private follow() {
    this.ui.map.follow();
    this.draw();
  }

  private choose(cityId: number) {
    const { name, level, desc } = SilkRoadRefMgr.it.getCityRef(cityId)!;
    if (!SilkRoadUtil.isOpen(cityId)) return UIHelper.showTips(`商队${level}级，${name}才认得你`);
    if (cityId === SilkRoadProxy.re.getCurCity()) return this.say(desc);
    this.chosen = cityId;
    this.draw();
  }

  override draw() {
    const { ui } = this;
    const { re } = SilkRoadProxy;
    const { level, done, exp } = caravanOf(re.exp);
    const [count, total] = [re.getItemCount(), SilkRoadUtil.getTotal()];
    ui.lbLevel.text = StringUtil.format(Language.y64, level);
    // An exp of 0 means there is no further level, shown as a full bar. With done 3 of exp 10 the
    // bar stands at 0.3 and the tip asks for 7 more.
    ui.barExp.value = exp ? done / exp : 1;
    ui.boxLevel.onClick(() => UIHelper.showTips(exp ? `再赚着卖出${exp - done}件货，商队就升级` : '商队已经走遍四方'));
    ui.lbMarket.text = `${this.city.name}行情 · ${seasonText(re.day)}`;
    ui.barLoad.value = count / total;
    ui.barLoad.label = `${count}/${total}`;
    ui.btnMap.find<Label>('lbEntry')!.text = ui.map.map ? '山这边' : '山那边';
    // On the way no target is offered, so the city's name and the price in strength disappear from
    // the button too.
    const target = re.isOnTheWay ? undefined : this.target;
    ui.map.draw(target);
    const carried = re.getItems().map(({ itemRefId }) => itemRefId);
    const local = SilkRoadRefMgr.it.getItemRefs().filter(({ cityId }) => cityId === re.getCurCity());
    // Carried goods first, then the city's own; a good in both appears once, at its first place.
    ui.listGoods.array = [...new Set([...carried, ...local.map(({ refId }) => refId)])];
    ui.btnGo.label = re.isOnTheWay ? Language.y76 : '启程';
    ui.btnGo.skin = re.isOnTheWay ? 'btn-grey' : 'btn-yellow';
    ui.lbTarget.text = target ? `去${SilkRoadRefMgr.it.getCityRef(target)!.name}，体力-1` : '';
    ui.btnGo.labelY = target ? -16 : -4;
    ui.btnExchange.skin = re.isOnTheWay ? 'btn-grey' : 'btn-blue';
    ui.btnAuto.gray = !OpenMgr.it.checkOpenId(eOpenRefId.SilkRoadAuto);
    this.lookAtEvents();
  }

  /** Whoever has seen them is not called for them again. */
  private lookAtEvents() {
    const { dueEvents } = SilkRoadProxy.re;
    const seen = PlayerAppendInfoProxy.re.getJson<number[]>(SEEN_EVENTS, []);
    const ids = dueEvents.map(({ eventUniqueId }) => eventUniqueId);
    // every() is true for an empty list, so from here on there is at least one due event for
    // at(-1).
    if (ids.every(id => seen.includes(id))) return;
    // Replaces the saved list instead of adding to it: with 4 saved and 4 and 9 due, it becomes 4
    // and 9, and ids no longer due drop out. Only the last event is spoken of.
    PlayerAppendInfoProxy.re.sendPlayerAppendInfoSave(SEEN_EVENTS, JSON.stringify(ids));
    this.say(SilkRoadRefMgr.it.getWeightRef(dueEvents.at(-1)!.eventRefId)!.desc);
  }

  private say(text: string) {
    this.ui.map.caravan.say(text);
  }

  private tick() {
    const { re } = SilkRoadProxy;
    const { isOnTheWay, word } = re;
    if (isOnTheWay) {
      this.ui.map.drawEvents();
      this.lookAtEvents();
    }
    // Compared before wasOnTheWay is updated below, so an arrival is handled once.
    if (this.wasOnTheWay && !isOnTheWay) this.arrive();
    this.wasOnTheWay = isOnTheWay;
    // What happened is told once the player looks at the map again.
    if (!word || ViewMgr.it.views.at(-1) !== this) return;
    this.say(word);
    // Emptied once said, or the next tick would repeat it.
    re.word = '';
  }

  private arrive() {
    const { refId, name, hello } = this.city;
    this.chosen = undefined;
    this.draw();
    UIHelper.showTips(StringUtil.format(Language.w108, name));
    this.say(hello);
    const seen = PlayerAppendInfoProxy.re.getJson<number[]>(SEEN_CITIES, [HOME]);
    // When another window is on top the city stays unsaved, so a later arrival there can still
    // open the punch window.
    if (seen.includes(refId) || ViewMgr.it.views.at(-1) !== this) return;
    PlayerAppendInfoProxy.re.sendPlayerAppendInfoSave(SEEN_CITIES, JSON.stringify([...seen, refId]));
    ViewMgr.it.push(SilkRoadPunchDialog, refId);
  }

  private trade({ target }: ClickEvent) {
    if (SilkRoadUtil.isAway()) return;
    BeMgr.it.bindView(ExchangeDialog.NAME, BeTransVO.create(target));
    ViewMgr.it.push(ExchangeDialog);
  }

  private tradeByItself(event: ClickEvent) {
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.SilkRoadAuto, event)) return;
    BeMgr.it.bindView(SilkRoadAutoDialog.NAME, BeTransVO.create(event.target));
    ViewMgr.it.push(SilkRoadAutoDialog);
  }

  private setOut(event: ClickEvent) {
    const { re } = SilkRoadProxy;
    // Fixed at the click, so go() travels to this city even if the choice changes while the
    // confirmation is open.
    const { target } = this;
    if (SilkRoadUtil.isAway()) return;
    if (!target) return UIHelper.showTips('先点一座想去的城');
    if (!hasStrength(event)) return;
    const go = async () => {
      BeMgr.it.bindCode(event.target, CmdCode.SilkRoadTravel);
      await re.sendTravel(target);
      if (this.isShut) return;
      // Set at once, so an arrival before the next tick would still be noticed.
      this.wasOnTheWay = true;
      this.follow();
      this.greet();
    };
    // At least half a load leaves without asking: with a total of 25 the limit is 12.5, so 13 goes
    // and 12 asks.
    if (re.getItemCount() >= SilkRoadUtil.getTotal() * HALF) return go();
    UIHelper.showConfirmView(Language.w263, go);
  }
}
