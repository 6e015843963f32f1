import { across, ball, box, glow, oval } from '../lib/paint.ts';
import { CANVAS, modelSvg } from '../people/model.ts';
import { heroine, placed } from './people.ts';

/** A lantern, seen from so near that it fills the square. */
const lantern = () =>
  box(0, 0, 192, 192, across('#c9283f', '#ff7a45', '#c9283f')) +
  oval(96, 96, 128, 128, glow('#ffd35c')) +
  oval(96, 100, 92, 98, ball('#fffbe0', '#ffe58a', '#ffc247'));

/** What she wears below the chin would take most of the time. */
const ON_HEAD = ['hair', 'makeup', 'accessory'];

/** Her face before a lantern, on a square of 192. */
export function portrait() {
  const look = heroine();
  const pieces = look.pieces.filter(({ slot }) => ON_HEAD.includes(slot));
  return lantern() + placed(modelSvg({ ...look, pieces, arms: undefined }), CANVAS, 97, 16, 0.7, 4);
}
