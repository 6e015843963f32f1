import { net } from '@gen/net';
import { CELLS, cellOf, placeOf, SIZE } from '@/game/view/soulmateGame/othello';
import { weigh } from './weigh';

const { blankCell, blackCell, whiteCell } = net.CmdCellType;
type Side = net.CmdCellType;

/** The cells row by row. */
export type Board = Side[];

const WAYS = [-1, 0, 1].flatMap(x => [-1, 0, 1].map(y => [x, y] as const)).filter(([x, y]) => x || y);
/** What a cell is worth: corners stay for ever, and who stands beside one gives it away. */
const WORTH = [
  [100, -20, 10, 5],
  [-20, -40, -2, -2],
  [10, -2, 1, 1],
  [5, -2, 1, 1],
];
const MOBILITY = 4;
/** The most that a choice misjudges: he sees corners, and overlooks the rest now and then. */
const BLUR = 70;
/** So many free cells before the end he counts pieces. */
const ENDGAME = 8;

const fold = (at: number) => Math.min(at, SIZE - 1 - at);
const worthOf = (cell: number) => WORTH[fold(Math.floor(cell / SIZE))]![fold(cell % SIZE)]!;

export const otherSide = (side: Side) => (side === blackCell ? whiteCell : blackCell);

export function newBoard(): Board {
  const board: Board = CELLS.map(() => blankCell);
  board[27] = board[36] = whiteCell;
  board[28] = board[35] = blackCell;
  return board;
}

/** The pieces that change sides when somebody moves there; none where he may not. */
const flipped = (board: Board, cell: number, side: Side) =>
  board[cell] === blankCell ? WAYS.flatMap(way => caught(board, cell, way, side)) : [];

function caught(board: Board, cell: number, [dx, dy]: (typeof WAYS)[number], side: Side) {
  const row: number[] = [];
  let [x, y] = [cell % SIZE, Math.floor(cell / SIZE)];
  while (true) {
    x += dx;
    y += dy;
    const next = y * SIZE + x;
    if (Math.min(x, y) < 0 || Math.max(x, y) >= SIZE || board[next] === blankCell) return [];
    if (board[next] === side) return row;
    row.push(next);
  }
}

export const movesOf = (board: Board, side: Side) => CELLS.filter(cell => flipped(board, cell, side).length);

const countOf = (board: Board, side: Side) => board.filter(cell => cell === side).length;

export const describe = (board: Board): net.ICmdCellPosition[] =>
  board.map((cellType, cell) => ({ ...placeOf(cell), cellType }));

function put(board: Board, cell: number, side: Side) {
  const turned = flipped(board, cell, side);
  for (const at of turned) board[at] = board[cell] = side;
  return turned.map(at => describe(board)[at]!);
}

/** The pieces that turned; nothing where no piece may be put. */
export function move(board: Board, place: net.ICmdCellPosition, side: Side) {
  const turned = put(board, cellOf(place), side);
  return turned.length ? turned : undefined;
}

/** His moves until the other one can move again. */
export function answer(board: Board, side: Side): net.ICmdAICellAction[] {
  const cell = choose(board, side);
  if (cell === undefined) return [];
  const changeCell = put(board, cell, side);
  const action = { moveCell: describe(board)[cell]!, changeCell };
  return movesOf(board, otherSide(side)).length ? [action] : [action, ...answer(board, side)];
}

/** Nobody can move any more. */
export const isOver = (board: Board) => !movesOf(board, blackCell).length && !movesOf(board, whiteCell).length;

export function winnerOf(board: Board): Side {
  const lead = countOf(board, blackCell) - countOf(board, whiteCell);
  return lead > 0 ? blackCell : lead < 0 ? whiteCell : blankCell;
}

function rate(board: Board, side: Side) {
  const other = otherSide(side);
  if (countOf(board, blankCell) < ENDGAME) return (countOf(board, side) - countOf(board, other)) * 10;
  const places = board.reduce((sum, owner, cell) => {
    const sign = owner === side ? 1 : owner === other ? -1 : 0;
    return sum + sign * worthOf(cell);
  }, 0);
  return places + (movesOf(board, side).length - movesOf(board, other).length) * MOBILITY;
}

/** His move. He sees where it leads, not what is answered. */
const choose = (board: Board, side: Side) =>
  weigh(movesOf(board, side), BLUR, cell => {
    const next = [...board];
    put(next, cell, side);
    return rate(next, side);
  });
