import type { SilkRoadItemRef } from '@gen/refs';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { buyPrice, type Cargo, caravanOf, countOf, openCities, type Sales, sellPrice } from './silkRules';

/** A caravan as it stands in a city. */
interface Trader {
  cityId: number;
  day: number;
  money: number;
  exp: number;
  cargo: readonly Cargo[];
  sales: Sales;
  /** How many of each good were bought today. */
  bought: Readonly<Record<number, number>>;
  /** Journeys for which the camels have strength. */
  journeys: number;
}

interface Purchase {
  good: SilkRoadItemRef;
  count: number;
}

/** What comes after the next city counts less: it is not bought yet. */
const LATER = 0.6;
/** What a journey brings for each place on the camels, at least, or they had better rest. */
const LEAST = 40;

const left = ({ bought }: Trader, { refId, repertory }: SilkRoadItemRef) => repertory - (bought[refId] ?? 0);

/** What to buy here for sale there, the most profitable first, as far as room and money go. */
function loadFor(trader: Trader, from: number, to: number, room: number, money: number) {
  const { day, sales } = trader;
  const offers = SilkRoadRefMgr.it
    .getItemRefs()
    .filter(good => good.cityId === from)
    .map(good => ({ good, cost: buyPrice(good, day), gain: sellPrice(good, to, day, sales) - buyPrice(good, day) }))
    .filter(({ gain }) => gain > 0);
  const best = (order: (a: (typeof offers)[0], b: (typeof offers)[0]) => number) => {
    const load = { purchases: [] as Purchase[], profit: 0, room, money };
    for (const { good, cost, gain } of [...offers].sort(order)) {
      const count = Math.min(left(trader, good), load.room, Math.floor(load.money / cost));
      if (count <= 0) continue;
      load.purchases.push({ good, count });
      load.profit += count * gain;
      load.room -= count;
      load.money -= count * cost;
    }
    return load;
  };
  // Who has little money does better with what pays back most of it.
  const [byGain, byShare] = [best((a, b) => b.gain - a.gain), best((a, b) => b.gain / b.cost - a.gain / a.cost)];
  return byGain.profit > byShare.profit ? byGain : byShare;
}

/**
 * Where to go next, and what to take along: for the best profit of this way and the one after it. Nothing when the way
 * isn't worth it.
 */
export function planTrade(trader: Trader) {
  const { cityId, cargo, day, exp, money, sales, journeys } = trader;
  const { load } = caravanOf(exp);
  const cities = openCities(exp).map(({ refId }) => refId);
  const gainOfCargo = (to: number) =>
    cargo.reduce((sum, { itemRefId, count, price }) => {
      const gain = sellPrice(SilkRoadRefMgr.it.getItemRef(itemRefId)!, to, day, sales) - price;
      return sum + count * Math.max(gain, 0);
    }, 0);
  const plans = cities
    .filter(to => to !== cityId)
    .map(to => {
      const { purchases, profit } = loadFor(trader, cityId, to, load - countOf(cargo), money);
      const later = cities
        .filter(next => next !== to && journeys > 1)
        .map(next => loadFor(trader, to, next, load, money + profit).profit);
      return { to, purchases, worth: profit + gainOfCargo(to) + LATER * Math.max(...later, 0) };
    });
  const best = plans.reduce((best, plan) => (plan.worth > best.worth ? plan : best));
  return best.worth < LEAST * load ? undefined : best;
}
