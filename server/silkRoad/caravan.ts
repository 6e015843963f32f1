/*
 * Keeps the books of a player's caravan. Goods are bought into `cargo`, carried to another city
 * and sold at a price worked out from the day and past sales. `buy`, `sell` and `depart` don't ask
 * whether the caravan has arrived, so a caller that needs it in a city passes through `inCity`
 * first. `sell` pays out money and returns the profit without booking it; `payProfit` adds it to
 * the week and turns it into trade coins and seconds.
 */
import type { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import {
  type Cargo,
  caravanOf,
  coinsFor,
  countOf,
  dayOf,
  FIRST_MONEY,
  openCities,
  PROFIT_PER_COIN,
  SECONDS_PER_COIN,
  salesKey,
  sellPrice,
  travelMs,
  WEEK_OF_PRICES,
} from '@/game/view/silkRoad/silkRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ofToday } from '../days';
import { checkOpen } from '../features/funcOpen';
import { refillAttempts } from '../features/vip';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { tally } from '../stats';

const {
  SILK_ROAD_COIN: TRADE_COINS,
  SILK_ROAD_COIN1: MONEY,
  SILK_ROAD_COIN2: STRENGTH,
  SECOND_MAKE_MONEY: SECONDS,
} = eCURRENCY_INITIAL_TYPE;

export interface RoadEvent {
  eventUniqueId: number;
  eventRefId: number;
  playerLevel: number;
  place: number;
  time: number;
}

/**
 * While the caravan travels, `cityId` is already its goal. `sales` counts pieces by day, then by
 * the key of item and city.
 */
export const state = {
  caravan: {
    fromCityId: 1,
    cityId: 1,
    leaveTime: 0,
    arriveTime: 0,
    exp: 0,
    cargo: [] as Cargo[],
    sales: {} as Record<number, Record<string, number>>,
    /** Profit that is still too small for a trade coin. */
    rest: 0,
    /** Profit by the first day of each week. */
    weeks: {} as Record<number, number>,
    events: [] as RoadEvent[],
    lastEventId: 0,
    /** Journeys on which nothing happened. */
    quiet: 0,
    helpers: [] as { talentRefId: number; backTime: number }[],
  },
  silkBought: ofToday({} as Record<number, number>),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/** Whoever has neither goods nor money to buy any is lent some. */
export function traderOf(player: Player) {
  checkOpen(player, eOpenRefId.SilkRoad);
  const { caravan, now } = player;
  // His money is filled up to `FIRST_MONEY`, so calling again right away lends nothing more.
  const missing = FIRST_MONEY - player.count(MONEY);
  if (!caravan.cargo.length && missing > 0) player.grant(MONEY, missing);
  caravan.helpers = caravan.helpers.filter(({ backTime }) => backTime > now);
  refillAttempts(player, STRENGTH);
  return player;
}

/** The same, in a city. */
export function inCity(one: Player) {
  const player = traderOf(one);
  if (player.caravan.arriveTime > player.now) refuse(ResultCode.silkOnTheWay);
  return player;
}

/**
 * `refuse` never returns, so callers get a good and needn't look for undefined.
 */
export const goodOf = (itemRefId: number) => SilkRoadRefMgr.it.getItemRef(itemRefId) ?? refuse(ResultCode.badRequest);

export function buy(player: Player, itemRefId: number, count: number, price: number) {
  const { caravan, silkBought } = player;
  const { repertory, cityId } = goodOf(itemRefId);
  if (count < 1 || cityId !== caravan.cityId) refuse(ResultCode.badRequest);
  // Counts what was bought today even if it is sold already: `sell` leaves `silkBought` as it is.
  const bought = (silkBought[itemRefId] ?? 0) + count;
  if (bought > repertory) refuse(ResultCode.silkSoldOut);
  if (countOf(caravan.cargo) + count > caravanOf(caravan.exp).load) refuse(ResultCode.silkFull);
  player.pay(MONEY, price * count);
  silkBought[itemRefId] = bought;
  const known = caravan.cargo.find(cargo => cargo.itemRefId === itemRefId);
  if (!known) caravan.cargo.push({ itemRefId, count, price });
  else {
    // The average price, rounded up: 3 pieces at 10 and 1 at 15 make 45 / 4, kept as 12. It needs
    // the old count, so the count grows afterwards.
    known.price = Math.ceil((known.price * known.count + price * count) / (known.count + count));
    known.count += count;
  }
}

/** The profit that a piece of a carried good brings here. */
export const profitOf = ({ caravan, now }: Player, { itemRefId, price }: Cargo) =>
  sellPrice(goodOf(itemRefId), caravan.cityId, dayOf(now), caravan.sales) - price;

export function sell(player: Player, cargo: Cargo, count: number) {
  const { caravan, now } = player;
  if (count < 1 || count > cargo.count) refuse(ResultCode.badRequest);
  // Worked out before this sale is counted, so the whole lot goes at one price.
  const profit = profitOf(player, cargo);
  if (profit < 0) refuse(ResultCode.silkLoss);
  player.grant(MONEY, (cargo.price + profit) * count);
  tally(player, 'silkRoadDeals');
  // Changes the entry in place, so `cargo` must be the object from `caravan.cargo`; emptied
  // entries are dropped next.
  cargo.count -= count;
  caravan.cargo = caravan.cargo.filter(({ count }) => count > 0);
  // Selling at cost is allowed, but brings no experience.
  if (profit > 0) caravan.exp += count;
  caravan.sales[dayOf(now)] ??= {};
  const today = caravan.sales[dayOf(now)]!;
  const key = salesKey(cargo.itemRefId, caravan.cityId);
  today[key] = (today[key] ?? 0) + count;
  // Today and the `WEEK_OF_PRICES` days before it stay; older sales are forgotten.
  for (const day in caravan.sales) if (Number(day) < dayOf(now) - WEEK_OF_PRICES) delete caravan.sales[day];
  return profit * count;
}

const weekOf = (time: number) => TimerUtils.formatTimeWeekly(1, time);
/**
 * One millisecond before this week began lies in the last one.
 */
const lastWeek = (now: number) => weekOf(weekOf(now) - 1);

export const profitOfWeek = ({ caravan, now }: Player) => caravan.weeks[weekOf(now)] ?? 0;
export const profitOfLastWeek = ({ caravan, now }: Player) => caravan.weeks[lastWeek(now)] ?? 0;

export function addProfit({ caravan, now }: Player, profit: number) {
  // Both weeks get a number, so that the addition below has something to add to, and older weeks
  // drop out.
  caravan.weeks = {
    [lastWeek(now)]: caravan.weeks[lastWeek(now)] ?? 0,
    [weekOf(now)]: caravan.weeks[weekOf(now)] ?? 0,
  };
  caravan.weeks[weekOf(now)]! += profit;
}

/** What a profit is worth at home. */
export function payProfit(player: Player, profit: number) {
  const { caravan } = player;
  addProfit(player, profit);
  // What is left over is carried on: if a coin took 100, a rest of 60 and a profit of 70 would pay
  // one coin and leave 30.
  caravan.rest += profit;
  const coins = coinsFor(caravan.rest);
  caravan.rest -= coins * PROFIT_PER_COIN;
  return [...player.grant(TRADE_COINS, coins), ...player.grant(SECONDS, coins * SECONDS_PER_COIN)];
}

export function depart(player: Player, cityId: number, ms = travelMs(player.caravan.cityId, cityId)) {
  const { caravan, now } = player;
  const city = SilkRoadRefMgr.it.getCityRef(cityId);
  if (!city || cityId === caravan.cityId) refuse(ResultCode.badRequest);
  if (!openCities(caravan.exp).includes(city)) refuse(ResultCode.silkCityShut, `${city.level}`);
  if (!player.count(STRENGTH)) refuse(ResultCode.silkTired);
  player.pay(STRENGTH, 1);
  refillAttempts(player, STRENGTH);
  // The new values are worked out before any is assigned, so `fromCityId` gets the city he leaves.
  Object.assign(caravan, { fromCityId: caravan.cityId, cityId, leaveTime: now, arriveTime: now + ms });
}

const yesterdaysSales = ({ caravan, now }: Player) =>
  Object.entries(caravan.sales[dayOf(now) - 1] ?? {}).map(([key, count]) => {
    // Relies on `salesKey` putting the item before the city, with an underscore between.
    const [itemRefId, cityId] = key.split('_').map(Number) as [number, number];
    return { itemRefId, cityId, count };
  });

/** All that the client knows of it. */
export function describe(player: Player, events: net.ICmdSilkRoadEventInfo[]): net.ICmdSilkRoadInfo {
  const { caravan, silkBought, now } = player;
  const { fromCityId, cityId, leaveTime, arriveTime, exp, cargo, helpers } = caravan;
  const cities = SilkRoadRefMgr.it.getCityRefs().map(({ refId }) => ({
    cityId: refId,
    itemRepertory: Object.entries(silkBought)
      .map(([id, buyCount]) => ({ itemId: Number(id), buyCount }))
      .filter(({ itemId }) => goodOf(itemId).cityId === refId),
  }));
  // `index` is the place in `cargo`, which shifts once `sell` drops an emptied entry before it.
  return {
    fromCityId,
    cityId,
    leaveTime,
    arriveTime,
    exp,
    items: cargo.map((item, index) => ({ ...item, index })),
    cities: cities.filter(({ itemRepertory }) => itemRepertory.length),
    sales: yesterdaysSales(player),
    events,
    helpers,
    day: dayOf(now),
  };
}
