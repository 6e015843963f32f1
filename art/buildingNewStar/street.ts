/*
 * Paints an evening street with a theatre as one tall drawing on STAGE. The helpers return strings
 * of SVG, and joining them sets the depth: what comes later covers what came before, so the list
 * runs from sky and hills over the ground to buildings, bushes and garlands. Buildings are drawn
 * around their own foot at 0, 0, with negative y going up, and put moves and scales them into
 * place. The stars in the sky are scattered by remainders of the index, not by chance, so the
 * picture comes out the same on each run.
 */
import { ball, box, down, drawing, glow, line, lit, oval, put, STAGE, shade, shape, times } from '../lib/paint.ts';
import { bush, cloud, garland, lantern, pagoda, post, tree } from '../scenery/tale/things.ts';

const GOLD = '#f4c25a';
const RED = '#e2485c';

const star = (x: number, y: number, size: number) =>
  put(
    x,
    y,
    size,
    shape(
      'M0 -30L8.8 -11L29 -9L13.6 4.6L18 25L0 14.4L-18 25L-13.6 4.6L-29 -9L-8.8 -11Z',
      down('#fff6c8', GOLD, '#e0953c'),
    ),
  );

/**
 * Spreads bulbs evenly with one on either end, hence the division by count - 1; count must be at
 * least 2. From -290 to 290 with 15 bulbs the step is 580 / 14, about 41.4, and bulb 7 sits at 0.
 */
const bulbs = (from: number, to: number, y: number, count: number) =>
  times(count, i => {
    const x = from + ((to - from) * i) / (count - 1);
    // The wide halo goes first so that the small bright core stays on top of it.
    return oval(x, y, 20, 20, glow('#ffe9a0')) + oval(x, y, 6, 6, '#fffdf0');
  });

/**
 * x is the middle of the shaft. The gold cap and base are 16 wider than the shaft and painted
 * after it, so they hide its two ends.
 */
const column = (x: number) =>
  box(x - 17, -250, 34, 250, down(lit(RED, 0.3), RED, shade(RED, 0.22)), 5) +
  box(x - 25, -262, 50, 18, GOLD, 5) +
  box(x - 25, -14, 50, 18, GOLD, 5);

/** The house with the great stage; soles of its steps at 0, 0. */
function facade() {
  // The order matters here: the steps come after the columns and doors to cover their feet, and
  // the lanterns come last to hang in front of the windows. The 13 roof ribs fan out because i - 6
  // is multiplied by 24 at the top and 47 at the bottom: the outermost run from 144 to 282 on
  // either side, and the middle one is upright.
  return [
    oval(0, 14, 330, 34, '#3a1c4c', 0.3),
    shape('M-270 0V-300H270V0Z', down('#fff0d0', '#f7d3a8')),
    shape(
      'M-310 -290Q-200 -350 -150 -420H150Q200 -350 310 -290Q330 -282 322 -262H-322Q-330 -282 -310 -290Z',
      down('#f47a68', RED, shade(RED, 0.25)),
    ),
    times(13, i => line(`M${(i - 6) * 24} -416L${(i - 6) * 47} -268`, shade(RED, 0.3), 4, 0.4)),
    line('M-316 -272H316', GOLD, 13),
    shape('M-130 -414Q-110 -452 -86 -490H86Q110 -452 130 -414Z', down('#f47a68', RED)),
    line('M-132 -414H132', GOLD, 9),
    star(0, -520, 1.4),
    box(-118, -222, 236, 222, down('#5a2350', '#8a3a58'), 12),
    shape('M-110 -214H0Q-12 -90 -82 0H-110Z', down(lit(RED, 0.15), RED, shade(RED, 0.2))),
    shape('M110 -214H0Q12 -90 82 0H110Z', down(lit(RED, 0.15), RED, shade(RED, 0.2))),
    oval(0, -60, 96, 110, glow('#ffd98a')),
    [-240, -150, 150, 240].map(column).join(''),
    times(2, i => {
      // The window frame is 54 wide, so around 195 it covers 168 to 222 and just fits between the
      // column shafts, which end at 167 and begin again at 223.
      const x = i ? 195 : -195;
      return (
        box(x - 27, -196, 54, 108, GOLD, 6) +
        box(x - 21, -190, 42, 96, down('#7f9cf0', '#f7a8c0'), 4) +
        oval(x, -150, 13, 13, ball('#fffdf0', '#fff0c0', '#ffd890'))
      );
    }),
    bulbs(-290, 290, -250, 15),
    box(-290, -4, 580, 16, '#ffe6c4', 4) + box(-316, 10, 632, 16, '#f2cda4', 4),
    put(-196, -238, 0.7, lantern()) + put(196, -238, 0.7, lantern()),
  ].join('');
}

/** A pavilion hung with cloth, where clothes are dreamt up. */
function pavilion() {
  // x is the upper left corner of the cloth, which is 38 wide at the top and swings to the right
  // on its way down.
  const drape = (x: number, color: string) =>
    shape(
      `M${x} -150Q${x + 16} -70 ${x + 4} -8H${x + 34}Q${x + 44} -80 ${x + 38} -150Z`,
      down(lit(color, 0.4), color),
      0.9,
    );
  // The cloths start at -88, -44, 6 and 50, which leaves gaps of 6, 12 and 6 and keeps the row
  // even about the middle. The roof follows the corner posts so that it covers their tops.
  return [
    oval(0, 8, 130, 18, '#3a1c4c', 0.3),
    box(-104, -14, 208, 24, '#ffe6c4', 6),
    box(-92, -160, 184, 150, down('#ffe9f0', '#f7c0d8'), 6),
    [-88, -44, 6, 50].map((x, i) => drape(x, ['#f28fb4', '#a98be8', '#7cc8f0', '#ffb86a'][i]!)).join(''),
    box(-98, -166, 12, 156, '#c9568a', 4) + box(86, -166, 12, 156, '#c9568a', 4),
    shape(
      'M-140 -156Q-66 -190 0 -256Q66 -190 140 -156Q70 -168 0 -168Q-70 -168 -140 -156Z',
      down('#c7a0f4', '#9a6fd0', '#7a52b0'),
    ),
    line('M-136 -158Q-60 -172 0 -172Q60 -172 136 -158', GOLD, 7),
    oval(0, -262, 11, 13, GOLD),
  ].join('');
}

/** The street of the stage at nightfall. */
export const starStreet = () =>
  drawing(
    [
      box(-125, 0, 1000, 1334, down('#3f3a8c', '#7a5cb4', '#f09aa8', '#ffc98a')),
      times(34, i => oval(-110 + ((i * 173) % 970), 130 + ((i * 97) % 330), 2.4, 2.4, '#fff6d8', 0.9)),
      oval(612, 262, 150, 150, glow('#fff0b8')) + oval(612, 262, 58, 58, ball('#fffdf0', '#fff0c0', '#ffd890')),
      put(140, 300, 1, cloud('#c69ad4')) + put(520, 400, 0.8, cloud('#f2b4c8')),
      shape('M-125 720Q80 600 300 690Q560 590 875 700V1334H-125Z', '#8a68a8'),
      put(-20, 800, 1.5, tree('#7a8fc4')) + put(770, 800, 1.5, tree('#7a8fc4')),
      shape('M-125 780Q375 720 875 780V1334H-125Z', down('#ffd6a8', '#f7b98c', '#eaa27c')),
      times(9, i => line(`M${-125 + i * 125} 1334L${225 + i * 38} 770`, '#d98f6c', 4, 0.3)),
      times(5, i => line(`M-125 ${850 + i * i * 28}H875`, '#d98f6c', 4, 0.25)),
      put(375, 842, 1.02, facade()),
      put(146, 1100, 1.75, pagoda('#ffe2c0', '#ee6f5a')),
      put(608, 1096, 1.15, pavilion()),
      put(24, 1130, 1, bush()) + put(262, 1126, 0.8, bush('#6cc765', '#ffd23c')) + put(746, 1132, 1, bush()),
      put(395, 1110, 1.3, post()) + put(-60, 1120, 1.2, post()) + put(820, 1120, 1.2, post()),
      garland([-125, 520], [375, 470], 8, 0.6, 70) + garland([375, 470], [875, 520], 8, 0.6, 70),
    ].join(''),
    STAGE,
  );
