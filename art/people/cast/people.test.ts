/*
 * Checks the tables of people against the game's talent list, and that their drawings have no
 * gaps.
 */
import { expect, test } from 'vitest';
import talents from '../../../ref/TalentRef.json';
import { smallPersonSvg } from './figure.ts';
import { SOULMATES, TALENTS, TOWNSFOLK } from './people.ts';

test('every talent has a look of his own', () => {
  const [refId, name] = ['refId', 'name'].map(column => talents.columns.indexOf(column)) as [number, number];
  // A talent without an entry yields undefined here, so it is listed just like one whose name
  // differs.
  const unlike = talents.rows.filter(row => TALENTS[row[refId] as number]?.name !== row[name]);
  expect(unlike).toEqual([]);
});

test('everybody can be drawn', () => {
  const people = Object.values({ ...TALENTS, ...TOWNSFOLK, ...SOULMATES });
  // A missing value or a failed sum ends up as one of these words in the SVG text.
  const broken = people.filter(person => /undefined|NaN/.test(smallPersonSvg(person)));
  expect(broken.map(({ name }) => name)).toEqual([]);
});
