import { CmdCode } from '@gen/net';
import { MapViewUI } from '@gen/ui/silkRoad/MapViewUI';
import { CGuideUid, eGetWayType, eOpenRefId, eSystemType, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { isEvening } from '@/data/isEvening';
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
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ExchangeDialog } from './ExchangeDialog';
import { hasStrength } from './hasStrength';
import { RoadCity } from './item/RoadCity';
import { RoadEvent } from './item/RoadEvent';
import { openEvent } from './openEvent';
import { placeOnRoad, ROAD_MAPS } from './roadPlaces';
import { SilkRankDialog } from './SilkRankDialog';
import { SilkRoadAutoDialog } from './SilkRoadAutoDialog';
import { SilkRoadProxy } from './SilkRoadProxy';
import { SilkRoadUtil } from './SilkRoadUtil';
import { SEEN_EVENTS } from './silkRoadCtrl';
import { caravanOf, seasonOf } from './silkRules';

const HALF = 0.5;

/** The map: where the caravan is, what its goods bring in each city, and who waits on the way. */
export class SilkRoadMainView extends BaseMediator<MapViewUI> {
  static readonly NAME = 'SilkRoadMainView';
  static readonly fnId = eOpenRefId.SilkRoad;

  private cities: RoadCity[] = [];
  private map = -1;
  /** Where the player wants to go; until he has chosen, where his goods bring most. */
  private chosen?: number;
  private wasOnTheWay = false;
  private said = '';
  /** Which events are shown. */
  private waiting = '';
  /** On which map the caravan was last. */
  private walkedOn = -1;

  init() {
    this._atlasNames = ['silkRoad'];
    this.setViewComponent(new MapViewUI());
  }

  override async load() {
    await SilkRoadProxy.re.send7000();
    this._pictures = [this.picture(placeOnRoad(SilkRoadProxy.re.place).map)];
    await super.load();
  }

  private picture(map: number) {
    return `ui/silkRoad/map-${map}-${Number(isEvening())}.png`;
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
    UIHelper.bindClick(ui.btnMap, () => this.turnTo(1 - this.map));
    ui.btnExchange.onClick(event => this.trade(event));
    ui.btnAuto.onClick(event => this.tradeByItself(event));
    ui.btnGo.onClick(event => this.setOut(event));
    ui.timer.loop(1000, () => this.tick());
    this.wasOnTheWay = SilkRoadProxy.re.isOnTheWay;
    ui.caravan.say(
      SilkRoadProxy.re.exp || SilkRoadProxy.re.getItemCount() ? this.city.hello : '先去交易所进货，再挑一座城。',
    );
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
    if (this.chosen && others.includes(this.chosen)) return this.chosen;
    if (!re.getItemCount()) return undefined;
    return others.reduce((best, id) => (SilkRoadUtil.getGain(id) > SilkRoadUtil.getGain(best) ? id : best));
  }

  private turnTo(map: number) {
    if (map === this.map) return;
    const { ui } = this;
    this.map = map;
    ui.imgMap.skin = this.picture(map);
    ui.btnMap.find<Label>('lbEntry')!.text = map ? '山这边' : '山那边';
    for (const old of ui.boxCities.removeChildren()) old.destroy();
    this.cities = Object.entries(ROAD_MAPS[map]!.plates).map(([id, place]) => {
      const city = ui.boxCities.addChild(new RoadCity(Number(id), place));
      UIHelper.bindClick(city, () => this.choose(city.cityId));
      return city;
    });
    this.draw();
  }

  private choose(cityId: number) {
    const { name, level, desc } = SilkRoadRefMgr.it.getCityRef(cityId)!;
    if (!SilkRoadUtil.isOpen(cityId)) return UIHelper.showTips(`商队${level}级，${name}才认得你`);
    if (cityId === SilkRoadProxy.re.getCurCity()) return this.ui.caravan.say(desc);
    this.chosen = cityId;
    this.draw();
  }

  override draw() {
    const { ui } = this;
    const { re } = SilkRoadProxy;
    if (this.map < 0) return this.turnTo(placeOnRoad(re.place).map);
    const { level } = caravanOf(re.exp);
    const [count, total] = [re.getItemCount(), SilkRoadUtil.getTotal()];
    ui.lbLevel.text = StringUtil.format(Language.y64, level);
    ui.lbMarket.text = `${this.city.name}行情 · ${seasonOf(re.day)}`;
    ui.barLoad.value = count / total;
    ui.barLoad.label = `${count}/${total}`;
    for (const city of this.cities) city.draw(city.cityId === this.target);
    const carried = re.getItems().map(({ itemRefId }) => itemRefId);
    const local = SilkRoadRefMgr.it.getItemRefs().filter(({ cityId }) => cityId === re.getCurCity());
    ui.listGoods.array = [...new Set([...carried, ...local.map(({ refId }) => refId)])];
    ui.btnGo.label = re.isOnTheWay ? Language.y76 : '启程';
    ui.btnGo.skin = re.isOnTheWay ? 'btn-grey' : 'btn-yellow';
    ui.btnExchange.skin = re.isOnTheWay ? 'btn-grey' : 'btn-blue';
    ui.btnAuto.gray = !OpenMgr.it.checkOpenId(eOpenRefId.SilkRoadAuto);
    this.drawEvents();
    this.drawCaravan();
    if (re.word && re.word !== this.said) ui.caravan.say(re.word);
    this.said = re.word;
  }

  private drawEvents() {
    const { boxEvents } = this.ui;
    const { re } = SilkRoadProxy;
    const due = re.getEvents().filter(({ time }) => time <= TimerUtils.serverTime);
    const key = `${this.map}:${due.map(({ eventUniqueId }) => eventUniqueId)}`;
    if (key === this.waiting) return;
    this.waiting = key;
    for (const old of boxEvents.removeChildren()) old.destroy();
    for (const event of due) {
      if (placeOnRoad(event.place / 100).map !== this.map) continue;
      const bubble = boxEvents.addChild(new RoadEvent(event.eventRefId, event.place));
      UIHelper.bindClick(bubble, ({ target }) => openEvent(event, target));
    }
    const seen = PlayerAppendInfoProxy.re.getJson<number[]>(SEEN_EVENTS, []);
    const ids = due.map(({ eventUniqueId }) => eventUniqueId);
    if (ids.every(id => seen.includes(id))) return;
    PlayerAppendInfoProxy.re.sendPlayerAppendInfoSave(SEEN_EVENTS, JSON.stringify(ids));
    const { desc } = SilkRoadRefMgr.it.getWeightRef(due.at(-1)!.eventRefId)!;
    this.ui.caravan.say(desc);
  }

  private drawCaravan() {
    const { caravan } = this.ui;
    const { re } = SilkRoadProxy;
    const { place } = re;
    caravan.visible = placeOnRoad(place).map === this.map;
    caravan.stand(place, re.getCurCity());
    if (re.isOnTheWay) caravan.timer.frameLoop(this.walk);
    else caravan.timer.clear(this.walk);
  }

  private readonly walk = (elapsed: number) => {
    const { map } = placeOnRoad(SilkRoadProxy.re.place);
    // Whoever looks at the other map follows when the caravan goes over the pass.
    if (map !== this.map && this.map === this.walkedOn) this.turnTo(map);
    this.walkedOn = map;
    this.ui.caravan.visible = map === this.map;
    this.ui.caravan.stand(SilkRoadProxy.re.place, SilkRoadProxy.re.getCurCity());
    this.ui.caravan.walk(elapsed);
  };

  private tick() {
    const { isOnTheWay } = SilkRoadProxy.re;
    if (isOnTheWay) this.drawEvents();
    if (this.wasOnTheWay && !isOnTheWay) {
      this.chosen = undefined;
      this.draw();
      UIHelper.showTips(StringUtil.format(Language.w108, this.city.name));
      this.ui.caravan.say(this.city.hello);
    }
    this.wasOnTheWay = isOnTheWay;
  }

  private trade({ target }: ClickEvent) {
    if (SilkRoadProxy.re.isOnTheWay) return UIHelper.showTips('商队还在路上，到了再说');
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
    const { target } = this;
    if (re.isOnTheWay) return UIHelper.showTips('商队还在路上，到了再说');
    if (!target) return UIHelper.showTips('先点一座想去的城');
    if (!hasStrength(event)) return;
    const go = async () => {
      BeMgr.it.bindCode(event.target, CmdCode.SilkRoadTravel);
      await re.sendTravel(target);
      if (this.isShut) return;
      this.wasOnTheWay = true;
      this.turnTo(placeOnRoad(re.place).map);
      this.ui.caravan.say(pick(SilkRoadRefMgr.it.getLines('road'))!);
    };
    if (re.getItemCount() >= SilkRoadUtil.getTotal() * HALF) return go();
    UIHelper.showConfirmView(Language.w263, go);
  }
}
