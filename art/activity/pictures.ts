import { drawing } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { rasterise, rounded } from '../lib/raster.ts';
import { FEAST_NAMES, FEASTS, type FeastName } from '../scenery/activity/feasts.ts';
import { medalSvg, podiumSvg } from '../scenery/activity/podium.ts';
import { drift, feastScene, HEAD } from '../scenery/activity/scenes.ts';
import { charmSvg, sheetTrimSvg, timeRibbonSvg } from '../scenery/activity/title.ts';
import { announcement } from './announcement.ts';
import { TILES } from './tiles.ts';

/** Pieces of each kind that drift through the air. */
const DRIFTING = 4;
const BANNER = 694;
const CORNER = 24;

/** Part of the scene with round corners, for a race's banner. */
const banner = (path: string, name: FeastName, top: number, height: number) => ({
  path,
  draw: () => rounded(rasterise(drawing(feastScene(name), HEAD), BANNER, [28, top, BANNER, height]), CORNER),
});

const feastPictures = (name: FeastName) => [
  single(`ui/activity/${name}/scene.png`, HEAD[2], () => drawing(feastScene(name), HEAD)),
  single(`ui/activity/${name}/charm.png`, 160, () => charmSvg(name)),
  single(`ui/activity/${name}/ribbon.png`, 580, () => timeRibbonSvg(name)),
  single(`ui/activity/${name}/trim.png`, 1000, () => sheetTrimSvg(name)),
  banner(`ui/rank/bg/${name}.png`, name, 210, 346),
  banner(`ui/rank/bg/${name}-row.png`, name, 330, 134),
];

const AIRS = [...new Set(FEAST_NAMES.map(name => FEASTS[name].air))];
const airPictures = AIRS.flatMap(air =>
  Array.from({ length: DRIFTING }, (_, i) =>
    skin(`activity/air-${air}-${i}`, [28, 28], () => drawing(drift(air, i), [-14, -14, 28, 28])),
  ),
);

/** Darkens the foot of a picture, so that words can be read there. */
const shadeSvg = () =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 100"><linearGradient id="a" x2="0" y2="1"><stop stop-color="#2a1710" stop-opacity="0"/><stop offset="1" stop-color="#2a1710" stop-opacity=".62"/></linearGradient><path d="M0 0H64V84A16 16 0 0 1 48 100H16A16 16 0 0 1 0 84Z" fill="url(#a)"/></svg>`;

/** Scenes of the feasts, what drifts through them, and where the leaders of a race stand. */
export const pictures = () => [
  ...FEAST_NAMES.flatMap(feastPictures),
  ...Object.entries(TILES).flatMap(([key, view]) => announcement(key, view)),
  ...airPictures,
  ...[0, 1, 2].map(place => skin(`activity/medal-${place + 1}`, [58, 64], () => medalSvg(place), { grows: true })),
  skin('activity/shade', [64, 100], shadeSvg, { slice: [1, 17, 17, 17] }),
  single('ui/activity/podium.png', 540, podiumSvg),
];
