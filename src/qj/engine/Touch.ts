import { answersFor } from './answers';
import { meansSame, rowWords, wordsOf } from './meaning';
import type { Container } from './pixi';
import { pressDown, springBack } from './pressing';
import type { UIComponent } from './UIComponent';
import { near, pathAt, pathTo, screenOf, takesTap } from './underFinger';

/** A tap. `x` and `y` are stage coordinates. */
export interface ClickEvent {
  /** The node whose handler runs. */
  target: UIComponent;
  x: number;
  y: number;
}

/** Follows the fingers that come down on a node or on what it holds. */
export interface TouchHandler {
  down?(finger: Finger): void;
  move?(finger: Finger): void;
  /** The finger left, or something else has taken it. */
  up?(finger: Finger): void;
}

/** A finger may slip this far off a button and still press it. */
const SLIP = 24;
/** A second tap this soon and this near belongs to the screen of the first, not to what has just opened or come to light. */
const DOUBLE_MS = 300;
const DOUBLE_WAY = 40;
/** So do all that follow as fast, for so long. */
const BURST_MS = 900;
/** So long a player needs to see that a button has come to say something else, and to stop his finger. */
const NOTICE_MS = 400;
/** After that his next tap is a new thought, whatever has come meanwhile. */
const THOUGHT_MS = 3000;

/** One finger, or the mouse, from down to up. */
export class Finger {
  readonly startX: number;
  readonly startY: number;
  /** Who has taken the finger; then it taps nothing any more. */
  owner: TouchHandler | null = null;
  pressed = false;
  /** What the button said when the finger came down. */
  readonly words: string;

  constructor(
    public x: number,
    public y: number,
    /** What lies under the finger, innermost first. */
    readonly path: UIComponent[],
    readonly button: UIComponent | null,
  ) {
    this.startX = x;
    this.startY = y;
    this.words = button ? wordsOf(button) : '';
  }

  /** Takes the finger from buttons and from other handlers. */
  claim(owner: TouchHandler) {
    if (this.owner) return false;
    this.owner = owner;
    press(this, false);
    for (const node of this.path) if (node.touchHandler !== owner) node.touchHandler?.up?.(this);
    return true;
  }
}

function press(finger: Finger, down: boolean) {
  const { button } = finger;
  if (!button || finger.pressed === down) return;
  finger.pressed = down;
  if (down) pressDown(button);
  else springBack(button);
}

/**
 * Finds what fingers mean. It knows stage coordinates only; the stage feeds it. A slow phone hears of a touch late:
 * `time` is when it was made, and what the player saw then is what he meant.
 */
export class Touch {
  /** Since when he sees what has come into sight. */
  private seenAt = new WeakMap<UIComponent, number>();
  private unseen: UIComponent[] = [];
  private fingers = new Map<number, Finger>();
  private last = {
    time: Number.NEGATIVE_INFINITY,
    heard: 0,
    x: 0,
    y: 0,
    button: undefined as UIComponent | undefined,
    screen: undefined as UIComponent | undefined,
    words: '',
    /** When another button, or another meaning, was first seen there. */
    changed: Number.NEGATIVE_INFINITY,
  };
  /** The last tap, which may wait for the answers of its screen. */
  private latest?: Finger;
  /** Whether a screen is about to open; set by who opens them. */
  isScreenComing = () => false;
  /** Whether what was tapped for has begun to arrive: until all is there, the same tap would be judged by half of it. */
  isAnswerComing = () => false;

  constructor(private root: Container) {}

  /** Nobody touches this before the next picture shows it. */
  expect(node: UIComponent) {
    this.seenAt.set(node, Number.POSITIVE_INFINITY);
    this.unseen.push(node);
  }

  down(id: number, x: number, y: number, time = performance.now()) {
    const path = this.under(x, y, time);
    if (!path.length) {
      this.last.heard = time;
      return;
    }
    const button = takesTap(path);
    const free = button && !button.disabled && ![...this.fingers.values()].some(finger => finger.button === button);
    const finger = new Finger(x, y, path, free ? button : null);
    this.fingers.set(id, finger);
    press(finger, true);
    for (const node of path) node.touchHandler?.down?.(finger);
  }

  /** What a tap here would reach, innermost first. */
  under(x: number, y: number, time = performance.now()) {
    const path = pathAt(this.root, x, y);
    const isUnseen = path.some(node => this.seenAt.get(node)! > time);
    return isUnseen || this.isSecondTap(path, x, y, time) || this.isTapOnOld(x, y, time) ? [] : path;
  }

  /** The player has a new picture before him. */
  look() {
    for (const node of this.unseen) this.seenAt.set(node, performance.now());
    this.unseen = [];
    this.readAgain();
  }

  /** What he tapped last may mean something else from now on. */
  private readAgain() {
    const { last } = this;
    const now = performance.now();
    if (now - last.time > THOUGHT_MS) return;
    const button = takesTap(pathAt(this.root, last.x, last.y));
    const words = button ? wordsOf(button) : '';
    if (!meansSame(last.words, words)) last.changed = now;
    last.words = words;
  }

  move(id: number, x: number, y: number) {
    const finger = this.fingers.get(id);
    if (!finger) return;
    finger.x = x;
    finger.y = y;
    if (finger.owner) return finger.owner.move?.(finger);
    for (const node of finger.path) {
      node.touchHandler?.move?.(finger);
      if (finger.owner) return;
    }
    if (finger.button) press(finger, !finger.button.destroyed && near(finger.button, x, y, SLIP));
  }

  up(id: number, x: number, y: number, time = performance.now()) {
    const finger = this.fingers.get(id);
    if (!finger) return;
    // Without a real move a scroller would think that the finger had slowed down.
    if (x !== finger.x || y !== finger.y) this.move(id, x, y);
    this.fingers.delete(id);
    const tapped = finger.pressed && !finger.owner;
    this.leave(finger);
    if (tapped) this.tap(finger, time);
  }

  /** A key does what a finger on the button would, whatever lies over it. */
  tapOn(button: UIComponent) {
    const { x, y } = button.toGlobal({ x: button.width / 2, y: button.height / 2 });
    this.tap(new Finger(x, y, pathTo(button), button), performance.now());
  }

  cancel(id: number) {
    const finger = this.fingers.get(id);
    this.fingers.delete(id);
    if (finger) this.leave(finger);
  }

  cancelAll() {
    for (const id of [...this.fingers.keys()]) this.cancel(id);
  }

  /** What a wheel at this place scrolls. */
  wheel(x: number, y: number, by: number) {
    pathAt(this.root, x, y).find(node => node.scrollBy(by));
  }

  private leave(finger: Finger) {
    press(finger, false);
    if (finger.owner) finger.owner.up?.(finger);
    else for (const node of finger.path) node.touchHandler?.up?.(finger);
  }

  private tap(finger: Finger, time: number) {
    const { button, path, x, y, words: before } = finger;
    if (!button || button.destroyed || !button.displayed) return;
    this.latest = finger;
    const answers = button.isFree ? undefined : answersFor(button);
    if (answers) return this.tapAfter(answers, finger, time);
    const words = wordsOf(button);
    const isRepeated = button === this.last.button && time - this.last.time <= THOUGHT_MS;
    if (!meansSame(before, words) || (isRepeated && this.isAnswerComing())) return;
    this.last = { button, time, heard: time, x, y, screen: screenOf(path), words, changed: Number.NEGATIVE_INFINITY };
    const row = path.slice(path.indexOf(button)).find(node => node.onTap);
    this.root.emit('tapped', button);
    button.clickHandler?.({ target: button, x, y });
    // A button inside a row does not choose the row.
    if (row === button) row.onTap?.();
  }

  /** What the answers have changed is not what the player meant: neither the button, nor the row that it stands in. */
  private async tapAfter(answers: Promise<unknown>, finger: Finger, time: number) {
    const before = rowWords(finger.path);
    await answers;
    if (this.latest === finger && meansSame(before, rowWords(finger.path))) this.tap(finger, time);
  }

  private isNearLast(x: number, y: number) {
    return Math.hypot(x - this.last.x, y - this.last.y) <= DOUBLE_WAY;
  }

  private isSecondTap(path: UIComponent[], x: number, y: number, now: number) {
    const { time, heard, screen } = this.last;
    if (now - heard > DOUBLE_MS || now - time > BURST_MS || !this.isNearLast(x, y)) return false;
    return screenOf(path) !== screen;
  }

  /** Whether a tap here is meant for the button that was there a moment ago, or comes before the answer is seen. */
  private isTapOnOld(x: number, y: number, now: number) {
    if (now - this.last.time > THOUGHT_MS || !this.isNearLast(x, y)) return false;
    this.readAgain();
    return now - this.last.changed < NOTICE_MS || this.isScreenComing();
  }
}
