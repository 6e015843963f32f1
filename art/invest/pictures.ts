/*
 * Draws the map of islands with its pier, boats and pins, and one picture for each row of
 * `InvestCityRef`. A row's `trade` picks the drawing from `FIELDS` and its `refId` names the file,
 * so each trade in the table needs an entry there.
 */
import { aliases } from '../aliases.ts';
import { ball, drawing, line, lit, oval, shade, shape } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { table } from '../lib/table.ts';
import { BOATS, FIELDS, investIsles, type Trade } from '../scenery/venture/investIsles.ts';
import { investPier } from '../scenery/venture/investPier.ts';

/**
 * The keys end up in the skin names. `pin` knows a free place by its colour alone, so no other
 * ring may share that of `free`.
 */
const RINGS = { own: '#f7694a', guild: '#57c069', blue: '#45aeea', violet: '#8f74d8', free: '#e8c38c' };
const PIN = [72, 92] as const;

/** A ring for a head, with a tip that says where it stands. */
const pin = (color: string) =>
  drawing(
    [
      shape('M24 66L36 90L48 66Z', shade(color, 0.12)),
      oval(36, 37, 35, 35, '#ffffff'),
      oval(36, 36, 31, 31, color),
      oval(36, 36, 26, 26, color === RINGS.free ? lit(color, 0.3) : ball('#ffffff', '#fff4dc')),
    ].join(''),
    [0, 0, ...PIN],
  );

/**
 * The light disc is smaller and sits one unit higher, so the dark one shows 1 unit at the top and
 * 3 below, like a thick edge.
 */
const plus = () =>
  drawing(
    oval(18, 18, 18, 18, '#3f9a50') + oval(18, 17, 17, 16, '#57c069') + line('M18 8V26M9 17H27', '#ffffff', 5),
    [0, 0, 36, 36],
  );

/** The islands, the pier from which one gets there, and what they give. */
export const pictures = () => [
  ...aliases({
    'ui/rank/zxl_03.png': 'card-hot',
    'ui/rank/zxl_04.png': 'card',
  }),
  single('ui/invest/isles.png', 1250, () => investIsles()),
  single('ui/invest/pier.png', 1250, investPier),
  ...BOATS.map((boat, i) => skin(`invest/boat-${i}`, [100, 84], () => drawing(boat(), [-100, -160, 200, 168]))),
  ...Object.entries(RINGS).map(([name, color]) => skin(`invest/pin-${name}`, [...PIN], () => pin(color))),
  skin('invest/plus', [36, 36], plus),
  ...table('InvestCityRef').map(({ refId, trade }) =>
    single(`ui/item/invest/${refId}.png`, 164, () => drawing(FIELDS[trade as Trade](), [-56, -78, 112, 112])),
  ),
];
