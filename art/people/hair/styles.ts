/*
 * Turns a hair style into two strings of SVG, one drawn behind the body and one over the face. A
 * style is a recipe of functions and data for the bangs, so nothing is drawn until `drawHair` runs
 * it with a pen, the colours and a pin. The functions share that pen, which hands out ids and
 * collects definitions, so their art has to end up in the `svg` of the same pen. Within each
 * string, later art covers earlier art.
 */
import type { Sex } from '../body.ts';
import { bones, points } from '../curves.ts';
import { blossom, bow, pearls } from '../ornaments.ts';
import type { Pen } from '../pen.ts';
import type { Trim } from '../trims.ts';
import { BANGS, type Bangs, drawBangs } from './bangs.ts';
import { braid, bun, type HairColor, mane, nape, tail, tails } from './strands.ts';

/**
 * `ribbon` comes last so that a style without one can leave it out; a style that needs only the
 * ribbon skips `hair` with `_`.
 */
type Draw = (pen: Pen, hair: HairColor, ribbon: string) => string;

interface Style {
  name: string;
  /** Behind the body. */
  back: Draw;
  bangs: Bangs;
  /** Over the bangs. */
  extra?: Draw;
}

const WOMEN: Style[] = [
  {
    name: 'long straight',
    back: (pen, hair) => mane(pen, hair, { length: 232, top: 88, end: 86, waves: 1, tips: 6 }),
    bangs: BANGS.full,
  },
  {
    name: 'long waves',
    back: (pen, hair) => mane(pen, hair, { length: 220, top: 92, end: 104, swing: 8, waves: 2.2, tips: 6 }),
    bangs: BANGS.curtain,
    extra: (pen, hair) => tails(pen, hair, bones('72,34,5 77,74,13 66,122,14 72,172,10 62,206,2'), 1),
  },
  {
    name: 'twin tails',
    back: (pen, hair) =>
      nape(pen, hair) + tails(pen, hair, bones('80,-44,12 114,-12,25 128,70,29 116,160,22 122,232,5'), 3),
    bangs: BANGS.airy,
    // The outlines of a bow are symmetric, so negating both `x` and `turn` gives the mirror image.
    extra: (pen, _, ribbon) => bow(pen, 82, -46, 0.72, ribbon, 60) + bow(pen, -82, -46, 0.72, ribbon, -60),
  },
  {
    name: 'high ponytail',
    back: (pen, hair) =>
      nape(pen, hair) + tail(pen, hair, bones('28,-108,14 84,-122,26 124,-60,32 126,50,30 104,150,20 116,214,4'), 2),
    bangs: BANGS.side,
    extra: (pen, _, ribbon) => bow(pen, 46, -106, 0.62, ribbon, 24),
  },
  {
    name: 'bob',
    back: (pen, hair) => mane(pen, hair, { length: 76, top: 92, end: 78, swing: 7, waves: 0.5 }),
    bangs: BANGS.full,
    // The strip is less than 8 units thick. Depth 3 lays about 1.5 units of dark edge inside each
    // long side; the default of 9 would lay 4.5 there, and the two edges would meet and darken the
    // whole strip.
    extra: (pen, _, ribbon) => pen.soft('M46,-42L74,-30L71,-23L43,-35Z', ribbon, { depth: 3 }),
  },
  {
    name: 'double buns',
    back: (pen, hair) => nape(pen, hair) + bun(pen, hair, -60, -98, 32) + bun(pen, hair, 60, -98, 32),
    bangs: BANGS.airy,
    extra: (pen, _, ribbon) => blossom(pen, 40, -84, 0.7, ribbon) + blossom(pen, -40, -84, 0.7, ribbon),
  },
  {
    name: 'side braid',
    back: (pen, hair) => nape(pen, hair, 56),
    bangs: BANGS.side,
    // Drawn as an extra because `hairFront` comes after the clothes in `LAYERS`: the braid has to
    // lie over them. The bow follows the braid and sits just below its last point, so it covers
    // the end.
    extra: (pen, hair, ribbon) =>
      braid(pen, hair, points('-66,62 -74,110 -66,160 -56,204'), 16) + bow(pen, -55, 212, 0.5, ribbon),
  },
  {
    name: 'low bun',
    back: (pen, hair) => nape(pen, hair, 52) + bun(pen, hair, 66, 50, 31),
    bangs: BANGS.curtain,
    // Pearls are plain circles that need no definitions, hence no pen.
    extra: () => pearls(points('-52,-68 -40,-78 -27,-85 -13,-90'), 4),
  },
  {
    name: 'princess cut',
    back: (pen, hair) => mane(pen, hair, { length: 250, top: 88, end: 92, waves: 1, tips: 7 }),
    bangs: BANGS.princess,
    extra: (pen, _, ribbon) => bow(pen, 0, -104, 0.8, ribbon),
  },
  {
    name: 'big curls',
    back: (pen, hair) => mane(pen, hair, { length: 168, top: 98, end: 112, swing: 11, waves: 3, tips: 6 }),
    bangs: BANGS.side,
    extra: (pen, _, ribbon) => blossom(pen, 62, -58, 0.95, ribbon),
  },
  {
    name: 'shoulder length',
    back: (pen, hair) => mane(pen, hair, { length: 118, top: 88, end: 90, swing: 7, waves: 0.95, tips: 6 }),
    bangs: BANGS.airy,
  },
  {
    name: 'half up',
    back: (pen, hair) => mane(pen, hair, { length: 205, top: 88, end: 98, swing: 7, waves: 2.6, tips: 6 }),
    bangs: BANGS.sleek,
    extra: (pen, hair) =>
      tails(pen, hair, bones('72,0,4 80,40,11 76,90,12 84,140,3')) +
      pearls(points('-36,-96 -18,-102 0,-104 18,-102 36,-96'), 4.5),
  },
];

/**
 * No style here has an extra or uses the ribbon, so for men the ribbon colour shows only through a
 * pin.
 */
const MEN: Style[] = [
  { name: 'textured crop', back: (pen, hair) => nape(pen, hair, 40, 74), bangs: BANGS.crop },
  { name: 'side part', back: (pen, hair) => nape(pen, hair, 40, 74), bangs: BANGS.parted },
  { name: 'swept back', back: (pen, hair) => nape(pen, hair, 36, 72), bangs: BANGS.swept },
  { name: 'soft middle part', back: (pen, hair) => nape(pen, hair, 50), bangs: BANGS.heart },
  {
    name: 'long tied',
    back: (pen, hair) => nape(pen, hair) + tail(pen, hair, bones('40,40,12 62,90,17 66,150,14 58,200,3')),
    bangs: BANGS.heart,
  },
];

/** New styles go at the end and only with new ids: a longer list changes the looks of known ones. */
export const HAIR_STYLES: Record<Sex, Style[]> = { f: WOMEN, m: MEN };

const CLIP = 'M-80,-40L-56,-62L-51,-56L-75,-34Z';

/** The pin on the viewer's left. */
const PINS: Record<Trim, (pen: Pen, color: string) => string> = {
  // The `Record` type demands an entry for each trim, so even no pin needs a function, and its
  // empty string adds nothing to the front hair.
  none: () => '',
  lace: () => pearls(points('-72,-44 -64,-54 -54,-62'), 4.5),
  frill: (pen, color) => bow(pen, -62, -56, 0.5, color, -30),
  band: (pen, color) => pen.soft(CLIP, color, { depth: 3 }),
  // Keeps its own colour whatever the ribbon is, and adds a second strip below the shared one.
  gold: pen =>
    pen.soft(CLIP, '#f7c65b', { depth: 3 }) + pen.soft('M-76,-26L-58,-46L-53,-41L-71,-21Z', '#f7c65b', { depth: 3 }),
  flowers: (pen, color) => blossom(pen, -64, -54, 0.85, color),
};

/**
 * The pin goes last so that neither bangs nor extra can cover it. A style without an extra must
 * yield an empty string, or the word "undefined" would land in the SVG.
 */
export function drawHair(pen: Pen, { back, bangs, extra }: Style, hair: HairColor, ribbon: string, pin: Trim) {
  return {
    hairBack: back(pen, hair, ribbon),
    hairFront: drawBangs(pen, hair, bangs) + (extra?.(pen, hair, ribbon) ?? '') + PINS[pin](pen, ribbon),
  };
}
