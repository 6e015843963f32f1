import { box, dice, down, falling, glow, lit, oval, round, shape, times } from '../../lib/paint.ts';

// What all places of a spending race share: they are that large, have one floor, and something festive falls.

export const SPENDING_STAGE = [-125, 0, 1000, 700] as const;

const TOP = 454;
const ROWS = 7;
const COLUMNS = 10;

/** A floor that comes towards the viewer, in squares or in boards. */
export function stageFloor([far, near]: readonly [string, string], sun: string, isOfBoards = false) {
  const at = (k: number, y: number) => round(375 + (k - COLUMNS / 2) * (46 + (y - TOP) * 0.42));
  const piece = (row: number, i: number) => {
    const [top, foot] = [TOP + row * row * 4.4, TOP + (row + 1) ** 2 * 4.4];
    const isPale = (isOfBoards ? i : row + i) % 2;
    return `<path d="M${at(i, top)} ${round(top)}H${at(i + 1, top)}L${at(i + 1, foot)} ${round(foot)}H${at(i, foot)}Z" fill="${isPale ? lit(far, 0.8) : lit(near, 0.12)}" opacity=".42"/>`;
  };
  return [
    shape('M-125 470L260 448H490L875 470V700H-125Z', down(far, near)),
    times(ROWS, row => times(COLUMNS, i => piece(row, i))),
    oval(375, 590, 330, 64, glow(sun), 0.7),
  ].join('');
}

export const confetti = (colors: readonly string[]) => {
  const next = dice(4);
  return times(
    34,
    () =>
      `<rect width="9" height="5" rx="1.5" fill="${colors[Math.floor(next() * colors.length)]}" transform="translate(${round(next() * 960 - 105)} ${round(190 + next() * 400)}) rotate(${round(next() * 180)})"/>`,
  );
};

/** Behind the title it is a little darker. */
export const titleShade = (color: string) => box(-125, 0, 1000, 130, falling(color), 0, 0.4);
