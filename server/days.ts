import { TimerUtils } from '@/qj/util/TimerUtils';
import type { Player } from './Player';
import { hourOf } from './Session';

type Hook = (player: Player, passed: number) => void;

const hourly: Hook[] = [];
const daily: Hook[] = [];
const todays = new WeakSet<object>();

/** Called before anything else is done with a player, with the hours or days that began since the last time. */
export const onHour = (hook: Hook) => hourly.push(hook);
export const onDay = (hook: Hook) => daily.push(hook);

/** State of a player that begins anew every day. */
export function ofToday<State extends object>(state: State) {
  todays.add(state);
  return state;
}

/** Does what the hours have brought since the player was here. Nobody waits for midnight, so nobody is late. */
export function catchUp(player: Player, newState: object) {
  const { now, caughtUp } = player;
  if (hourOf(now) === hourOf(caughtUp)) return;
  player.caughtUp = now;
  const hours = hourOf(now) - hourOf(caughtUp);
  const days = Math.round((TimerUtils.zeroPoint(now) - TimerUtils.zeroPoint(caughtUp)) / TimerUtils.oneDayMilliseconds);
  if (days) {
    const begun = Object.entries(newState).filter(([, state]) => todays.has(state));
    Object.assign(player, structuredClone(Object.fromEntries(begun)));
  }
  // A clock that was set back brings nothing.
  if (hours > 0) for (const hook of hourly) hook(player, hours);
  if (days > 0) for (const hook of daily) hook(player, days);
}
