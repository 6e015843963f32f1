import type { GoalRef } from '@/game/view/dynamicActivity/activityRules';

// The puzzle: for the server and the screen.

/** Who has charged so much on one day gets a piece more. */
export interface PayPuzzlePieceRef {
  refId: number;
  yuan: number;
}

export interface PayPuzzleRefs {
  payPuzzlePieceRef: PayPuzzlePieceRef[];
  payPuzzlePrizeRef: GoalRef[];
}

export const PIECES = 9;
/** The figure that counts pieces in their places. */
export const PLACED = 'placed';

/** What the server keeps of a player: pieces that he was given for charging, and his day. */
export const freshPuzzle = { earned: 0, visit: { hasPlaced: false, yuan: 0 } };

/** Pieces that wait to be put down. Each day has one of its own. */
export const piecesOf = ({ earned, visit }: typeof freshPuzzle, placed: number) =>
  Math.min(earned + (visit.hasPlaced ? 0 : 1), PIECES - placed);
