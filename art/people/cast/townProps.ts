/*
 * Draws the props as SVG text, each around its own zero point, which `place` then shifts, turns or
 * scales. Later shapes lie over earlier ones, so the order of the parts matters.
 */
import { deep, light, type Palette } from '../colors.ts';
import { place } from '../ornaments.ts';
import type { Pen } from '../pen.ts';
import { WOOD } from './vessels.ts';

/**
 * A prop may take fewer arguments: the ticket and the stamp look the same with any cloth.
 */
type Draw = (pen: Pen, cloth: Palette) => string;

const PAPER = '#fff6e2';
const SEAL = '#e2504e';

/** Things that the story's people carry. */
export const TOWN_PROPS = {
  // The seal comes after the flap's lines because it covers the point where they meet, at 0,8.
  letter: (pen, cloth) =>
    place(
      -6,
      -30,
      pen.soft('M-46,-30H46V30H-46Z', PAPER, { depth: 5, dark: 0.25 }) +
        pen.stroke('M-44,-28L0,8L44,-28', '#d9b98c', 3, 0.9) +
        pen.dot(0, 8, 10, cloth.accent) +
        pen.dot(-2, 5, 3, light(cloth.accent, 0.6)),
      { turn: -9 },
    ),
  /** Everybody in the queue has number one. */
  ticket: pen =>
    place(
      -2,
      -46,
      pen.soft('M-24,-34H24V34H-24Z', PAPER, { depth: 5, dark: 0.25 }) +
        pen.stroke('M-13,0Q0,-4 14,-1', SEAL, 7, 1) +
        pen.stroke('M-14,-22H14M-14,22H14', '#d9b98c', 3, 0.8),
      { turn: 6, scale: 1.3 },
    ),
  // The pole goes first so that the cloth hides its middle: it runs from -92 to 54, the cloth from
  // -84 to 24, which leaves the tip and the handle in view.
  umbrella: (pen, { base, accent }) =>
    place(
      0,
      -10,
      pen.stroke('M0,54V-92M0,54q0,16 -14,14', WOOD, 6, 1) +
        pen.soft('M-4,-84C-24,-50 -22,-6 -12,24L0,16L12,24C22,-6 24,-50 4,-84Z', base, { depth: 7 }) +
        pen.stroke('M0,-82V16M-2,-80Q-14,-40 -10,18M2,-80Q14,-40 10,18', deep(base, 0.3), 2, 0.6) +
        pen.stroke('M-17,-12Q0,-4 17,-12', accent, 5, 1),
      { turn: -12 },
    ),
  stamp: pen =>
    place(
      0,
      -26,
      pen.soft('M-9,-42C-16,-30 -8,-20 -8,-6H8C8,-20 16,-30 9,-42Q0,-50 -9,-42Z', WOOD, { depth: 5 }) +
        pen.soft('M-26,-8H26V16H-26Z', deep(WOOD, 0.18), { depth: 5 }) +
        pen.soft('M-28,14H28V22H-28Z', SEAL, { depth: 3 }),
    ),
} satisfies Record<string, Draw>;
