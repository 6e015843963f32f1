import { Ease, Tween } from './Tween';
import type { UIComponent } from './UIComponent';

const PRESS_MS = 80;

interface Rest {
  scale: number;
  origin: { x: number; y: number };
  x: number;
  y: number;
}

/** Pressed nodes: what they come back to, and how far they were moved so that they shrink around their middle. */
const pressed = new WeakMap<UIComponent, Rest>();

/** Where a node stands while no finger presses it. */
export function restingPlace(node: UIComponent) {
  const { x, y } = pressed.get(node) ?? { x: 0, y: 0 };
  return { x: node.x + x, y: node.y + y };
}

/** Lets a node give way under a finger and spring back. */
export function pressDown(node: UIComponent) {
  if (node.pressedScale === 1 || node.destroyed) return;
  let rest = pressed.get(node);
  if (!rest) {
    const scale = node.scale.x;
    const [middleX, middleY] = [node.width / 2, node.height / 2];
    const { x, y } = node.origin;
    rest = { scale, origin: { x, y }, x: (middleX - x) * (1 - scale), y: (middleY - y) * (1 - scale) };
    pressed.set(node, rest);
    node.origin.set(middleX, middleY);
    node.position.set(node.x - rest.x, node.y - rest.y);
  }
  scaleTo(node, rest.scale * node.pressedScale);
}

export function springBack(node: UIComponent) {
  const rest = pressed.get(node);
  if (!rest || node.destroyed) return;
  scaleTo(node, rest.scale, () => {
    pressed.delete(node);
    if (node.destroyed) return;
    node.origin.copyFrom(rest.origin);
    node.position.set(node.x + rest.x, node.y + rest.y);
  });
}

function scaleTo(node: UIComponent, scale: number, done?: () => void) {
  Tween.clear(node.scale);
  Tween.to(node.scale, { x: scale, y: scale }, PRESS_MS, Ease.quadOut, done);
}
