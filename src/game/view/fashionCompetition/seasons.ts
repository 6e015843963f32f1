import { FashionThemeRefMgr } from '@/data/ref/FashionThemeRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';

const WEEK = 7 * TimerUtils.oneDayMilliseconds;
/** Any Monday. */
const FIRST = TimerUtils.zeroPoint(Date.UTC(2024, 0, 1));
/** What a splendid look is worth in each style that a theme asks for. */
const A_STYLE = 1000;

/** A season of the fashion competition lasts from Monday to Sunday. */
export function season(id: number) {
  const themes = FashionThemeRefMgr.it.getRefs();
  const theme = themes[(id - 1) % themes.length]!;
  const styles = theme.styles.split('#').map(Number);
  const startTime = FIRST + (id - 1) * WEEK;
  return { id, theme, startTime, endTime: startTime + WEEK, occasion: { styles, target: A_STYLE * styles.length } };
}

export const seasonAt = (time: number) => season(Math.floor((time - FIRST) / WEEK) + 1);
