/*
 * Changes a vehicle by turning its parts, refining its attributes, painting and engraving it. Each
 * handler fetches the record through vehicleOf, checks the request, takes the price where there is
 * one and then changes the record. Refining takes two steps: VehicleRefinementRandom leaves its
 * result in rolled beside the present value, and VehicleRefinementConfirm takes it over or drops
 * it.
 */
import { type eAttributeType, eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { ATTRS, nextLine, PARTS, turningOf } from '@/game/view/vehicle/vehicleRules';
import {
  CAREFUL,
  hasRoll,
  MAX_LOCKS,
  PAINT_COST,
  PAINT_NAMES,
  REFINE_SERIES,
  refineCost,
  refinementsOf,
  refitCost,
  refitResults,
  rollGain,
  topRefinement,
} from '@/game/view/vehicle/workshopRules';
import { draw } from '@/qj/util/chance';
import { type Door, feature } from '../feature';
import { ResultCode, refuse } from '../refuse';
import { describe, vehicleOf } from './vehicle';

const { EPIGRAPH, RefitItem } = eCURRENCY_INITIAL_TYPE;

/** Rather little than much. */
const luck = () => 0.1 + 0.9 * Math.random() ** 2;
/**
 * Both ends can come up: between(3, 5) adds 0, 1 or 2 to 3.
 */
const between = (from: number, to: number) => from + Math.floor(Math.random() * (to - from + 1));

/**
 * Engraving opens with a function of its own, the rest with the vehicle's.
 */
const door: Door = { fnId: eOpenRefId.vehicle, looks: [], others: { VehicleEngrave: eOpenRefId.vehicleEpigraph } };

/** What is done to a vehicle besides raising it. */
export const vehicleRefit = feature(door, {
  VehicleTurning(player, { uniqueId, partRefId, order }) {
    const vehicle = vehicleOf(player, uniqueId);
    if (!PARTS.includes(partRefId) || (order && order !== CAREFUL)) refuse(ResultCode.badRequest);
    player.pay(RefitItem, refitCost(order));
    // The results are weighted by their rate. An order of 0 is priced as 0 but draws from the
    // results of order 1.
    const { refId, minScore, maxScore } = draw(refitResults(partRefId, order || 1), ({ rate }) => rate);
    const turning = { refId, score: between(minScore, maxScore) };
    const before = turningOf(vehicle, partRefId);
    // The new turning takes the place of the old one, good or bad, so a part has one at most.
    vehicle.turnings = [...vehicle.turnings.filter(one => one !== before), turning];
    return { uniqueId, turning, partRefId };
  },

  VehicleRefinementRandom(player, { uniqueId, times }) {
    const vehicle = vehicleOf(player, uniqueId);
    if (times < 1 || times > REFINE_SERIES) refuse(ResultCode.badRequest);
    // Clears what an earlier roll left, so that a locked attribute has no roll waiting.
    vehicle.refinements = refinementsOf(vehicle).map(entry => ({ ...entry, rolled: 0 }));
    let rolls = 0;
    do {
      // The first roll goes straight to paying. When the means run out later, the series ends
      // quietly and keeps what was rolled.
      if (rolls && player.count(RefitItem) < refineCost(vehicle)) break;
      player.pay(RefitItem, refineCost(vehicle));
      // A roll lies between a tenth of the top value and the top itself. With a top of 150 and a
      // random 0.5, luck is 0.325, and 48.75 is rounded up to 49. The series stops at the first
      // roll that rollGain counts as better, so times may come back smaller than asked.
      for (const entry of vehicle.refinements)
        if (!entry.isLocked) entry.rolled = Math.ceil(topRefinement(vehicle.itemRefId, entry.attr) * luck());
      rolls++;
    } while (rolls < times && rollGain(vehicle) <= 0);
    return { vehicleInfo: describe(player, uniqueId), times: rolls };
  },

  VehicleRefinementConfirm(player, { uniqueId, isKept }) {
    const vehicle = vehicleOf(player, uniqueId);
    if (!hasRoll(vehicle)) refuse(ResultCode.badRequest);
    for (const entry of vehicle.refinements) {
      // A rolled 0 means there was no roll, as for a locked attribute, and the old value stays.
      if (isKept && entry.rolled) entry.value = entry.rolled;
      entry.rolled = 0;
    }
    return { vehicleInfo: describe(player, uniqueId) };
  },

  VehicleRefinementLock(player, { uniqueId, attr, isLocked }) {
    const vehicle = vehicleOf(player, uniqueId);
    if (!ATTRS.some(entry => entry.attr === (attr as eAttributeType))) refuse(ResultCode.badRequest);
    // Goes through refinementsOf and not the stored list, which is empty on a new vehicle.
    const entry = refinementsOf(vehicle).find(entry => entry.attr === attr)!;
    // A lock holds what there is: a worse roll can't take its place any more.
    const rolled = isLocked && entry.rolled < entry.value ? 0 : entry.rolled;
    vehicle.refinements = refinementsOf(vehicle).map(one => (one.attr === attr ? { ...one, isLocked, rolled } : one));
    if (vehicle.refinements.filter(entry => entry.isLocked).length > MAX_LOCKS) refuse(ResultCode.refineLocks);
    return { vehicleInfo: describe(player, uniqueId) };
  },

  VehiclePaint(player, { uniqueId, paint }) {
    const vehicle = vehicleOf(player, uniqueId);
    if (!PAINT_NAMES[paint]) refuse(ResultCode.badRequest);
    if (paint === vehicle.paint) refuse(ResultCode.paintSame);
    player.pay(RefitItem, PAINT_COST);
    vehicle.paint = paint;
    return { vehicleInfo: describe(player, uniqueId) };
  },

  VehicleEngrave(player, { uniqueId, part }) {
    const vehicle = vehicleOf(player, uniqueId);
    if (!PARTS.includes(part)) refuse(ResultCode.badRequest);
    const line = nextLine(vehicle, part) ?? refuse(ResultCode.epigraphFull);
    player.pay(EPIGRAPH, line.cost);
    // Rebuilt in the order of PARTS, with 0 for what is missing: engraving the second of four
    // parts on a bare vehicle gives 0, 1, 0, 0.
    vehicle.epigraphs = PARTS.map((other, i) => (vehicle.epigraphs[i] ?? 0) + Number(other === part));
    return { vehicleInfo: describe(player, uniqueId) };
  },
});
