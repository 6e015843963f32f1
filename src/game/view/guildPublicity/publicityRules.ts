const MINUTE = 60_000;

export const INVITE_AGAIN = MINUTE;
/** So long an invitation holds. */
export const INVITED_FOR = 10 * MINUTE;
/** So often somebody goes along with others in a day. */
export const HELPS = 5;
/** What each walk brings the guild and who goes; twice as much for two, and again on evenings when all are out. */
export const EXP = 5;
export const CONTRIBUTION = 6;
