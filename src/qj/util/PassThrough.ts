/**
 * Returns its argument itself, not a copy.
 */
export const PassThrough = <T>(value: T) => value;
