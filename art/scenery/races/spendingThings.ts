/*
 * Draws coins, bags, furniture and measuring things as SVG strings, each around its own origin so
 * that a scene can place and scale it. Small things go into larger ones: wen fills the strings,
 * the money bag and one pan of the balance, and the ingot lies in the other. Within a drawing the
 * parts run from back to front, with the ground shadow, where there is one, first. Nothing is kept
 * between calls; only the colour constants are shared.
 */
import { across, ball, box, down, glow, line, lit, oval, put, round, shade, shape, times } from '../../lib/paint.ts';

// What tells a spending race from the others: each thing stands on 0, 0, or hangs from there.

const WOOD = across('#f0b878', '#c98250', '#96563f');
const DARK_WOOD = across('#c98a5c', '#a0623f', '#6e3f36');
/**
 * As a fixed tuple it can be spread into a gradient, and GOLD[1] is known to be there.
 */
const GOLD = ['#ffe9a0', '#ffc24a', '#d98a34'] as const;

/** A copper coin around 0, 0. */
export const wen = (r = 20) =>
  oval(0, 0, r, r, ball('#fff0b8', '#f2b84e', '#b9703a')) +
  `<circle r="${round(r * 0.76)}" fill="none" stroke="#a8602e" stroke-width="${round(r * 0.1)}" opacity=".5"/>` +
  box(-r * 0.27, -r * 0.27, r * 0.54, r * 0.54, '#8a4630', 2);

/**
 * Coins follow each other at 1.1 times the radius, so they overlap, and sway 2 to either side.
 * With 3 coins of radius 16 they hang at 16, 33.6 and 51.2, and the tassel at 68.8.
 */
export const coinString = (count: number, r = 17) =>
  line(`M0 0V${round(count * r * 1.1 + 14)}`, '#d9404e', 4) +
  times(count, i => put(i % 2 ? 2 : -2, 16 + i * r * 1.1, 1, wen(r))) +
  put(
    0,
    count * r * 1.1 + 16,
    1,
    oval(0, 0, 7, 6, '#f0505a') + times(5, i => line(`M${i * 3 - 6} 4v${26 - Math.abs(i - 2) * 4}`, '#f0505a', 3)),
  );

/** So many coins, one on top of another. */
export const coinTower = (count: number) =>
  times(count, i => box(-19, -8 - i * 9, 38, 10, across(...GOLD), 5)) + oval(0, -count * 9, 18, 6, lit(GOLD[1], 0.45));

/**
 * side is -1 or 1 and mirrors the arcs through the sign of x. Going outwards they grow taller,
 * thinner (9, 7, 5) and fainter (0.9, 0.68, 0.46).
 */
const ringing = (side: number) =>
  times(3, i =>
    line(
      `M${side * (128 + i * 24)} ${-118 - i * 10}Q${side * (146 + i * 28)} -66 ${side * (128 + i * 24)} ${-16 + i * 10}`,
      '#fff6c8',
      9 - i * 2,
      0.9 - i * 0.22,
    ),
  );

/**
 * The coins come before the mouth of the sack, which hides their lower halves; the middle one sits
 * 14 higher. The golden band covers the seam between mouth and belly.
 */
export const moneyBag = (color = '#f0604e', rings = false) =>
  [
    oval(8, 2, 118, 20, '#6b2a4a', 0.26),
    [-30, 0, 30].map((x, i) => put(x, -166 - (i % 2) * 14, 1, wen(24))).join(''),
    shape(
      'M-60 -122Q-92 -162 -58 -168Q-30 -154 0 -170Q30 -154 58 -168Q92 -162 60 -122Z',
      down(lit(color, 0.3), shade(color, 0.2)),
    ),
    shape(
      'M-58 -126C-142 -62 -148 2 -70 4H70C148 2 142 -62 58 -126Q0 -108 -58 -126Z',
      ball(lit(color, 0.55), lit(color, 0.12), color, shade(color, 0.3)),
    ),
    shape('M-62 -106Q-104 -62 -98 -26Q-74 -64 -44 -104Z', '#ffffff', 0.26),
    box(-66, -134, 132, 17, down(...GOLD), 8),
    put(0, -56, 1, wen(36)),
    rings ? ringing(-1) + ringing(1) : '',
  ].join('');

export const ingot = (size = 1) =>
  put(
    0,
    0,
    size,
    shape('M-46 -30Q-34 4 0 4Q34 4 46 -30Q34 -22 24 -22H-24Q-34 -22 -46 -30Z', across(...GOLD)) +
      oval(0, -23, 25, 15, ball('#fffbe0', '#ffdc7a', '#f0a83c')) +
      line('M-36 -16Q-26 -2 -6 -1', '#fffbe0', 4, 0.7),
  );

/** A balance as high as a house: three coins against an ingot. */
export function balance() {
  // x and y are the middle of the rim, and the cords meet 96 above it. The load goes before the
  // bowl, which covers its foot.
  const pan = (x: number, y: number, load: string) =>
    put(
      x,
      y,
      1,
      line('M0 -96L-62 0M0 -96L62 0M0 -96V0', '#f2c45c', 4) +
        load +
        shape('M-76 -4H76Q62 34 0 34Q-62 34 -76 -4Z', across('#fff0b8', '#f2b84e', '#b9703a')) +
        line('M-76 -4H76', '#fff6d0', 6),
    );
  // Only the beam is turned, so the pans hang straight. Seven degrees bring its ends to about y
  // -288 on the left and -247 on the right, and the pans at -192 and -150 have their cords meet
  // there. Another angle needs other pan positions.
  return [
    oval(8, 2, 106, 18, '#3a1f4c', 0.3),
    shape('M-84 0Q-76 -34 -26 -38H26Q76 -34 84 0Z', DARK_WOOD),
    box(-11, -292, 22, 258, WOOD, 8),
    `<g transform="translate(0 -268) rotate(7)">${box(-178, -9, 356, 18, DARK_WOOD, 9)}${oval(-168, 0, 12, 12, '#ffcf5a')}${oval(168, 0, 12, 12, '#ffcf5a')}</g>`,
    oval(0, -290, 26, 26, ball('#fff6d0', '#ffc24a', '#d98a34')) + oval(0, -290, 10, 10, '#f0505a'),
    pan(-166, -192, put(-30, -20, 1, wen(25)) + put(28, -20, 1, wen(25)) + put(0, -50, 1, wen(25))),
    pan(166, -150, ingot(1.3)),
  ].join('');
}

/** An abacus for giants. */
export function abacus(rods = 9) {
  const [wide, high] = [rods * 44 + 28, 250];
  const beads = (x: number, ys: number[], color: string) =>
    ys
      .map(
        y =>
          oval(x, y, 20, 12, ball(lit(color, 0.6), color, shade(color, 0.26))) +
          oval(x - 6, y - 4, 6, 3, '#ffffff', 0.5),
      )
      .join('');
  // The rods run from -256 to -24 and are painted before the frame, whose top and bottom beams
  // hide their ends.
  return [
    oval(8, 4, wide * 0.54, 18, '#3a4a3c', 0.26),
    box(-wide / 2, -high - 14, wide, high, '#fff3d8', 12, 0.55),
    times(rods, i => {
      // Rods stand 44 apart around the middle: nine of them run from -176 to 176.
      const x = (i - (rods - 1) / 2) * 44;
      // How many of the five lower beads are pushed up, 0 to 5: rod 0 has 3, rod 1 has 2, rod 4
      // all five.
      const up = (i * 5 + 3) % 6;
      // On every third rod the upper bead is down, resting just above the bar at -200.
      const above = i % 3 ? [-236] : [-214];
      // Beads are 24 high and 24 apart, so they touch; those from up onwards slip 22 lower and
      // leave a gap. With up at 3 they sit at -172, -148, -124, then -78 and -54.
      return (
        line(`M${x} -256V-24`, '#a8663f', 5) +
        beads(x, above, '#ffbe3d') +
        beads(
          x,
          [0, 1, 2, 3, 4].map(k => -172 + k * 24 + (k >= up ? 22 : 0)),
          i % 2 ? '#f4705c' : '#5fb8a0',
        )
      );
    }),
    box(-wide / 2, -200, wide, 14, WOOD, 4),
    box(-wide / 2 - 12, -high - 24, wide + 24, 24, down('#f0b878', '#b9744a'), 10),
    box(-wide / 2 - 12, -26, wide + 24, 28, down('#e0a064', '#96563f'), 10),
    box(-wide / 2 - 12, -high - 20, 24, high + 18, WOOD, 8) + box(wide / 2 - 12, -high - 20, 24, high + 18, WOOD, 8),
    [-1, 1]
      .flatMap(side =>
        [-high - 12, -12].map(y => oval((side * wide) / 2, y, 9, 9, ball('#fff6d0', '#ffc24a', '#d98a34'))),
      )
      .join(''),
  ].join('');
}

/** An ear that listens, to the right. */
export const ear = (color = '#ffcfae') =>
  oval(6, 4, 34, 46, '#3a2a5c', 0.22) +
  shape(
    'M-26 30C-34 -10 -30 -54 6 -54C42 -52 44 -8 22 12C12 22 16 40 -2 46C-16 48 -24 42 -26 30Z',
    ball(lit(color, 0.6), color, shade(color, 0.2)),
  ) +
  line('M-14 20Q-20 -38 6 -38Q28 -34 16 -6Q8 6 6 22', shade(color, 0.3), 6, 0.7) +
  line('M-4 4Q4 -8 -2 -18', shade(color, 0.3), 5, 0.6);

/** A wardrobe whose doors stand open. */
export function wardrobe(color = '#8f9ae0') {
  const dress = (x: number, cloth: string) =>
    line(`M${x} -222v14`, '#ffcf5a', 4) +
    shape(
      `M${x - 12} -206Q${x} -198 ${x + 12} -206L${x + 10} -160L${x + 26} -84Q${x} -74 ${x - 26} -84L${x - 10} -160Z`,
      across(lit(cloth, 0.4), cloth, shade(cloth, 0.2)),
    );
  // The outer edge is taller than the one at the hinge, which makes the door stand out towards the
  // viewer. side mirrors it.
  const door = (side: number) =>
    shape(`M${side * 92} -246L${side * 142} -262V-34L${side * 92} -48Z`, across(lit(color, 0.4), color)) +
    shape(`M${side * 102} -228L${side * 132} -238V-150L${side * 102} -148Z`, lit(color, 0.5), 0.7) +
    oval(side * 134, -140, 5, 6, '#ffcf5a');
  // The dresses hang 40 apart but are 52 wide at the hem, so each covers a bit of the one before.
  // The linen starts at -38, the upper edge of the pulled-out drawer, and seems to spill from it.
  return [
    oval(8, 2, 132, 18, '#5a2350', 0.26),
    box(-98, -262, 196, 262, down(lit(color, 0.25), shade(color, 0.14)), 12),
    box(-86, -246, 172, 176, down('#6a4a6c', '#8f5f74'), 6),
    line('M-84 -222H84', '#ffcf5a', 5),
    ['#ff8f9c', '#ffd25a', '#7fd0b8', '#f7fafa'].map((cloth, i) => dress(-60 + i * 40, cloth)).join(''),
    door(-1) + door(1),
    box(-92, -62, 184, 54, lit(color, 0.2), 8),
    put(0, 6, 1, box(-96, -44, 192, 40, down(lit(color, 0.5), color), 8) + box(-16, -28, 32, 8, '#ffcf5a', 4)),
    shape('M-70 -38Q-64 -62 -40 -52Q-24 -70 -4 -52Q20 -66 40 -50Q64 -58 68 -38Z', down('#ffffff', '#ffc8d4')),
    box(-106, -276, 212, 20, down(lit(color, 0.5), color), 10),
  ].join('');
}

/**
 * The handle goes before the case, which covers its ends at -66.
 */
export const suitcase = (color = '#e08a5c') =>
  [
    oval(5, 2, 50, 9, '#5a2350', 0.24),
    line('M-16 -66V-78Q-16 -86 -8 -86H8Q16 -86 16 -78V-66', shade(color, 0.4), 7),
    box(-46, -68, 92, 68, across(lit(color, 0.4), color, shade(color, 0.24)), 12),
    box(-32, -68, 10, 68, '#ffe2a0') + box(22, -68, 10, 68, '#ffe2a0'),
    oval(0, -34, 15, 15, '#fff6e0') + oval(0, -34, 9, 9, lit(color, 0.2)),
  ].join('');

export const glowAt = (x: number, y: number, r: number, color = '#ffe6a0') => oval(x, y, r, r, glow(color));
