/** What hangs in the wish tree, by figure: whole suits, and those of which single pieces fall from it. */
export const WISH_SUITS = [
  { great: [508087, 508090, 508088], fine: 508086, silver: [508086, 508096], card: 508097 },
  { great: [508099, 508105, 508101], fine: 508102, silver: [508102, 508103], card: 508106 },
];
