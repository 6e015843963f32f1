/*
 * Draws every suit and searches the SVG text for `undefined` or `NaN`, the traces of a missing
 * value, then compares the ids of suits and garments.
 */
import { expect, test } from 'vitest';
import { modelSvg } from './model.ts';
import { GARMENTS, SUITS, suitModel } from './wardrobe.ts';

const twice = (ids: number[]) => ids.filter((id, i) => ids.indexOf(id) !== i);

test('every suit can be drawn, and nothing has the number of something else', () => {
  const broken = SUITS.filter(suit => /undefined|NaN/.test(modelSvg(suitModel(suit))));
  expect(broken.map(({ name }) => name)).toEqual([]);
  expect(twice([...SUITS, ...GARMENTS].map(({ id }) => id))).toEqual([]);
});
