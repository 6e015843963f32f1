/** So many friends somebody may bring along. */
export const INVITEES_AT_MOST = 5;
