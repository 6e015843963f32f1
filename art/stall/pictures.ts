/*
 * Draws street and corner scenes for the hours of the day, stalls in five colours, and wide strips
 * cut from such scenes for buttons. A stall is split into a back, which depends on its colour, and
 * a front, which also depends on wares and level. That makes four pictures for a kind of wares.
 */
import { single } from '../lib/picture.ts';
import { drawCompact, rounded } from '../lib/raster.ts';
import { MARKET_SPOTS } from '../scenery/venture/marketSpots.ts';
import { CORNER_HOURS, type CornerHour, pitchCornerSvg } from '../scenery/venture/pitchCorner.ts';
import { type StallWares, stallBack, stallFront, stallStreet } from '../scenery/venture/stallStreet.ts';

const SCENE = 1250;
const STALL = 400;
const RADIUS = 44;
const STREET_GATE = [24, 216] as const;
const LEVELS = [1, 2, 3] as const;
const AWNINGS: [StallWares, string][] = [
  ['coffee', '#f7694a'],
  ['cakes', '#ffa23c'],
  ['silk', '#8f74d8'],
  ['gifts', '#3fae9c'],
  ['parasols', '#5aa8e6'],
];

/**
 * A new key in CORNER_HOURS adds both a street and a corner, so stallStreet has to know it as
 * well.
 */
const HOURS = Object.keys(CORNER_HOURS) as CornerHour[];

/** Where a market lies, for the button that leads there. */
const strip = (name: string, svg: () => string, [x, y]: readonly [number, number] = [0, 0]) => ({
  path: `ui/stall/${name}.png`,
  // 702 units become 1053 pixels, a scale of 1.5. The corners are rounded after that, so RADIUS
  // counts in pixels of the result.
  draw: () => rounded(drawCompact(svg(), 1053, [x, y, 702, 146]), RADIUS),
});

/** The markets by day and in the evening, and the stalls in their colours. */
export const pictures = () => [
  ...HOURS.flatMap(hour => [
    single(`ui/stall/street-${hour}.png`, SCENE, () => stallStreet(hour)),
    single(`ui/stall/corner-${hour}.png`, SCENE, () => pitchCornerSvg(hour)),
  ]),
  ...AWNINGS.flatMap(([wares, color]) => [
    single(`ui/stall/back-${wares}.png`, STALL, () => stallBack(color)),
    ...LEVELS.map(level =>
      single(`ui/stall/front-${wares}-${level}.png`, STALL, () => stallFront(color, wares, level)),
    ),
  ]),
  strip('stall_btn_01', () => stallStreet('day'), STREET_GATE),
  ...MARKET_SPOTS.map((svg, i) => strip(`market-${i + 2}`, svg)),
  strip('stall_btn_02', () => stallStreet('evening'), STREET_GATE),
];
