let waiting: (() => void)[] | null = null;

/**
 * Builds what nobody sees yet, and perhaps nobody will. What it sets going meanwhile, such as a request, a movement or a
 * sound, begins with the returned function.
 */
export function buildAhead(build: () => void) {
  const outer = waiting;
  const begun: (() => void)[] = [];
  waiting = begun;
  try {
    build();
  } finally {
    waiting = outer;
  }
  return () => {
    for (const begin of begun) begin();
  };
}

/** Whether what runs now is being built ahead. */
export const isAhead = () => !!waiting;

/** Begins now, or when what is being built ahead is seen. */
export function beginSeen(begin: () => void) {
  if (waiting) waiting.push(begin);
  else begin();
}
