import { Button, Label, Stage, type UIComponent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';

interface Place {
  node: UIComponent;
  left: number;
  top: number;
  right: number;
  bottom: number;
  clip: Place | null;
}

/** Buttons may touch by a lip or a shadow. */
const TOUCHING = 14;
const SLACK = 4;
/** What has moved after so many drawn frames is on its way to its place, and not judged. */
const FRAMES = 3;

/** What looks wrong on the screen in front, whatever it is meant to look like. */
export async function audit() {
  const front = ViewMgr.it.views.at(-1)?.ui;
  if (!front) return [];
  const earlier = new Map(collect(front, null).map(place => [place.node, place]));
  for (let i = 0; i < FRAMES; i++) await new Promise(requestAnimationFrame);
  if (front.destroyed) return [];
  const places = collect(front, null).filter(place => {
    const was = earlier.get(place.node);
    return was?.left === place.left && was.top === place.top;
  });
  const tapped = places.filter(({ node }) => node.clickHandler && !node.clips);
  const texts = places.filter(({ node }) => node instanceof Label && node.text);
  const faults = [
    ...texts.filter(({ node }) => (node as Label).isCut).map(({ node }) => `cut text: ${pathOf(node)}`),
    ...[...texts, ...tapped.filter(isButton)].filter(isOutside).map(({ node }) => `outside the stage: ${pathOf(node)}`),
    ...tapped.flatMap((one, index) =>
      tapped
        .slice(index + 1)
        .filter(other => isInTheWay(one, other))
        .map(other => `overlap: ${pathOf(one.node)} and ${pathOf(other.node)}`),
    ),
  ];
  return [...new Set(faults)];
}

/** Every node that can be seen, with what is left of it in boxes that clip. */
function collect(node: UIComponent, clip: Place | null): Place[] {
  if (!node.visible || !node.alpha) return [];
  const place = { ...placeOf(node), clip };
  if (clip && !isWithin(place, clip)) return [];
  const inner = node.clips ? { ...place, bottom: Math.min(place.bottom, Stage.it.height) } : clip;
  return [place, ...node.children.flatMap(child => collect(child as UIComponent, inner))];
}

function placeOf(node: UIComponent) {
  const { x: left, y: top } = node.toGlobal({ x: 0, y: 0 });
  const { x: right, y: bottom } = node.toGlobal({ x: node.width, y: node.height });
  return { node, left, top, right, bottom };
}

/** Rows half scrolled out of sight are left out: nobody judges them. */
const isWithin = (one: Place, clip: Place) =>
  one.left >= clip.left - SLACK &&
  one.right <= clip.right + SLACK &&
  one.top >= clip.top - SLACK &&
  one.bottom <= clip.bottom + SLACK;

/** Only what scrolls may pass behind the phone's camera. */
const isOutside = ({ left, top, right, bottom, clip }: Place) =>
  left < -SLACK ||
  top < (clip ? 0 : Stage.it.topHeight) - SLACK ||
  right > Stage.it.width + SLACK ||
  bottom > Stage.it.height + SLACK;

const isButton = ({ node }: Place) => node instanceof Button;

/** A button on a card or before a scene is meant so, and on a map houses stand before houses. */
function isInTheWay(one: Place, other: Place) {
  if (!overlap(one, other) || isInside(one.node, other.node) || isInside(other.node, one.node)) return false;
  if (isButton(one) && isButton(other)) return true;
  if (one.clip && one.clip === other.clip) return false;
  return (isButton(one) && !isWithin(one, other)) || (isButton(other) && !isWithin(other, one));
}

const overlap = (one: Place, other: Place) =>
  Math.min(one.right, other.right) - Math.max(one.left, other.left) > TOUCHING &&
  Math.min(one.bottom, other.bottom) - Math.max(one.top, other.top) > TOUCHING;

function isInside(node: UIComponent, outer: UIComponent) {
  for (let each = node.parent; each; each = each.parent) if (each === outer) return true;
  return false;
}

function pathOf(node: UIComponent) {
  const names: string[] = [];
  for (let each = node; each?.constructor && each !== Stage.it && names.length < 4; each = each.parent as UIComponent) {
    names.unshift(each.name || each.constructor.name);
  }
  return names.join('.') + (node instanceof Label ? ` "${node.text}"` : '');
}
