import type { net } from '@gen/net';

/** Cells in a row, and so many rows. */
export const SIZE = 8;
export const CELLS = Array.from({ length: SIZE ** 2 }, (_, cell) => cell);

/** The number of a cell, row by row; -1 beside the board. */
export const cellOf = ({ x, y }: Pick<net.ICmdCellPosition, 'x' | 'y'>) =>
  CELLS.findIndex(cell => cell % SIZE === x && Math.floor(cell / SIZE) === y);

export const placeOf = (cell: number) => ({ x: cell % SIZE, y: Math.floor(cell / SIZE) });
