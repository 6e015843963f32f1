import { Frame } from './Frame';
import type { Finger, TouchHandler } from './Touch';

/** How far a finger must go before it scrolls. */
const START = 10;
/** Speed that is left after a millisecond of coasting. */
const FRICTION = 0.9965;
const SLOWEST = 0.03;
/** Part of the way back that the content springs in a millisecond. */
const SPRING = 0.012;
/** How much content follows a finger beyond its end. */
const PULL = 0.35;
/** A finger that rested this long before it left gives no push. */
const RESTED = 60;

/** What is scrolled, along one axis. */
export interface Scrolled {
  readonly vertical: boolean;
  readonly viewSize: number;
  readonly contentSize: number;
  /** Free room after the content. */
  readonly endRoom: number;
  scrolled(position: number): void;
}

/** Makes content follow a finger, coast, and spring back from its ends. */
export class Scroller implements TouchHandler {
  position = 0;
  /** Pixels a millisecond. */
  private speed = 0;
  private grip = 0;
  private last = { at: 0, time: 0 };

  constructor(private target: Scrolled) {}

  get farthest() {
    const { contentSize, endRoom, viewSize } = this.target;
    return Math.max(contentSize + endRoom - viewSize, 0);
  }

  /** Goes to a position at once. */
  set(position: number) {
    this.stop();
    this.go(Math.min(Math.max(position, 0), this.farthest));
  }

  by(way: number) {
    const before = this.position;
    this.set(before + way);
    return this.position !== before;
  }

  stop() {
    this.speed = 0;
    Frame.remove(this.coast);
  }

  down(finger: Finger) {
    // A finger that stops moving content does not press what it comes to rest on.
    if (Math.abs(this.speed) > SLOWEST * 10) this.take(finger);
    this.stop();
  }

  move(finger: Finger) {
    if (finger.owner === this) return this.drag(finger);
    const { vertical } = this.target;
    const [across, along] = [finger.x - finger.startX, finger.y - finger.startY];
    const [way, aside] = vertical ? [along, across] : [across, along];
    if (Math.abs(way) < START || Math.abs(way) < Math.abs(aside) || !this.canGo(-way)) return;
    this.take(finger);
  }

  /** At an end, an outer scroller may take over. */
  private canGo(way: number) {
    return this.farthest > 0 && (way > 0 ? this.position < this.farthest : this.position > 0);
  }

  private take(finger: Finger) {
    if (!finger.claim(this)) return;
    const at = this.along(finger);
    this.grip = at + this.position;
    this.last = { at, time: performance.now() };
  }

  private along(finger: Finger) {
    return this.target.vertical ? finger.y : finger.x;
  }

  private drag(finger: Finger) {
    const at = this.along(finger);
    const time = performance.now();
    const elapsed = time - this.last.time;
    if (elapsed > 0) {
      this.speed = this.speed * 0.4 + ((this.last.at - at) / elapsed) * 0.6;
      this.last = { at, time };
    }
    const wanted = this.grip - at;
    const end = Math.min(Math.max(wanted, 0), this.farthest);
    this.go(end + (wanted - end) * PULL);
  }

  up(finger: Finger) {
    if (finger.owner !== this) {
      // Content that was stopped beyond its end still has to come back.
      if (this.position < 0 || this.position > this.farthest) Frame.add(this.coast);
      return;
    }
    if (performance.now() - this.last.time > RESTED) this.speed = 0;
    Frame.add(this.coast);
  }

  private coast = (elapsed: number) => {
    const end = Math.min(Math.max(this.position, 0), this.farthest);
    const beyond = this.position - end;
    if (beyond) {
      this.speed *= 0.9 ** elapsed;
      const left = beyond * (1 - SPRING) ** elapsed;
      this.go(Math.abs(left) < 0.5 ? end : end + left + this.speed * elapsed);
    } else {
      this.speed *= FRICTION ** elapsed;
      this.go(this.position + this.speed * elapsed);
    }
    if (Math.abs(this.speed) < SLOWEST && this.position >= 0 && this.position <= this.farthest) this.stop();
  };

  private go(position: number) {
    this.position = position;
    this.target.scrolled(position);
  }
}
