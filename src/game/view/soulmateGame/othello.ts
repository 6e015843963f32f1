import { net } from '@gen/net';

type Side = net.CmdCellType;

/** The cells row by row. */
export type Board = Side[];

/** Cells in a row, and so many rows. */
export const SIZE = 8;
export const CELLS = Array.from({ length: SIZE ** 2 }, (_, cell) => cell);

const { blankCell } = net.CmdCellType;
const WAYS = [-1, 0, 1].flatMap(x => [-1, 0, 1].map(y => [x, y] as const)).filter(([x, y]) => x || y);

/** The number of a cell, row by row; -1 beside the board. */
export const cellOf = ({ x, y }: Pick<net.ICmdCellPosition, 'x' | 'y'>) =>
  CELLS.findIndex(cell => cell % SIZE === x && Math.floor(cell / SIZE) === y);

export const placeOf = (cell: number) => ({ x: cell % SIZE, y: Math.floor(cell / SIZE) });

/** The pieces that change sides when somebody moves there; none where he may not. */
export const flipped = (board: Board, cell: number, side: Side) =>
  board[cell] === blankCell ? WAYS.flatMap(way => caught(board, cell, way, side)) : [];

function caught(board: Board, cell: number, [dx, dy]: (typeof WAYS)[number], side: Side) {
  const row: number[] = [];
  let { x, y } = placeOf(cell);
  while (true) {
    x += dx;
    y += dy;
    const next = y * SIZE + x;
    if (Math.min(x, y) < 0 || Math.max(x, y) >= SIZE || board[next] === blankCell) return [];
    if (board[next] === side) return row;
    row.push(next);
  }
}

/** Where a side may put a piece. */
export const movesOf = (board: Board, side: Side) => CELLS.filter(cell => flipped(board, cell, side).length);
