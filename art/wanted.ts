const LOGIN = ['start', 'login', 'sky'];
const CITY = ['kit', 'common', 'city', 'folk', 'shop', 'mainCity', 'guide'];
const SINGLES = ['city/land-0', 'city/land-1', 'figure/1', 'figure/2', 'head/1', 'item/coin', 'item/gem-stone'];

/** What login and city show: nobody gets in before it is there. The city's small atlases are drawn while phones log in. */
export const FIRST = [
  ...[...LOGIN, ...CITY, ...LOGIN.map(name => `small/${name}`)].flatMap(name => [
    `atlas/${name}.json`,
    `atlas/${name}.png`,
  ]),
  ...SINGLES.map(name => `ui/${name}.png`),
];

/** Where the first hour leads a newcomer: what is drawn before all others. */
const NEXT = [
  'atlas/',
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
  const found = NEXT.findIndex(start => path.startsWith(start));
  return found < 0 ? NEXT.length : found;
};

export const byWant = ([a]: [path: string, file: string], [b]: [path: string, file: string]) => place(a) - place(b);
