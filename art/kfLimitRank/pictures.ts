import { drawing } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { rasterise, rounded } from '../lib/raster.ts';
import { carriedPiece, carriedTop } from '../scenery/races/carried.ts';
import {
  type PlaceHour,
  SPENDING_PLACES,
  type SpendingPlace,
  spendingPlaceSvg,
} from '../scenery/races/spendingPlaces.ts';
import { SPENDING_STAGE } from '../scenery/races/spendingStage.ts';

const PIECES = 7;
const HOURS: PlaceHour[] = ['day', 'evening'];
const BANNER = 694;
const CORNER = 24;

/** The place for the list of races: large for the first, a strip of it for the others. */
const banner = (place: SpendingPlace, part: string, top: number, height: number) => ({
  path: `ui/rank/bg/${place}${part}.png`,
  draw: () => rounded(rasterise(spendingPlaceSvg(place), BANNER, [28, top, BANNER, height]), CORNER),
});

const placePictures = (place: SpendingPlace) => [
  ...HOURS.map(hour =>
    single(`ui/kfLimitRank/${place}-${hour}.png`, SPENDING_STAGE[2], () => spendingPlaceSvg(place, hour)),
  ),
  banner(place, '', 190, 346),
  banner(place, '-row', 300, 134),
  ...Array.from({ length: PIECES }, (_, i) =>
    skin(`carried-${place}/piece-${i}`, [106, 44], () => drawing(carriedPiece(place, i), [-53, -43, 106, 44])),
  ),
  ...[0, 1].map(i =>
    skin(`carried-${place}/top-${i}`, [80, 66], () => drawing(carriedTop(place, i), [-40, -64, 80, 66])),
  ),
];

/** Where each race is run, and what is carried through it. */
export const pictures = () => SPENDING_PLACES.flatMap(placePictures);
