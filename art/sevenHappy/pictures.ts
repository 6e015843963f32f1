import { drawing } from '../lib/paint.ts';
import { single } from '../lib/picture.ts';
import { magpie } from '../scenery/activity/things.ts';

/** A magpie as it comes to whoever helps with the bridge. */
export const pictures = () => [
  single('ui/item/sevenHappy/magpie.png', 128, () => drawing(magpie(), [-82, -86, 136, 136])),
];
