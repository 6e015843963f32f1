/** Whether the client runs inside a mini-game host instead of a page. */
export const isMiniGame = 'wx' in globalThis && typeof document === 'undefined';
