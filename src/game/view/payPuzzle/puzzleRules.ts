import type { GoalRef } from '@/game/view/dynamicActivity/activityRules';

// The puzzle: for the server and the screen.

/** Who has charged so much on one day gets a piece more. */
export interface PayPuzzlePieceRef {
  refId: number;
  yuan: number;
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

/** What the server keeps of a player: pieces that he was given for charging, and his day. */
export const freshPuzzle = { earned: 0, visit: { hasPlaced: false, yuan: 0 } };

/** Pieces that wait to be put down. Each day has one of its own. */
export const piecesOf = ({ earned, visit }: typeof freshPuzzle, placed: number) =>
  Math.min(earned + (visit.hasPlaced ? 0 : 1), PIECES - placed);

/** What was paid for and forgotten counts as placed once the days are over. */
export const piecesInAll = ({ earned }: typeof freshPuzzle, placed: number, isOver: boolean) =>
  Math.min(placed + (isOver ? earned : 0), PIECES);

/** What brings something, in the order in which it does. */
export const PUZZLE_GOALS = ['payPuzzleGiftRef', 'payPuzzlePrizeRef'] satisfies (keyof PayPuzzleRefs)[];
