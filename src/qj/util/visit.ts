import { LoginOver } from '@/qj/net/Refusal';

let current = {};

/** Somebody logs in or leaves: nothing that the visit before still waits for has an effect any more. */
export const endVisit = () => {
  current = {};
};

/** Whatever begins within it is over when it ends: screens that are closed with their login may open others. */
export function inPassing(leave: () => void) {
  const mine = current;
  current = {};
  try {
    leave();
  } finally {
    current = mine;
  }
}

/**
 * From one login to the next. Taken when something begins that has to wait: `during` ends it, as a refused request does,
 * when another visit has begun by then.
 */
export function visit() {
  const mine = current;
  const isOver = () => mine !== current;
  const check = () => {
    if (isOver()) throw new LoginOver();
  };
  return { isOver, during: <T>(step: T | Promise<T>) => Promise.resolve(step).finally(check) };
}
