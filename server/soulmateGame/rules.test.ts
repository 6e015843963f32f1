/*
 * Tests the rules of othello, black jack, the colour code and dots and boxes. Most cases set a
 * fixed position against a result worked out by hand. Two go further: one counts all othello
 * openings to a given depth, the other plays many random games and checks how often the player
 * wins.
 */
import { net } from '@gen/net';
import { expect, test } from 'vitest';
import { compare as compareHands, pointsOf } from '@/game/view/soulmateGame/blackJack';
import { closedBy, LINES, ownersOf } from '@/game/view/soulmateGame/dotsBoxes';
import { placeOf } from '@/game/view/soulmateGame/othello';
import { pick } from '@/qj/util/chance';
import { answer, type Drawing, draw, hasPlayerWon, isFull } from './dotsBoxes';
import { compare, guess, hide } from './guessColor';
import { type Board, isOver, move, movesOf, newBoard, otherSide, winnerOf } from './othello';

const { blankCell, blackCell, whiteCell } = net.CmdCellType;
const { blue, red, green, yellow, pink } = net.ColorType;

/** All ways in which a game can go on, as many moves deep. */
function count(board: Board, side: net.CmdCellType, depth: number): number {
  if (!depth) return 1;
  // A side that cannot move adds 0, as passes are not followed.
  return movesOf(board, side).reduce((sum, cell) => {
    // `move` changes the board it gets, so each branch needs its own copy.
    const next = [...board];
    move(next, { ...placeOf(cell), cellType: side }, side);
    return sum + count(next, otherSide(side), depth - 1);
  }, 0);
}

test('othello has as many openings as everywhere', () => {
  // Black has four first moves and White three replies to each, hence 4 and 12. A fault in any
  // direction of capture would soon shift the later numbers.
  expect([1, 2, 3, 4, 5, 6].map(depth => count(newBoard(), blackCell, depth))).toEqual([4, 12, 56, 244, 1396, 8200]);
});

test('othello ends when nobody can move, also before the board is full, and may end in a draw', () => {
  // Two lone pieces in opposite corners have only blank cells between them, so neither side can
  // catch anything; one piece each makes the draw.
  const board: Board = newBoard().map(() => blankCell);
  board[0] = blackCell;
  board[63] = whiteCell;
  expect([isOver(board), winnerOf(board)]).toEqual([true, blankCell]);
  board[1] = blackCell;
  expect(winnerOf(board)).toBe(blackCell);
});

// An ace counts 11 unless that goes beyond 21: 1 and 13 make 21, but 1, 5 and 9 make 15 instead of
// 25. Number 0 is a hidden card and adds nothing.
test.each([
  [[1, 13], 21],
  [[1, 1], 12],
  [[1, 5, 9], 15],
  [[12, 11, 2], 22],
  [[10, 0], 10],
])('the cards %j count %i', (numbers, points) => {
  const hand = numbers.map(number => ({ pokerSuit: net.PokerSuit.heart, number, visual: number > 0 }));
  expect(pointsOf(hand)).toBe(points);
});

// The first hand loses with 22 even against 25, so going over is checked for it first.
test('too much loses before anything else', () => {
  expect([compareHands(22, 25), compareHands(18, 22), compareHands(20, 21), compareHands(19, 19)]).toEqual([
    -1, 1, -1, 0,
  ]);
});

// Each ball of the code counts once: four reds find the single red, and the spare ones are not
// half right. In the last case red and yellow are known but both misplaced.
test.each([
  [[red, yellow, blue, green], 4, 0],
  [[yellow, red, green, blue], 0, 4],
  [[red, red, red, red], 1, 0],
  [[pink, red, red, yellow], 0, 2],
])('against red, yellow, blue, green the guess %j has %i right and %i half right', (balls, all, half) => {
  expect(compare([red, yellow, blue, green], balls)).toEqual({ allRightCount: all, halfRightCount: half });
});

test('a code has no colour twice; a ball is shown after three guesses, all of them after the fifth', () => {
  const secret = hide();
  expect(new Set(secret.code).size).toBe(4);
  // Four different colours reversed match in no place, so no guess wins early and the hint always
  // has a ball to show.
  const wrong = [...secret.code].reverse();
  const shown = Array.from({ length: 5 }, () => [guess(secret, wrong).isOver, secret.shown.length]);
  expect(shown).toEqual([
    [false, 0],
    [false, 0],
    [false, 1],
    [false, 1],
    [true, 4],
  ]);
});

test('a line between two boxes may close both, and they belong to who drew it', () => {
  const drawing: Drawing = [];
  // Around the first two boxes, then between them.
  for (const line of [0, 1, 5, 6, 30, 32]) expect(draw(drawing, line, false)).toBe(false);
  expect(draw(drawing, 31, true)).toBe(true);
  expect(ownersOf(drawing).slice(0, 3)).toEqual([true, true, undefined]);
});

test('who closes the boxes that he sees wins now and then, though he gives away as many', () => {
  const GAMES = 300;
  let won = 0;
  for (let i = 0; i < GAMES; i++) {
    const drawing: Drawing = [];
    while (!isFull(drawing)) {
      const drawn = drawing.map(({ line }) => line);
      const free = LINES.filter(line => !drawn.includes(line));
      // A closing line keeps the turn, so the loop comes round again; he answers only after a line
      // that closed nothing.
      if (!draw(drawing, free.find(line => closedBy(line, drawn).length) ?? pick(free)!, true)) answer(drawing);
    }
    if (hasPlayerWon(drawing)) won++;
  }
  // Over 300 games the standard deviation of the share is below 0.03, which the wide bounds allow
  // for.
  expect(won / GAMES).toBeGreaterThan(0.1);
  expect(won / GAMES).toBeLessThan(0.4);
});
