import { eAttributeType } from '@/data/constants';
import { ZodiacRefMgr } from '@/data/ref/ZodiacRefMgr';
import { FightAttributionVO } from '@/game/view/fight/FightAttributionVO';

// What the stars of the zodiac cost and give: for the server and the screens.

const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;

/** The level of each star that is lit, by guard and star. */
export type StarLevels = Readonly<Record<number, Readonly<Record<number, number>>>>;

export const STARS = 8;
export const TOP_STAR = 10;
/** So many stars of a guard wake the next one. */
export const STARS_TO_WAKE = 6;

/** How much of what a star is worth goes into which attributes; a point of attack is worth ten of the others. */
const ATTACK = [[minAtk, 1] as const, [maxAtk, 1] as const];
const LIFE = [[minHp, 10] as const, [maxHp, 10] as const];
const BUSINESS = [[operate, 10] as const];
const KINDS = [ATTACK, LIFE, BUSINESS, ATTACK, LIFE, BUSINESS, ATTACK, LIFE];

export const levelOf = (levels: StarLevels, refId: number, pointId: number) => levels[refId]?.[pointId] ?? 0;

export const litStars = (levels: StarLevels, refId: number) =>
  Object.values(levels[refId] ?? {}).filter(level => level > 0).length;

/** The first guard is awake, the others wait for the one before them. */
export const isAwake = (levels: StarLevels, refId: number) =>
  refId === 1 || litStars(levels, refId - 1) >= STARS_TO_WAKE;

/** A star needs the one before it. */
export const canBeLit = (levels: StarLevels, refId: number, pointId: number) =>
  isAwake(levels, refId) && (pointId === 1 || levelOf(levels, refId, pointId - 1) > 0);

/** What the step from this level to the next one costs. The very first star is a present. */
export const starCost = (refId: number, pointId: number, level: number) =>
  refId === 1 && pointId === 1 && !level ? 0 : ZodiacRefMgr.it.getGuard(refId)!.cost + level;

/** What a star gives to every talent at a level: as much as was paid for it is worth. */
export function starAttrs(refId: number, pointId: number, level: number) {
  const { cost, strength } = ZodiacRefMgr.it.getGuard(refId)!;
  const paid = level * cost + (level * (level - 1)) / 2;
  const set = new FightAttributionVO();
  for (const [type, share] of KINDS[pointId - 1]!) set.add(type, paid * strength * share);
  return set;
}

/** What all of them give together. */
export function zodiacAttrs(levels: StarLevels) {
  const total = new FightAttributionVO();
  for (const [refId, stars] of Object.entries(levels))
    for (const [pointId, level] of Object.entries(stars)) {
      total.addTo(starAttrs(Number(refId), Number(pointId), level));
    }
  return total;
}
