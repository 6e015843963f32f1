import { beforeEach } from 'vitest';
import { numbersOf } from './numbersOf.ts';

const { SEED = '' } = process.env;

/** Every test throws the same dice each time it runs. `SEED=7 npm run unit` throws others. */
Math.random = numbersOf(SEED);
beforeEach(({ task }) => {
  Math.random = numbersOf(SEED + task.name);
});
