/*
 * Holds the hair and eye colours of the cast as plain tables, looked up by name. Hair needs a
 * pair, the colour and its light, while an eye is one colour.
 */
import type { HairColor } from '../../hair/strands.ts';

/** Hair of the cast, with its light. */
export const HAIR = {
  chestnut: ['#7d4a3a', '#c98a62'],
  brown: ['#5b3a34', '#a5684f'],
  black: ['#2f2a3c', '#574a6b'],
  plum: ['#4b2b45', '#a05a86'],
  red: ['#c93f3a', '#f58a5c'],
  caramel: ['#c47f48', '#f4c283'],
  gold: ['#eebb66', '#ffe6b0'],
  lilac: ['#8f7fd6', '#d9b7f5'],
  pink: ['#f08fab', '#ffd0d8'],
  sky: ['#6fa2dc', '#bfe6f8'],
  silver: ['#cfc6dc', '#fdf8ff'],
  sand: ['#94644a', '#dcae84'],
  grey: ['#a59bb0', '#dcd3e2'],
  white: ['#e6dfe8', '#ffffff'],
  moss: ['#4f6a5c', '#9cc3a4'],
  iron: ['#57506a', '#a79fb8'],
  pine: ['#33403f', '#6f9184'],
} satisfies Record<string, HairColor>;

/**
 * One string for each name, without a light of its own as hair has.
 */
export const EYE = {
  brown: '#7a4a35',
  amber: '#d0763e',
  green: '#4fa77c',
  blue: '#4d8fd6',
  violet: '#8a63d2',
  rose: '#c4527a',
  night: '#4a4f78',
  ice: '#6fb6dc',
};
