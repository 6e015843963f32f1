/** What was said may be taken back for so many milliseconds. */
export const REGRET_MS = 120_000;
