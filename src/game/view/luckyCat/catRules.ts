// The lucky cat: for the server and the screens.

/** So many bells bring it into the shops, and let it grow. */
const BELLS = [40, 200, 600];
const RATIO_A_LEVEL = 1000;

export const TOUCHES_A_DAY = 5;

/** 0 until it has moved in. Whoever pays has it at once, and raises it with bells like everybody. */
export const catLevel = (bells: number, isBought: boolean) =>
  Math.max(BELLS.filter(needed => bells >= needed).length, isBought ? 1 : 0);

/** The bells for the level after this one; nothing at the top. */
export const bellsFor = (level: number) => BELLS[level];

/** What it adds to each shop, in ten-thousandths. */
export const catRatio = (level: number) => level * RATIO_A_LEVEL;
