import type { net } from '@gen/net';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { SilkRoadProxy } from './SilkRoadProxy';
import { buyPrice, type Cargo, caravanOf, openCities, sellPrice } from './silkRules';

const BEST_CITIES = 3;

/** What the screens of the silk road ask of prices and room. */
export class SilkRoadUtil {
  /** What a good costs in its city today. */
  static getPrice(itemRefId: number) {
    return buyPrice(SilkRoadRefMgr.it.getItemRef(itemRefId)!, SilkRoadProxy.re.day);
  }

  /** What a piece of a carried good brings in a city, here if none is named, beyond what was paid for it. */
  static getProfit({ itemRefId, price }: Cargo, cityId = SilkRoadProxy.re.getCurCity()) {
    const { day, sales } = SilkRoadProxy.re;
    return sellPrice(SilkRoadRefMgr.it.getItemRef(itemRefId)!, cityId, day, sales) - price;
  }

  /** How many goods the caravan can carry. */
  static getTotal() {
    return caravanOf(SilkRoadProxy.re.exp).load;
  }

  /** So many of a carried good, as they are sold: one by one. */
  static getPieces({ itemRefId, price, index }: net.CmdSilkRoadItem, count: number) {
    return Array.from({ length: count }, () => ({ itemRefId, price, count: 1, index }));
  }

  /** What all that is carried brings in a city, in per cent of what was paid for it, beyond that. */
  static getGain(cityId: number) {
    const items = SilkRoadProxy.re.getItems();
    const paid = items.reduce((sum, { price, count }) => sum + price * count, 0);
    const gain = items.reduce((sum, item) => sum + SilkRoadUtil.getProfit(item, cityId) * item.count, 0);
    return paid ? Math.round((100 * gain) / paid) : 0;
  }

  /** Nothing can be begun before it arrives, and the player reads so. */
  static isAway() {
    const { isOnTheWay } = SilkRoadProxy.re;
    if (isOnTheWay) UIHelper.showTips('商队还在路上，到了再说');
    return isOnTheWay;
  }

  static isOpen(cityId: number) {
    return openCities(SilkRoadProxy.re.exp).some(({ refId }) => refId === cityId);
  }

  /** Where a good sells best, of all cities in which it is dearer than at home. */
  static async getTopCities(itemRefId: number) {
    const { produceRatioInfo, sellRatioInfo } = await SilkRoadProxy.re.send7013(itemRefId);
    return sellRatioInfo
      .filter(({ ratio }) => ratio > produceRatioInfo.ratio)
      .sort((a, b) => b.ratio - a.ratio)
      .slice(0, BEST_CITIES);
  }
}
