import { PIECES } from './clothes/wardrobe.ts';

/** `scores` follow the order of ClothingStyleRef. Plain pieces come with a player level. */
export default {
  columns: ['refId', 'name', 'typeRefId', 'suitRefId', 'male', 'level', 'scores'],
  rows: PIECES.map(({ id, name, type, suit, sex, level, scores }) => [
    id,
    name,
    type,
    suit,
    sex === 'm' ? 1 : 0,
    level,
    scores.join('#'),
  ]),
};
