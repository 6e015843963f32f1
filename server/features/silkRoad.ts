/*
 * Answers the requests of the silk road trade, where a caravan buys goods, travels and sells them,
 * and feeds two rankings with the weekly profit. The rules of trade lie in the imported caravan
 * functions, and the handlers put them in order: first the trader, through `inCity` for trading
 * and leaving or `traderOf` for looking and events, then the change, and last the description of
 * the new state. `SilkRoadAuto` joins a whole round in one request. Residents get a computed
 * profit instead of making journeys.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { planTrade } from '@/game/view/silkRoad/planTrade';
import { buyPrice, countOf, dayOf, openCities, ratioIn, WEEK_OF_PRICES } from '@/game/view/silkRoad/silkRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { dayIn } from '../contests';
import { onDuty } from '../duties';
import { feature } from '../feature';
import type { Player } from '../Player';
import { onRank } from '../ranks';
import { ResultCode, refuse } from '../refuse';
import { onLife, residentsOf } from '../residents';
import {
  addProfit,
  buy,
  depart,
  describe,
  goodOf,
  inCity,
  payProfit,
  profitOf,
  profitOfLastWeek,
  profitOfWeek,
  sell,
  state,
  traderOf,
} from '../silkRoad/caravan';
import { deal, describeEvents, meet } from '../silkRoad/roadEvents';
import { checkOpen } from './funcOpen';

/**
 * The level that decides both whether this player's residents trade at all and which of them do.
 */
const SEASONED = 50;
const WEEK = 7 * TimerUtils.oneDayMilliseconds;
/** What a good player earns on the road in a week. */
const GOOD = 470_000;

const infoOf = (player: Player) => describe(player, describeEvents(player));

// Helpers of the caravan count as busy until their `backTime`; at that very moment they are free
// again.
onDuty(one => {
  const { caravan, now } = one;
  return caravan.helpers.filter(({ backTime }) => backTime > now).map(({ talentRefId }) => talentRefId);
});

onRank(net.CmdRankType.silkRoadCoinProfit, player => profitOfWeek(player));
onRank(net.CmdRankType.silkRoadCoinProfitLast, player => profitOfLastWeek(player));

/** Residents' caravans go out too. What they did before this week counts no more. */
onLife((one, draw, days) => {
  if (one.level < SEASONED) return;
  const start = TimerUtils.formatTimeWeekly(1, one.now);
  const traders = residentsOf(one).filter(({ level }) => level >= SEASONED);
  const contest = { key: 'silkRoad', start, end: start + WEEK, size: traders.length };
  // At least one day counts, and no more than have begun this week: on a Wednesday, ten days away
  // give min(10, 3) = 3.
  const passed = Math.min(days || 1, TimerUtils.getNowTimeWeek(one.now));
  // `GOOD` is scaled by what `dayIn` answers for one day. At 0.1, three days add 3 × 470,000 × 0.1
  // = 141,000.
  addProfit(one, Math.round(passed * GOOD * dayIn(one, contest, draw)));
});

export const silkRoad = feature({ fnId: eOpenRefId.SilkRoad, looks: ['SilkRoadInfo'] }, state, {
  SilkRoadInfo: player => ({ info: infoOf(traderOf(player)) }),

  SilkRoadBuy(one, { item: { itemRefId, count, price } }) {
    const player = inCity(one);
    // The client sends the price it showed. If the day has changed since, the purchase is refused
    // instead of being made at a price the player did not see.
    if (price !== buyPrice(goodOf(itemRefId), dayOf(player.now))) refuse(ResultCode.silkPriceNews);
    buy(player, itemRefId, count, price);
    return { info: infoOf(player) };
  },

  SilkRoadSell(one, { items }) {
    const player = inCity(one);
    const { cargo } = player.caravan;
    const find = (itemRefId: number) =>
      cargo.find(item => item.itemRefId === itemRefId) ?? refuse(ResultCode.badRequest);
    // The cargo is looked up again for each item, after the sales before it.
    const profit = items.reduce((sum, { itemRefId, count }) => sum + sell(player, find(itemRefId), count), 0);
    // Fields are evaluated in order, so `info` is taken after the profit has been paid.
    return { profit, reward: payProfit(player, profit), info: infoOf(player) };
  },

  SilkRoadPrice(one, { itemRefId }) {
    const { caravan, now } = traderOf(one);
    const good = goodOf(itemRefId);
    const today = dayOf(now);
    // The days run up to and including today: with 7 days and today as day 100, from 94 to 100.
    const days = Array.from({ length: WEEK_OF_PRICES }, (_, i) => today - WEEK_OF_PRICES + 1 + i);
    // Past days are worked out with the sales as they stand now, so the history shows what the
    // rules give today, not stored prices.
    const pricesIn = (cityId: number) => ({
      cityId,
      ratio: ratioIn(good, cityId, today, caravan.sales),
      history: days.map(day => ratioIn(good, cityId, day, caravan.sales)),
    });
    // The city that produces the good has a field of its own in the answer and is left out here.
    const cities = openCities(caravan.exp).filter(({ refId }) => refId !== good.cityId);
    return {
      itemRefId,
      produceRatioInfo: pricesIn(good.cityId),
      sellRatioInfo: cities.map(({ refId }) => pricesIn(refId)),
    };
  },

  SilkRoadTravel(one, { cityId }) {
    const player = inCity(one);
    // Leaving comes before `meet`, so events are met on the new journey, and the answer describes
    // both.
    depart(player, cityId);
    meet(player);
    return { info: infoOf(player) };
  },

  SilkRoadDealEvent(one, request) {
    const player = traderOf(one);
    const outcome = deal(player, request);
    return { ...outcome, info: infoOf(player) };
  },

  /** What is bought for the journey is sold at its end. */
  SilkRoadAuto(one) {
    // The automatic round has an opening condition of its own besides that of the silk road.
    checkOpen(one, eOpenRefId.SilkRoadAuto);
    const player = inCity(one);
    const { caravan } = player;
    // Noted before leaving, since the answer must name the city the caravan came from.
    const fromCityId = caravan.cityId;
    // Sells what brings a profit in the present city and keeps the rest. `filter` makes its list
    // before the first sale, so changes to the cargo do not disturb the loop.
    const sellAll = () =>
      caravan.cargo
        .filter(cargo => profitOf(player, cargo) > 0)
        .reduce((sum, cargo) => sum + sell(player, cargo, cargo.count), 0);
    // Old cargo is sold before money and cargo are read for the plan, which then reckons with what
    // is really left.
    const before = sellAll();
    const day = dayOf(player.now);
    const money = player.count(eCURRENCY_INITIAL_TYPE.SILK_ROAD_COIN1);
    const journeys = player.count(eCURRENCY_INITIAL_TYPE.SILK_ROAD_COIN2);
    const plan = planTrade({ ...caravan, day, money, bought: player.silkBought, journeys });
    // Without a worthwhile plan there is no journey, and the request is refused.
    const { to, purchases } = plan ?? refuse(ResultCode.silkRest);
    for (const { good, count } of purchases) buy(player, good.refId, count, buyPrice(good, day));
    // Counted before the second `sellAll`, which sells from this same cargo.
    const bought = countOf(caravan.cargo);
    depart(player, to, 0);
    meet(player);
    // The sales before leaving and after arriving are paid out as one profit.
    const profit = before + sellAll();
    return { fromCityId, profit, bought, reward: payProfit(player, profit), info: infoOf(player) };
  },
});
