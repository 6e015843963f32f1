import type { Image } from './Image';
import type { Container, Renderer, TextureSource } from './pixi';
import { Painted } from './Quads';
import { Glyphs } from './text/Glyphs';
import type { UIComponent } from './UIComponent';

/** So long a screen waits for pictures that are asked for only once it knows what it shows. */
const PATIENCE_MS = 300;
/** And for those without which it would look empty, from this size on. */
const LARGE_PATIENCE_MS = 600;
const LARGE = 300 * 300;

/**
 * What has to be done before these nodes can be drawn, in pieces: writing letters, and giving the graphics card its
 * pictures. Gives `true` while there is nothing to do but wait.
 */
export function* makeDrawable(stage: UIComponent, renderer: Renderer) {
  Glyphs.makeRoom();
  const known = new Set<TextureSource>();
  const coming: Painted[] = [];
  const make = (node: Painted) => {
    if (node.destroyed) return;
    node.update();
    for (const { texture } of node.quads) {
      if (!texture.source || known.has(texture.source)) continue;
      known.add(texture.source);
      renderer.texture.initSource(texture.source);
    }
  };
  for (const node of paintedIn(stage)) {
    make(node);
    if (node.isComing) coming.push(node);
    yield false;
  }
  const start = performance.now();
  for (const node of coming) {
    const end = start + patienceFor(node, stage);
    while (node.isComing && node.displayed && performance.now() < end) yield true;
    make(node);
    yield false;
  }
  Glyphs.upload(renderer);
  yield false;
}

/** What a screen has in sight and is still being loaded: what it would look empty without, and small things. */
export function picturesToCome(screen: UIComponent) {
  const coming = paintedIn(screen).filter((node): node is Image => node.isComing);
  // Whose size comes with the picture may be large.
  const patienceOf = (node: Image) => (node.width ? patienceFor(node, screen) : LARGE_PATIENCE_MS);
  const skinsOf = (patience: number) => [
    ...new Set(coming.filter(node => patienceOf(node) === patience).map(({ skin }) => skin)),
  ];
  return { large: skinsOf(LARGE_PATIENCE_MS), small: skinsOf(PATIENCE_MS) };
}

/** Nobody waits for what is scrolled out of sight. */
function patienceFor(node: Painted, stage: UIComponent) {
  if (node.destroyed) return 0;
  let { left, top, right, bottom } = areaOf(node);
  for (let at: Container | null = node.parent; at; at = at.parent) {
    if (at !== stage && !(at as UIComponent).clips) continue;
    const seen = areaOf(at as UIComponent);
    [left, top] = [Math.max(left, seen.left), Math.max(top, seen.top)];
    [right, bottom] = [Math.min(right, seen.right), Math.min(bottom, seen.bottom)];
  }
  if (left >= right || top >= bottom) return 0;
  return (right - left) * (bottom - top) < LARGE ? PATIENCE_MS : LARGE_PATIENCE_MS;
}

function areaOf(node: UIComponent) {
  const from = node.toGlobal({ x: 0, y: 0 });
  const to = node.toGlobal({ x: node.width, y: node.height });
  return {
    left: Math.min(from.x, to.x),
    top: Math.min(from.y, to.y),
    right: Math.max(from.x, to.x),
    bottom: Math.max(from.y, to.y),
  };
}

function paintedIn(node: Container, found: Painted[] = []) {
  if (!node.visible) return found;
  if (node instanceof Painted) found.push(node);
  for (const child of node.children) paintedIn(child, found);
  return found;
}
