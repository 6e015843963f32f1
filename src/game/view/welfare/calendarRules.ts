import { TimerUtils } from '@/qj/util/TimerUtils';

const DAY = TimerUtils.oneDayMilliseconds;

/** As the request names what is signed. */
export enum SignType {
  today = 1,
  /** Once more, for who has paid something today. */
  again,
  /** The earliest missed day. */
  makeUp,
}

/** Of what the host tells the player who agreed to it. */
export const WELFARE_TOPIC = 'welfare';

export const MAKE_UP_COST = '1_100002_30';

/** Day, month and year on the server's calendar. */
export function dateOf(time: number) {
  const [year, month, day] = TimerUtils.timeFormat(time, 'yyyy-M-d').split('-').map(Number) as [number, number, number];
  return { year, month, day };
}

export function daysInMonth(time: number) {
  const { year, month } = dateOf(time);
  return new Date(Date.UTC(year, month, 0)).getUTCDate();
}

/** Numbers the months, so that two of them can be told apart. */
export function monthOf(time: number) {
  const { year, month } = dateOf(time);
  return year * 12 + month;
}

const SATURDAY = 6;
const SUNDAY = 7;
const MONDAY = 1;
const WEEK = 7;
/** By the sort of a row. */
const OWN_DAYS = [0, SATURDAY, SUNDAY, MONDAY];

export const isWeekendDay = (sort: number, weekday: number) => OWN_DAYS[sort] === weekday;

/** Until the row's day comes next; it never is 0. */
export const daysUntil = (sort: number, weekday: number) =>
  ((OWN_DAYS[sort] ?? MONDAY) - weekday + WEEK) % WEEK || WEEK;

/** The midnight with which the Saturday before began: Monday still belongs to the weekend. */
export const weekendOf = (time: number) =>
  TimerUtils.zeroPoint(time) - ((TimerUtils.getNowTimeWeek(time) + 1) % WEEK) * DAY;

/** The seconds of the day between which a gift can be signed for, both included. */
export const hoursOf = ({ rewardTime }: { rewardTime: string }) =>
  rewardTime.split('_').map(Number) as [number, number];

/** Whether a gift is at the door. */
export function isHere(gift: { rewardTime: string }, time: number) {
  const [start, end] = hoursOf(gift);
  const passed = time - TimerUtils.zeroPoint(time);
  return passed >= start * 1000 && passed <= end * 1000;
}
