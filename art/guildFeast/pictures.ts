/*
 * Lists the pictures of the feast: skins for tables and plates, one scene for the court and a
 * banner with rounded corners. Each skin takes its size from the third and fourth numbers of its
 * box in `court.ts`, so size and drawing change together. A table's number is its cloth's place in
 * `CLOTHS`, so reordering that list gives the names to other cloths.
 */
import { drawing } from '../lib/paint.ts';
import { scene, skin } from '../lib/picture.ts';
import { rasterise, rounded } from '../lib/raster.ts';
import { FEASTS } from '../scenery/activity/feasts.ts';
import { feastLand, feastSky, HEAD } from '../scenery/activity/scenes.ts';
import { BUILDINGS, building } from '../scenery/guild/guildBuildings.ts';
import { CLOTHS, COURT, courtSvg, coveredSvg, PLATE, plateSvg, TABLE, tableSvg } from './court.ts';

const WIDTH = 702;
const HEIGHT = 270;
const CORNER = 24;

/** The guild's pavilion among the blossoms, where the feast of flowers is held. */
const banner = () =>
  drawing(
    `${feastSky('spring')}${feastLand('spring')}<g transform="translate(375 500) scale(.86)">${building(BUILDINGS.pavilion())}</g>${FEASTS.spring.frame()}`,
    HEAD,
  );

export const pictures = () => [
  ...CLOTHS.map((cloth, i) => skin(`guildFeast/table-${i}`, [TABLE[2], TABLE[3]], () => tableSvg(cloth))),
  skin('guildFeast/plate', [PLATE[2], PLATE[3]], () => plateSvg()),
  skin('guildFeast/plate-ready', [PLATE[2], PLATE[3]], () => plateSvg(true)),
  skin('guildFeast/plate-covered', [PLATE[2], PLATE[3]], () => coveredSvg()),
  scene('ui/guildFeast/court.png', COURT[2], courtSvg),
  {
    path: 'ui/guildFeast/banner.png',
    // `WIDTH` is both the pixels across and the width of the strip cut out, so one unit stays one
    // pixel.
    draw: () => rounded(rasterise(banner(), WIDTH, [24, 300, WIDTH, HEIGHT]), CORNER),
  },
];
