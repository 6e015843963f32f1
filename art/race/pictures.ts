/*
 * Lists the pictures of two races, balloons in the sky and boats on the river, together with
 * banners for the list of races. The scenes come once for each hour, and balloons once for each
 * row of `TownRef` plus one for home. Banners are cut from scenes composed here, `sky` and
 * `river`, which put rivals into a fixed hour.
 */
import { drawing, put } from '../lib/paint.ts';
import { single } from '../lib/picture.ts';
import { rasterise, rounded } from '../lib/raster.ts';
import { table } from '../lib/table.ts';
import { dragonBoat } from '../scenery/activity/things.ts';
import {
  BOAT_BOX,
  LANES,
  ownBoatBackSvg,
  ownBoatFrontSvg,
  RIVER_HOURS,
  type RiverHour,
  regattaNearSvg,
  regattaRiver,
  regattaRiverSvg,
} from '../scenery/races/guildRegatta.ts';
import { RACE_HOURS, RACE_SPOTS, type RaceHour, SKY_RACE, skyRace, skyRaceSvg } from '../scenery/races/skyRace.ts';
import { TOWN_NAMES, type TownName } from '../scenery/races/townArms.ts';
import { townBalloon, townBalloonSvg } from '../scenery/races/townBalloons.ts';

const SCENE = 1250;
const BALLOON = 280;
const RIVAL = 340;
/**
 * At `RIVAL`, 340 pixels for 400 units, the height of 130 units comes to about 110 pixels.
 */
const RIVAL_BOX = [-205, -100, 400, 130] as const;
/**
 * The place in this list is the number in a rival's path, and the first two colors also paint the
 * boats on the guilds' banner.
 */
const RIVALS = ['#4a9ad8', '#9c6fd4', '#f2a33c', '#3fae9c'];
const BANNER = 694;
const CORNER = 24;

const balloon = (name: string | number, town: TownName) =>
  single(`ui/race/balloon-${name}.png`, BALLOON, () => townBalloonSvg(town));

/** A strip of the scene for the list of races, and a part of it for its first place. */
const banners = (name: string, scene: () => string, top: number, large: number) =>
  [
    ['-row', top, 134],
    ['', large, 346],
  ].map(([part, y, height]) => ({
    path: `ui/rank/bg/${name}${part}.png`,
    // The window is as wide in units as the output in pixels, so nothing is scaled. For the towns
    // the strip covers y 280 to 414, and the large part 220 to 566. `Number` is there for the
    // types, as the rows mix strings and numbers.
    draw: () => rounded(rasterise(drawing(scene(), SKY_RACE), BANNER, [28, Number(y), BANNER, Number(height)]), CORNER),
  }));

/**
 * Spot `i` gets town `i`, so there must be a name for each spot. The drop of 60 shrinks with the
 * balloon: at a scale of 0.5 it is 30.
 */
const sky = () =>
  skyRace('morning') +
  RACE_SPOTS.map(({ x, y, scale }, i) => put(x, y + 60 * scale, scale, townBalloon(TOWN_NAMES[i]!))).join('');
const river = () =>
  regattaRiver('day') +
  LANES.slice(0, 2)
    .map(({ x, y, scale }, i) => put(x, y, scale, dragonBoat(RIVALS[i]!)))
    .join('');

/** The sky in which the towns race with their balloons, and the river on which the guilds do. */
export const pictures = () => [
  ...(Object.keys(RACE_HOURS) as RaceHour[]).map(hour =>
    single(`ui/race/sky-${hour}.png`, SCENE, () => skyRaceSvg(hour)),
  ),
  balloon('home', 'home'),
  ...table('TownRef').map(({ refId, name }) => balloon(refId!, name as TownName)),
  ...(Object.keys(RIVER_HOURS) as RiverHour[]).map(hour =>
    single(`ui/race/river-${hour}.png`, SCENE, () => regattaRiverSvg(hour)),
  ),
  single('ui/race/river-near.png', SCENE, () => regattaNearSvg()),
  single('ui/race/boat-back.png', BOAT_BOX[2], () => ownBoatBackSvg()),
  single('ui/race/boat-front.png', BOAT_BOX[2], () => ownBoatFrontSvg()),
  ...RIVALS.map((color, i) => single(`ui/race/rival-${i}.png`, RIVAL, () => drawing(dragonBoat(color), RIVAL_BOX))),
  ...banners('towns', sky, 280, 220),
  ...banners('guilds', river, 330, 250),
];
