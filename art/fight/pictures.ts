/*
 * Lists the pictures of a battle: the street at three hours, the market stalls, the faces shown
 * with a skill, and the skins for goods, ribbons and small signs. Larger scenes are put together
 * here from parts of the scenery, and the boxes say which piece of the drawing is shown. The small
 * signs are kept as data in `SMALL`, which `pictures` turns into skins at its end.
 */
import { single, skin } from '../lib/picture.ts';
import { type Box, rasterise } from '../lib/raster.ts';
import { image, svg } from '../lib/svg.ts';
import { type Person, personHeadBox, personSvg } from '../people/cast/figure.ts';
import { TALENTS } from '../people/cast/people.ts';
import {
  bunting,
  crowd,
  type Hour,
  lantern,
  lanternPaint,
  lanternString,
  square,
  streetHouses,
  streetSky,
} from '../scenery/battle/lanternStreet.ts';
import { flowerPot, marketStall, ownCounter, STALLS, silkRoll, steamer } from '../scenery/battle/marketStall.ts';
import { bun, coupon, impact, silk } from '../scenery/battle/tradeGoods.ts';
import { band, CUT, header } from './ribbons.ts';

const HOURS: Hour[] = ['dusk', 'night', 'day'];
/**
 * Boxes are x, y, width and height. This one reaches from -125 to 875, which is 125 more on either
 * side than a stage 750 wide; crowd and bunting span the same range.
 */
const STREET: Box = [-125, 0, 1000, 1334];
/**
 * Reaches from -290 to 290 across and from -340 to 22 down, so 0, 0 is in the middle near the
 * foot.
 */
const STALL: Box = [-290, -340, 580, 362];
/**
 * The lantern is drawn at 0, 0, with 46 above that point and 106 below it.
 */
const LANTERN: Box = [-76, -46, 152, 152];

/**
 * Later parts cover earlier ones: sky, houses, crowd, square, then bunting and lanterns over
 * everything. The lantern's paint goes into `defs` here and again in the lantern's own skin, since
 * each SVG is a document of its own.
 */
const street = (hour: Hour) =>
  svg(
    STREET,
    [
      `<defs>${lanternPaint()}</defs>`,
      streetSky(hour),
      streetHouses(hour),
      crowd(-125, 875, 452, hour),
      square(440, hour),
      bunting([-125, 196], [875, 196], 26, 24),
      lanternString([-20, 150], [770, 150], 34, 9),
    ].join(''),
  );

/** Two drapes of the counter, which are repeated from one side of the stage to the other. */
const counter = () => svg([0, -10, 150, 130], ownCounter(STALLS.coral.colors));

/**
 * For art drawn around 0, 0. A larger `size` shows it smaller: goods have a box of 130 in a skin
 * of 104, so one unit becomes 0.8.
 */
const centred = (size: number, art: string) => svg([-size / 2, -size / 2, size, size], art);

/**
 * The keys become the names of the skins, such as `fight/bun`.
 */
const GOODS = { bun: bun(), silk: silk(), coupon: coupon() };

/** The eyes of somebody who shows his skill. */
function face(person: Person) {
  // The head's box is square, so `size` serves as width and height. At 262 the head is larger than
  // the band's height of 200, and the clip cuts off what lies above and below. `CUT.ground` must
  // be in the same SVG, because it defines the clip path `cut`; `CUT.edge` comes last to lie over
  // the head.
  const [x, y, size] = personHeadBox(person);
  const head = image(rasterise(personSvg(person), 400, [x, y, size, size]));
  return svg(CUT.box, `${CUT.ground}<g clip-path="url(#cut)">${head(226, 100, 262)}</g>${CUT.edge}`);
}

export const pictures = () => [
  ...HOURS.map(hour => single(`ui/fight/street-${hour}.png`, 1000, () => street(hour))),
  ...Object.entries(STALLS).map(([name, stall]) =>
    single(`ui/fight/stall-${name}.png`, 600, () => svg(STALL, marketStall(stall))),
  ),
  ...Object.entries(TALENTS).map(([id, person]) =>
    single(`ui/fight/face/${id}.png`, CUT.box[2] * 1.25, () => face(person)),
  ),
  ...Object.entries(GOODS).map(([name, art]) => skin(`fight/${name}`, [104, 104], () => centred(130, art))),
  skin('fight/counter', [150, 130], counter, { density: 1 }),
  skin('fight/steamer', [100, 100], () => svg([-50, -98, 100, 100], steamer(0, 0))),
  skin('fight/silks', [150, 60], () =>
    svg([-75, -58, 150, 60], silkRoll(-36, 0, 1) + silkRoll(36, 0, 3) + silkRoll(0, -26, 0)),
  ),
  skin('fight/pot', [70, 86], () => svg([-35, -84, 70, 86], flowerPot(0, 0, '#FFF3F6'))),
  skin('fight/impact', [260, 260], () => centred(260, impact()), { density: 1 }),
  skin('fight/lantern', [152, 152], () => svg(LANTERN, `<defs>${lanternPaint()}</defs>${lantern(0, 0)}`), {
    grows: true,
  }),
  skin('fight/header', [1000, 254], header, { density: 1 }),
  skin('fight/band', [1000, 200], () => band('own'), { density: 1 }),
  skin('fight/band-rival', [1000, 200], () => band('rival'), { density: 1 }),
  ...Object.entries(SMALL).map(([name, [size, art, slice]]) =>
    skin(`fight/${name}`, size, () => svg([0, 0, ...size], art), slice ? { slice } : { grows: true }),
  ),
];

/**
 * The size is both that of the skin and of the view box. Without a slice the skin gets `grows`
 * instead.
 */
type Small = [size: [number, number], art: string, slice?: [number, number, number, number]];

/**
 * A radius of half the height makes both ends round: 20 by 10 gets 5.
 */
const pill = (width: number, height: number, fill: string) =>
  `<rect width="${width}" height="${height}" rx="${height / 2}" fill="${fill}"/>`;
/**
 * The light stripe leaves a dark rim of 1 at the top and sides, and more below, where it ends at 6
 * of 10.
 */
const life = (light: string, dark: string): Small => [
  [20, 10],
  `${pill(20, 10, dark)}<rect x="1" y="1" width="18" height="5" rx="2.5" fill="${light}"/>`,
  [4, 5, 4, 5],
];

const star = (color: string, rim: string): Small => [
  [24, 24],
  `<path d="M12 1l3.300 7 7.700 1-5.600 5.300 1.400 7.700-6.800-3.800-6.800 3.800 1.400-7.700L1 9l7.700-1z" fill="${color}" stroke="${rim}" stroke-width="1.600" stroke-linejoin="round"/>`,
];

/**
 * Keys become `fight/<key>` and must not repeat a name that `pictures` already uses. It may stand
 * below `pictures`, which reads it only when called, but `pill`, `life` and `star` must come
 * before it, as they are called while it is built.
 */
const SMALL: Record<string, Small> = {
  plate: [[60, 52], '<rect width="60" height="52" rx="20" fill="#5A3220" opacity=".88"/>', [22, 22, 22, 22]],
  'plate-out': [[60, 52], '<rect width="60" height="52" rx="20" fill="#8C8078" opacity=".88"/>', [22, 22, 22, 22]],
  'life-back': [[20, 14], pill(20, 14, '#2E1814'), [6, 7, 6, 7]],
  'life-own': life('#9BE88A', '#4DB85C'),
  'life-rival': life('#FFD98A', '#F5A032'),
  'life-low': life('#FF9A84', '#E8503C'),
  shadow: [[120, 26], '<ellipse cx="60" cy="13" rx="60" ry="13" fill="#6A2E3A" opacity=".24"/>'],
  petal: [[24, 16], '<path d="M1 9Q12-4 23 9Q12 16 1 9Z" fill="#fff"/>'],
  star: star('#FFC93C', '#B8641A'),
  'star-high': star('#F2619C', '#9C2158'),
  trail: [
    [44, 200],
    '<path d="M22 0L44 200H0Z" fill="#FFF3C0" opacity=".4"/><path d="M22 30L34 200H10Z" fill="#FFF3C0" opacity=".7"/>',
  ],
  flag: [
    [80, 120],
    '<rect x="10" width="7" height="118" rx="3.500" fill="#B5683A"/><path d="M17 8q28 14 56 0v42q-28 14-56 0Z" fill="#FFFDF6" stroke="#E6D6C2" stroke-width="2.500"/>',
  ],
  badge: [
    [100, 100],
    '<circle cx="50" cy="53" r="46" fill="#A8560F"/><circle cx="50" cy="49" r="46" fill="#FFFDF0"/><circle cx="50" cy="49" r="40" fill="#FFB92E"/><path d="M16 36a38 38 0 0 1 68 0q-34-16-68 0" fill="#FFE08A"/>',
  ],
};
