import { TimerUtils } from '@/qj/util/TimerUtils';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { onStat, tally } from '../stats';

const { oneDayMilliseconds: DAY } = TimerUtils;
const HOUR = 3600_000;
const LAST_MINUTES = DAY - 3 * 60_000;

const NIGHT_OWL = 1900035;
const EARLY_BIRD = 1900036;
const QUIET = 1900046;

const state = {
  /** Days on which he was here at an unusual hour, or said nothing at all. */
  habits: { midnight: 0, nights: [] as number[], mornings: [] as number[], quiet: [] as number[] },
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/** Notes that it was so today. Often enough within so many days, it earns a designation. */
function note(player: Player, days: number[], title: number, often: number, within: number) {
  const today = Math.round(TimerUtils.zeroPoint(player.now) / DAY);
  if (days.at(-1) !== today) days.push(today);
  while (days[0]! <= today - within) days.shift();
  if (days.length < often || player.count(title)) return;
  player.grant(title, 1);
  days.length = 0;
}

onStat((player, stat) => {
  if (stat === 'messages') player.habits.quiet = [];
});

/** The city knows when somebody is up. */
export function followHabits(player: Player) {
  if (!player.session?.socket) return;
  const { habits, now } = player;
  const today = TimerUtils.zeroPoint(now);
  const time = now - today;
  if (time < 5 * HOUR) note(player, habits.nights, NIGHT_OWL, 5, 7);
  else if (time < 8 * HOUR) note(player, habits.mornings, EARLY_BIRD, 7, 7);
  note(player, habits.quiet, QUIET, 30, 30);
  if (time < LAST_MINUTES || habits.midnight === today) return;
  habits.midnight = today;
  tally(player, 'midnights');
}

export const habits = feature(FOR_ALL, state, {});
