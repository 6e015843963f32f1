import { insist } from '@/qj/util/insist';
import { Frame } from './Frame';
import type { ImageSource, Renderer } from './pixi';

/** Milliseconds of a frame for pictures that nobody sees yet. */
const SPARE_TIME = 4;
const AGAIN_MS = 5000;

/** The renderer is set by the stage. */
export const card: { renderer?: Renderer } = {};

type Load = () => Promise<ImageBitmap>;

/** How to get each picture again: once the graphics card has it, the phone keeps no copy of its own. */
const pictures = new Map<ImageSource, Load>();
const waiting = new Set<ImageSource>();

/** Gives a picture to the graphics card before somebody sees it: the first frame of a screen would take all of them at once. */
export function uploadSoon(source: ImageSource, load: Load) {
  pictures.set(source, load);
  source.once('destroy', () => {
    pictures.delete(source);
    if (waiting.has(source)) handOver(source);
  });
  waiting.add(source);
  Frame.add(uploadSome);
}

/** Before anything is seen, nobody needs the frame: the card takes its pictures while the first screen is built. */
export function uploadFirst() {
  upload(Number.POSITIVE_INFINITY);
  card.renderer!.gl.flush();
}

const uploadSome = () => upload(SPARE_TIME);

function upload(time: number) {
  const { renderer } = card;
  if (!renderer || renderer.context.isLost) return;
  const end = performance.now() + time;
  for (const source of waiting) {
    try {
      renderer.texture.initSource(source);
    } finally {
      handOver(source);
    }
    if (performance.now() > end) return;
  }
  Frame.remove(uploadSome);
}

function handOver(source: ImageSource) {
  waiting.delete(source);
  (source.resource as ImageBitmap).close();
}

/** The graphics card has lost its memory. What can't be had now is missing alone, until it comes. */
export async function uploadAgain() {
  await Promise.all([...pictures.keys()].filter(source => !waiting.has(source)).map(renew));
}

async function renew(source: ImageSource) {
  const load = pictures.get(source);
  if (!load) return;
  try {
    const bitmap = await insist(load);
    if (source.destroyed) return bitmap.close();
    source.resource = bitmap;
    // Where it was missing the card has an empty one.
    source.update();
    waiting.add(source);
    Frame.add(uploadSome);
    Frame.redraw();
  } catch {
    setTimeout(renew, AGAIN_MS, source);
  }
}
