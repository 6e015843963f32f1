/** What was said may be taken back for so many milliseconds. */
export const REGRET_MS = 120_000;
/** What stands in the place of a message that was taken back. */
export const TAKEN_BACK = '这句话被收回去了';
