import { VehicleEpigraphRefMgr, VehicleRefitRefMgr } from '@/data/ref/VehicleRefMgr';
import { ATTRS, type GrownVehicle, isPlain, linesOf, orderRefOf, PARTS, type Refinement, refOf } from './vehicleRules';

// What is done to vehicles in the garage, and what it takes.

/** From this quality on nobody sells a vehicle. */
export const PRECIOUS = 4;
/** The colours in which it was built, and those of the painter. */
export const PAINT_NAMES = ['原色', '蜜桃', '薄荷', '星夜'];
export const PAINT_COST = 10;

export const REFIT_COST = 5;
/** With care, a part turns out at least this good. */
export const CAREFUL = 3;
const CAREFUL_COST = 15;
/** A score that one doesn't give away unasked. */
export const HIGH_SCORE = 75;

export const refitCost = (order?: number) => (order ? CAREFUL_COST : REFIT_COST);

/** How a part can turn out, with care or without. */
export const refitResults = (part: number, order = 1) =>
  VehicleRefitRefMgr.it.getResultsOf(part).filter(result => result.order >= order);

const REFINE_COST = 2;
const LOCK_COST = 2;
export const MAX_LOCKS = 2;
export const REFINE_SERIES = 10;
/** What refinement can add at most to each attribute, in power, for a vehicle of middling quality. */
const REFINED = 4000;
/** A share of the most that is called high. */
export const HIGH_ROLL = 0.8;

export const refineCost = ({ refinements }: GrownVehicle) =>
  REFINE_COST + LOCK_COST * refinements.filter(({ isLocked }) => isLocked).length;

export function topRefinement(itemRefId: number, attr: number) {
  const { worth } = ATTRS.find(entry => entry.attr === attr)!;
  return Math.round((REFINED * orderRefOf(itemRefId).strength) / 100 / worth);
}

/** All three, also those that were never rolled. */
export const refinementsOf = ({ refinements }: Pick<GrownVehicle, 'refinements'>): Refinement[] =>
  ATTRS.map(
    ({ attr }) => refinements.find(entry => entry.attr === attr) ?? { attr, value: 0, rolled: 0, isLocked: false },
  );

export const hasRoll = ({ refinements }: GrownVehicle) => refinements.some(({ rolled }) => rolled > 0);

/** By how much power the roll is better than what there is; less than nothing when it is worse. */
export const rollGain = ({ refinements }: GrownVehicle) =>
  refinements.reduce((sum, { attr, value, rolled }) => {
    const { worth } = ATTRS.find(entry => entry.attr === attr)!;
    return sum + (rolled ? (rolled - value) * worth : 0);
  }, 0);

export interface Parked extends GrownVehicle {
  uniqueId: number;
  talentRefId: number;
}

/**
 * What goes into building one: free and untouched vehicles of the quality below, doubles first, and none of those that are
 * kept. Nothing when some are missing.
 */
export function ingredientsFor(itemRefId: number, vehicles: readonly Parked[], kept: ReadonlySet<number>) {
  const { taken, order } = orderRefOf(itemRefId);
  if (!taken) return [];
  const isIdle = (vehicle: Parked) => !vehicle.talentRefId && isPlain(vehicle) && !kept.has(vehicle.uniqueId);
  const free = vehicles.filter(vehicle => refOf(vehicle.itemRefId).order === order - 1 && isIdle(vehicle));
  const twins = ({ itemRefId }: Parked) => vehicles.filter(other => other.itemRefId === itemRefId).length;
  const chosen = free.sort((a, b) => twins(b) - twins(a) || b.uniqueId - a.uniqueId).slice(0, taken);
  return chosen.length < taken ? undefined : chosen;
}

/** Their names, each once. */
export function namesOf(vehicles: readonly Parked[]) {
  const counts = new Map<string, number>();
  for (const { itemRefId } of vehicles) counts.set(refOf(itemRefId).name, (counts.get(refOf(itemRefId).name) ?? 0) + 1);
  return [...counts].map(([name, count]) => (count > 1 ? `${name}×${count}` : name)).join('、');
}

/** The finest, of like ones the furthest and the oldest. */
export const bestOf = <Vehicle extends Parked>(vehicles: readonly Vehicle[]) =>
  [...vehicles].sort(
    (a, b) => refOf(b.itemRefId).order - refOf(a.itemRefId).order || b.level - a.level || a.uniqueId - b.uniqueId,
  )[0];

/** What is engraved on it. */
export const scrollsOf = (vehicle: GrownVehicle) =>
  PARTS.flatMap(part => VehicleEpigraphRefMgr.it.getEpigraphsOf(part).slice(0, linesOf(vehicle, part))).reduce(
    (sum, { cost }) => sum + cost,
    0,
  );
