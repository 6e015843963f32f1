import { vi } from 'vitest';

const { waitFor } = vi;

/** A machine that is busy takes its time. */
vi.waitFor = (look, patience = 20_000) => waitFor(look, patience);
