import { addressOf } from '../lib/made.ts';
import { across, ball, box, glow, oval } from '../lib/paint.ts';
import { rasterise } from '../lib/raster.ts';
import { CANVAS, modelSvg } from '../people/model.ts';
import { heroine } from './people.ts';

/** A lantern, seen from so near that it fills the square. */
const lantern = () =>
  box(0, 0, 192, 192, across('#c9283f', '#ff7a45', '#c9283f')) +
  oval(96, 96, 128, 128, glow('#ffd35c')) +
  oval(96, 100, 92, 98, ball('#fffbe0', '#ffe58a', '#ffc247'));

/** Her face before a lantern, on a square of 192. */
export function portrait() {
  const [left, top, width, height] = CANVAS;
  const address = addressOf(rasterise(modelSvg({ ...heroine(), arms: undefined }), width * 3));
  const her = `<image href="${address}" x="${left}" y="${top}" width="${width}" height="${height}"/>`;
  return `${lantern()}<g transform="translate(97 16) scale(0.7)">${her}</g>`;
}
