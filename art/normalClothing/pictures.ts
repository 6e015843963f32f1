import { drawing } from '../lib/paint.ts';
import { skin } from '../lib/picture.ts';
import { FEAST_THINGS } from '../scenery/activity/feastThings.ts';

/** What the guests of each feast bring about. */
export const pictures = () =>
  Object.entries(FEAST_THINGS).map(([feast, draw]) =>
    skin(`normalClothing/${feast}`, [88, 88], () => drawing(draw(), [-60, -60, 120, 120])),
  );
