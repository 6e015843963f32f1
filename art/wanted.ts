/** Where a newcomer's first hour leads him: the large pictures that are drawn first. */
const FIRST = [
  'ui/figure/',
  'ui/head/',
  'ui/building/',
  'ui/plot/',
  'ui/talent/plot/',
  'ui/talent/small/',
  'ui/fight/',
  'ui/mainline/',
  'ui/item/',
];

const place = (path: string) => {
  const found = FIRST.findIndex(start => path.startsWith(start));
  return found < 0 ? FIRST.length : found;
};

export const byWant = ([a]: [path: string, file: string], [b]: [path: string, file: string]) => place(a) - place(b);
