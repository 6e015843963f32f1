import { beforeEach } from 'vitest';

const { SEED = '' } = process.env;

/** Numbers as `Math.random` gives them, always the same ones for one text. */
function numbersOf(text: string) {
  let state = 0;
  for (const char of text) state = Math.imul(state ^ char.codePointAt(0)!, 0x9e3779b1) >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** Every test throws the same dice each time it runs. `SEED=7 npm run unit` throws others. */
Math.random = numbersOf(SEED);
beforeEach(({ task }) => {
  Math.random = numbersOf(SEED + task.name);
});
