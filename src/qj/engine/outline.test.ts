import { expect, test } from 'vitest';
import { outlineOf } from './outline';

/** A thin figure on a wide foot, in the lower half of its picture. */
const isDrawn = (column: number, row: number) => row >= 32 && Math.abs(column - 31.5) < (row < 56 ? 4 : 24);

test('an outline holds all that is drawn and little else', () => {
  const outline = outlineOf(isDrawn);
  const covers = (x: number, y: number) =>
    outline.some(([top, bottom]) => {
      const part = (y - top.y) / (bottom.y - top.y);
      const at = (side: 'left' | 'right') => top[side] + (bottom[side] - top[side]) * part;
      return part >= 0 && part <= 1 && x >= at('left') && x <= at('right');
    });
  let covered = 0;
  for (let row = 0; row < 64; row++) {
    for (let column = 0; column < 64; column++) {
      const isCovered = covers((column + 0.5) / 64, (row + 0.5) / 64);
      if (isDrawn(column, row)) expect(isCovered, `${column}, ${row}`).toBe(true);
      covered += isCovered ? 1 / 64 ** 2 : 0;
    }
  }
  expect(covered).toBeLessThan(0.3);
  // Where two bands meet they are equally wide, or a gap would show between them.
  for (const [i, [top]] of outline.entries()) if (i) expect(top).toEqual(outline[i - 1]![1]);
});
