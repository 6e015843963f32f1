import { expect } from 'vitest';
import { drawPrize, oddsOf, type Pool, type Prize } from './drawRules';

/** 100000 draws come as the screen says, the promise included. */
export function expectOdds(pool: Pool) {
  const counts = new Map<Prize, number>();
  let [misses, longest] = [0, 0];
  for (let i = 0; i < 100_000; i++) {
    const drawn = drawPrize(pool, misses);
    misses = drawn.misses;
    longest = Math.max(longest, misses);
    counts.set(drawn.prize, (counts.get(drawn.prize) ?? 0) + 1);
  }
  if (pool.sure) expect(longest).toBeLessThan(pool.sure.within);
  for (const { prize, overall } of oddsOf(pool)) {
    const expected = overall * 1000;
    // Five times what chance alone would do.
    expect(Math.abs((counts.get(prize) ?? 0) - expected)).toBeLessThan(5 * Math.sqrt(expected) + 5);
  }
}
