import type { Container, Renderer, TextureSource } from './pixi';
import { Painted } from './Quads';
import { Glyphs } from './text/Glyphs';

/** So long a screen waits for pictures that are asked for only once it knows what it shows. */
const PATIENCE_MS = 300;
/** And for those without which it would look empty, from this size on. */
const LARGE_PATIENCE_MS = 1000;
const LARGE = 300 * 300;

/**
 * What has to be done before these nodes can be drawn, in pieces: writing letters, and giving the graphics card its
 * pictures. Gives `true` while there is nothing to do but wait.
 */
export function* makeDrawable(scene: Container, renderer: Renderer) {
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
  for (const node of paintedIn(scene)) {
    if (node.isComing) coming.push(node);
    else make(node);
    yield false;
  }
  const start = performance.now();
  for (const node of coming) {
    const patience = node.width * node.height < LARGE ? PATIENCE_MS : LARGE_PATIENCE_MS;
    while (node.isComing && node.displayed && performance.now() < start + patience) yield true;
    make(node);
    yield false;
  }
  Glyphs.upload(renderer);
  yield false;
}

function paintedIn(node: Container, found: Painted[] = []) {
  if (!node.visible) return found;
  if (node instanceof Painted) found.push(node);
  for (const child of node.children) paintedIn(child, found);
  return found;
}
