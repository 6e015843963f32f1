import { eAttributeType } from '@/data/constants';
import { VehicleEquipmentRefMgr, VehicleOrderRefMgr } from '@/data/ref/VehicleRefMgr';
import { FightAttributionVO } from '@/game/view/fight/FightAttributionVO';
import { ATTRS } from './vehicleRules';

// Horse gear: what it is worth, and what it takes to make it better.

const { operate, minAtk, minHp } = eAttributeType;

/** The server's record and the wire's are both of this form. */
interface Gear {
  vehicleEquipmentRefId: number;
  vehicleUniqueId: number;
  level: number;
}

/** What the wire calls putting on and taking off. */
export const PUT_ON = 1;
export const TAKE_OFF = 2;

export const TOP_GEAR = 10;
/** The power of a new piece of middling quality, and of each level. */
const NEW = 4000;
const LEVEL = 1800;
/** What each kind raises: saddle, armour, hoof guards; helmets raise a little of all. */
const KINDS = [[operate], [minHp], [minAtk], [operate, minAtk, minHp]];

export const gearRefOf = ({ vehicleEquipmentRefId }: Pick<Gear, 'vehicleEquipmentRefId'>) =>
  VehicleEquipmentRefMgr.it.getEquipmentRef(vehicleEquipmentRefId)!;

export function gearAttrs(piece: Gear) {
  const { part, order } = gearRefOf(piece);
  const worth = ((NEW + piece.level * LEVEL) * VehicleOrderRefMgr.it.getOrderRef(order)!.strength) / 100;
  const kinds = KINDS[part - 1]!;
  const set = new FightAttributionVO();
  for (const { attr, worth: price, ends } of ATTRS)
    if (kinds.includes(attr)) for (const end of ends) set.add(end, Math.round(worth / kinds.length / price));
  return set;
}

/** All that a vehicle wears. */
export function wornGearAttrs(pieces: readonly Gear[], vehicleUniqueId: number) {
  const set = new FightAttributionVO();
  for (const piece of pieces) if (piece.vehicleUniqueId === vehicleUniqueId) set.addTo(gearAttrs(piece));
  return set;
}

/** Splitting a piece gives so many parts. */
export const splitParts = (piece: Gear) => gearRefOf(piece).order * 2;

/** What the next level takes: another free, plain piece of its quality; one of its own kind last. */
export function feedFor<Piece extends Gear>(piece: Piece, pieces: readonly Piece[]) {
  const { order, part } = gearRefOf(piece);
  const isFeed = (other: Piece) =>
    other !== piece && !other.vehicleUniqueId && !other.level && gearRefOf(other).order === order;
  const feed = pieces.filter(isFeed);
  return feed.find(other => gearRefOf(other).part !== part) ?? feed[0];
}

export const pieceOfKind = <Piece extends Gear>(pieces: readonly Piece[], part: number) =>
  pieces.find(piece => gearRefOf(piece).part === part);
