import { drawing } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { hatBox, parcel } from '../scenery/races/parcels.ts';
import { ARCADE, ARCADE_HOURS, type ArcadeHour, shoppingArcadeSvg } from '../scenery/races/shoppingArcade.ts';

const PAPERS = 7;

/** The arcade, and what is carried through it. */
export const pictures = () => [
  ...(Object.keys(ARCADE_HOURS) as ArcadeHour[]).map(hour =>
    single(`ui/kfLimitRank/${hour}.png`, ARCADE[2], () => shoppingArcadeSvg(hour)),
  ),
  ...Array.from({ length: PAPERS }, (_, i) =>
    skin(`kfLimitRank/parcel-${i}`, [106, 44], () => drawing(parcel(i, 98, 40), [-53, -43, 106, 44])),
  ),
  ...[0, 1].map(i => skin(`kfLimitRank/hat-box-${i}`, [80, 66], () => drawing(hatBox(i ? 6 : 3), [-40, -64, 80, 66]))),
];
