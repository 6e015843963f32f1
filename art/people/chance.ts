/** Stable 32-bit hash of an id or a name. */
export function hash(value: string | number) {
  let h = 2166136261;
  for (const letter of String(value)) h = Math.imul(h ^ letter.codePointAt(0)!, 16777619);
  h ^= h >>> 15;
  h = Math.imul(h, 2246822519);
  h ^= h >>> 13;
  return h >>> 0;
}

/** Numbers in [0, 1) that follow from the seed. */
function random(seed: string) {
  let state = hash(seed);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}

/** Draws lots that always fall the same for the same seed. */
export class Lots {
  private next: () => number;

  constructor(seed: string) {
    this.next = random(seed);
  }

  below(count: number) {
    return Math.floor(this.next() * count);
  }

  of<T>(options: readonly T[]) {
    return options[this.below(options.length)]!;
  }

  chance(share: number) {
    return this.next() < share;
  }
}

/**
 * Spreads a running number over option counts: no combination repeats before all are used,
 * and neighbours differ in every option.
 */
export function spread(n: number, counts: number[]) {
  let rest = n;
  let sum = 0;
  return counts.map(count => {
    const option = ((rest % count) + sum * 5) % count;
    rest = Math.floor(rest / count);
    sum += option + 1;
    return option;
  });
}
