import { net } from '@gen/net';
import {
  RacecourseBuildRefMgr,
  RacecourseGoodsRefMgr,
  RacecourseTeamRefMgr,
  RacecourseWeatherRefMgr,
} from '@/data/ref/RacecourseRefMgr';
import { echoOf, type GrownVehicle, PARTS, refOf, scoreOf } from '@/game/view/vehicle/vehicleRules';
import { TimerUtils } from '@/qj/util/TimerUtils';

// The racecourse, as server and screens know it.

const { stable, pasture, horseRacing, bath, trainingGrounds } = net.RacecourseBuildType;
export const BUILDINGS = [stable, pasture, horseRacing, bath, trainingGrounds];
export type Levels = Readonly<Record<number, number>>;

export const OPEN_LEVEL = 116;
export const TOP_LEVEL = 20;
/** A race is a relay of five legs. */
export const LEGS = 5;
export const ENTRANTS = 5;
/** Who runs twice is slower the second time. */
const TIRED = 0.9;
/** Levels of the stable at which there is room for one more. */
const ROOM = [1, 1, 3, 6, 10];

const PERCENT = 0.01;
const MINUTE = 60_000;
const REST = { most: 360, less: 12 };
const LIKED = { least: 0.1, more: 0.005 };
const COINS = [40, 32, 26, 20, 15];
const MEDALS = [5, 4, 3, 2, 1];

export const placesOf = (levels: Levels) => ROOM.filter(level => level <= levels[stable]!).length;
export const teamsOf = (levels: Levels) =>
  RacecourseTeamRefMgr.it.getRefs().filter(({ needLevel }) => needLevel <= levels[horseRacing]!);
export const restOf = (levels: Levels) => (REST.most - REST.less * (levels[bath]! - 1)) * MINUTE;

/** Racing money for the next level. */
export const buildCost = (buildType: number, level: number) =>
  Math.round((RacecourseBuildRefMgr.it.getBuildRef(buildType)!.cost * level ** 1.5) / 5 + 1) * 5;

/** No building is higher than the centre. */
export const isCapped = (buildType: number, levels: Levels) =>
  buildType !== horseRacing && levels[buildType]! >= levels[horseRacing]!;

const more = (level: number, percent: number) => 1 + (level - 1) * percent * PERCENT;
export const speedBonus = (levels: Levels) => more(levels[stable]!, 1);
export const coinBonus = (levels: Levels) => more(levels[pasture]!, 3);
export const medalBonus = (levels: Levels) => more(levels[horseRacing]!, 3);
export const likedBonus = (levels: Levels) => 1 + LIKED.least + LIKED.more * (levels[trainingGrounds]! - 1);

/** What a place is worth, as a cell. With his first victory of a day somebody finds an old line for his vehicles. */
export function prizeOf(rank: number, levels: Levels, isFirstVictory: boolean) {
  const coins = Math.round(COINS[rank - 1]! * coinBonus(levels));
  const medals = Math.round(MEDALS[rank - 1]! * medalBonus(levels));
  return `1_205018_${coins},1_205019_${medals}${isFirstVictory ? ',1_200158_1' : ''}`;
}

const dayOf = (now: number) => Math.round(TimerUtils.zeroPoint(now) / TimerUtils.oneDayMilliseconds);

/** The same for the whole town, another one every day. */
export function weatherOn(now: number) {
  const all = RacecourseWeatherRefMgr.it.getRefs();
  return all[(dayOf(now) * 3) % all.length]!;
}

/** Weather that suits everybody names nobody. */
export const isLiked = (itemRefId: number, { vehicles }: { vehicles: string }) =>
  !vehicles || vehicles.split(',').includes(`${itemRefId}`);

function vehicleSpeed(vehicle: GrownVehicle) {
  const refit = PARTS.reduce((sum, part) => sum + scoreOf(vehicle, part), 0) / PARTS.length;
  return Math.round(60 + refOf(vehicle.itemRefId).order * 8 + vehicle.level * 0.5 + refit * 0.2 + echoOf(vehicle) * 2);
}

export const speedToday = (vehicle: GrownVehicle, levels: Levels, now: number) =>
  vehicleSpeed(vehicle) * speedBonus(levels) * (isLiked(vehicle.itemRefId, weatherOn(now)) ? likedBonus(levels) : 1);

/** On the average of all legs. */
export function teamSpeed(vehicles: readonly GrownVehicle[], levels: Levels, now: number) {
  if (!vehicles.length) return 0;
  const legs = Array.from({ length: LEGS }, (_, leg) => {
    const speed = speedToday(vehicles[leg % vehicles.length]!, levels, now);
    return leg < vehicles.length ? speed : speed * TIRED;
  });
  return legs.reduce((sum, speed) => sum + speed, 0) / LEGS;
}

/** How fast those are who come to a racecourse like this. */
export const rivalSpeed = (levels: Levels) => 95 * more(levels[horseRacing]!, 4.5);

export const LOW = 1;
export const HIGH = 2;
/** What a piece costs in medals, and how many are put out each day. */
export const COUNTERS: Readonly<Record<number, { price: number; pieces: number }>> = {
  [LOW]: { price: 3, pieces: 6 },
  [HIGH]: { price: 12, pieces: 3 },
};
/** More at the high counter: so often a day, each time dearer. */
export const MOST_ASKED = 3;
const ASKED_COST = 30;
export const ASKED_GIFT = '1_205018_10';

export const askCost = (asked: number, count = 1) =>
  Array.from({ length: count }, (_, i) => ASKED_COST * (asked + i + 1)).reduce((sum, cost) => sum + cost, 0);

/** The pieces of today in the order in which they are sold. */
export function goodsOn(type: number, now: number, count: number) {
  const all = RacecourseGoodsRefMgr.it.getGoodsOf(type);
  return Array.from({ length: count }, (_, i) => all[(dayOf(now) * 2 + i) % all.length]!.item);
}
