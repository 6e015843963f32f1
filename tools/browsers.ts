/** The oldest browsers that the game is for. The build and its tests go by this. */
export const OLDEST = { chrome: 100, safari: 16 };

export const TARGET = Object.entries(OLDEST).map(([browser, version]) => `${browser}${version}`);
