import type { ItemRef } from '@gen/refs';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';

const { CLOTH_LEVEL_ITEM1, CLOTH_LEVEL_ITEM2 } = eCURRENCY_INITIAL_TYPE;
const PATTERN = 209001;
/** Stars from which a piece also leaves cloth, and its pattern. */
const FINE = 4;
const SPLENDID = 6;

/** What copies of a piece are taken apart to, as a reward cell. */
export function decomposed({ order: stars }: Pick<ItemRef, 'order'>, count: number) {
  const parts = [`1_${CLOTH_LEVEL_ITEM1}_${stars * count}`];
  if (stars >= FINE) parts.push(`1_${CLOTH_LEVEL_ITEM2}_${(stars - FINE + 1) * count}`);
  if (stars >= SPLENDID) parts.push(`1_${PATTERN}_${count}`);
  return parts.join(',');
}
