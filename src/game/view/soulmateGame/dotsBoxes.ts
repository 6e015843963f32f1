import type { net } from '@gen/net';

/** A line that was drawn, and by whom. */
export interface DrawnLine {
  line: number;
  isPlayer: boolean;
}

/** Dots in a row, and so many rows. */
export const DOTS = 6;
export const BOXES = DOTS - 1;

/** A line by its number: first those that run across, row by row, then those that run down. */
const ACROSS = DOTS * BOXES;
export const LINES = Array.from({ length: ACROSS * 2 }, (_, line) => line);

/** The ends of a line, the left or upper one first. */
export function sideOf(line: number) {
  const isAcross = line < ACROSS;
  const at = isAcross ? line : line - ACROSS;
  const width = isAcross ? BOXES : DOTS;
  const from = { x: at % width, y: Math.floor(at / width) };
  return { from, to: isAcross ? { x: from.x + 1, y: from.y } : { x: from.x, y: from.y + 1 } };
}

const isDot = (dot: net.ICmdDot, x: number, y: number) => dot.x === x && dot.y === y;

/** The number of a line, whichever end comes first; -1 where there is none. */
export const lineOf = (side: net.ICmdSide) =>
  LINES.findIndex(line => {
    const { from, to } = sideOf(line);
    const isSame = (a: net.ICmdDot, b: net.ICmdDot) => isDot(a, from.x, from.y) && isDot(b, to.x, to.y);
    return isSame(side.from, side.to) || isSame(side.to, side.from);
  });

/** The four lines around each box, row by row. */
export const BOX_LINES = Array.from({ length: BOXES ** 2 }, (_, box) => {
  const [x, y] = [box % BOXES, Math.floor(box / BOXES)];
  const left = ACROSS + y * DOTS + x;
  return [y * BOXES + x, (y + 1) * BOXES + x, left, left + 1];
});

/** The boxes that a line closes, when these are drawn already. */
export const closedBy = (line: number, drawn: readonly number[]) =>
  BOX_LINES.flatMap((lines, box) =>
    lines.includes(line) && lines.every(one => one === line || drawn.includes(one)) ? box : [],
  );

/** Who has closed each box, `isPlayer` of his line; nothing while it is open. */
export function ownersOf(lines: readonly DrawnLine[]) {
  const owners: (boolean | undefined)[] = BOX_LINES.map(() => undefined);
  const drawn: number[] = [];
  for (const { line, isPlayer } of lines) {
    for (const box of closedBy(line, drawn)) owners[box] = isPlayer;
    drawn.push(line);
  }
  return owners;
}
