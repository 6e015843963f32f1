import { Frame } from './Frame';
import type { TextureSource } from './pixi';
import { Stage } from './Stage';

/** Milliseconds of a frame for pictures that nobody sees yet. */
const SPARE_TIME = 4;

const waiting = new Set<TextureSource>();

/** Gives a picture to the graphics card before somebody sees it: the first frame of a screen would take all of them at once. */
export function uploadSoon(source: TextureSource) {
  waiting.add(source);
  Frame.add(upload);
}

function upload() {
  const end = performance.now() + SPARE_TIME;
  for (const source of waiting) {
    waiting.delete(source);
    if (!source.destroyed) Stage.it.renderer?.texture.initSource(source);
    if (performance.now() > end) return;
  }
  Frame.remove(upload);
}
