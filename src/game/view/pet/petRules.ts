import { eAttributeType } from '@/data/constants';
import { PetLevelRefMgr } from '@/data/ref/PetLevelRefMgr';
import { PetGroupRefMgr, PetOrderRefMgr, PetRefMgr } from '@/data/ref/PetRefMgr';
import { PetSoulRefMgr } from '@/data/ref/PetSoulRefMgr';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { FightAttributionVO } from '@/game/view/fight/FightAttributionVO';

// What pets are worth, and what they need to grow: for the server and the screens.

const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;

/** What a pet has become; the server's record and the wire's are both of this form. */
export interface GrownPet {
  itemRefId: number;
  level: number;
  breakLevel: number;
  injectionInfo: { level: number; attrs: { attr: number; value: number }[] };
}

export const TOP_BREAK = 10;
/** From this quality on nobody sells a pet. */
export const PRECIOUS = 5;
/** Each star adds so many ten-thousandths. */
const PER_BREAK = 800;

/** What a point of each attribute is worth in power, and both ends of its range. */
const ATTRS: Readonly<Record<number, { worth: number; ends: eAttributeType[] }>> = {
  [operate]: { worth: 1, ends: [operate] },
  [minAtk]: { worth: 10, ends: [minAtk, maxAtk] },
  [minHp]: { worth: 1, ends: [minHp, maxHp] },
};

/** How far a pet can grow with a player of this level: food is for sale, strength isn't. */
export const topLevelWith = (playerLevel: number, itemRefId: number) =>
  Math.min(
    PetLevelRefMgr.it.getPetMaxLevel(itemRefId),
    PlayerLevelRefMgr.it.getPlayerLevelRefById(playerLevel)!.maxPetLevel,
  );

const orderOf = (itemRefId: number) => PetRefMgr.it.getPetRefById(itemRefId)!.order;

/** The attributes that a pet gives; ranges by their lower end. */
export const attrIdsOf = (itemRefId: number) =>
  PetRefMgr.it.getPetRefById(itemRefId)!.attrId.split(',').map(Number) as eAttributeType[];

/** Its amounts, and the share by which its stars raise them. */
export function petAttrs({ itemRefId, level, breakLevel, injectionInfo }: GrownPet) {
  const { strength } = PetOrderRefMgr.it.getOrderRef(orderOf(itemRefId))!;
  const worth = (PetLevelRefMgr.it.getLevelRef(level)!.growth * strength) / 100;
  const kinds = attrIdsOf(itemRefId);
  const set = FightAttributionVO.parseByArr(soulOf(itemRefId, injectionInfo.level)!.effect);
  for (const kind of kinds) {
    const injected = injectionInfo.attrs.find(({ attr }) => attr === kind)?.value ?? 0;
    const amount = Math.round(worth / kinds.length / ATTRS[kind]!.worth) + injected;
    for (const end of ATTRS[kind]!.ends) set.add(end, amount, PER_BREAK * breakLevel);
  }
  return set;
}

/** What a talent has of the pet that he wears, and of the open entries of the book. */
export function wornAttrs(pet: GrownPet | undefined, { petRefIds, groupRefIds }: PetBook) {
  const set = pet ? petAttrs(pet).calculateSelfRatio() : new FightAttributionVO();
  // An entry raises everything a little.
  const share = petRefIds.reduce((sum, refId) => sum + orderOf(refId), 0);
  for (const type of [operate, minAtk, maxAtk, minHp, maxHp]) set.add(type, 0, share);
  for (const refId of groupRefIds) set.addTo(groupAttrs(refId));
  return set;
}

interface PetBook {
  petRefIds: readonly number[];
  groupRefIds: readonly number[];
}

export const groupAttrs = (groupRefId: number) =>
  FightAttributionVO.parseByArr(PetGroupRefMgr.it.getGroupById(groupRefId)!.effect);

export const petsOfGroup = (groupRefId: number) =>
  PetGroupRefMgr.it.getGroupById(groupRefId)!.pets.split(',').map(Number);

export const soulOf = (itemRefId: number, stage: number) => PetSoulRefMgr.it.getPetSoulRef(itemRefId, stage);

/** The column of the cap of an attribute. */
export const capColumn = (attr: eAttributeType) => eAttributeType[attr] as 'operate' | 'minAtk' | 'minHp';

export const capOf = ({ itemRefId, injectionInfo }: GrownPet, attr: eAttributeType) =>
  soulOf(itemRefId, injectionInfo.level)![capColumn(attr)];

/** By how much one stone raises an attribute. */
const STONES_PER_STAGE = 5;
export const stepOf = (itemRefId: number, attr: eAttributeType) =>
  soulOf(itemRefId, 1)![capColumn(attr)] / STONES_PER_STAGE;

export const injectedOf = ({ injectionInfo }: GrownPet, attr: eAttributeType) =>
  injectionInfo.attrs.find(entry => entry.attr === attr)?.value ?? 0;

/** Attributes that stones can still raise in this stage. */
export const openAttrs = (pet: GrownPet) =>
  attrIdsOf(pet.itemRefId).filter(attr => injectedOf(pet, attr) < capOf(pet, attr));

/** What went into a pet: it comes back when it begins anew. */
export const spentOn = (pet: GrownPet) => ({
  food: PetLevelRefMgr.it.getCost(1, pet.level),
  stones: pet.injectionInfo.attrs.reduce((sum, { attr, value }) => sum + value / stepOf(pet.itemRefId, attr), 0),
});

export const isGrown = ({ level, breakLevel, injectionInfo }: GrownPet) =>
  level > 1 || breakLevel > 0 || injectionInfo.level > 1 || injectionInfo.attrs.length > 0;

/** Who of them is out in the garden: the finest, each kind once. */
export function petsInGarden(pets: readonly GrownPet[], count: number) {
  const finest = pets.toSorted(
    (a, b) => orderOf(b.itemRefId) - orderOf(a.itemRefId) || b.level - a.level || b.itemRefId - a.itemRefId,
  );
  return [...new Set(finest.map(({ itemRefId }) => itemRefId))].slice(0, count);
}
