import { TimerUtils } from '@/qj/util/TimerUtils';

/** The days on which something begins, counted from 1970. */
export interface Beginnings {
  /** The last one up to a day. */
  last(day: number): number;
  /** The first one after it. */
  next(day: number): number;
  /** So much longer than usual lasts what begins on that day. */
  extraDays?(day: number): number;
}

/** Once in so many days. */
export function every(days: number, first = 0): Beginnings {
  const last = (day: number) => day - ((day - first + days) % days);
  return { last, next: day => last(day) + days };
}

/** So many days after something else. */
export const after = (days: number, { last, next }: Beginnings): Beginnings => ({
  last: day => last(day - days) + days,
  next: day => next(day - days) + days,
});

/** For whose first turn is yet to come. */
const LONG_AGO = 0;

/** For days that are found one after the other: `goOn` adds the next one, to these or to somebody else's. */
export function beginningsOf(own: number[], goOn: () => void): Beginnings {
  const upTo = (day: number) => {
    while (!(own.at(-1)! > day)) goOn();
    return own;
  };
  return {
    last: day => upTo(day).findLast(turn => turn <= day) ?? LONG_AGO,
    next: day => upTo(day).find(turn => turn > day)!,
  };
}

/**
 * Lets some take turns, one at each beginning. They are listed by the day from which on they do: who joins later is next
 * then, and the others go on in their order. So whatever has begun ends as it began.
 *
 *     takeTurns({ '1970-01-01': ['moon', 'rose'], '2027-03-01': ['kites'] }, every(7))('rose')
 */
export function takeTurns(joining: Record<string, string[]>, beginnings: Beginnings): (key: string) => Beginnings {
  const newcomers = Object.entries(joining).map(([since, keys]) => ({
    since: Date.parse(since) / TimerUtils.oneDayMilliseconds,
    keys,
  }));
  newcomers.sort((one, other) => one.since - other.since);
  const turns = new Map(newcomers.flatMap(({ keys }) => keys).map(key => [key, [] as number[]]));
  const order: string[] = [];
  let place = 0;
  let day = beginnings.next(-1);

  function goOn() {
    while (newcomers[0] && newcomers[0].since <= day) order.splice(place, 0, ...newcomers.shift()!.keys);
    turns.get(order[place]!)?.push(day);
    place = (place + 1) % Math.max(order.length, 1);
    day = beginnings.next(day);
  }

  return key => {
    const own = turns.get(key);
    if (!own) throw new Error(`${key} has no turn: list it where ${[...turns.keys()].join(', ')} are`);
    return beginningsOf(own, goOn);
  };
}
