import { across, ball, box, glow, oval } from '../lib/paint.ts';
import { CANVAS, modelSvg } from '../people/model.ts';
import { heroine, placed } from './people.ts';

/** A lantern, seen from so near that it fills the square. */
const lantern = () =>
  box(0, 0, 192, 192, across('#c9283f', '#ff7a45', '#c9283f')) +
  oval(96, 96, 128, 128, glow('#ffd35c')) +
  oval(96, 100, 92, 98, ball('#fffbe0', '#ffe58a', '#ffc247'));

/** Her face before a lantern, on a square of 192. */
export const portrait = () => lantern() + placed(modelSvg({ ...heroine(), arms: undefined }), CANVAS, 97, 16, 0.7, 4);
