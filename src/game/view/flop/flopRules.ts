import type { Pool, Prize } from '@/game/view/draw/drawRules';
import type { ActivityGoods, TaskRef } from '@/game/view/dynamicActivity/activityRules';

// The card table: for the server and the screens.

/** A deck: what is said of it, and the cost cell of a turn. */
export interface FlopStageRef {
  refId: number;
  name: string;
  desc: string;
  cost: string;
}

/** What one of a deck's cards shows. */
export interface FlopRewardRef extends Prize {
  stageRefId: number;
}

export interface FlopGiftRef extends ActivityGoods {
  name: string;
}

export type FlopRefs = {
  flopStageRef: FlopStageRef[];
  flopRewardRef: FlopRewardRef[];
  flopTaskRef: TaskRef[];
  flopGiftRef: FlopGiftRef[];
};

/** A card that lies open; `reward` is what the player got. */
export interface OpenCard {
  place: number;
  refId: number;
  reward: string;
}

/** What the server keeps of a player. After the last deck its cards stay open. */
export const freshFlop = { stageId: 1, cards: [] as OpenCard[] };

/** Places on the table, from 1 on. */
export const PLACES = Array.from({ length: 12 }, (_, i) => i + 1);

/** Those whose cards still lie on their faces. */
export const closedPlaces = (cards: readonly OpenCard[]) =>
  PLACES.filter(place => !cards.some(card => card.place === place));

/** What is left of the deck. Who can't pay for all of it turns as many cards as he can. */
export function flopPool(
  { activityId, closeTime }: { activityId: string; closeTime: number },
  { flopStageRef, flopRewardRef }: Pick<FlopRefs, 'flopStageRef' | 'flopRewardRef'>,
  { stageId, cards }: typeof freshFlop,
  countOf: (itemId: number) => number,
): Pool<FlopRewardRef> {
  const price = flopStageRef.find(({ refId }) => refId === stageId)!.cost;
  const [, itemId, count] = price.split('_').map(Number);
  const isLeft = ({ stageRefId, refId }: FlopRewardRef) =>
    stageRefId === stageId && !cards.some(card => card.refId === refId);
  const prizes = flopRewardRef.filter(isLeft);
  const payable = Math.floor(countOf(itemId!) / count!);
  const many = Math.min(prizes.length, payable || prizes.length);
  return { key: activityId, prizes, price, many, isEmptied: true, until: closeTime };
}
