/** Any one of them; nothing when there is none. */
export const pick = <One>(list: readonly One[], random = Math.random): One | undefined =>
  list[Math.floor(random() * list.length)];

/** One of them, by weights that need not add up to anything. */
export function draw<One>(list: readonly One[], weightOf: (one: One) => number, random = Math.random) {
  let left = random() * list.reduce((total, one) => total + weightOf(one), 0);
  for (const one of list) {
    left -= weightOf(one);
    if (left < 0) return one;
  }
  return list.at(-1)!;
}
