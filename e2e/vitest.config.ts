import { availableParallelism } from 'node:os';
import { defineConfig, mergeConfig } from 'vitest/config';
import base from '../vite.config.ts';

/** Each has a server and a browser of its own, which draws without a graphics card. */
const SIDE_BY_SIDE = Math.max(Math.floor(availableParallelism() / 2), 1);

export default mergeConfig(
  { ...base, test: {} },
  defineConfig({
    test: {
      include: ['e2e/**/*.test.ts'],
      testTimeout: 180_000,
      expect: { poll: { timeout: 30_000 } },
      hookTimeout: 60_000,
      maxWorkers: SIDE_BY_SIDE,
      // Server and browser are loaded once for each worker; `useGame` gives each file a city and phones of its own.
      isolate: false,
      retry: 1,
    },
  }),
);
