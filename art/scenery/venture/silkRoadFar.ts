/*
 * Composes a tall map picture from a landscape, a road and four settlements placed along it. The
 * land is laid in bands from the sky down, the road goes over it, and the buildings go over the
 * road. The road's path comes from the shared list of road maps and is worked out once at load,
 * while land and settlements are built again on each call. The small helpers draw around their own
 * origin and are scaled into place, except the tea rows and the bowls, which take stage
 * coordinates.
 */
import { ROAD_MAPS, roadPath } from '../../../src/game/view/silkRoad/roadPlaces.ts';
import {
  across,
  ball,
  box,
  dice,
  down,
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
import { bush, cloud, crates, house, lantern, pagoda, pine, rock, tree } from '../tale/things.ts';
import { dune, peak, road, roadMap } from './silkRoad.ts';

// Beyond the pass: cloth that dries over the road, tea in the clouds, a thousand kilns, and a town of sugar.

const INDIGO = ['#3f6fb8', '#5f92d8', '#2f5596', '#7fb0e8'];

/** Cloths on a line between two poles; the road leads under them. */
const dryingLine = (width: number, count: number) =>
  line(`M0 0V-96M${width} 0V-96`, '#a5623f', 7) +
  line(`M0 -92Q${width / 2} -80 ${width} -92`, '#7c4638', 3) +
  times(count, i => {
    // Each cloth gets an equal share of the line, less 8 at both ends and a gap of 4. For width
    // 130 and 5 cloths the share is 22.8, so cloths are 18.8 wide and start at 8, 30.8, 53.6 and
    // so on.
    const [x, wide] = [8 + (i * (width - 16)) / count, (width - 16) / count - 4];
    // The remainder lets count exceed the four blues; a fifth cloth takes the first blue again.
    const ink = INDIGO[i % INDIGO.length]!;
    return (
      shape(
        `M${round(x)} -88h${round(wide)}v${52 + (i % 3) * 9}q${round(-wide / 2)} 9 ${round(-wide)} 0Z`,
        down(lit(ink, 0.3), ink),
      ) + line(`M${round(x + wide * 0.4)} -82v44`, '#ffffff', 2.4, 0.35)
    );
  });

/** Rows of tea along a hill. */
const terrace = (x: number, y: number, width: number, height: number) =>
  times(5, i => {
    // Moving right by 7% while narrowing by 14% keeps the strips centred. With x = -60 and width
    // 300, the strip for i = 4 starts at 24 and is 132 wide, so its middle is still 90.
    const [left, top, wide] = [x + i * width * 0.07, y - (i * height) / 5, width * (1 - i * 0.14)];
    const high = height / 3;
    return (
      shape(
        `M${round(left)} ${round(top)}Q${round(left + wide * 0.5)} ${round(top - high)} ${round(left + wide)} ${round(top)}Q${round(left + wide * 0.5)} ${round(top + high * 0.5)} ${round(left)} ${round(top)}Z`,
        down(i % 2 ? '#b5dc84' : '#a2d07a', '#6fb46a'),
      ) +
      times(9, j => {
        // The bushes sit on the strip's upper curve, whose height at a given part is 2 * part * (1
        // - part) * high. In the middle that is half of high; the extra 2 sinks them slightly.
        // Changing the path above means changing this too.
        const part = (j + 1) / 10;
        return oval(left + wide * part, top - high * 2 * part * (1 - part) + 2, 10, 6, ball('#a8e08a', '#4f9f5c'));
      })
    );
  });

/** A kiln is a beehive of brick with fire in its door. */
const kiln = (smokes = false) =>
  oval(0, 0, 52, 10, '#5a2350', 0.24) +
  shape('M-46 0Q-48 -66 0 -78Q48 -66 46 0Z', across('#f2b48c', '#d98a68', '#a5604c')) +
  times(4, i =>
    line(`M${-44 + i * 3} ${-14 - i * 15}Q0 ${-6 - i * 15} ${44 - i * 3} ${-14 - i * 15}`, '#a5604c', 2, 0.5),
  ) +
  box(-11, -92, 22, 20, '#b9705a', 4) +
  shape('M-17 0V-20A17 17 0 0 1 17 -20V0Z', '#7a3a40') +
  oval(0, -8, 18, 15, glow('#ffb04a')) +
  shape('M-9 0Q-10 -14 0 -20Q10 -14 9 0Z', down('#fff0a0', '#ff8a3c')) +
  (smokes
    ? oval(4, -106, 13, 10, '#fff6ee', 0.8) +
      oval(16, -124, 17, 12, '#fff6ee', 0.6) +
      oval(34, -144, 20, 13, '#fff6ee', 0.4)
    : '');

const bowls = (x: number, y: number) =>
  times(6, i => {
    // The last three bowls move 8 right and 11 up, and being drawn later they stand in front of
    // the lower row, each in the colour of the bowl it rests on.
    const [left, top] = [x + (i % 3) * 17 + (i > 2 ? 8 : 0), y - (i > 2 ? 11 : 0)];
    const ink = ['#5fa8c8', '#f2785c', '#fff3dc'][i % 3]!;
    return shape(`M${left - 8} ${top - 9}h16q0 9 -8 9t-8 -9Z`, down(lit(ink, 0.4), ink));
  });

/**
 * The ball reaches down to -41, so it covers the top of the stick, which ends at -46.
 */
const sweet = (color: string) =>
  line('M0 0V-46', '#ffffff', 5) +
  oval(0, -58, 17, 17, ball('#ffffff', color)) +
  line('M-9 -58a9 9 0 0 1 18 0a5 5 0 0 1 -10 0', '#ffffff', 3.4);

/**
 * The sky box ends at y 420, so the snow band's upper edge must stay above that; it dips to about
 * 382 on the right. The lower bands run to 1040 and each is partly covered by the next.
 */
function land() {
  // Both scatters below draw from this one source in turn, two numbers per mark, so changing the
  // number of flakes hands the ripples other numbers.
  const next = dice(23);
  return [
    box(0, 0, 750, 420, down('#7cb4f0', '#bfdcf6', '#ffe4da')),
    oval(250, 200, 190, 190, glow('#fff2d0')) + oval(250, 200, 34, 34, ball('#ffffff', '#fff2d0')),
    put(560, 150, 0.8, cloud()) + put(90, 148, 0.6, cloud('#fff6f6')),
    peak(60, 380, 170, 150) + peak(690, 380, 170, 190) + peak(380, 372, 190, 128) + peak(550, 390, 130, 116),
    shape('M0 372Q200 318 420 362T750 352V1040H0Z', down('#ffffff', '#eef2fc', '#dfe6f6')),
    shape('M0 540Q240 470 480 520T750 500V1040H0Z', down('#ffeed8', '#f6cfa4', '#eec08e')),
    shape('M0 640Q150 560 380 640Q560 700 750 650V1040H0Z', down('#d6eba0', '#a6d484', '#8cc67c')),
    shape('M0 850Q230 780 480 830T750 800V1040H0Z', down('#fbe0ac', '#f2c084', '#e8ac74')),
    dune(-60, 1000, 420, 70, '#f2bc7e') + dune(420, 990, 400, 60, '#efb474'),
    times(30, () => oval(next() * 750, 400 + next() * 90, 3, 3, '#ffffff', 0.9)),
    times(34, () => {
      const [x, y] = [next() * 750, 870 + next() * 130];
      return line(`M${round(x)} ${round(y)}q12 -6 24 0t24 0`, shade('#f2c084', 0.2), 2.4, 0.18);
    }),
  ].join('');
}

const cities = () =>
  [
    // sugar
    put(40, 400, 0.6, pine('#5fa89c', true)) + put(290, 392, 0.66, pine('#5fa89c', true)),
    put(226, 392, 0.64, house({ wall: '#ffeef2', roof: '#b48cf0', trim: '#b5708c', snow: true })) +
      put(132, 408, 0.76, house({ wall: '#fff6ee', roof: '#f48aa8', trim: '#b5708c', snow: true, floors: 2 })),
    put(54, 426, 0.8, sweet('#f7789a')) + put(262, 420, 0.7, sweet('#7fc4f0')) + put(286, 424, 0.56, sweet('#ffc04a')),
    // kilns
    put(492, 548, 0.8, kiln()) + put(706, 556, 0.84, kiln(true)),
    put(604, 566, 0.74, house({ wall: '#f6d2b4', roof: '#d9705a', trim: '#8f5540', awning: '#58b9ac' })),
    put(540, 578, 0.94, kiln(true)) + put(676, 584, 0.8, kiln()) + bowls(572, 600) + bowls(704, 606),
    // tea
    terrace(-60, 690, 300, 92) + terrace(170, 700, 220, 60),
    put(214, 650, 0.5, pagoda('#f4ecd8', '#4f9f88')),
    put(104, 684, 0.74, house({ wall: '#f6ecd2', roof: '#5fae8c', trim: '#8f6a48', floors: 2, awning: '#ffd25a' })),
    put(20, 690, 0.66, tree('#7cc86c')) + put(282, 694, 0.4, bush('#6cb865')),
    put(36, 610, 0.56, cloud()) + put(300, 628, 0.4, cloud()),
    // cloth
    put(690, 838, 0.62, house({ wall: '#f6e2c4', roof: '#4f7fc0', trim: '#6a5a78' })) +
      put(600, 862, 0.76, house({ wall: '#fbe8cc', roof: '#3f6fb8', trim: '#6a5a78', floors: 2, awning: '#5f92d8' })),
    put(424, 874, 0.86, dryingLine(130, 5)) + put(660, 886, 0.8, dryingLine(120, 4)),
    put(40, 880, 0.56, rock('#d9a07c')) +
      put(330, 800, 0.44, crates()) +
      put(716, 690, 0.6, tree('#8fd07c', '#fff0f4')),
    put(566, 800, 0.4, lantern()),
  ].join('');

/**
 * Takes the second road map. The exclamation mark only quiets the type check, so the list must
 * really have that entry when this module loads.
 */
const ROAD = roadPath(ROAD_MAPS[1]!);

/**
 * The colour passed here equals the top of the sky in land, so the two need changing together to
 * keep matching.
 */
export const silkRoadFar = (isEvening = false) => roadMap(land(), '#7cb4f0', road(ROAD) + cities(), isEvening);
