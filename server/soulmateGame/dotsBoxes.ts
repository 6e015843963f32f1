import { BOX_LINES, closedBy, type DrawnLine, LINES, ownersOf } from '@/game/view/soulmateGame/dotsBoxes';
import { pick } from '@/qj/util/chance';
import { weigh } from './weigh';

/** The lines in the order drawn. */
export type Drawing = DrawnLine[];

/** How many boxes he misjudges by when he has to give some away. */
const BLUR = 8;
/** How often a box that he could take escapes him. */
const OVERLOOKS = 0.07;

const drawnOf = (drawing: Drawing) => drawing.map(({ line }) => line);

/** Draws a line. Whoever closes a box goes on. */
export function draw(drawing: Drawing, line: number, isPlayer: boolean) {
  const closes = closedBy(line, drawnOf(drawing)).length > 0;
  drawing.push({ line, isPlayer });
  return closes;
}

export function hasPlayerWon(drawing: Drawing) {
  const owners = ownersOf(drawing);
  return owners.filter(Boolean).length > owners.length / 2;
}

export const isFull = (drawing: Drawing) => drawing.length === LINES.length;

/** What the other one takes in a row after this line. */
function givenBy(line: number, drawn: readonly number[]) {
  const lines = [...drawn, line];
  let boxes = 0;
  while (true) {
    const next = BOX_LINES.map(box => box.filter(one => !lines.includes(one))).find(open => open.length === 1);
    if (!next) return boxes;
    boxes += closedBy(next[0]!, lines).length;
    lines.push(next[0]!);
  }
}

/** His line: he takes what he sees, gives away nothing as long as he can, and then as little as he sees. */
function choose(drawing: Drawing) {
  const drawn = drawnOf(drawing);
  const free = LINES.filter(line => !drawn.includes(line));
  const closing = free.filter(line => closedBy(line, drawn).length);
  const others = free.filter(line => !closing.includes(line));
  if (closing.length && (!others.length || Math.random() >= OVERLOOKS)) return pick(closing)!;
  return weigh(others, BLUR, line => -givenBy(line, drawn))!;
}

/** His lines until one closes no box. */
export function answer(drawing: Drawing): number[] {
  if (isFull(drawing)) return [];
  const line = choose(drawing);
  return draw(drawing, line, false) ? [line, ...answer(drawing)] : [line];
}
