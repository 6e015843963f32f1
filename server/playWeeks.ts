/** What is played in which week, one after another: one such activity runs at a time. */
const WEEKS = [
  ...['spring', 'lantern', 'harbour', 'stars-1', 'showroom', 'wish-snow'],
  ...['moon', 'magpie', 'rose', 'stars-2', 'wish-moon'],
  ...['starry', 'wish-water', 'snow', 'newyear', 'stars-3', 'playroom', 'wish-stage'],
];
const DAYS = 7;

/** When a plan has its week: six days to play, one to claim. */
export const weekOf = (key: string) => ({
  day: WEEKS.indexOf(key) * DAYS,
  every: WEEKS.length * DAYS,
  runs: DAYS - 1,
  claims: 1,
});
