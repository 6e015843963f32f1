import { GuildEveningRefMgr } from '@/data/ref/GuildEveningRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';

export type GuildEvent =
  'feastApply' | 'feastVote' | 'feastTask' | 'feast' | 'bargain1' | 'bargain2' | 'publicity' | 'noctivagant';

const MINUTE = 60_000;
const DAY = TimerUtils.oneDayMilliseconds;
const WEEK = 7;

/** When something of the guild's calendar runs: now, or else next. `now >= startTime` tells which. */
export function eveningOf(event: GuildEvent, now = TimerUtils.serverTime) {
  const { days, from, minutes } = GuildEveningRefMgr.it.getGuildEveningRefByEvent(event)!;
  const [hour, minute] = from.split(':').map(Number) as [number, number];
  const begins = new Set(days.split('_').map(Number));
  // What began days ago may still run.
  for (let day = TimerUtils.zeroPoint(now) - (WEEK - 1) * DAY; ; day += DAY) {
    const startTime = day + (hour * 60 + minute) * MINUTE;
    const endTime = startTime + minutes * MINUTE;
    if (begins.has(TimerUtils.getNowTimeWeek(day)) && endTime > now) return { startTime, endTime };
  }
}

export const isEvening = (event: GuildEvent, now = TimerUtils.serverTime) => now >= eveningOf(event, now).startTime;

/** The moment at which the first of these begins or ends. */
export function nextChange(events: readonly GuildEvent[]) {
  const now = TimerUtils.serverTime;
  const evenings = events.map(event => eveningOf(event, now));
  return Math.min(...evenings.map(({ startTime, endTime }) => (startTime > now ? startTime : endTime)));
}
