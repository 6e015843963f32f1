import type { SilkRoadItemRef } from '@gen/refs';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';

// What things cost where and when: for the server, the screens and the automatic trader. Nothing here is left to chance.

/** Seasons on the road change every three days, and come round again. */
const DAYS_A_SEASON = 3;
const YEAR = 4 * DAYS_A_SEASON;
const SEASONS = ['春', '夏', '秋', '冬'];
const IN_DAYS = ['明天', '后天', '大后天'];

/** Per cent of a good's price. */
const NEXT_DOOR = 88;
const A_CITY_FARTHER = 4;
const IN_SEASON = 14;
const DEAR = [26, 20, 14];
const PER_PIECE_SOLD = 3;
const SOLD_AT_MOST = 42;

/** How long the caravan walks from one city to the next. */
const STAGE_MS = 5000;

/** A caravan sells in a city what it likes; how many of each good it sold there, by day. */
export type Sales = Readonly<Record<number, Readonly<Record<string, number>>>>;

/** What is carried of a good, and the price once paid for each piece. */
export interface Cargo {
  itemRefId: number;
  count: number;
  price: number;
}

export const salesKey = (itemRefId: number, cityId: number) => `${itemRefId}_${cityId}`;

/** Days are counted, so that each has its number. */
export const dayOf = (time: number) => Math.round(TimerUtils.zeroPoint(time) / TimerUtils.oneDayMilliseconds);

/** The season is the road's own, so it says how soon the next one comes. */
export function seasonText(day: number) {
  const season = Math.floor(day / DAYS_A_SEASON);
  const nameOf = (nth: number) => SEASONS[nth % SEASONS.length]!;
  return `${nameOf(season)}，${IN_DAYS[DAYS_A_SEASON - 1 - (day % DAYS_A_SEASON)]}入${nameOf(season + 1)}`;
}

/**
 * What the season does to a price: most on the middle day of the good's own, least half a year later. News of it walks
 * along the road: a day for two cities.
 */
function seasonal({ season, cityId }: SilkRoadItemRef, day: number, city = cityId) {
  const middle = (season - 1) * DAYS_A_SEASON + 1 + stagesBetween(cityId, city) / 2;
  return Math.round(IN_SEASON * Math.cos((2 * Math.PI * (day - middle)) / YEAR));
}

const stagesBetween = (from: number, to: number) => Math.abs(from - to);
export const travelMs = (from: number, to: number) => stagesBetween(from, to) * STAGE_MS;

const dearIn = ({ dear }: SilkRoadItemRef, cityId: number) => DEAR[dear.split(',').indexOf(`${cityId}`)] ?? 0;

/** Where a good comes from, only half of the season is felt. */
const homeRatio = (good: SilkRoadItemRef, day: number) => 100 + Math.round(seasonal(good, day) / 2);

/** The farther, the dearer; dearer still where it is missed, and cheaper where much of it was sold the day before. */
export function ratioIn(good: SilkRoadItemRef, cityId: number, day: number, sales: Sales) {
  if (cityId === good.cityId) return homeRatio(good, day);
  const way = NEXT_DOOR + A_CITY_FARTHER * stagesBetween(good.cityId, cityId);
  const sold = (sales[day - 1]?.[salesKey(good.refId, cityId)] ?? 0) * PER_PIECE_SOLD;
  return way + dearIn(good, cityId) + seasonal(good, day, cityId) - Math.min(sold, SOLD_AT_MOST);
}

const partOf = ({ price }: SilkRoadItemRef, ratio: number) => Math.round((price * ratio) / 100);

export const buyPrice = (good: SilkRoadItemRef, day: number) => partOf(good, homeRatio(good, day));
export const sellPrice = (good: SilkRoadItemRef, cityId: number, day: number, sales: Sales) =>
  partOf(good, ratioIn(good, cityId, day, sales));

export const countOf = (cargo: readonly Cargo[]) => cargo.reduce((sum, { count }) => sum + count, 0);

/** The caravan's level, what it has of the next one, and how much it carries. */
export function caravanOf(exp: number) {
  let done = exp;
  for (const row of SilkRoadRefMgr.it.getLevelRefs()) {
    if (!row.exp || done < row.exp) return { ...row, done };
    done -= row.exp;
  }
  throw new Error('The last level of a caravan has no next one');
}

/** More cities trade with a caravan that has made a name for itself. */
export const openCities = (exp: number) =>
  SilkRoadRefMgr.it.getCityRefs().filter(({ level }) => level <= caravanOf(exp).level);

/** The first reward of an event whose range holds the level that the player had. */
export const rewardRowOf = ({ eventRefId, playerLevel }: { eventRefId: number; playerLevel: number }) =>
  SilkRoadRefMgr.it.getRewardRefs().find(row => {
    const [lowest, highest] = row.playerLevel.split('_').map(Number) as [number, number];
    return row.eventRefId === eventRefId && lowest <= playerLevel && playerLevel <= highest;
  });

/** What a profit is worth at home: so many trade coins, and for each of them seconds of the shops' income. */
export const PROFIT_PER_COIN = 200;
export const SECONDS_PER_COIN = 9;
export const coinsFor = (profit: number) => Math.floor(profit / PROFIT_PER_COIN);

/** What somebody begins with who has nothing to trade. */
export const FIRST_MONEY = 3000;
export const WEEK_OF_PRICES = 7;

export enum RoadEventType {
  choice = 1,
  shop = 2,
  dice = 3,
  help = 4,
}

export const MOST_STAKES = 3;
export const isLarge = (points: number) => points > 3;

/** How long somebody is away who lends a hand. */
export const HELP_MS = 2 * 3_600_000;

/** Who knows the trade rarely fails. */
export const helpRate = (talent: { trade: number }, trade: number) => (talent.trade === trade ? 95 : 50);

/** Trade coins that no purchase on the road may touch. */
export const reservedCoins = () => Number(ConstantRefMgr.it.getConstantRefById('SILK_ROAD_RETAIN_MONEY')!.value);
