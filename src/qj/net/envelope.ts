/** What the server may add to an envelope. */
export const AppendId = {
  /** The server's clock, as CmdInt64: comes with what starts a new hour. */
  serverTime: 1,
  /** The words to a refusal, as CmdString. */
  text: 2,
} as const;

/** The largest envelope a client may send. */
export const MAX_REQUEST = 256 * 1024;
