/** Who is weaker is beaten so often at once, without a fight to watch. */
export const SWEEPS_AT_ONCE = 5;
