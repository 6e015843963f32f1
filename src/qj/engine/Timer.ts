import { beginSeen } from './ahead';
import { Frame } from './Frame';

type Call = (elapsed: number) => void;

/** What shows seconds has to be right as soon as it is back; what happens now and then takes its time. */
const SECOND = 1000;

interface Owner {
  readonly displayed: boolean;
  readonly isOnStage: boolean;
}

/** Timers that end with their owner. Setting a function again replaces its earlier timer. */
export class Timer {
  private stops = new Map<Call, () => void>();

  constructor(private owner: Owner) {}

  once(ms: number, fn: Call) {
    this.clear(fn);
    let id: ReturnType<typeof setTimeout>;
    const stop = () => clearTimeout(id);
    this.stops.set(fn, stop);
    beginSeen(() => {
      if (this.stops.get(fn) !== stop) return;
      id = setTimeout(() => {
        this.stops.delete(fn);
        fn(ms);
      }, ms);
    });
  }

  /** Whoever waits for it doesn't go on once the owner is gone. */
  wait(ms: number) {
    return new Promise<void>(done => this.once(ms, () => done()));
  }

  /** Rests while the owner's screen is covered. */
  loop(ms: number, fn: Call) {
    this.clear(fn);
    const { owner } = this;
    const place = {
      get displayed() {
        return owner.isOnStage;
      },
    };
    let id: ReturnType<typeof setInterval>;
    const tick = () => {
      if (owner.isOnStage) return fn(ms);
      clearInterval(id);
      Frame.add(comeBack, place);
    };
    const begin = () => {
      id = setInterval(tick, ms);
    };
    const comeBack = () => {
      Frame.remove(comeBack);
      begin();
      if (ms <= SECOND) fn(ms);
    };
    begin();
    this.stops.set(fn, () => {
      clearInterval(id);
      Frame.remove(comeBack);
    });
  }

  /** Every frame in which the owner is seen. */
  frameLoop(fn: Call) {
    this.eachFrame(fn, elapsed => fn(elapsed));
  }

  /** When the owner has been seen as it is now. */
  onceSeen(fn: Call) {
    this.eachFrame(fn, elapsed => {
      this.clear(fn);
      fn(elapsed);
    });
  }

  private eachFrame(fn: Call, step: Call) {
    this.clear(fn);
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
