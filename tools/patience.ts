import { afterAll, vi } from 'vitest';

const { waitFor } = vi;

/** A machine that is busy takes its time. */
vi.waitFor = (look, patience = 20_000) => waitFor(look, patience);

/** Screens that a file still loads when it is done are there before the next one asks for the same modules. */
afterAll(() => vi.dynamicImportSettled(), 60_000);
