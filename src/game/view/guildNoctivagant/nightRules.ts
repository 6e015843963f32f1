/*
 * Works out from a timestamp which theme a night has and which night began last, so that no choice
 * has to be stored.
 */
import { GuildNightRefMgr } from '@/data/ref/GuildNightRefMgr';
import type { Occasion } from '@/game/view/dress/dressRules';
import { eveningOf } from '@/game/view/guild/guildEvenings';
import { TimerUtils } from '@/qj/util/TimerUtils';

const DAY = TimerUtils.oneDayMilliseconds;

/** The theme of the night that begins then. */
export function themeOf(startTime: number) {
  // The themes take turns by day: with 7 of them, day 20000 gives index 1. The table must not be
  // empty.
  const themes = GuildNightRefMgr.it.getRefs();
  return themes[Math.floor(startTime / DAY) % themes.length]!;
}

export const occasionOf = (startTime: number): Occasion => {
  // Styles written as 3#12 become the numbers 3 and 12.
  const { styles, target } = themeOf(startTime);
  return { styles: styles.split('#').map(Number), target };
};

/** The night that began last, running or over. */
export function lastNight(now = TimerUtils.serverTime) {
  // Before today's start eveningOf() gives a night still to come, so one day is taken off. This
  // relies on a night every day.
  const { startTime, endTime } = eveningOf('noctivagant', now);
  return startTime <= now ? { startTime, endTime } : { startTime: startTime - DAY, endTime: endTime - DAY };
}
