/** Whether the client runs inside a mini-game host instead of a page. */
export const isMiniGame = 'wx' in globalThis && typeof document === 'undefined';

/** Whether the player has asked the phone for less motion: what moves only to please stands still then. */
export const wantsStillness = () => !!globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches;
