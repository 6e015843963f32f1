/*
 * Builds the art for a window with pages, tabs, pop-up banners, a hen machine and capsules. Pages
 * and banners are cut from larger scenes, rasterised and then given round corners, while small
 * parts go through skin. Scenes are reused with different cuts, so a change to the lane or the
 * suit garden shows up in both pages and banners.
 */
import { drawing, glow, oval } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { type Box, rasterise, rounded } from '../lib/raster.ts';
import { svg } from '../lib/svg.ts';
import { dayFlower, MONTH_PICTURE, MONTHS, monthPictureSvg } from '../scenery/gifts/monthBranch.ts';
import { CAPSULES, capsuleSvg, openCapsule } from '../scenery/luck/capsules.ts';
import { HEN_BOX, HENS, type HenColors, henDial, henMachine, henWing, nestFront } from '../scenery/luck/henMachine.ts';
import { TOY_SHOP, toyShopSvg, toyShopWithHenSvg } from '../scenery/luck/toyShop.ts';
import { wholeWheelSvg } from '../scenery/small/bigWheel.ts';
import { type HourName, placeSvg } from '../scenery/tale/places.ts';
import { GARDENS, suitGarden } from '../scenery/wardrobe/suitGarden.ts';

/** All pages of the window show a picture of this size. */
const [, , WIDTH, HEIGHT] = MONTH_PICTURE;
const SHARP = 1.3;
const CORNER = 28;

const page = (name: string, draw: () => string, box?: Box) => ({
  path: `ui/welfare/${name}.png`,
  // Size and corner grow by the same factor, so a page keeps its shape when SHARP changes; the
  // radius is 28 * 1.3 = 36.4 pixels. Without a box no cut is passed on.
  draw: () => rounded(rasterise(draw(), Math.round(WIDTH * SHARP), box), CORNER * SHARP),
});

/** A page that high, cut out of a wider scene. */
const cut = (x: number, y: number, width: number): Box => [x, y, width, (width * HEIGHT) / WIDTH];

/** What stands in the pop-ups. */
const banner = (name: string, draw: () => string, x: number, y: number, width: number) => ({
  path: `ui/welfare/push/${name}.png`,
  // The cut is twice as wide as high whatever its width: the egg banner takes 900 by 450 units. A
  // wider cut shows more of the scene at a smaller scale, as the result stays 871 pixels wide.
  draw: () => rounded(rasterise(draw(), 871, [x, y, width, width / 2]), CORNER * SHARP),
});

/**
 * The edge colour peeks out 4 units below the fill, which gives the tab its thickness. Passing the
 * fill as line too, as the tab that is off does, makes the inner ring vanish.
 */
const tab = (fill: string, edge: string, line: string) =>
  svg(
    [0, 0, 80, 80],
    `<rect x="1" y="4" width="78" height="75" rx="32" fill="${edge}"/><rect x="1" y="1" width="78" height="74" rx="32" fill="${fill}"/><rect x="5" y="5" width="70" height="66" rx="28" fill="none" stroke="${line}" stroke-width="3"/>`,
  );

/** How full a hen is: the game shows the next one. */
const SHARES = [0.1, 0.3, 0.5, 0.7, 0.9];

/**
 * Five fill levels are numbered 0 to 4, so -2 is half full. The wing is a picture of its own, cut
 * by a box in the hen's drawing units.
 */
const hen = (name: string, colors: HenColors) => [
  ...SHARES.map((share, i) =>
    single(`ui/welfare/hen/${name}-${i}.png`, 640, () => drawing(henMachine(colors, share, undefined, false), HEN_BOX)),
  ),
  single(`ui/welfare/hen/${name}-wing.png`, 140, () => drawing(henWing(colors), [-110, -62, 140, 204])),
];

export const pictures = () => [
  skin('welfare/tab-on', [80, 80], () => tab('#f7694a', '#c94a30', '#ffb8a0'), { slice: [36, 36, 36, 36] }),
  skin('welfare/tab-off', [80, 80], () => tab('#fbdcb0', '#ecc28a', '#fbdcb0'), { slice: [36, 36, 36, 36] }),
  page('garden', () => suitGarden(GARDENS.night), cut(0, 205, 540)),
  page('weekend', () => wholeWheelSvg('day'), cut(46, 86, 658)),
  ...(['dawn', 'day', 'evening', 'night'] satisfies HourName[]).map(hour =>
    page(`express-${hour}`, () => placeSvg('lane', hour), cut(170, 300, 660)),
  ),
  ...MONTHS.flatMap((_, i) => [
    page(`month/${i + 1}`, () => monthPictureSvg(i + 1, [])),
    skin(`welfare/flower-${i + 1}`, [48, 48], () => drawing(dayFlower(i + 1), [-24, -24, 48, 48])),
  ]),
  skin('welfare/glow', [96, 96], () => drawing(oval(0, 0, 48, 48, glow('#fff6b0')), [-48, -48, 96, 96])),
  banner('seven', () => suitGarden(GARDENS.spring), 0, 440, 750),
  banner('wb_04', () => placeSvg('lane', 'dawn'), 0, 420, 750),
  banner('egg', toyShopWithHenSvg, -75, 200, 900),
  single('ui/welfare/toy-shop.png', 1000, toyShopSvg, TOY_SHOP),
  ...Object.entries(HENS).flatMap(([name, colors]) => hen(name, colors)),
  skin('welfare/dial', [110, 110], () => drawing(henDial(), [-55, -55, 110, 110])),
  skin('welfare/nest', [230, 60], () => drawing(nestFront(), [-115, -32, 230, 60])),
  ...CAPSULES.flatMap((color, i) => [
    skin(`welfare/capsule-${i}`, [84, 84], () => capsuleSvg(color)),
    skin(`welfare/open-${i}`, [170, 110], () => drawing(openCapsule(color), [-85, -60, 170, 110])),
  ]),
];
