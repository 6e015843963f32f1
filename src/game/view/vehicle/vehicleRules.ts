import { eAttributeType } from '@/data/constants';
import {
  VehicleEpigraphRefMgr,
  VehicleLevelRefMgr,
  VehicleOrderRefMgr,
  VehicleRefitRefMgr,
  VehicleRefMgr,
} from '@/data/ref/VehicleRefMgr';
import { FightAttributionVO } from '@/game/view/fight/FightAttributionVO';

// What vehicles are worth: for the server and the screens.

const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;

/** What a vehicle has become; the server's record and the wire's are both of this form. */
export interface GrownVehicle {
  itemRefId: number;
  level: number;
  turnings: { refId: number; score: number }[];
  refinements: Refinement[];
  /** How many lines are engraved on each part. */
  epigraphs: number[];
  paint: number;
}

export interface Refinement {
  attr: number;
  value: number;
  rolled: number;
  isLocked: boolean;
}

/** Wheels, body, frame, axle. */
export const PARTS = [1, 2, 3, 4];
/** The attributes that it gives, ranges by their lower end: what a point is worth in power, and both ends. */
export const ATTRS = [
  { attr: operate, worth: 1, ends: [operate] },
  { attr: minAtk, worth: 10, ends: [minAtk, maxAtk] },
  { attr: minHp, worth: 1, ends: [minHp, maxHp] },
];
/** What it is good at makes half of its worth. */
const STRONG = 0.5;
const WEAK = (1 - STRONG) / (ATTRS.length - 1);

/** By part, the attributes that a good refit raises, and by how many ten-thousandths a point. */
const REFITS = [
  { attrs: [minAtk, maxAtk], perPoint: 20 },
  { attrs: [operate], perPoint: 20 },
  { attrs: [minHp, maxHp], perPoint: 20 },
  { attrs: [operate, minAtk, maxAtk, minHp, maxHp], perPoint: 7 },
];
/** All four parts at this score raise everything besides. */
export const MATCHES = [
  { score: 60, ratio: 300 },
  { score: 75, ratio: 600 },
  { score: 90, ratio: 1000 },
];
/** Each engraved line raises everything, and so does each line that all four parts have. */
export const PER_LINE = 150;
export const ECHOES = [200, 500, 900, 1400, 2000];

export const refOf = (itemRefId: number) => VehicleRefMgr.it.getVehicleRefById(itemRefId)!;
export const orderRefOf = (itemRefId: number) => VehicleOrderRefMgr.it.getOrderRef(refOf(itemRefId).order)!;

const addToAll = (set: FightAttributionVO, ratio: number) => {
  for (const { ends } of ATTRS) for (const end of ends) set.add(end, 0, ratio);
};

export function vehicleAttrs(vehicle: GrownVehicle) {
  const { itemRefId, level, refinements } = vehicle;
  const worth = (VehicleLevelRefMgr.it.getLevelRef(level)!.growth * orderRefOf(itemRefId).strength) / 100;
  const set = new FightAttributionVO();
  for (const { attr, worth: price, ends } of ATTRS) {
    const share = attr === refOf(itemRefId).attrId ? STRONG : WEAK;
    const refined = refinements.find(entry => entry.attr === attr)?.value ?? 0;
    for (const end of ends) set.add(end, Math.round((worth * share) / price) + refined);
  }
  for (const [i, { attrs, perPoint }] of REFITS.entries())
    for (const attr of attrs) set.add(attr, 0, scoreOf(vehicle, i + 1) * perPoint);
  addToAll(set, matchOf(vehicle)?.ratio ?? 0);
  addToAll(set, PARTS.reduce((sum, part) => sum + linesOf(vehicle, part), 0) * PER_LINE);
  addToAll(set, ECHOES[echoOf(vehicle) - 1] ?? 0);
  return set;
}

export const turningOf = ({ turnings }: Pick<GrownVehicle, 'turnings'>, part: number) =>
  turnings.find(({ refId }) => VehicleRefitRefMgr.it.getRefitRef(refId)!.part === part);

export const scoreOf = (vehicle: GrownVehicle, part: number) => turningOf(vehicle, part)?.score ?? 0;

/** The best bonus that all four parts reach together. */
export const matchOf = (vehicle: GrownVehicle) =>
  MATCHES.findLast(({ score }) => PARTS.every(part => scoreOf(vehicle, part) >= score));

export const linesOf = ({ epigraphs }: Pick<GrownVehicle, 'epigraphs'>, part: number) => epigraphs[part - 1] ?? 0;

export const nextLine = (vehicle: GrownVehicle, part: number) =>
  VehicleEpigraphRefMgr.it.getEpigraph(part, linesOf(vehicle, part) + 1);

/** So many lines are on each part. */
export const echoOf = (vehicle: Pick<GrownVehicle, 'epigraphs'>) =>
  Math.min(...PARTS.map(part => linesOf(vehicle, part)));

/** Nothing went into it besides its building. */
export const isPlain = ({ level, turnings, refinements, epigraphs, paint }: GrownVehicle) =>
  !level && !turnings.length && !refinements.some(({ value }) => value) && !epigraphs.some(Boolean) && !paint;

/** What a refitted part gives, in words. */
export function refitEffect(vehicle: GrownVehicle, part: number) {
  const { perPoint } = REFITS[part - 1]!;
  return `${['攻击', '经营', '生命', '所有属性'][part - 1]} +${(scoreOf(vehicle, part) * perPoint) / 100}%`;
}
