import type { ClothingSuitRef } from '@gen/refs';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';

/** How far a suit has been trained; a new one stands at the beginning. */
export interface SuitProgress {
  stage: number;
  level: number;
  exp: number;
}
export const UNTRAINED: SuitProgress = { stage: 1, level: 1, exp: 0 };

const { CLOTH_LEVEL_ITEM1, CLOTH_LEVEL_ITEM2 } = eCURRENCY_INITIAL_TYPE;
export const LEVEL_ITEMS = [CLOTH_LEVEL_ITEM1, CLOTH_LEVEL_ITEM2];

export const expOf = (itemId: number) => Number(ItemRefMgr.it.getItemRef(itemId)!.effectValue);

export const isComplete = (suit: ClothingSuitRef, owns: (refId: number) => boolean) =>
  ClothingSuitRefMgr.it.getPieces(suit).every(owns);

/** Experience that the suit needs for its next level, nothing when there is none at this stage. */
export function expToNext({ expLevelRefId }: ClothingSuitRef, { level, stage }: SuitProgress) {
  const { it } = ClothingSuitRefMgr;
  const now = it.getLvRef(expLevelRefId, level);
  if (it.getLvRef(expLevelRefId, level + 1).expLevel === now.expLevel) return undefined;
  return level < it.getLvMax(expLevelRefId, stage) ? now.exp : undefined;
}

export function canLevelUp(suit: ClothingSuitRef, progress: SuitProgress, count: (itemId: number) => number) {
  const needed = expToNext(suit, progress);
  const held = LEVEL_ITEMS.reduce((sum, id) => sum + count(id) * expOf(id), progress.exp);
  return needed !== undefined && held >= needed;
}

/** Items that make the missing experience: small ones first, never more than it takes. */
export function itemsForLevel(missing: number, count: (itemId: number) => number) {
  const used: { id: number; count: number }[] = [];
  let left = missing;
  for (const id of LEVEL_ITEMS) {
    const take = Math.min(count(id), Math.ceil(Math.max(left, 0) / expOf(id)));
    if (take) used.push({ id, count: take });
    left -= take * expOf(id);
  }
  return left > 0 ? undefined : { used, over: -left };
}

/** The cost of the next stage, nothing when the suit is at the last one. */
export function stageCost({ refId }: ClothingSuitRef, stage: number) {
  const { it } = ClothingSuitRefMgr;
  const now = it.getStageRef(refId, stage);
  return it.canStage(refId) && it.getStageRef(refId, stage + 1).stage !== now.stage ? now.cost : undefined;
}

export interface SuitBonus {
  /** 0 for all shops. */
  shop: number;
  /** Ten-thousandths of the shop's income. */
  ratio: number;
  /** The stage from which it counts. */
  stage: number;
}

/** What a star adds at the first level and with each further one, to the own shop, to all, to the second and third. */
const GROWTH = [
  { stage: 1, first: 30, level: 6 },
  { stage: 1, first: 8, level: 1 },
  { stage: 2, first: 55, level: 10 },
  { stage: 4, first: 130, level: 12 },
];

/** What a complete suit adds to the income of shops. */
export function suitBonuses({ star, shops }: ClothingSuitRef, { level }: SuitProgress): SuitBonus[] {
  const [own, second, third] = shops.split('#').map(Number);
  return [own!, 0, second!, third!].map((shop, i) => {
    const { stage, first, level: rise } = GROWTH[i]!;
    return { shop, stage, ratio: star * (first + rise * (level - 1)) };
  });
}

/** What suits add to the income of each shop. `progressOf` tells how far one has been trained. */
export function suitRatios(suits: readonly ClothingSuitRef[], progressOf: (refId: number) => SuitProgress) {
  const bonuses = suits.flatMap(suit => {
    const progress = progressOf(suit.refId);
    return suitBonuses(suit, progress).filter(({ stage }) => progress.stage >= stage);
  });
  return (shop: number) =>
    bonuses.reduce((sum, bonus) => (!bonus.shop || bonus.shop === shop ? sum + bonus.ratio : sum), 0);
}
