/*
 * Lists the farm's pictures: the garden at two hours, six pictures for each row of the seed table,
 * and three skins. A row's first column names the files, and its third says which crop is drawn.
 * `STAGES` gives the four steps of growth on a land.
 */
import seeds from '../../ref/FarmSeedRef.json' with { type: 'json' };
import { single, skin } from '../lib/picture.ts';
import { fitted, rasterise } from '../lib/raster.ts';
import { type Crop, cropSvg, type Stage, seedSvg } from '../scenery/home/crops.ts';
import { landSvg } from '../scenery/home/farm.ts';
import { homeGarden } from '../scenery/home/homeGarden.ts';

const GARDEN_PIXELS = 1250;
const LAND_PIXELS = 420;
const PLANT_PIXELS = 128;
/**
 * Packets of seeds are rasterised at twice this, 256, and then fitted into 128.
 */
const ICON = 128;
/** Around the land for which a seed is chosen. */
const chosenSvg = () =>
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 214 104"><rect x="5" y="5" width="204" height="94" rx="40" fill="none" stroke="#ffffff" stroke-width="10"/><rect x="5" y="5" width="204" height="94" rx="40" fill="none" stroke="#ffb92e" stroke-width="5"/></svg>';

const seedOnlySvg = () =>
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><ellipse cx="12" cy="12" rx="7" ry="10" fill="#7a4a44"/><ellipse cx="10" cy="8" rx="2.4" ry="3.6" fill="#e8b890"/></svg>';

/**
 * The number of the stage ends the file's name, as in `land/<refId>-3.png`.
 */
const STAGES: Stage[] = [0, 1, 2, 3];

/** The garden with its field, each crop as it grows on a land, one ripe plant alone, and its packet of seeds. */
export const pictures = () => [
  ...(['day', 'evening'] as const).map(hour =>
    single(`ui/farm/garden-${hour}.png`, GARDEN_PIXELS, () => homeGarden(undefined, hour)),
  ),
  ...seeds.rows.flatMap(([refId, , kind]) => {
    // The cast checks nothing: the table gives plain text, and a kind that is no `Crop` would pass
    // the compiler unnoticed.
    const crop = kind as Crop;
    return [
      ...STAGES.map(stage => single(`ui/farm/land/${refId}-${stage}.png`, LAND_PIXELS, () => landSvg({ crop, stage }))),
      single(`ui/farm/plant/${refId}.png`, PLANT_PIXELS, () => cropSvg(crop)),
      { path: `ui/item/farm/${refId}.png`, draw: () => fitted(rasterise(seedSvg(crop), 2 * ICON), ICON) },
    ];
  }),
  skin('farm/chosen', [214, 104], chosenSvg),
  skin('farm/seed', [24, 24], seedOnlySvg),
  skin('farm/locked', [240, 200], () => landSvg({ locked: true })),
];
