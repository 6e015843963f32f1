/*
 * Draws a wide strip of landscape with a road that leads to a gate, and separately a shoulder pole
 * with two full baskets. Both are composed from ready-made things, set down and scaled with put,
 * and returned as finished drawings.
 */
import { across, ball, box, down, drawing, line, oval, put, shape, times } from '../../lib/paint.ts';
import { gate } from '../tale/steps.ts';
import { bush, cloud, house, pagoda, tree } from '../tale/things.ts';

// The road on which peddlers come to the guild's gate, and what they carry.

const ROAD = [0, 0, 654, 154] as const;
/**
 * The baskets hang at x = 20 and 106 and end at 12 + 58 = 70, so both just fit.
 */
const LOAD = [0, 0, 126, 74] as const;

/**
 * The group opened in the first string is closed by the last one; everything between them is cut
 * to the rounded corners. The bushes stand at 158 and 160, below the edge at 154, so their feet
 * are cut off. The pebbles are scattered by remainders and stay the same: i = 7 gives 93, 135.
 */
export const peddlerRoadSvg = () =>
  drawing(
    [
      `<clipPath id="road"><rect width="${ROAD[2]}" height="${ROAD[3]}" rx="24"/></clipPath><g clip-path="url(#road)">`,
      box(0, 0, 654, 154, down('#8fd2f0', '#d4f0f0', '#fff3d0')),
      put(150, 30, 0.4, cloud()) + put(420, 22, 0.32, cloud()),
      shape('M0 92Q90 40 190 78T390 66T654 84V154H0Z', '#a8dcc0'),
      put(262, 90, 0.3, pagoda('#fff0dc', '#e0785a')),
      shape('M0 96Q160 76 330 92T654 88V154H0Z', down('#c0e48c', '#8fcc74')),
      put(56, 104, 0.42, house({ wall: '#ffe3c2', roof: '#e0685a', trim: '#a5553f', awning: '#ffa63e' })),
      put(128, 98, 0.36, tree()) + put(338, 96, 0.34, tree('#ffa9c0', '#fff0f4')) + put(470, 98, 0.38, tree()),
      shape('M0 116Q170 100 340 112T654 108V146Q480 150 330 146T0 150Z', down('#f7dcb0', '#e8bc8c')),
      times(14, i => oval(24 + ((i * 97) % 610), 122 + ((i * 7) % 18), 13, 3.4, '#d9a87c', 0.5)),
      put(584, 114, 0.38, gate()),
      put(206, 158, 0.42, bush()) + put(424, 160, 0.46, bush('#6cc765', '#ffe27a')),
      '</g>',
    ].join(''),
    ROAD,
  );

/** A basket that hangs from the point 0, 0, full of round things. */
const basket = (...goods: string[]) =>
  [
    line('M0 0L-12 30M0 0L12 30', '#a5553f', 2),
    ...goods.map((color, i) => oval(i * 8 - 8, 28 - (i % 2) * 5, 6.5, 6.5, ball('#fff6dc', color))),
    shape('M-16 30h32l-4 28h-24Z', across('#f0c07c', '#c98a4c')),
    line('M-15 39h30M-14 48h28', '#a5684a', 2, 0.6),
    box(-17, 27, 34, 6, '#ffd9a0', 3),
  ].join('');

/** A pole over the shoulder, with a basket at each end. */
export const peddlerLoadSvg = () =>
  drawing(
    [
      put(20, 12, 1, basket('#b48ae8', '#ffd65e', '#63bfe8')),
      put(106, 12, 1, basket('#ff9a3c', '#8fce5a', '#f4574f')),
      line('M8 14Q63 -2 118 14', '#8a4e3c', 5),
    ].join(''),
    LOAD,
  );
