/*
 * Lets a player lay puzzle pieces that are earned by raising certain stats. The onStat listener
 * adds to state.earned, and placing a piece takes from it, except for the first piece of a visit.
 * The number laid is kept as PLACED progress, on which the supply check, the goals and the answer
 * all rely.
 */
import { net } from '@gen/net';
import { freshPuzzle, PLACED, PUZZLE_GOALS, piecesInAll, piecesOf } from '@/game/view/payPuzzle/puzzleRules';
import { activitiesOf, activityOf, isRunning, refuseToday, runningOf } from '../activities';
import { claimAll, measure } from '../activities/rewards';
import { keeps, raise, riseOf } from '../activities/state';
import { ofToday } from '../days';
import { FOR_ALL, feature } from '../feature';
import { ResultCode } from '../refuse';
import { onStat } from '../stats';
import { hasFunction } from './funcOpen';

const { payPuzzle: PUZZLE } = net.CmdEnumActivityType;

const stateOf = keeps(PUZZLE, { ...freshPuzzle, visit: ofToday(freshPuzzle.visit) });

measure(PUZZLE, (player, puzzle) =>
  piecesInAll(stateOf.read(player, puzzle), riseOf(player, puzzle, PLACED), !isRunning(player, puzzle)),
);

/** Pieces for what was done today are kept until they are put down. */
onStat((player, stat, _value, rise) => {
  const puzzle = activitiesOf(player, PUZZLE).find(one => isRunning(player, one));
  const pieces = puzzle?.tables.payPuzzlePieceRef.filter(piece => piece.stat === stat);
  if (!pieces?.length || !hasFunction(player, puzzle!.fnId!)) return;
  const state = stateOf(player, puzzle!);
  const done = state.today[stat] ?? 0;
  // Counts the thresholds that this rise has just crossed; done already includes the rise. With
  // done at 5 after a rise of 3, thresholds 3 and 5 each earn a piece, while 2 was passed before
  // and 6 is still ahead.
  state.earned += pieces.filter(({ count }) => count > done - rise && count <= done).length;
});

export const payPuzzle = feature(FOR_ALL, {
  PayPuzzlePlace(player, { activityId }) {
    const puzzle = runningOf(player, PUZZLE, activityId);
    const state = stateOf(player, puzzle);
    if (!piecesOf(state, riseOf(player, puzzle, PLACED)))
      refuseToday(player, puzzle, ResultCode.puzzleEmpty, ResultCode.puzzleLast);
    // The visit's first piece is free. The flag must be read before it is set below, or that piece
    // would be charged too.
    if (state.visit.hasPlaced) state.earned--;
    state.visit.hasPlaced = true;
    // Raised before the claim, so a gift reached by this very piece is handed out with it.
    raise(player, puzzle, PLACED, 1);
    const reward = claimAll(player, puzzle, ['payPuzzleGiftRef']);
    return { activityId, placed: riseOf(player, puzzle, PLACED), reward };
  },

  PayPuzzlePrize: (player, { activityId }) => ({
    activityId,
    reward: claimAll(player, activityOf(player, PUZZLE, activityId), PUZZLE_GOALS),
  }),
});
