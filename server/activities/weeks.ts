import { TimerUtils } from '@/qj/util/TimerUtils';
import type { Beginnings } from './turns';

/**
 * What is played in which week: one such activity runs at a time. A year begins with the week of New Year's Day; a line is
 * about a month. A new one takes the place of another in weeks that are yet to come, so nothing that has begun is moved.
 */
const YEAR = [
  'newyear',
  ...['stars', 'wish-snow', 'flop-vase'],
  ...['stars', 'contest', 'wish-stage'],
  ...['stars', 'flop-aprons', 'spring', 'wheel'],
  ...['stars', 'feast', 'starry', 'climbing', 'wish-moon'],
  ...['stars', 'showroom', 'rose', 'pagoda'],
  ...['stars', 'treasure-beach', 'starry', 'wish-water', 'flop-vase'],
  ...['stars', 'harbour', 'treasure-boats', 'climbing'],
  ...['stars', 'contest', 'pagoda', 'wish-water'],
  ...['stars', 'words-moon', 'feast'],
  ...['stars', 'wish-stage', 'starry', 'flop-aprons'],
  ...['stars', 'wheel', 'playroom', 'wish-moon'],
  ...['stars', 'snow', 'words-snow', 'puzzle'],
  // Some years have a week more.
  'contest',
];
/** The moon's feasts come in between, each in the week that has its day of the moon's year. */
const MOON_FEASTS: Record<string, string> = { '1/1': 'newyear', '1/15': 'lantern', '7/7': 'magpie', '8/15': 'moon' };
const moonDate = new Intl.DateTimeFormat('en-u-ca-chinese', { month: 'numeric', day: 'numeric', timeZone: 'UTC' });

/** Until the last week of 2026 they took turns, whatever the season. */
const TURNS = [
  ...['spring', 'treasure-boats', 'climbing', 'lantern', 'harbour', 'stars', 'showroom', 'flop-vase', 'puzzle'],
  ...['wish-snow', 'contest', 'moon', 'magpie', 'pagoda', 'rose', 'words-snow', 'stars', 'feast', 'wish-moon'],
  ...['treasure-beach', 'starry', 'wish-water', 'snow', 'flop-aprons', 'newyear', 'stars', 'playroom', 'wish-stage'],
  ...['words-moon', 'wheel'],
];
const DAYS = 7;
const DAY = TimerUtils.oneDayMilliseconds;
const FIRST_YEAR = Date.parse('2026-12-31') / DAY / DAYS;

/** What is played in each week since 1970, as far as anybody has asked. */
const weeks: string[] = [];
let place = 0;

function planNext() {
  const week = weeks.length;
  if (week < FIRST_YEAR) return TURNS[week % TURNS.length]!;
  const dates = Array.from({ length: DAYS }, (_, i) => new Date((week * DAYS + i) * DAY));
  if (dates.some(date => !date.getUTCMonth() && date.getUTCDate() === 1)) place = 0;
  return dates.map(date => MOON_FEASTS[moonDate.format(date)]).find(Boolean) ?? YEAR[place++]!;
}

function playedIn(week: number) {
  while (weeks.length <= week) weeks.push(planNext());
  return weeks[week];
}

function weeksOf(key: string): Beginnings {
  if (![...YEAR, ...Object.values(MOON_FEASTS)].includes(key))
    throw new Error(`${key} has no week: give it one in YEAR`);
  return {
    last(day) {
      let week = Math.floor(day / DAYS);
      while (week > 0 && playedIn(week) !== key) week--;
      return week * DAYS;
    },
    next(day) {
      let week = Math.floor(day / DAYS) + 1;
      while (playedIn(week) !== key) week++;
      return week * DAYS;
    },
  };
}

/** When a plan has its week: six days to play, one to claim. */
export const weekOf = (key: string) => ({
  begins: weeksOf(key),
  runs: DAYS - 1,
  claims: 1,
});
