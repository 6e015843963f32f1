import { iconPng } from '../icons.ts';
import { drawing } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { cutter } from '../lib/raster.ts';
import { image, svg } from '../lib/svg.ts';
import { FEAST_NAMES, FEASTS } from '../scenery/activity/feasts.ts';
import { SITE_COUNT } from '../scenery/city/buildingSites.ts';
import { CITY_LAND, cityLandSvg } from '../scenery/city/cityLand.ts';
import { feastPlotSvg, freePlotSvg, PLOT_BOX } from '../scenery/city/cityPlots.ts';
import { cabinetSvg, drawerFrontSvg, FRONT_BOX } from '../scenery/city/drawers.ts';
import { sleepingCat } from '../scenery/small/sleepingCat.ts';
import { CAST } from './cast.ts';
import { figureSvg, portraitSvg } from './folk.ts';
import { shadow } from './ground.ts';
import { SHOP_BOX, SHOP_SIZE, type Shop, type Stage, shopArt } from './shops.ts';
import { SHOPS } from './streets.ts';

const shopSvg = (shop: Shop, stage: Stage) => svg(SHOP_BOX, shopArt(shop, stage, image(iconPng(shop.goods, 256))));

const SHADOW = [-17, -7, 34, 14] as const;

/** Pixels a design pixel for shops: the largest pictures of the map, and without fine lines. */
const SHOP = { density: 1.5 };

const STAGES: Stage[] = [1, 2, 3];

const DRAWER_FRONT: [number, number] = [FRONT_BOX[2], FRONT_BOX[3]];
const PLOT: [number, number] = [PLOT_BOX[2], PLOT_BOX[3]];
const LAND_DENSITY = 1.2;
/** Phones take no texture of any height. */
const BANDS = 2;

function land() {
  const cut = cutter(cityLandSvg, LAND_DENSITY);
  const [x, y, width, height] = CITY_LAND;
  return Array.from({ length: BANDS }, (_, i) => ({
    path: `ui/city/land-${i}.png`,
    draw: () => cut(width * LAND_DENSITY, [x, y + (i * height) / BANDS, width, height / BANDS]),
  }));
}

/** Plots without a shop: those that wait for one, and the one for feasts. */
const plots = () => [
  ...Array.from({ length: SITE_COUNT }, (_, kind) => skin(`city/plot-${kind}`, PLOT, () => freePlotSvg(kind), SHOP)),
  skin('city/plot-quiet', PLOT, () => feastPlotSvg(), SHOP),
  ...FEAST_NAMES.map(name => single(`ui/city/feast/${name}.png`, 540, () => feastPlotSvg(FEASTS[name].accent))),
];

/** The cabinet behind 更多, with what looks out of its drawers. */
const cabinet = () => [
  single('ui/city/cabinet.png', 1119, cabinetSvg),
  skin('more/front', DRAWER_FRONT, () => drawerFrontSvg(), { density: 1.5 }),
  skin('more/front-shut', DRAWER_FRONT, () => drawerFrontSvg(false), { density: 1.5 }),
  skin('more/front-cat', DRAWER_FRONT, () => drawerFrontSvg(true, false), { density: 1.5 }),
  skin('more/cat', [118, 88], () => drawing(sleepingCat(), [-176, -132, 352, 262])),
];

/** Everything on the city map, and the same shops by themselves, larger: for the dialogs about them. */
export const pictures = () => [
  ...land(),
  ...plots(),
  ...cabinet(),
  ...SHOPS.flatMap((shop, kind) =>
    STAGES.flatMap(stage => [
      skin(`shop/${kind}-${stage}`, SHOP_SIZE, () => shopSvg(shop, stage), SHOP),
      single(`ui/building/${kind}-${stage}.png`, 500, () => shopSvg(shop, stage)),
    ]),
  ),
  skin('folk/shadow', [SHADOW[2], SHADOW[3]], () => svg(SHADOW, shadow())),
  ...Object.entries(CAST).flatMap(([name, look]) => [
    skin(`folk/${name}`, [120, 186], () => figureSvg(look)),
    skin(`folk/${name}-b`, [96, 96], () => portraitSvg(look)),
  ]),
];
