import { Frame } from './Frame';

type Call = (elapsed: number) => void;

/** Timers that end with their owner. Setting a function again replaces its earlier timer. */
export class Timer {
  private stops = new Map<Call, () => void>();

  constructor(private owner: { readonly displayed: boolean }) {}

  once(ms: number, fn: Call) {
    this.clear(fn);
    const id = setTimeout(() => {
      this.stops.delete(fn);
      fn(ms);
    }, ms);
    this.stops.set(fn, () => clearTimeout(id));
  }

  loop(ms: number, fn: Call) {
    this.clear(fn);
    const id = setInterval(fn, ms, ms);
    this.stops.set(fn, () => clearInterval(id));
  }

  /** Every frame in which the owner is seen. */
  frameLoop(fn: Call) {
    this.clear(fn);
    const step = (elapsed: number) => fn(elapsed);
    Frame.add(step, this.owner);
    this.stops.set(fn, () => Frame.remove(step));
  }

  clear(fn: Call) {
    this.stops.get(fn)?.();
    this.stops.delete(fn);
  }

  clearAll() {
    for (const stop of this.stops.values()) stop();
    this.stops.clear();
  }
}
