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
  const known = new Set<TextureSource>();
  const coming: Painted[] = [];
  const make = (node: Painted) => {
    if (node.destroyed) return;
    node.prepare();
    for (const { texture } of node.quads) {
      if (!texture.source || known.has(texture.source)) continue;
      known.add(texture.source);
      renderer.texture.initSource(texture.source);
    }
  };
  for (const node of paintedIn(stage)) {
    if (node.isComing) coming.push(node);
    else make(node);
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

/** Nobody waits for what is scrolled out of sight. */
function patienceFor(node: Painted, stage: UIComponent) {
  if (node.destroyed) return 0;
  const from = node.toGlobal({ x: 0, y: 0 });
  const to = node.toGlobal({ x: node.width, y: node.height });
  const length = (one: number, other: number, end: number) =>
    Math.min(Math.max(one, other), end) - Math.max(Math.min(one, other), 0);
  const [width, height] = [length(from.x, to.x, stage.width), length(from.y, to.y, stage.height)];
  if (width <= 0 || height <= 0) return 0;
  return width * height < LARGE ? PATIENCE_MS : LARGE_PATIENCE_MS;
}

function paintedIn(node: Container, found: Painted[] = []) {
  if (!node.visible) return found;
  if (node instanceof Painted) found.push(node);
  for (const child of node.children) paintedIn(child, found);
  return found;
}
