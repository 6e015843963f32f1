import { PIECES, SUITS } from './clothes/wardrobe.ts';

/** The first chapter that gives a piece, and how grand a suit may be that lies by the road. */
const FIRST = 3;
const STARS = 3;
const COUNT = 16;

/** Suits for both figures in turn. */
const suits = ['f', 'm'].map(sex => SUITS.filter(suit => suit.sex === sex && suit.stars <= STARS));
const chosen = Array.from({ length: COUNT }, (_, i) => suits[i % 2]![i >> 1]!);
const parts = chosen.flatMap(({ id }) => PIECES.filter(({ suit }) => suit === id).map(piece => [piece.id, id]));

/** The clothes of the mainline: each chapter brings a piece, until all suits are complete. */
export default {
  columns: ['partId', 'suitId', 'chapterId', 'desc'],
  rows: parts.map(([partId, suitId], i) => [partId, suitId, FIRST + i, `走完第${FIRST + i}章获得`]),
};
