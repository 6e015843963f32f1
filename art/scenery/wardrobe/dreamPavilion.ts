/*
 * Paints a night hall as one layered drawing: sky and moon, floor, loom and dresses, then columns,
 * curtains and roof in front, and clouds last. Symmetrical parts are drawn for the left half only
 * and reflected about the middle of the stage. Most parts use stage coordinates, but beam and roof
 * are drawn from zero and moved up to the top edge together. The order of the final list decides
 * what hides what.
 */
import {
  across,
  ball,
  box,
  dice,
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
import { cloud, lantern } from '../tale/things.ts';

// The dream pavilion stands above the clouds. Its loom weaves moonlight; what is finished hangs on the right.

export const PAVILION = { width: 702, height: 460 };
/**
 * The stage starts 30 above zero and so ends at y 430, where the floor ends too. Roof and beam are
 * shifted by the same amount, which puts the eaves drawn at 68 on the stage at 38.
 */
const TOP = -30;

const MIDDLE = PAVILION.width / 2;
const GOLD = '#f6c766';
const LACQUER = '#d9567c';
const TILES = '#4f63b4';
const LAMP = '#f4709c';
/**
 * The disc reaches from y 26 to 326; the strip of cloud at 312, painted later in night, covers its
 * foot.
 */
const MOON = { y: 176, r: 150 };

/**
 * Reflects x to 702 - x, so the column shaft at 107 to 131 appears again at 571 to 595. This needs
 * a scale of -1 that flips sideways only. The art must lie in one half, otherwise it overlaps its
 * own copy.
 */
const mirrored = (art: string) => art + put(PAVILION.width, 0, -1, art);

function night() {
  // A star uses four numbers in a fixed order: x, y and two radii. The moon is painted after the
  // stars and hides those behind it.
  const next = dice(5);
  return [
    box(0, TOP, 702, 460, down('#2f2f7c', '#6a54b0', '#e79ac0')),
    times(60, () => oval(next() * 702, 30 + next() * 230, 1 + next() * 1.2, 1 + next() * 1.2, '#fff6d8', 0.8)),
    oval(MIDDLE, MOON.y, 300, 260, glow('#ffdfae')),
    oval(MIDDLE, MOON.y, MOON.r, MOON.r, ball('#fffdf2', '#fff3cc', '#ffdca4')),
    oval(MIDDLE - 96, 120, 18, 13, '#f4cf98', 0.5) + oval(MIDDLE + 100, 212, 24, 15, '#f4cf98', 0.45),
    times(9, i => put(20 + i * 84, 316 + (i % 3) * 9, 0.9 + (i % 2) * 0.3, cloud(i % 2 ? '#c99ad8' : '#dcb0e0'))),
    box(0, 312, 702, 30, '#d2a4dc'),
  ].join('');
}

/** Tiles that end in moons over a carved beam; the corners turn up. */
const roof = () =>
  [
    shape('M-10 -10H712V22Q640 66 560 68H142Q62 66 -10 22Z', down(shade(TILES, 0.3), TILES, lit(TILES, 0.2))),
    times(25, i => {
      // k runs from -1 to 1 across the roof. The fourth power keeps the eaves nearly flat and
      // lifts just the corners: at k = 0.5 a rib ends at y 60.5, at k = 1 it ends at 38.
      const k = (i - 12) / 12;
      return line(
        `M${round(MIDDLE + k * 250)} -10L${round(MIDDLE + k * 322)} ${round(62 - k ** 4 * 24)}`,
        lit(TILES, 0.35),
        4,
        0.5,
      );
    }),
    line('M-10 22Q62 66 142 68H560Q640 66 712 22', GOLD, 5),
    times(25, i => {
      // Same spread and lift as the ribs, 5 lower, so that a round tile closes each rib. Change
      // both formulas together.
      const k = (i - 12) / 12;
      return oval(MIDDLE + k * 322, 67 - k ** 4 * 24, 9, 9, ball('#fff0bc', GOLD, '#c98446'));
    }),
  ].join('');

const beam = () =>
  [
    box(104, 76, 494, 17, down(lit(LACQUER, 0.3), LACQUER, shade(LACQUER, 0.25)), 3),
    line('M108 80H594', '#ffd6c4', 2, 0.6),
    mirrored(
      shape('M128 93H214Q206 108 186 106Q176 124 156 120Q150 142 128 148Z', down(LACQUER, shade(LACQUER, 0.2))) +
        line('M136 100H198M136 108Q160 112 166 104M136 124Q148 122 150 110', GOLD, 3),
    ),
  ].join('');

const column = () =>
  [
    box(107, 54, 24, 318, across(lit(LACQUER, 0.5), LACQUER, shade(LACQUER, 0.35)), 4),
    box(104, 150, 30, 8, GOLD, 3) + box(104, 336, 30, 8, GOLD, 3),
    box(100, 362, 38, 18, down('#fff6ee', '#d8b4d4'), 6),
  ].join('');

/** Silk that is tied to its column. */
const curtain = () =>
  [
    shape(
      'M130 62H214Q208 166 146 236Q168 300 156 372H122Q136 300 128 240Z',
      across('#fff0fa', '#f3b6dc', '#ffe0f2', '#d98cc8'),
      0.92,
    ),
    line('M150 66Q150 166 136 228M176 66Q172 166 142 230M140 250Q150 310 142 370', '#b8689f', 3, 0.35),
    line('M126 236Q138 246 150 234', GOLD, 7) + line('M146 240v24', GOLD, 4),
  ].join('');

/**
 * The seams fan out from 50 apart at the back to 76 apart in front. The railing is drawn
 * rightwards from the middle and flipped for the other side; as it starts 118 out, x 233 to 469
 * stays open behind the dais.
 */
const floor = () =>
  [
    shape('M92 338H610L702 430H0Z', down('#8f63a8', '#c08cc0')),
    times(11, i => line(`M${MIDDLE + (i - 5) * 50} 340L${MIDDLE + (i - 5) * 76} 430`, '#6f4690', 2.5, 0.35)),
    shape('M92 338H610L616 346H86Z', '#ffe2f0', 0.5),
    ...[-1, 1].map(side =>
      put(
        MIDDLE,
        0,
        side,
        times(5, i => box(126 + i * 20, 300, 6, 40, '#ffe9d8', 2)) +
          box(118, 294, 106, 9, down('#ffffff', '#e8bcd0'), 4) +
          box(118, 322, 106, 6, '#e8bcd0', 3),
      ),
    ),
  ].join('');

/** Where the dreamer stands. */
const dais = () => {
  // y is the centre of the upper face, and the height of the oval is tied to its width, so rx =
  // 168 gives 28.56. The arc runs through the lower half, which forms the front wall.
  const step = (y: number, rx: number) =>
    shape(
      `M${MIDDLE - rx} ${y}v11a${rx} ${rx * 0.17} 0 0 0 ${rx * 2} 0v-11Z`,
      across('#ffe4c4', '#fffaf0', '#f0b8cc', '#c98cb8'),
    ) +
    line(`M${MIDDLE - rx} ${y + 9}a${rx} ${rx * 0.17} 0 0 0 ${rx * 2} 0`, GOLD, 3.5) +
    oval(MIDDLE, y, rx, rx * 0.17, down('#fff4ea', '#ffffff'));
  // The wide step goes first because the narrow one stands on it.
  return oval(MIDDLE + 8, 404, 186, 30, '#4a2a70', 0.3) + step(392, 168) + step(380, 132);
};

/** Moonlight runs in as threads and comes out as cloth with the stars still in it. */
function loom() {
  // The threads start on the moon's disc and end at y 206, between x 31 and 95, where the upright
  // warp begins. The beam box at 192 to 207 is painted after both and hides the join, so these
  // numbers belong together.
  const next = dice(9);
  const wood = across('#ffe0b0', '#e0a070', '#a8685c');
  return [
    times(9, i =>
      line(`M${248 + i * 2} ${150 + i * 13}Q${150 + i * 4} ${150 + i * 5} ${31 + i * 8} 206`, '#fff4c4', 1.8, 0.75),
    ),
    oval(66, 378, 62, 9, '#4a2a70', 0.3),
    box(12, 196, 11, 182, wood, 4) + box(104, 196, 11, 182, wood, 4),
    times(13, i => line(`M${31 + i * 5.4} 206V300`, i % 3 ? '#fff4d0' : '#ffd0ec', 2.2)),
    box(4, 192, 120, 15, down('#fff0c8', '#e0a070'), 7),
    box(24, 244, 80, 8, '#fff6e4', 4),
    shape('M27 286H101V340Q112 364 150 372H62Q26 372 27 340Z', down('#6a7ce0', '#3c3f98')),
    times(14, () => oval(34 + next() * 60, 294 + next() * 68, 1.8, 1.8, '#fff2b4')),
    shape('M78 306a13 13 0 1 0 10 20a11 11 0 0 1 -10 -20Z', '#ffe9a8'),
    box(18, 330, 92, 11, down('#ffe6bc', '#c98460'), 5),
  ].join('');
}

/** A dress on its hanger, from the rail downwards. */
const gown = (color: string, long: number) =>
  [
    line('M0 0v8M-17 18L0 8L17 18', GOLD, 3),
    shape(
      `M-12 13Q0 23 12 13L19 20L13 54Q20 ${long * 0.7} 29 ${long}Q0 ${long + 12} -29 ${long}Q-20 ${long * 0.7} -13 54L-19 20Z`,
      down(lit(color, 0.5), color, shade(color, 0.12)),
    ),
    line(`M-5 60Q-8 ${long * 0.7} -12 ${long}M5 60Q8 ${long * 0.7} 12 ${long}`, shade(color, 0.4), 2.5, 0.35),
    line('M-13 54Q0 60 13 54', '#fff6dc', 4),
  ].join('');

/**
 * The pink dress is painted last, since at x 648 it overlaps both neighbours and hangs in front of
 * them.
 */
const wardrobe = () =>
  [
    oval(646, 378, 60, 9, '#4a2a70', 0.3),
    line('M590 376V196M698 376V196', '#e0a070', 7) + line('M584 196H708', GOLD, 7),
    put(614, 197, 1, gown('#7cc4f0', 140)),
    put(680, 197, 1, gown('#b294f0', 146)),
    put(648, 197, 1.04, gown('#ff94b4', 152)),
  ].join('');

/**
 * Columns and curtains follow loom and wardrobe, so they frame them. The lantern at 628 stays
 * single, while the one at 240 gets a twin at 462.
 */
export const dreamPavilion = () =>
  drawing(
    [
      night(),
      floor(),
      loom(),
      wardrobe(),
      mirrored(column() + curtain()),
      put(0, TOP, 1, beam() + roof()),
      put(628, 32, 0.72, lantern(LAMP)),
      mirrored(put(240, 62, 0.56, lantern(LAMP))),
      dais(),
      mirrored(put(16, 440, 1.1, cloud('#f6dcf4')) + put(130, 450, 0.8, cloud('#fff2fa'))),
    ].join(''),
    [0, TOP, PAVILION.width, PAVILION.height],
  );
