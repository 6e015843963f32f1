import {
  across,
  ball,
  down,
  drawing,
  glow,
  line,
  lit,
  oval,
  put,
  round,
  shade,
  shape,
  times,
} from '../../lib/paint.ts';
import { steam } from '../tale/indoors.ts';

// Who loses pays for supper: a round table whose middle turns. What stops before one's own bowl is one's own.

export const ROUND_TABLE = [-125, 380, 1000, 520] as const;
/** The middle of what turns, and how far from it the dishes stand. */
const TURNTABLE = { x: 375, y: 600, wide: 244, high: 112 };
const DISHES = 8;

const { x: X, y: Y, wide, high } = TURNTABLE;

const bowl = (x: number, y: number, size: number, color: string) =>
  put(
    x,
    y,
    size,
    oval(3, 3, 34, 9, '#5a2350', 0.22) +
      shape('M-32 -18Q-26 4 -10 5H10Q26 4 32 -18Z', across(lit(color, 0.55), color, shade(color, 0.25))) +
      oval(0, -18, 32, 10, '#fffaf0') +
      oval(0, -17, 26, 7, '#fff0cf') +
      line('M40 -8L74 -30M46 -3L80 -24', '#a5623f', 4) +
      line('M40 -8L50 -14.5M46 -3L56 -9', '#f7694a', 4),
  );

/** The table without what turns on it. */
function roundTable() {
  const [rx, ry] = [wide + 124, high + 90];
  return [
    oval(X + 10, Y + 74, rx + 10, ry + 12, '#5a2350', 0.24),
    // the cloth hangs down in folds
    shape(
      `M${X - rx} ${Y}A${rx} ${ry} 0 0 0 ${X + rx} ${Y}V${Y + 62}A${rx} ${ry} 0 0 1 ${X - rx} ${Y + 62}Z`,
      across('#ffb59c', '#f7694a', '#ff9a7c', '#e2553e', '#c44a44'),
    ),
    times(17, i => {
      const angle = Math.PI * ((i + 0.5) / 17);
      const [x, y] = [X + Math.cos(angle) * rx, Y + Math.sin(angle) * ry];
      return line(`M${round(x)} ${round(y + 8)}V${round(y + 56)}`, '#a83c3c', 5, 0.26);
    }),
    oval(X, Y + 6, rx, ry, '#d9503f'),
    oval(X, Y, rx, ry, down('#fff7e4', '#ffe4bc')),
    line(`M${X - rx + 18} ${Y}A${rx - 18} ${ry - 12} 0 0 0 ${X + rx - 18} ${Y}`, '#f7a98c', 4, 0.7),
    line(`M${X - rx + 18} ${Y}A${rx - 18} ${ry - 12} 0 0 1 ${X + rx - 18} ${Y}`, '#f7a98c', 4, 0.5),
    [
      [X - rx + 48, Y + 42, 0.6, '#6fb4e8'],
      [X + rx - 88, Y + 46, 0.6, '#7cc8a8'],
      [X - 206, Y - 138, 0.44, '#f2b04c'],
      [X + 176, Y - 138, 0.44, '#c79cf0'],
    ]
      .map(([x, y, size, color]) => bowl(x as number, y as number, size as number, color as string))
      .join(''),
  ].join('');
}

/** The rim that holds what turns. */
const turntable = () =>
  [
    oval(X + 4, Y + 24, wide + 52, high + 38, '#7a3a3c', 0.26),
    oval(X, Y + 14, wide + 50, high + 36, across('#c98a58', '#9c5c42', '#7e4640')),
    oval(X, Y, wide + 50, high + 36, across('#ffdcab', '#f0b37c', '#d9935f')),
  ].join('');

/** What turns, seen from above: the game lays it flat, and turns it below that. */
const turntableTop = () => {
  const petal = (turn: number, color: string) =>
    `<path d="M0 -40C54 -96 60 -186 0 -252C-60 -186 -54 -96 0 -40Z" fill="${color}" transform="rotate(${turn})"/>`;
  return [
    oval(0, 0, 282, 282, ball('#ffeccb', '#f9cf9e', '#eeb583')),
    times(DISHES, i => petal((i * 360) / DISHES, i % 2 ? '#ffe2b6' : '#f7694a')).replace(
      /fill="#f7694a"/g,
      'fill="#fbb48c"',
    ),
    times(DISHES, i =>
      oval(
        Math.sin(((i + 0.5) * Math.PI * 2) / DISHES) * 236,
        Math.cos(((i + 0.5) * Math.PI * 2) / DISHES) * 236,
        12,
        12,
        '#f7a477',
      ),
    ),
    oval(0, 0, 132, 132, '#ffedcd') + oval(0, 0, 118, 118, '#f9c593'),
  ].join('');
};
export const turntableTopSvg = () => drawing(turntableTop(), [-282, -282, 564, 564]);

/** What stops here is the player's: a ring of light round the bowl. */
const ownBowl = () => oval(0, 0, 100, 34, glow('#ffd65e')) + bowl(-14, 6, 1.05, '#f7694a');
export const ownBowlSvg = () => drawing(ownBowl(), [-110, -50, 220, 90]);

/** The pot in the middle belongs to everybody. */
const commonPot = () =>
  [
    oval(4, 16, 92, 24, '#7a3a3c', 0.3),
    shape('M-80 -34H80Q84 18 44 22H-44Q-84 18 -80 -34Z', across('#f7a07c', '#e05a44', '#a83c42')),
    line('M-80 -18Q-104 -18 -96 2M80 -18Q104 -18 96 2', '#a83c42', 9),
    oval(0, -34, 82, 26, down('#ffd9b8', '#f0906c')),
    oval(0, -33, 71, 20, down('#ffd88c', '#f2a24c')),
    [
      [-36, -36, '#fff6e2'],
      [-8, -28, '#f7694a'],
      [24, -38, '#fff6e2'],
      [42, -28, '#8fce6a'],
      [-20, -42, '#8fce6a'],
      [4, -42, '#fff6e2'],
    ]
      .map(([x, y, color]) => oval(x as number, y as number, 10, 6, ball('#ffffff', color as string)))
      .join(''),
    steam(0, -34, 1.1),
  ].join('');

/** A plate below a prize; a great one stands on gold. */
const plate = (isGreat = false) =>
  oval(2, 7, 52, 20, '#7a3a3c', 0.24) +
  oval(0, 0, 52, 20, isGreat ? down('#fff0a8', '#f0a93c') : down('#ffffff', '#dfe6f2')) +
  oval(0, -1, 41, 14, isGreat ? down('#ffe08a', '#ffd25a') : down('#eef3fa', '#ffffff'));

export const roundTableSvg = () => drawing(roundTable(), ROUND_TABLE);
export const turntableSvg = () => drawing(turntable(), ROUND_TABLE);
export const commonPotSvg = () => drawing(commonPot(), [-120, -170, 240, 220]);
export const plateSvg = (isGreat?: boolean) => drawing(plate(isGreat), [-60, -26, 120, 56]);
