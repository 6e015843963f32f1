import { SuperFactoryProductRefMgr, SuperFactoryRefMgr } from '@/data/ref/SuperFactoryRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';

// Trips and plunder: for the server and the screens.

const HOUR = 3600_000;
const FULL = 10_000;
/** From this level on trips bring more: half as much again after so many levels. */
const FIRST_LEVEL = 110;
const LEVELS = 100;
/** So many partners go on a trip, or lie in wait for others. */
export const CREW = 5;
/** What each raise adds to the strength of those who lie in wait, in per cent. */
export const RAISE = 10;

const constant = (key: string) => GameUtil.getConstantRefNumber(key);

/** When a trip ends that began then. */
export const endOfTrip = (productId: number, startTime: number) =>
  startTime + SuperFactoryProductRefMgr.it.getProduct(productId)!.hours * HOUR;

/** Seconds of the city's income that a trip is worth to a player of this level. */
export function secondsOf(productId: number, level: number) {
  const { minutes } = SuperFactoryProductRefMgr.it.getProduct(productId)!;
  return Math.round(minutes * 60 * (1 + Math.max(level - FIRST_LEVEL, 0) / LEVELS / 2));
}

/** What one plunder takes of so much. */
export const lossOf = (count: number) => Math.floor((count * constant('plunderLossExt')) / FULL);

/** The same as players read it. */
export const lossPercent = () => Math.floor(constant('plunderLossExt') / 100);

export const isWorkshopOpen = (refId: number, level: number) =>
  SuperFactoryRefMgr.it.getWorkshop(refId)!.level <= level;

/** Diamonds that bring people home at once: for every hour that has begun. */
export const hasteCost = (left: number) => {
  const [type, id, price] = GameUtil.getConstantRefValue('factoryHourCost').split('_');
  return [type, id, Math.ceil(left / HOUR) * Number(price)].join('_');
};
