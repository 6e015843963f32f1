/** What is played in which week, one after another: one such activity runs at a time. */
const WEEKS = [
  'spring',
  'treasure-boats',
  'climbing',
  'lantern',
  'harbour',
  'stars-1',
  'showroom',
  'flop-vase',
  'puzzle',
  'wish-snow',
  'contest',
  'moon',
  'magpie',
  'pagoda',
  'rose',
  'words-snow',
  'stars-2',
  'feast',
  'wish-moon',
  'treasure-beach',
  'starry',
  'wish-water',
  'snow',
  'flop-aprons',
  'newyear',
  'stars-3',
  'playroom',
  'wish-stage',
  'words-moon',
  'wheel',
];
const DAYS = 7;

/** When a plan has its week: six days to play, one to claim. */
export function weekOf(key: string) {
  const nth = WEEKS.indexOf(key);
  if (nth < 0) throw new Error(`${key} has no place among the WEEKS of server/activities/weeks.ts`);
  return { day: nth * DAYS, every: WEEKS.length * DAYS, runs: DAYS - 1, claims: 1 };
}
