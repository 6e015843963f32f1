const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** The server's days begin at midnight in Beijing, wherever the phone is. */
const ZONE = 8 * HOUR;

/** The clock of the server. All times are milliseconds. */
export class TimerUtils {
  static readonly oneDayMilliseconds = DAY;

  private static ahead = 0;

  static get serverTime() {
    return Date.now() + TimerUtils.ahead;
  }
  static set serverTime(now: number) {
    TimerUtils.ahead = now - Date.now();
  }

  /** How long ago a time was. */
  static getLackTimeToServerTime(time: number) {
    return TimerUtils.serverTime - time;
  }

  /** Midnight at the start of the day that holds the time. */
  static zeroPoint(time: number) {
    return Math.floor((time + ZONE) / DAY) * DAY - ZONE;
  }

  static getNowZeroPoint() {
    return TimerUtils.zeroPoint(TimerUtils.serverTime);
  }

  static isToday(time: number) {
    return TimerUtils.zeroPoint(time) === TimerUtils.getNowZeroPoint();
  }

  /** 1 for Monday to 7 for Sunday. */
  static getNowTimeWeek(time = TimerUtils.serverTime) {
    // The first of January 1970 was a Thursday.
    return ((Math.floor((time + ZONE) / DAY) + 3) % 7) + 1;
  }

  /** Midnight at the start of a weekday, 1 to 7, of the week that holds the time: the current one. */
  static formatTimeWeekly(weekday: number, time = TimerUtils.serverTime) {
    return TimerUtils.zeroPoint(time) + (weekday - TimerUtils.getNowTimeWeek(time)) * DAY;
  }

  /** A length of time in whole days, hours, minutes and seconds. */
  static timeParse(length: number) {
    const rest = Math.max(length, 0);
    return {
      day: Math.floor(rest / DAY),
      hour: Math.floor((rest % DAY) / HOUR),
      minute: Math.floor((rest % HOUR) / MINUTE),
      second: Math.floor((rest % MINUTE) / SECOND),
    };
  }

  /** A length of time such as "dd天hh:mm:ss"; without days in the pattern the hours go on beyond 24. */
  static leftTime(length: number, pattern = 'hh:mm:ss') {
    const { day, hour, minute, second } = TimerUtils.timeParse(length);
    const hours = pattern.includes('d') ? hour : day * 24 + hour;
    return fill(pattern, { d: day, h: hours, m: minute, s: second });
  }

  /** What is left of it; days only where there are any. */
  static countDown(length: number) {
    const left = Math.max(length, 0);
    return TimerUtils.leftTime(left, left >= TimerUtils.oneDayMilliseconds ? 'd天hh:mm:ss' : 'hh:mm:ss');
  }

  /** The same in fewer signs: minutes matter on the last day only. */
  static daysOrClock(length: number) {
    return length < TimerUtils.oneDayMilliseconds
      ? TimerUtils.countDown(length)
      : TimerUtils.leftTime(length, 'd天hh时');
  }

  /** A moment such as "yyyy-MM-dd hh:mm:ss", as clocks on the server show it. */
  static timeFormat(time: number, pattern = 'yyyy-MM-dd hh:mm:ss') {
    const date = new Date(time + ZONE);
    return fill(pattern, {
      y: date.getUTCFullYear(),
      M: date.getUTCMonth() + 1,
      d: date.getUTCDate(),
      h: date.getUTCHours(),
      m: date.getUTCMinutes(),
      s: date.getUTCSeconds(),
    });
  }
}

/** Each run of one letter becomes its number, with as many digits at least. */
const fill = (pattern: string, values: Record<string, number>) =>
  pattern.replace(/([yMdhms])\1*/g, (run, letter: string) =>
    letter in values ? String(values[letter]).padStart(run.length, '0') : run,
  );
