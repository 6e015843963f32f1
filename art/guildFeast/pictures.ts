import { drawing } from '../lib/paint.ts';
import { skin } from '../lib/picture.ts';
import { rasterise, rounded } from '../lib/raster.ts';
import { svg } from '../lib/svg.ts';
import { FEASTS } from '../scenery/activity/feasts.ts';
import { feastLand, feastSky, HEAD } from '../scenery/activity/scenes.ts';
import { BUILDINGS, building } from '../scenery/guild/guildBuildings.ts';
import { feastTable } from '../scenery/guild/guildPlaces.ts';
import { faint, oval } from '../scenery/guild/guildShapes.ts';

const WIDTH = 702;
const HEIGHT = 270;
const CORNER = 24;

/** The guild's pavilion among the blossoms, where the feast of flowers is held. */
const banner = () =>
  drawing(
    `${feastSky('spring')}${feastLand('spring')}<g transform="translate(375 500) scale(.86)">${building(BUILDINGS.pavilion())}</g>${FEASTS.spring.frame()}`,
    HEAD,
  );

const TABLE = [-66, -76, 132, 108] as const;

export const pictures = () => [
  skin('guildFeast/table', [TABLE[2], TABLE[3]], () =>
    svg(TABLE, faint(0.45, oval(0, -2, 66, '#FFE7A0', 33)) + feastTable()),
  ),
  {
    path: 'ui/guildFeast/banner.png',
    draw: () => rounded(rasterise(banner(), WIDTH, [24, 300, WIDTH, HEIGHT]), CORNER),
  },
];
