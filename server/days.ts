import { TimerUtils } from '@/qj/util/TimerUtils';
import { hourOf } from './engine/Session';
import type { Player } from './Player';

type Hook = (player: Player, passed: number) => void;

const dawning = new Map<string, Hook>();
const hourly = new Map<string, Hook>();
const daily = new Map<string, Hook>();
const todays = new WeakSet<object>();
const weeks = new WeakSet<object>();

/**
 * Called before anything else is done with a player, with the hours or days that began since the last time. A rule that
 * fails is left out, and tried again in the next hour with all that it has missed: by its name, which stays for ever.
 */
export const onHour = (name: string, hook: Hook) => add(hourly, name, hook);
export const onDay = (name: string, hook: Hook) => add(daily, name, hook);
/** Like `onDay`, but before anything of the new day is counted: ends what belongs to the old one. */
export const onDawn = (name: string, hook: Hook) => add(dawning, name, hook);

function add(rules: typeof daily, name: string, hook: Hook) {
  if ([dawning, hourly, daily].some(known => known.has(name)))
    throw new Error(`Two rules of the day are called ${name}`);
  rules.set(name, hook);
}

/** Ends a change, which then begins anew without this rule: so nothing is left of what the rule had done already. */
export class RuleFault extends Error {
  constructor(
    readonly rule: string,
    override readonly cause: unknown,
  ) {
    super(`The rule ${rule} failed`);
  }
}

/** State of a player that begins anew every day. */
export function ofToday<State extends object>(state: State) {
  todays.add(state);
  return state;
}

/** State of a player that begins anew every Monday. */
export function ofThisWeek<State extends object>(state: State) {
  weeks.add(state);
  return state;
}

/** What of some state begins anew, as it is at first, after so many days. */
export function begunAnew(fresh: object, days: number, now: number): object {
  const isNewWeek = days >= TimerUtils.getNowTimeWeek(now);
  const isBegun = (state: object) => todays.has(state) || (isNewWeek && weeks.has(state));
  return structuredClone(Object.fromEntries(Object.entries(fresh).filter(([, state]) => isBegun(state))));
}

/**
 * Does what the hours have brought since the player was here, but for the rules that have just failed. Nobody waits for
 * midnight, so nobody is late.
 */
export function catchUp(player: Player, newState: object, failed: ReadonlySet<string>) {
  const { now, caughtUp } = player;
  if (hourOf(now) === hourOf(caughtUp)) return;
  player.caughtUp = now;
  const hours = hourOf(now) - hourOf(caughtUp);
  const days = Math.round((TimerUtils.zeroPoint(now) - TimerUtils.zeroPoint(caughtUp)) / TimerUtils.oneDayMilliseconds);
  if (days) Object.assign(player, begunAnew(newState, days, now));
  // A clock that was set back brings nothing.
  follow(player, dawning, Math.max(days, 0), failed);
  follow(player, hourly, Math.max(hours, 0), failed);
  follow(player, daily, Math.max(days, 0), failed);
}

function follow(player: Player, rules: typeof daily, passed: number, failed: ReadonlySet<string>) {
  const { missed } = player;
  for (const [name, hook] of rules) {
    const due = passed + (missed[name] ?? 0);
    if (!due) continue;
    if (failed.has(name)) {
      missed[name] = due;
      continue;
    }
    delete missed[name];
    try {
      hook(player, due);
    } catch (fault) {
      throw fault instanceof RuleFault ? fault : new RuleFault(name, fault);
    }
  }
}
