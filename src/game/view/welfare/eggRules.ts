import type { Pool, Prize } from '@/game/view/draw/drawRules';

/** So many of the last eggs are told. */
export const LOGGED = 20;

/** A ball that a machine holds when it is new. Its grade, from 1 to 4, gives it its colour. */
export interface EggBallRef extends Prize {
  name: string;
  words: string;
}

export interface EggConfigRef {
  refId: number;
  stat: 'yuanPaid';
  /** So much earns a draw. */
  yuan: number;
  /** Draws a day that cost nothing. */
  free: number;
  /** Machines that can be had besides the day's own, and what each costs. */
  changes: number;
  changeCost: string;
}

export type EggRefs = { eggBallRef: EggBallRef[]; eggConfigRef: EggConfigRef[] };

/** What the server keeps of a player in a run. */
export interface EggProgress {
  /** Draws taken of those that payments have earned. */
  spent: number;
  round: number;
  /** The ball in the nest, 0 for none. */
  laid: number;
  /** Every day brings a new machine. */
  day: { gone: number[]; free: number; changes: number };
}

/** What a machine still holds, each ball once. They are paid for with draws. */
export const eggPool = (prizes: readonly EggBallRef[]): Pool<EggBallRef> => ({ key: 'egg', prizes, price: '' });

export const earnedDraws = (yuanPaid: number, { yuan }: EggConfigRef) => Math.floor(yuanPaid / yuan);
