/*
 * Paints four small street scenes, each on the same strip of 702 by 146, and hands them out as a
 * list of functions. A scene begins with a sky that fills the strip, then adds water or paving
 * down to the lower edge, and then sets houses, boats and trees on top. Strings are joined in
 * painting order, so moving an entry changes what covers what.
 */
import { across, box, down, drawing, glow, line, oval, put, shape, times } from '../../lib/paint.ts';
import { barge, duck, teaTable } from '../city/townThings.ts';
import { boat, bush, cloud, crates, garland, house, lighthouse, pagoda, post, tree, willow } from '../tale/things.ts';

// Where the city's other markets lie, as strips on which a stall stands right of the middle.

const STRIP = [0, 0, 702, 146] as const;

const sky = (...colors: string[]) => box(0, 0, 702, 146, down(...colors)) + oval(360, 90, 260, 110, glow('#fff2b4'));
const DAY = ['#8ed0f2', '#d2ecf0', '#fff0cc'];
/**
 * Fills from y down to the edge at 146, so quay(116) is 30 high. The second row of joints lies at
 * y + 26 and leaves the strip once y passes 120.
 */
const quay = (y: number, color = '#f2d3a4') =>
  box(0, y, 702, 146 - y, down('#fbe6c0', color)) +
  times(9, i => line(`M${i * 84 + 20} ${y + 12}h46M${i * 84 - 16} ${y + 26}h54`, '#d9b082', 3, 0.5));
/**
 * The remainders scatter the glints without chance, so they stay put between calls: for i = 5, x
 * is 785 % 690 = 95, the drop is 8 + 15 and the length 38.
 */
const water = (y: number) =>
  box(0, y, 702, 146 - y, down('#b4ecec', '#5fc0dc')) +
  times(16, i => line(`M${(i * 157) % 690} ${y + 8 + ((i * 23) % 50)}h${18 + (i % 3) * 10}`, '#ffffff', 2.6, 0.6));

const arched = () =>
  [
    shape('M232 126Q330 22 428 126H394Q330 62 266 126Z', down('#fbe6c0', '#d9ae8c')),
    line('M228 116Q330 8 432 116', '#e8604c', 6),
    times(7, i => {
      // The half step keeps the lamps off both ends of the railing. The next line solves the
      // railing's own curve, so its numbers must change with that path: at i = 3, k is 0.5 and the
      // lamp hangs at 330, 62.
      const k = (i + 0.5) / 7;
      const [x, y] = [228 + 204 * k, 116 - 216 * k * (1 - k)];
      return line(`M${x} ${y}v16`, '#e8604c', 5) + oval(x, y - 3, 4.4, 4.4, '#ffd76a');
    }),
  ].join('');

/**
 * The left bank lies under the foot of the arch, while the right bank is painted after it and
 * covers the other foot.
 */
const bridge = () =>
  [
    sky(...DAY),
    put(90, 40, 0.5, cloud()) + put(610, 44, 0.44, cloud()),
    water(86),
    shape('M0 84H190Q262 94 272 146H0Z', down('#fbe6c0', '#f2d3a4')),
    put(214, 108, 0.5, house({ wall: '#ffe6c4', roof: '#58a8a0', trim: '#a8683f' })),
    arched(),
    put(312, 128, 0.6, duck()) + put(344, 138, 0.8, duck()),
    shape('M384 146Q404 104 470 102H702V146Z', down('#fbe6c0', '#f2d3a4')),
    put(660, 122, 0.66, house({ wall: '#ffe6c4', roof: '#ee6f5a', trim: '#b56a48', awning: '#ffb04a' })),
    put(582, 130, 0.7, willow()),
  ].join('');

/**
 * The quay follows the boats and cuts off whatever of them reaches below y 116.
 */
const harbour = () =>
  [
    sky('#7cc8f2', '#c4ecf4', '#fff0cc'),
    put(420, 46, 0.5, cloud()),
    water(78),
    shape('M610 106Q640 90 702 92V106Z', '#9fd07c') +
      put(664, 98, 0.44, lighthouse()) +
      put(270, 92, 0.4, boat('#ffe0d0', '#8f7fc4')),
    put(368, 112, 0.62, boat()) + put(280, 116, 0.5, barge(['#ff9a3c', '#f4574f', '#8fce5a'])),
    quay(116, '#d9986a'),
    put(596, 132, 0.74, crates()),
  ].join('');

const lanterns = () =>
  [
    sky('#5a4a98', '#c0789c', '#ffc08a'),
    quay(98, '#d99a94'),
    put(276, 118, 0.62, house({ wall: '#ffd8b4', roof: '#8f7cd0', trim: '#8a5a78', floors: 2 })),
    put(378, 114, 0.56, house({ wall: '#ffd0ac', roof: '#c8586a', trim: '#8a4a58' })),
    put(634, 118, 0.7, house({ wall: '#ffd8b4', roof: '#4f8a9c', trim: '#7a4a58', floors: 2 })),
    garland([210, -6], [450, -6], 5, 0.5, 22) + garland([530, -6], [720, 4], 4, 0.5, 20),
    put(336, 134, 0.66, post(1)),
  ].join('');

/** A gate of brick; in the hall above hangs the bell. */
const tower = () =>
  [
    shape('M-66 0L-58 -56H58L66 0Z', across('#e8a68c', '#c97c6c', '#a85c60')),
    shape('M-16 0V-22Q0 -42 16 -22V0Z', '#7a3e50'),
    box(-46, -92, 92, 38, '#8a4a58') + oval(0, -72, 40, 26, glow('#ffe08a')),
    shape('M-14 -60Q-10 -66 -10 -76Q0 -92 10 -76Q10 -66 14 -60Z', across('#ffe9a8', '#f2b445', '#c98a3c')),
    times(4, i => box(-48 + i * 30, -92, 6, 38, '#e2503f')) + box(-56, -60, 112, 6, '#ffe0b0', 3),
    shape('M-72 -86Q-46 -92 -34 -116H34Q46 -92 72 -86Q0 -78 -72 -86Z', down('#6fc4b8', '#3f8f94')),
    line('M-34 -116H34', '#c4ece0', 6),
  ].join('');

const bell = () =>
  [
    sky('#9cc8ee', '#f4dcd0', '#fff0cc'),
    put(236, 108, 0.4, pagoda('#e8b4b8', '#b98fc4', false)) + put(420, 40, 0.46, cloud()),
    shape('M0 112Q200 84 702 112V146H0Z', '#a8d888'),
    quay(112),
    put(262, 118, 0.5, tree('#ff9fbc', '#fff0f4')) + put(412, 116, 0.5, tree('#7cc86c')),
    put(664, 114, 0.6, house({ wall: '#ffeed6', roof: '#5f9fd4', trim: '#a8683f', awning: '#f7839a' })),
    put(338, 126, 0.98, tower()),
    put(598, 132, 0.66, teaTable()) + put(266, 138, 0.5, bush()),
  ].join('');

/**
 * A strip is composed when its entry is called, not when the module loads.
 */
export const MARKET_SPOTS = [bridge, harbour, lanterns, bell].map(spot => () => drawing(spot(), STRIP));
