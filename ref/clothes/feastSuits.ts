/** What each feast of clothes brings: a suit for her, one for him. */
export const FEAST_SUITS = {
  spring: [508089, 508048],
  lantern: [508085, 508100],
  harbour: [508094, 508104],
  moon: [508098, 508050],
  rose: [508093, 508077],
  starry: [508091, 508081],
  snow: [508092, 508051],
  newyear: [508095, 508078],
} satisfies Record<string, [woman: number, man: number]>;

/** What is collected under the stars, an edition a line. */
export const STAR_SUITS: [woman: number, man: number][] = [
  [508044, 508081],
  [508042, 508080],
  [508091, 508082],
  [508035, 508099],
  [508043, 508083],
  [508047, 508052],
];
