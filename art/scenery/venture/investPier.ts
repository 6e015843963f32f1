/*
 * Stacks sea, glow, boats, lighthouse, piles, deck and cargo into one string in painting order, so
 * a later piece covers an earlier one.
 */
import { box, drawing, glow, line, oval, put, times } from '../../lib/paint.ts';
import { boat, crates, lighthouse, post, punt } from '../tale/things.ts';
import { openSea } from './investIsles.ts';

/** Where the guild's boats leave for the islands, and the water around it for wide and for tall stages. */
const PIER = [-250, -180, 1250, 1000] as const;

/**
 * The light top stops 14 short of the dark box beneath it, which leaves a front edge: plank(590,
 * 70) is light down to 646 and dark down to 660.
 */
const plank = (y: number, height: number) =>
  box(-250, y, 1250, height, '#b9774c') +
  box(-250, y, 1250, height - 14, '#e2ab74') +
  times(26, i => line(`M${-230 + i * 48} ${y}V${y + height - 14}`, '#c98a5c', 4, 0.7));

/**
 * The piles come before the deck, which hides them down to 660 and leaves their last 30 in view.
 */
export const investPier = () =>
  drawing(
    [
      openSea('#4fb8d8', PIER),
      oval(560, 110, 460, 260, glow('#fff6d4'), 0.8),
      put(230, 150, 0.34, boat('#fff4dc', '#f2725c')),
      put(650, 440, 1.05, lighthouse()),
      put(120, 330, 0.55, boat('#ffe0e6', '#8f74d8')) + put(430, 300, 0.42, punt()),
      put(330, 545, 1.7, boat()),
      times(9, i => box(-190 + i * 140, 600, 22, 90, '#8f5a40', 6)),
      plank(590, 70),
      put(92, 612, 0.95, crates()) + put(610, 616, 0.8, crates()),
      put(520, 606, 0.9, post()) + put(200, 606, 0.9, post()),
    ].join(''),
    PIER,
  );
