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
