import { visit } from './visit';

let last = 0;
let current = 0;

function during<T>(id: number, open: () => T) {
  const outer = current;
  current = id;
  try {
    return open();
  } finally {
    current = outer;
  }
}

/**
 * One tap, one screen: on a slow line a player taps something else before the first is there, and only the last one
 * opens. What is asked for in here is a wish; rewards, news and whatever else nobody tapped for always open.
 */
export const wish = <T>(open: () => T) => during(++last, open);

/** For what follows by itself from something that a tap did: the next tap doesn't end it. */
export const unasked = <T>(open: () => T) => during(0, open);

/**
 * For what has to wait before it opens: taken when it begins, it tells later whether the player still wants it. Nobody
 * does who has left since.
 */
export function wished() {
  const mine = current;
  const { isOver } = visit();
  const isWanted = () => !isOver() && (!mine || mine === last);
  return { isWanted, goOn: <T>(open: () => T) => (isWanted() ? during(mine, open) : undefined) };
}
