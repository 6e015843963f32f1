/*
 * Pairs the tree in its various moods with glass balls coloured by quality, a shine and a soft
 * glow. The ball number is the index in GLASS, counted from 0.
 */
import { drawing, glow, oval } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { WISH_MOODS, wishBallSvg, wishShineSvg, wishTree } from '../scenery/activity/wishtree.ts';

/** By quality. */
const GLASS = ['#d8dce8', '#7fd49a', '#6cc0f4', '#b98af0', '#ffbf4a', '#ff8f8a', '#ff94b8', '#7fe0dc'];
const R = 60;
/**
 * Comes to 204 by 216. Ball and shine share both this size and R, so one fits over the other.
 */
const BALL: [number, number] = [R * 3.4, R * 3.6];

/** The tree in three lights, and the balls of glass in which wishes hang. */
export const pictures = () => [
  ...Object.entries(WISH_MOODS).map(([name, mood]) => single(`ui/wishtree/${name}.png`, 1000, () => wishTree(mood))),
  ...GLASS.map((color, i) => skin(`wishtree/ball-${i}`, BALL, () => wishBallSvg(color, R), { grows: true })),
  skin('wishtree/shine', BALL, () => wishShineSvg('#c99a8a', R)),
  skin('wishtree/glow', [200, 200], () => drawing(oval(0, 0, 100, 100, glow('#fff3b8')), [-100, -100, 200, 200]), {
    density: 0.5,
  }),
];
