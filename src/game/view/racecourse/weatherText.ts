/*
 * Puts the weather at the current server time into one line, naming whom it favours only when
 * `vehicles` is set.
 */
import { TimerUtils } from '@/qj/util/TimerUtils';
import { weatherOn } from './racecourseRules';

/** Whom today's weather suits. */
export function weatherText() {
  const { name, likes, vehicles } = weatherOn(TimerUtils.serverTime);
  return vehicles ? `${name}，${likes}跑得更快` : `${name}，今天谁都跑得快`;
}
