import type { Texture } from './pixi';

/** How far a picture reaches at some height: all as parts of its size. */
interface Level {
  y: number;
  left: number;
  right: number;
}

/** Bands of a picture, each from one level to the next, that leave out most of what is empty. */
export type Outline = readonly (readonly [top: Level, bottom: Level])[];

const BANDS = 8;
/** A picture is looked at in so many squares each way. */
const SIDE = 64;
const ROWS = SIDE / BANDS;
/** In pixels: smaller ones are icons, which fill their pictures as scenery does. */
const SMALLEST = 200;
const WIDEST = 750;

/** Scenery is shown about as large as it is drawn. */
export const isScenery = (width: number) => width > WIDEST;

export const WHOLE: Outline = [
  [
    { y: 0, left: 0, right: 1 },
    { y: 1, left: 0, right: 1 },
  ],
];

/** Of the pictures that have one. */
export const outlines = new WeakMap<Texture, Outline>();

/** People and things fill a third of their pictures, and a phone pays for the empty rest as for them. */
export async function findOutline(file: Blob, { width, height }: Texture) {
  if (Math.min(width, height) < SMALLEST || isScenery(width)) return;
  const small = await createImageBitmap(file, { resizeWidth: SIDE, resizeHeight: SIDE, resizeQuality: 'medium' });
  const canvas = Object.assign(document.createElement('canvas'), { width: SIDE, height: SIDE });
  const pen = canvas.getContext('2d', { willReadFrequently: true })!;
  // Browsers that do not know how to resize gave all of it.
  pen.drawImage(small, 0, 0, SIDE, SIDE);
  small.close();
  const { data } = pen.getImageData(0, 0, SIDE, SIDE);
  return outlineOf((column, row) => data[(row * SIDE + column) * 4 + 3]! > 0);
}

/** Neighbours share the ends of the line between them, so no gap is seen however the picture turns. */
export function outlineOf(isDrawn: (column: number, row: number) => boolean): Outline {
  const bands = Array.from({ length: BANDS }, (_, band) => {
    let [left, right] = [SIDE, 0];
    // A square more on each side, for what only touches it.
    for (let row = Math.max(band * ROWS - 1, 0); row < Math.min((band + 1) * ROWS + 1, SIDE); row++) {
      for (let column = 0; column < SIDE; column++) {
        if (!isDrawn(column, row)) continue;
        left = Math.min(left, Math.max(column - 1, 0));
        right = Math.max(right, Math.min(column + 2, SIDE));
      }
    }
    return { left, right };
  });
  const level = (at: number): Level => {
    const around = bands.slice(Math.max(at - 1, 0), at + 1);
    const left = Math.min(...around.map(band => band.left)) / SIDE;
    return { y: at / BANDS, left, right: Math.max(...around.map(band => band.right)) / SIDE };
  };
  return bands.flatMap(({ left, right }, band) => (left < right ? [[level(band), level(band + 1)] as const] : []));
}
