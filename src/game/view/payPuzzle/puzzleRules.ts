import type { GoalRef } from '@/game/view/dynamicActivity/activityRules';

// The puzzle: for the server and the screen.

/** Who has done so much on one day gets a piece more. */
export interface PayPuzzlePieceRef {
  refId: number;
  stat: string;
  count: number;
  /** Its name above the bar, what to say when it is still to be done, and where that is. */
  name: string;
  hint: string;
  action: string;
  way: number;
}

export type PayPuzzleRefs = {
  payPuzzlePieceRef: PayPuzzlePieceRef[];
  /** What is stuck to the back of each piece, and what the whole picture brings. */
  payPuzzleGiftRef: GoalRef[];
  payPuzzlePrizeRef: GoalRef[];
};

export const PIECES = 9;
/** The figure that counts pieces in their places. */
export const PLACED = 'placed';

/** What the server keeps of a player: pieces that he was given for what he did, and his day. */
export const freshPuzzle = { earned: 0, visit: { hasPlaced: false } };

/** Pieces that wait to be put down. Each day has one of its own. */
export const piecesOf = ({ earned, visit }: typeof freshPuzzle, placed: number) =>
  Math.min(earned + (visit.hasPlaced ? 0 : 1), PIECES - placed);

/** What was earned and forgotten counts as placed once the days are over. */
export const piecesInAll = ({ earned }: typeof freshPuzzle, placed: number, isOver: boolean) =>
  Math.min(placed + (isOver ? earned : 0), PIECES);

/** What brings something, in the order in which it does. */
export const PUZZLE_GOALS = ['payPuzzleGiftRef', 'payPuzzlePrizeRef'] satisfies (keyof PayPuzzleRefs)[];
