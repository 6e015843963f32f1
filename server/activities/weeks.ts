import { TimerUtils } from '@/qj/util/TimerUtils';
import { beginningsOf } from './turns';

/**
 * What is played in which week: one such activity runs at a time. A year begins after the week of New Year's Day; a line
 * is about a month. A new one takes the place of another in weeks that are yet to come, so nothing that has begun is moved.
 */
const YEAR = [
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
const FIRST_YEAR = Date.parse('2026-12-31') / DAY;

/** On which days each began, as far as anybody has asked. */
const begun = new Map([...YEAR, ...Object.values(MOON_FEASTS)].map(key => [key, [] as number[]]));
let day = 0;
let place = 0;

const isNewYear = (date: Date) => !date.getUTCMonth() && date.getUTCDate() === 1;
const feastOf = (date: Date) => (isNewYear(date) ? 'newyear' : MOON_FEASTS[moonDate.format(date)]);
const dateOf = (day: number) => new Date(day * DAY);

function playedNow() {
  if (day < FIRST_YEAR) return TURNS[(day / DAYS) % TURNS.length]!;
  const dates = Array.from({ length: DAYS }, (_, i) => dateOf(day + i));
  if (dates.some(isNewYear)) place = 0;
  return dates.map(feastOf).find(Boolean) ?? YEAR[place++]!;
}

/** On its last day a week is only claimed. A feast that falls there lasts a day longer: it is played on its day. */
const extraDays = (day: number) => (day >= FIRST_YEAR && feastOf(dateOf(day + DAYS - 1)) ? 1 : 0);

function goOn() {
  begun.get(playedNow())!.push(day);
  day += DAYS + extraDays(day);
}

function weeksOf(key: string) {
  const own = begun.get(key);
  if (!own) throw new Error(`${key} has no week: give it one in YEAR`);
  return { ...beginningsOf(own, goOn), extraDays };
}

/** When a plan has its week: six days to play, one to claim. */
export const weekOf = (key: string) => ({
  begins: weeksOf(key),
  runs: DAYS - 1,
  claims: 1,
});
