import { CmdCode, net } from '@gen/net';
import { Language } from '@/data/Language';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { addDuty } from '@/game/view/talent/talentDuty';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { caravanOf, countOf, type Sales, salesKey } from './silkRules';

type Deal = Omit<net.ICmdSilkRoadDealEventReqMsg, 'eventUniqueId' | 'giveUp' | 'index'>;

/** The player's caravan: where it is, what it carries, and what waits on its way. */
export class SilkRoadProxy extends BaseProxy {
  static readonly NAME = 'SilkRoadProxy';
  static get re() {
    return proxy(SilkRoadProxy);
  }

  private info = new net.CmdSilkRoadInfo();
  private readonly prices = new Map<number, net.CmdSilkRoadPriceRspMsg>();
  /** What was said on the road last. */
  word = '';

  override onRegister() {
    addDuty('帮忙中', () =>
      this.info.helpers
        .filter(({ backTime }) => backTime > TimerUtils.serverTime)
        .map(({ talentRefId }) => talentRefId),
    );
  }

  /** New goods in every city. */
  override dealOClock() {
    return this.isLoaded && this.send7000();
  }

  private hold({ info }: { info: net.CmdSilkRoadInfo }) {
    const { day, level } = this;
    this.info = info;
    // Another city may ask for prices, too.
    if (this.day !== day || this.level !== level) this.prices.clear();
  }

  get isLoaded() {
    return this.info.day > 0;
  }

  get day() {
    return this.info.day;
  }

  get exp() {
    return this.info.exp;
  }

  get level() {
    return caravanOf(this.exp).level;
  }

  get arriveTime() {
    return this.info.arriveTime;
  }

  /** A caravan that trades by itself is there at once, also where the clock is a little behind. */
  get isOnTheWay() {
    const { leaveTime, arriveTime } = this.info;
    return arriveTime > leaveTime && arriveTime > TimerUtils.serverTime;
  }

  /** The city in which it is, or to which it goes. */
  getCurCity() {
    return this.info.cityId;
  }

  /** Between its cities: 2.5 is half way from the second to the third. */
  get place() {
    const { fromCityId, cityId, leaveTime, arriveTime } = this.info;
    const part = this.isOnTheWay ? (TimerUtils.serverTime - leaveTime) / (arriveTime - leaveTime) : 1;
    return fromCityId + (cityId - fromCityId) * Math.max(part, 0);
  }

  getCityInfo(cityId: number) {
    const { itemRepertory = [] } = this.info.cities.find(city => city.cityId === cityId) ?? {};
    return { itemRepertory };
  }

  getItems() {
    return this.info.items;
  }

  getItemCount() {
    return countOf(this.info.items);
  }

  /** What was sold yesterday, as the prices ask for it. */
  get sales(): Sales {
    const { day, sales } = this.info;
    return { [day - 1]: Object.fromEntries(sales.map(sale => [salesKey(sale.itemRefId, sale.cityId), sale.count])) };
  }

  getPrice(itemRefId: number) {
    return this.prices.get(itemRefId);
  }

  getEvents() {
    return this.info.events;
  }

  /** Those that the caravan has come to. */
  get dueEvents() {
    return this.info.events.filter(({ time }) => !this.isOnTheWay || time <= TimerUtils.serverTime);
  }

  send7000() {
    return NetClient.it.ask(CmdCode.SilkRoadInfo, {}, reply => this.hold(reply));
  }

  send7003(item: net.ICmdSilkRoadItem) {
    return NetClient.it.askOnce(CmdCode.SilkRoadBuy, { item }, reply => this.hold(reply));
  }

  send7005(eventUniqueId: number, giveUp?: boolean, index?: number, deal: Deal = {}) {
    const request = { eventUniqueId, giveUp, index, ...deal };
    return NetClient.it.askOnce(CmdCode.SilkRoadDealEvent, request, reply => this.hold(reply));
  }

  /** Prices hold for a day; without a new one they need not be asked again. */
  async send7013(itemRefId: number) {
    const reply = this.prices.get(itemRefId) ?? (await NetClient.it.send(CmdCode.SilkRoadPrice, { itemRefId }));
    this.prices.set(itemRefId, reply);
    return reply;
  }

  send7019(items: net.ICmdSilkRoadItem[]) {
    const { exp, level } = this;
    return NetClient.it.askOnce(CmdCode.SilkRoadSell, { items }, reply => {
      this.hold(reply);
      if (this.exp > exp) UIHelper.showTips(StringUtil.format(Language.y65, this.exp - exp));
      this.celebrate(level);
    });
  }

  /** The caravan may have grown since it had that level. */
  celebrate(level: number) {
    if (this.level > level) openView(async () => (await import('./SilkRewardDialog')).SilkRewardDialog, this.level);
  }

  sendTravel(cityId: number) {
    return NetClient.it.askOnce(CmdCode.SilkRoadTravel, { cityId }, reply => this.hold(reply));
  }

  sendAuto() {
    return NetClient.it.askOnce(CmdCode.SilkRoadAuto, {}, reply => this.hold(reply));
  }
}
