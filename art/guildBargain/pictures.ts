import { single, skin } from '../lib/picture.ts';
import { peddlerLoadSvg, peddlerRoadSvg } from '../scenery/guild/peddlerRoad.ts';

/** The road to the guild, and what a peddler carries there. */
export const pictures = () => [
  single('ui/guildBargain/road.png', 900, peddlerRoadSvg),
  skin('guildBargain/load', [126, 74], peddlerLoadSvg),
];
