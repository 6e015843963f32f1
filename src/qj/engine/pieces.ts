import type { Container, Renderer, TextureSource } from './pixi';
import { Painted } from './Quads';
import { Glyphs } from './text/Glyphs';

/** What has to be done before these nodes can be drawn, in pieces: writing letters, and giving the graphics card its pictures. */
export function* makeDrawable(scene: Container, renderer: Renderer) {
  const known = new Set<TextureSource>();
  for (const node of paintedIn(scene)) {
    if (node.destroyed) continue;
    node.prepare();
    for (const { texture } of node.quads) {
      if (!texture.source || known.has(texture.source)) continue;
      known.add(texture.source);
      renderer.texture.initSource(texture.source);
    }
    yield;
  }
  Glyphs.upload(renderer);
  yield;
}

function paintedIn(node: Container, found: Painted[] = []) {
  if (!node.visible) return found;
  if (node instanceof Painted) found.push(node);
  for (const child of node.children) paintedIn(child, found);
  return found;
}
