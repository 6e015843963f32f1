import { LAND } from '../../src/game/view/manor/landPieces.ts';
import { dice, drawing, falling, line, oval, put, shape, times } from '../lib/paint.ts';
import { building } from '../scenery/guild/guildBuildings.ts';
import { at, block, type Point, rect } from '../scenery/guild/guildShapes.ts';
import { field } from './areas.ts';
import { boat, bridge, lake } from './lake.ts';
import { lakePavilion, manorHouse, SLATE, WHITE, wing } from './manorHouse.ts';
import { bamboo, banana, bush, crane, koi, lakeStone, lotus, pine, plum, willow } from './planting.ts';

// The grounds of the estate, seen from the back corner of its first area: `u` runs to the lower right, `v` to the
// lower left. Its areas leave a lane between them. The house stands behind the first, and the last ones on a tongue of
// land in the lake.

const PITCH = 440;
const LANE = PITCH - 44;
/** Where the wall stands behind, and where the grounds end at the lake. */
const WALL = -340;
const SHORE = 850;
const TONGUE = SHORE + PITCH;
const FAR = 1780;

const GRASS = '#9bd66b';
const LAWN = '#b0e07f';
const SAND = '#f8e6bf';
const MIST = '#e4f6dc';

/** A lane of slabs, along `u` or along `v`. */
function lane(from: number, to: number, across: number, along: 'u' | 'v') {
  const strip = (half: number, color: string) =>
    along === 'u'
      ? field(from, across - half, to - from, half * 2, color)
      : field(across - half, from, half * 2, to - from, color);
  const joints = times(Math.floor((to - from) / 44), i => {
    const ends = [across - 19, across + 19].map(side => {
      const place = from + 22 + i * 44;
      return along === 'u' ? at(place, side) : at(side, place);
    });
    return `M${ends.join('L')}`;
  });
  return strip(25, '#dcc593') + strip(21, SAND) + line(joints, '#ead2a0', 3);
}

/** Where lanes meet: a round of pebbles, laid as a flower. */
const pebbles = ([x, y]: Point) =>
  put(
    x,
    y,
    1,
    oval(0, 2, 66, 33, '#dcc593') +
      oval(0, 0, 62, 31, SAND) +
      oval(0, 0, 46, 23, '#e9cf9b') +
      times(6, i => {
        const angle = (i * Math.PI) / 3;
        return oval(Math.cos(angle) * 24, Math.sin(angle) * 12, 13, 6.5, i % 2 ? '#fff6e0' : '#f6b9a0');
      }) +
      oval(0, 0, 9, 4.5, '#e8806a'),
  );

const HIGH = 70;

/** The white wall behind the grounds, with windows of which no two are alike. */
function wall() {
  const bays = 22;
  const bay = 76;
  const hole = (i: number) =>
    [
      '<circle r="15"/>',
      '<path d="M0 -17L15 -7V9L0 17L-15 9V-7Z"/>',
      '<path d="M-18 -9Q0 -20 18 -9L12 12Q0 5 -12 12Z"/>',
      '<rect x="-14" y="-14" width="28" height="28" rx="4"/>',
    ][i % 4]!;
  const face = (dim: boolean) =>
    rect(0, -HIGH, bays * bay, HIGH, dim ? '#e4dfe0' : WHITE) +
    rect(0, -12, bays * bay, 12, dim ? '#a9b6c2' : '#c3cfd6') +
    times(
      bays,
      i =>
        `<g transform="translate(${i * bay + 38} -38)"><g fill="${dim ? '#8fb89a' : '#9ccf8c'}" stroke="#8a9fb0" stroke-width="4">${hole(i)}</g>${line('M-11 -5H11M-11 5H11M-5 -11V11M5 -11V11', dim ? '#d0d4d8' : '#f4f0e4', 2.4)}</g>`,
    ) +
    rect(0, -HIGH - 12, bays * bay, 16, dim ? '#4c6c84' : SLATE) +
    times(bays * 5, i => rect(i * 15.2 + 1, -HIGH - 12, 11, 16, dim ? '#5a7c94' : '#7a9fb6', 5)) +
    rect(0, -HIGH - 17, bays * bay, 8, dim ? '#6a8aa0' : '#a4c0d0', 4);
  const [x, y] = at(WALL, WALL);
  return `<g transform="matrix(-1 .5 0 1 ${x} ${y})">${face(true)}</g><g transform="matrix(1 .5 0 1 ${x} ${y})">${face(false)}</g>`;
}

type Standing = [x: number, y: number, size: number, art: string];

/** The house behind the first area, with all that stands before it. */
const houses = (): Standing[] => [
  [0, -190, 1, manorHouse()],
  [-372, -30, 1, wing()],
  [372, -30, 1, wing()],
  [-205, -88, 0.8, pine()],
  [205, -88, 0.8, pine()],
];
export const houseArt = () => place(houses());

/** Each kind has a corner of its own, and none stands in another's light. */
const standing = (): Standing[] => [
  ...houses(),
  [-560, 10, 1.15, bamboo()],
  [-650, 50, 1, bamboo()],
  [-700, -10, 1.2, bamboo()],
  [-790, 70, 1.1, bamboo()],
  [-880, 60, 1.2, bamboo()],
  [530, -20, 1.15, plum()],
  [650, 60, 1.3, plum()],
  [770, 70, 1.1, plum()],
  [560, 62, 0.8, lakeStone()],
  [-486, 66, 0.7, lakeStone()],
];

/** Outside the wall the woods begin. */
function woods(): Standing[] {
  const next = dice(21);
  const kinds = [pine, () => plum('#8ccc78', '#d8f4b0'), () => plum('#74bc7c', '#b4e4a0')];
  return Array.from({ length: 18 }, (_, i) => {
    const row = Math.floor(i / 9);
    const x = -1340 + (i % 9) * 290 + row * 140 + next() * 60;
    const y = WALL - 110 + Math.abs(x) * 0.5 - row * 190 - next() * 60;
    return [x, y, 1.2 + next() * 0.3, kinds[(i * 5 + row) % 3]!()];
  });
}

/** Behind them lie hills, one paler than the other, and the mist between them. */
const hills = () =>
  ['#e4f6dc', '#cfeadb', '#b9dfc8', '#a4d6ac'].map((color, i) => {
    const wide = 760 - i * 70;
    const humps = times(6, k => `q${wide / 2} ${-260 - ((k * 3 + i) % 4) * 60} ${wide} 0`);
    return shape(`M${LAND[0] - i * 190} ${i * 110 - 960}${humps}V${i * 110 - 420}H${LAND[0]}Z`, falling(color));
  });

const lawn = (left: number, right: number, back: number, front: number) =>
  block((left + right) / 2, (back + front) / 2, (right - left) / 2, (front - back) / 2, -22, 22, '#d8c8a4', LAWN);

const place = (things: Standing[]) =>
  things
    .sort(([, a], [, b]) => a - b)
    .map(([x, y, size, art]) => put(x, y, size, art))
    .join('');

function land() {
  const next = dice(5);
  const [x, y, width, height] = LAND;
  const tufts = times(260, () =>
    oval(
      x + next() * width,
      y + next() * height,
      20 + next() * 26,
      6 + next() * 6,
      next() < 0.5 ? '#a9de7a' : '#8fcb62',
      0.8,
    ),
  );
  const flowers = times(200, i =>
    oval(x + next() * width, y + next() * height, 5, 4, ['#ffffff', '#ffe27a', '#ffb0c4'][i % 3]!),
  );
  return [
    rect(x, y, width, height, GRASS),
    tufts,
    flowers,
    shape(`M${x} ${y}H${x + width}V-500H${x}Z`, falling(MIST)),
    ...hills(),
    place(woods()),
    lake(),
    lawn(WALL, SHORE, WALL, FAR),
    lawn(SHORE, TONGUE, SHORE - 46, FAR),
    wall(),
    lane(-60, SHORE, -46, 'u'),
    lane(-60, FAR, -46, 'v'),
    lane(-60, SHORE, LANE, 'u'),
    lane(-60, TONGUE, LANE + PITCH, 'u'),
    lane(-60, TONGUE, LANE + 2 * PITCH, 'u'),
    lane(-60, FAR, LANE, 'v'),
    lane(LANE + PITCH, FAR, LANE + PITCH, 'v'),
    pebbles(at(LANE, LANE)),
    pebbles(at(LANE, LANE + PITCH)),
    pebbles(at(LANE + PITCH, LANE + PITCH)),
    pebbles(at(LANE + PITCH, LANE + 2 * PITCH)),
    place(standing()),
    bridge(SHORE - 6, LANE),
    place([
      [330, 880, 1.1, lakePavilion()],
      [600, 700, 1, lotus()],
      [660, 730, 1.1, lotus(false)],
      [640, 670, 0.9, lotus(false)],
      [120, 850, 1, lotus()],
      [500, 900, 1, koi()],
      [540, 930, 0.9, koi('#ffb44c')],
      [350, 1166, 1, crane()],
      [180, 1390, 1.2, boat()],
      [440, 420, 1.2, plum()],
      [290, 390, 1, plum('#ffb45c', '#fff0c8')],
      [590, 400, 1.1, plum('#c89af0', '#f6ecff')],
      [330, 440, 1, bush('#ffe27a')],
      [520, 470, 1.1, bush('#ffb0c4')],
      [-640, 2060, 1.2, plum()],
      [-360, 2070, 1.2, bamboo()],
      [60, 2080, 1.2, pine()],
      [380, 2040, 1.1, plum('#ffb45c', '#fff0c8')],
      [680, 1940, 1.2, bamboo()],
      [840, 1680, 1.2, plum()],
      [-300, 1640, 1.2, lotus()],
      [-240, 1670, 1, lotus(false)],
      [700, 1470, 1.2, willow()],
      [-230, 1810, 1.1, bush('#ffe27a')],
      [-150, 1792, 1.3, bush('#ffb0c4')],
      [20, 1750, 1.1, bush()],
      [330, 1650, 1.2, bush('#ffb0c4')],
      [-770, 1570, 1.1, willow()],
      [440, 1636, 1, plum()],
      [570, 1630, 1.1, pine()],
      [-1040, 1450, 1, banana()],
    ]),
  ].join('');
}

export const landSvg = () => drawing(building(land()), LAND);
