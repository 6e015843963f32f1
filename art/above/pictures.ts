import { single } from '../lib/picture.ts';
import { VIEWS_ABOVE } from '../scenery/above.ts';

/** What `Above` shows on tall phones. */
export const pictures = () =>
  Object.entries(VIEWS_ABOVE).map(([name, view]) => single(`ui/above/${name}.png`, 750, view));
