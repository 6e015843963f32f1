/** Balls of a code; no colour comes twice. */
export const PLACES = 4;
export const TRIES = 5;
/** After so many guesses one ball is shown. */
export const HINT_AFTER = 3;
