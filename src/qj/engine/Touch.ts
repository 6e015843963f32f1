import type { Container } from './pixi';
import { pressDown, springBack } from './pressing';
import { UIComponent } from './UIComponent';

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

/** One finger, or the mouse, from down to up. */
export class Finger {
  readonly startX: number;
  readonly startY: number;
  /** Who has taken the finger; then it taps nothing any more. */
  owner: TouchHandler | null = null;
  pressed = false;

  constructor(
    public x: number,
    public y: number,
    /** What lies under the finger, innermost first. */
    readonly path: UIComponent[],
    readonly button: UIComponent | null,
  ) {
    this.startX = x;
    this.startY = y;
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

/** Finds what fingers mean. It knows stage coordinates only; the stage feeds it. */
export class Touch {
  private fingers = new Map<number, Finger>();
  private last = { time: Number.NEGATIVE_INFINITY, heard: 0, x: 0, y: 0, screen: undefined as UIComponent | undefined };

  constructor(private root: Container) {}

  down(id: number, x: number, y: number) {
    const path = this.under(x, y);
    if (!path.length) {
      this.last.heard = performance.now();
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
  under(x: number, y: number) {
    const path = pathAt(this.root, x, y);
    return this.isSecondTap(path, x, y) ? [] : path;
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

  up(id: number, x: number, y: number) {
    const finger = this.fingers.get(id);
    if (!finger) return;
    // Without a real move a scroller would think that the finger had slowed down.
    if (x !== finger.x || y !== finger.y) this.move(id, x, y);
    this.fingers.delete(id);
    const tapped = finger.pressed && !finger.owner;
    this.leave(finger);
    if (tapped) this.tap(finger);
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

  private tap({ button, path, x, y }: Finger) {
    if (!button || button.destroyed || !button.displayed) return;
    const time = performance.now();
    this.last = { time, heard: time, x, y, screen: screenOf(path) };
    const row = path.slice(path.indexOf(button)).find(node => node.onTap);
    this.root.emit('tapped', button);
    button.clickHandler?.({ target: button, x, y });
    // A button inside a row does not choose the row.
    if (row === button) row.onTap?.();
  }

  private isSecondTap(path: UIComponent[], x: number, y: number) {
    const { time, heard } = this.last;
    const now = performance.now();
    if (now - heard > DOUBLE_MS || now - time > BURST_MS || Math.hypot(x - this.last.x, y - this.last.y) > DOUBLE_WAY)
      return false;
    return screenOf(path) !== this.last.screen;
  }
}

const screenOf = (path: UIComponent[]) => path.findLast(node => node.isView);

/** The node's area, enlarged to the smallest that a finger can hit, in its own coordinates. */
function near(node: UIComponent, x: number, y: number, slip = 0) {
  const spot = node.toLocal({ x, y });
  return holds(node, spot.x, spot.y, slip, true);
}

function holds(node: UIComponent, x: number, y: number, slip: number, enlarged: boolean) {
  const { width, height } = node;
  const across = (enlarged ? Math.max(node.hitWidth - width, 0) / 2 : 0) + slip;
  const down = (enlarged ? Math.max(node.hitHeight - height, 0) / 2 : 0) + slip;
  return x >= -across && x < width + across && y >= -down && y < height + down;
}

interface Search {
  hit: UIComponent | null;
  /** The nearest small control whose enlarged area holds the point. */
  close: UIComponent | null;
  way: number;
}

/** The touched node and its parents, innermost first. */
function pathAt(root: Container, x: number, y: number) {
  const search: Search = { hit: null, close: null, way: Number.POSITIVE_INFINITY };
  seek(root, x, y, search);
  const { hit, close } = search;
  // A small control may take the finger from what it stands on, never from another control.
  const node = close && (!hit || isInside(close, hit)) ? close : (hit ?? close);
  const path: UIComponent[] = [];
  for (let at: Container | null = node; at; at = at.parent) if (at instanceof UIComponent) path.push(at);
  return path;
}

function isInside(node: Container, outer: Container) {
  for (let at: Container | null = node; at; at = at.parent) if (at === outer) return true;
  return false;
}

/** Looks from the front to the back and stops at the first node that is really under the finger. */
function seek(node: Container, x: number, y: number, search: Search) {
  if (!node.visible) return;
  node.updateLocalTransform();
  const { a, b, c, d, tx, ty } = node.localTransform;
  const size = a * d - b * c;
  if (!size) return;
  const localX = (d * (x - tx) - c * (y - ty)) / size;
  const localY = (a * (y - ty) - b * (x - tx)) / size;
  const component = node instanceof UIComponent ? node : null;
  if (component?.mouseEnabled === false) return;
  const inside = !!component && holds(component, localX, localY, 0, false);
  if (component?.clips && !inside) return;
  for (let index = node.children.length - 1; index >= 0; index--) {
    seek(node.children[index]!, localX, localY, search);
    if (search.hit) return;
  }
  if (!component) return;
  if (inside && (component.mouseEnabled || component.touchHandler || answers(component))) search.hit = component;
  else if (answers(component) && holds(component, localX, localY, 0, true)) {
    const way = Math.hypot(localX - component.width / 2, localY - component.height / 2);
    if (way < search.way) Object.assign(search, { close: component, way });
  }
}

/** The innermost control, unless the tap ends on something solid before. */
function takesTap(path: UIComponent[]) {
  const node = path.find(each => answers(each) || each.mouseEnabled);
  return node && answers(node) ? node : undefined;
}

const answers = (node: UIComponent) => !!(node.clickHandler || node.onTap) || node.disabled;
