import type { Container } from './pixi';
import { UIComponent } from './UIComponent';

export const screenOf = (path: UIComponent[]) => path.findLast(node => node.isView);

/** The node's area, enlarged to the smallest that a finger can hit, in its own coordinates. */
export function near(node: UIComponent, x: number, y: number, slip = 0) {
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

/** The touched node and its parents. */
export function pathAt(root: Container, x: number, y: number) {
  const search: Search = { hit: null, close: null, way: Number.POSITIVE_INFINITY };
  seek(root, x, y, search);
  const { hit, close } = search;
  // A small control may take the finger from what it stands on, never from another control.
  return pathTo(close && (!hit || standsOn(close, hit)) ? close : hit);
}

/** A node and its parents, innermost first. */
export function pathTo(node: Container | null) {
  const path: UIComponent[] = [];
  for (let at = node; at; at = at.parent) if (at instanceof UIComponent) path.push(at);
  return path;
}

function standsOn(node: UIComponent, ground: UIComponent) {
  const { x, y } = ground.toLocal({ x: node.width / 2, y: node.height / 2 }, node);
  return holds(ground, x, y, 0, false);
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
export function takesTap(path: UIComponent[]) {
  const node = path.find(each => answers(each) || each.mouseEnabled);
  return node && answers(node) ? node : undefined;
}

const answers = (node: UIComponent) => !!(node.clickHandler || node.onTap) || node.disabled;
