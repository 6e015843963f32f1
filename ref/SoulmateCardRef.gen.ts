/*
 * Lists each meeting card in one row, leaving out its scenes.
 */
import { MEET_CARDS } from './soulmates/meetCards.ts';

export default {
  columns: ['refId', 'soulmateRefId', 'number', 'name', 'order'],
  rows: MEET_CARDS.map(({ id, soulmate, number, name, order }) => [id, soulmate, number, name, order]),
};
