/** Kinds of windows, and the layers of the stage from back to front. */
export enum EQJWinType {
  /** Covers what was there before, until it closes. */
  full = 1,
  dialog,
  guide,
  tips,
  loading,
}
