import { SUITS } from './clothes/wardrobe.ts';

/** Suits that are made here, the easy ones first: some to begin with, then those that no shop has. */
const SUIT_IDS = [
  508036, 508053, 508086, 508088, 508101, 508102, 508096, 508097, 508103, 508106, 508087, 508090, 508099, 508105,
];
const PLAIN = 4;
const LEVELS: Record<number, number> = { 2: 91, 5: 95, 6: 100 };
const MATERIAL = '1_200067_10,1_200068_5';
const BROCADE = 209002;

/** For each piece; a good tailor saves of `cost`, never of `rare`. */
export default {
  columns: ['refId', 'level', 'cost', 'rare'],
  rows: SUIT_IDS.map(id => {
    const { stars } = SUITS.find(suit => suit.id === id)!;
    const rare = stars > PLAIN ? `1_${BROCADE}_${(stars - PLAIN) * 2 + 4}` : '';
    return [id, LEVELS[stars]!, MATERIAL, rare];
  }),
};
