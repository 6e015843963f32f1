import { FashionThemeRefMgr } from '@/data/ref/FashionThemeRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';

const WEEK = 7 * TimerUtils.oneDayMilliseconds;
/** Any Monday. Seasons before it count down from -1: 0 stands for none. */
const FIRST = TimerUtils.zeroPoint(Date.UTC(2024, 0, 1));
/** What a splendid look is worth in each style that a theme asks for. */
const A_STYLE = 1000;

/** A season of the fashion competition lasts from Monday to Sunday. */
export function season(id: number) {
  const themes = FashionThemeRefMgr.it.getRefs();
  const weeks = id > 0 ? id - 1 : id;
  const theme = themes.at(weeks % themes.length)!;
  const styles = theme.styles.split('#').map(Number);
  const startTime = FIRST + weeks * WEEK;
  return { id, theme, startTime, endTime: startTime + WEEK, occasion: { styles, target: A_STYLE * styles.length } };
}

export function seasonAt(time: number) {
  const weeks = Math.floor((time - FIRST) / WEEK);
  return season(weeks < 0 ? weeks : weeks + 1);
}
