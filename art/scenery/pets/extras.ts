/*
 * Draws the things a pet can wear, each as a function of pen and ribbon colour. Callers fetch an
 * item with `extra` and place its `neck` and `head` art themselves, so nothing here knows the size
 * of the wearer. An item may lack either part, and the caller then puts nothing in that spot.
 */
import { deep, light } from '../../people/colors.ts';
import { blossom, bow, gem, star } from '../../people/ornaments.ts';
import type { Pen } from '../../people/pen.ts';

// What a pet wears. `neck` lies under the chin, `head` on the crown; both around 0, 0.

interface Extra {
  /**
   * Four-legged pets place this at 0, -100 and paint the head over it; birds place it at 0, -98,
   * enlarged 1.5 times.
   */
  neck?: (pen: Pen, color: string) => string;
  /**
   * On four-legged pets this sits inside the head's group and tilts with it.
   */
  head?: (pen: Pen, color: string) => string;
}

/**
 * The collar under bell, bow and star. Its middle sags to about y 16, which is why their ornaments
 * hang at 16 to 23.
 */
const band = (pen: Pen, color: string) => pen.soft('M-46,-10Q0,12 46,-10L44,4Q0,28 -44,4Z', color, { depth: 5 });

const EXTRAS = {
  bell: {
    neck: (pen, color) =>
      band(pen, color) +
      `<circle cy="23" r="12" fill="${pen.ball(['#fff3b8', '#ffca45', '#d98a2a'])}"/>${pen.stroke('M-9,24H9M0,26V31', '#a8602a', 2.6, 0.8)}`,
  },
  bow: { neck: (pen, color) => band(pen, deep(color, 0.1)) + bow(pen, 0, 16, 0.86, color) },
  scarf: {
    // The hanging end is drawn first so that the wrap covers where it begins.
    neck: (pen, color) =>
      pen.soft('M18,4C28,22 30,42 26,62L52,58C54,36 48,14 38,0Z', deep(color, 0.08), {
        depth: 6,
        inner: pen.stroke('M24,50L54,46', light(color, 0.7), 6, 0.9),
      }) +
      pen.soft('M-54,-14Q0,10 54,-14Q60,6 46,14Q0,34 -46,14Q-60,6 -54,-14Z', color, {
        depth: 7,
        inner: pen.stroke('M-34,-8L-30,22M-8,0L-8,28M18,-2L18,28M42,-10L38,18', light(color, 0.7), 6, 0.8),
      }),
  },
  flowers: {
    // Odd places are pale, so flowers 0, 2 and 4 carry the ribbon colour.
    head: (pen, color) =>
      [
        [-46, 14, 0.9],
        [-25, 1, 1.15],
        [0, -4, 1.35],
        [25, 1, 1.15],
        [46, 14, 0.9],
      ]
        .map(([x, y, s], i) => blossom(pen, x!, y!, s!, i % 2 ? '#fff4f8' : color))
        .join(''),
  },
  crown: {
    // Only the gem takes the ribbon colour; the three dots sit on the points of the crown.
    head: (pen, color) =>
      pen.soft('M-30,12L-38,-26L-17,-8L0,-36L17,-8L38,-26L30,12Q0,22 -30,12Z', '#ffcb4a', { depth: 6 }) +
      gem(0, 2, 1.2, color) +
      pen.dot(-38, -27, 5, '#fff0b0') +
      pen.dot(0, -37, 5.5, '#fff0b0') +
      pen.dot(38, -27, 5, '#fff0b0'),
  },
  shell: {
    head: pen =>
      pen.soft('M-58,22C-56,-36 -28,-58 0,-58C28,-58 56,-36 58,22L42,8L28,24L12,8L-4,24L-20,8L-36,24Z', '#fff6e6', {
        depth: 9,
        inner: `<circle cx="-20" cy="-26" r="9" fill="#a8dcc8"/><circle cx="18" cy="-34" r="6" fill="#ffb0b8"/><circle cx="26" cy="-8" r="8" fill="#ffd98a"/>`,
      }),
  },
  star: { neck: (pen, color) => band(pen, color) + star(0, 22, 1.3, '#ffd25e') },
  beret: {
    head: (pen, color) =>
      pen.soft('M-56,14C-62,-24 -20,-40 12,-34C44,-30 62,-10 54,10Q0,28 -56,14Z', color, { depth: 8 }) +
      pen.stroke('M6,-33L10,-46', deep(color, 0.2), 6, 1),
  },
} satisfies Record<string, Extra>;

export type PetExtra = keyof typeof EXTRAS;
/**
 * The return type widens each item to `Extra`. Without it `extra(name).head?.()` would not
 * compile, since some items declare no `head`.
 */
export const extra = (name: PetExtra): Extra => EXTRAS[name];
