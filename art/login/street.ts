import { SHOPS } from '../city/streets.ts';
import { iconPng } from '../icons.ts';
import { across, ball, box, dice, down, drawing, glow, line, oval, put, shape, times, tinted } from '../lib/paint.ts';
import { image } from '../lib/svg.ts';
import { street as taleStreet } from '../scenery/tale/outdoors.ts';
import { HOURS } from '../scenery/tale/places.ts';
import { cloud } from '../scenery/tale/things.ts';
import { flyingScarf, person, placed } from './people.ts';

// The shopping street in the hour when its lanterns are lit. It is higher than the highest phone, and its middle stays under the logo.

export const STREET = [-125, -253, 1000, 1840] as const;

/** What the evening leaves of the colours of walls and stones. */
const DUSK = '#8f7cc4';

/** The evening over the roofs, with the moon behind the gate. */
function sky() {
  const next = dice(5);
  const stars = times(90, () => {
    const [x, y, size] = [next() * 1000 - 125, next() * 640 - 250, 1 + next() * 2];
    // Small words stand at the left.
    return x > 0 && x < 130 ? '' : oval(x, y, size, size, '#fff4c8', 0.9);
  });
  const clouds = [
    [740, -40, 1.1],
    [300, -70, 0.8],
  ].map(([x, y, size]) => put(x!, y!, size!, cloud('#8a62ac')));
  return [
    box(-125, -253, 1000, 920, down('#1f2260', '#3b2f7c', '#7a4a9c', '#e0808c', '#ffc08a')),
    stars,
    oval(604, 56, 200, 200, glow('#ffe6a8')),
    oval(604, 56, 46, 46, ball('#ffffff', '#fff2c4')),
    `<g opacity=".6">${clouds.join('')}</g>`,
  ].join('');
}

/** The end of the street. */
const [FAR_X, FAR_Y] = [375, 566];

/** The paper lantern of a trade over its door; `depth` is how far down the street. */
function tradeSign(goods: string, side: number, depth: number) {
  const size = 1 / depth;
  const art = [
    oval(0, 0, 62, 62, glow('#ffc46a')),
    line('M-30 -34H34', '#6a3548', 5),
    line('M0 -34V-26', '#6a3548', 3),
    oval(0, 0, 27, 26, ball('#fffbe4', '#ffe7a6', '#ffb45c')),
    box(-10, -29, 20, 5, '#c9783e', 2) + box(-10, 24, 20, 5, '#c9783e', 2),
    image(iconPng(goods, 128))(0, 0, 32),
  ].join('');
  return put(FAR_X + side * 340 * size, FAR_Y - 232 * size, 1.3 * size, art);
}

const tradeSigns = () =>
  SHOPS.map(({ goods }, i) => tradeSign(goods, i % 2 ? 1 : -1, [1, 1.5, 2, 2.8][Math.floor(i / 2)]!))
    .reverse()
    .join('');

/** A roof of the gate over its middle, with lamplight under the eaves; `half` is how far its corners reach. */
function gateRoof(y: number, half: number, high: number) {
  const at = (x: number, dy: number) => `${375 + x * half} ${y + dy}`;
  const tiles = Math.round(half / 11);
  const along = (draw: (x: number) => string) => times(tiles + 1, i => draw((i / tiles) * 2 - 1));
  const ridge = `M${at(-0.7, -high)}L${at(0.7, -high)}`;
  const right = `Q${at(0.86, -4)} ${at(1, -18)}Q${at(0.92, 12)} ${at(0.82, 14)}`;
  const left = `L${at(-0.82, 14)}Q${at(-0.92, 12)} ${at(-1, -18)}Q${at(-0.86, -4)} ${at(-0.7, -high)}Z`;
  return [
    oval(375, y + 22, half * 0.95, 26, glow('#ffb45c')),
    shape(ridge + right + left, down('#6f95d0', '#4a5cab', '#39408c')),
    along(x => line(`M${at(x * 0.68, 4 - high)}L${at(x * 0.8, 8)}`, '#2c3270', 3, 0.5)),
    along(x => oval(375 + x * 0.8 * half, y + 13, 5, 5, ball('#fff0b0', '#f2b445', '#c9783e'))),
    line(ridge, '#c9783e', 10) + line(ridge, '#ffd27a', 5),
  ].join('');
}

const pillar = (x: number) =>
  box(x - 15, 300, 30, 520, across('#d9566a', '#a8384e', '#6e2440')) +
  box(x - 21, 806, 42, 30, across('#c9a0b8', '#7a5a88'), 5) +
  box(x - 18, 396, 36, 9, '#f2b445', 3);

/** The gate of the street, on which the logo hangs. */
const gate = () =>
  pillar(112) +
  pillar(638) +
  box(70, 350, 610, 24, down('#c9485c', '#7e2a48'), 4) +
  box(140, 108, 470, 60, down('#a83a52', '#7e2a48')) +
  gateRoof(158, 330, 46) +
  gateRoof(100, 210, 44);

/** A row of bricks, half a brick beside the last one. */
function bricks(row: number) {
  const y = 1020 + row * 44;
  const joints = [0, 84, 168, 252].map(x => `M${606 + x + (row % 2) * 42} ${y}v44`);
  return line(`M566 ${y + 44}H900${joints.join('')}`, '#6a3f78', 3, 0.3);
}

/** The garden wall on which the cat sits. */
const wall = () =>
  box(566, 980, 400, 607, down('#d9a8b4', '#8f6298', '#5c3f80')) +
  times(12, bricks) +
  box(566, 1010, 400, 7, '#7f4a78', 0, 0.5) +
  times(13, i => oval(566 + i * 32, 996, 15, 14, ball('#7f9fd8', '#4a5cab', '#343a80'))) +
  box(548, 964, 430, 30, down('#9fb8e8', '#5a6fbc', '#3d4796'), 12);

/** What the windows and lanterns throw on walls and stones. */
const lamplight = () =>
  oval(20, 640, 260, 250, glow('#ff9648'), 0.6) +
  oval(730, 640, 260, 250, glow('#ff9648'), 0.6) +
  oval(FAR_X, 930, 460, 130, glow('#ffb060'), 0.7);

/** Sparks that have risen from the lanterns. */
function sparks() {
  const next = dice(11);
  return times(46, () =>
    oval(next() * 900 - 75, 380 + next() * 620, 1.6 + next() * 2.6, 1.6 + next() * 2.6, '#ffe6a0', 0.85),
  );
}

export function street() {
  const { back } = taleStreet(HOURS.night);
  return [
    sky(),
    box(-125, 1300, 1000, 287, '#5a4680'),
    tinted(back, DUSK),
    lamplight(),
    oval(FAR_X, 640, 470, 400, glow('#ff9a5c')),
    oval(FAR_X, 600, 300, 290, glow('#ffd98a')),
    tradeSigns(),
    gate(),
    sparks(),
    flyingScarf(),
    person('friend'),
    wall(),
    person('heroine'),
  ].join('');
}

export const NEAR = [195, 365, 345, 530] as const;

/** What is looked at closely, to lie over the same in the street. It ends softly. */
export function near() {
  const [x, y, width, height] = NEAR;
  return `<filter id="soft"><feGaussianBlur stdDeviation="8"/></filter>
    <mask id="near"><g filter="url(#soft)">${box(x + 20, y + 20, width - 40, height - 40, '#ffffff')}</g></mask>
    <g mask="url(#near)">${placed(drawing(street(), STREET), STREET)}</g>`;
}
