/*
 * Offers small pictures of things for a feast, each as a function that returns bare markup. Some
 * are painted here from back to front, starting with the shadow; others borrow art, which is moved
 * and scaled to the same field. Callers have to place the result in a drawing of their own.
 */
import { ball, box, down, glow, line, lit, oval, put, shape, times } from '../../lib/paint.ts';
import { lantern } from '../tale/things.ts';
import { blossom, firework, snowman } from './things.ts';
import { star } from './title.ts';

// What the guests of a feast bring about: 120 by 120 around 0, 0. What stands has its foot at 50.

const shadow = (rx: number) => oval(4, 50, rx, 7, '#6b3358', 0.24);
/**
 * Shared by the flower pot and the rose, around a stem near x = 0.
 */
const leaves = shape('M0 26Q-30 20 -34 -2Q-8 0 0 26ZM0 14Q28 12 34 -10Q8 -8 0 14Z', down('#a8dc90', '#5fb07c'));

const flowerPot = () =>
  [
    shadow(32),
    line('M0 22Q-4 0 0 -22', '#5fb07c', 5) + leaves,
    blossom(0, -26, 2.6, '#ff8fb0', 12),
    shape('M-23 16H23L17 50H-17Z', down('#f4a070', '#c8694a')),
    box(-28, 9, 56, 12, down('#ffc09a', '#e88a5c'), 5),
  ].join('');

/**
 * Ribs fan out around 0, 44 and get shorter to the sides: the middle one is 68 long, the outer
 * ones, at 44 degrees, 24.
 */
const shell = () =>
  [
    shadow(36),
    oval(0, 8, 40, 40, ball('#ffffff', '#ffe6cc', '#f0a890')),
    ...[-44, -22, 0, 22, 44].map(
      turn => `<g transform="rotate(${turn} 0 44)">${line(`M0 42V${Math.abs(turn) - 26}`, '#e08a78', 3.6, 0.7)}</g>`,
    ),
    box(-13, 40, 26, 12, '#f6b89c', 5),
  ].join('');

/**
 * The ridges follow the round lower edge: the outer two end at 36, those between at 39.
 */
const mooncake = () =>
  [
    shadow(46),
    oval(0, 42, 50, 11, down('#ffffff', '#c9d6f0')),
    shape('M-36 6H36V32Q0 52 -36 32Z', down('#e8a04c', '#b8682c')),
    times(7, i => line(`M${-30 + i * 10} 12V${36 + (i % 6 ? 3 : 0)}`, '#9a5220', 2.6, 0.4)),
    oval(0, 6, 36, 17, ball('#ffe6a8', '#f2b45c', '#cf8438')),
    oval(0, 6, 26, 11.5, lit('#f2b45c', 0.3)) + oval(0, 6, 22, 9.4, '#f2b45c'),
    line('M-14 6H14M0 -2V14M-9 1L9 11M9 1L-9 11', '#b8682c', 2.8, 0.8),
  ].join('');

const rose = () =>
  [
    shadow(20),
    line('M0 50Q-5 20 0 -8', '#4f9a58', 5) + leaves,
    shape('M-22 2Q-8 8 0 0Q8 8 22 2Q6 16 0 14Q-6 16 -22 2Z', '#5fb07c'),
    shape('M-22 -44Q-40 -22 -22 -2Q0 12 22 -2Q40 -22 22 -44Q0 -34 -22 -44Z', ball('#ff9aa8', '#ee4a62', '#a82848')),
    shape('M-17 -38Q-14 -56 0 -54Q14 -56 17 -38Q14 -14 0 -12Q-14 -14 -17 -38Z', ball('#ffb4be', '#f4627a', '#c03a58')),
    line('M-9 -42Q0 -50 9 -41Q7 -31 -2 -34M-28 -24Q-20 -4 0 -8Q20 -4 28 -24', '#ffd0d6', 3, 0.85),
  ].join('');

export const FEAST_THINGS = {
  spring: flowerPot,
  lantern: () => put(0, -46, 1.1, lantern('#f4593f', 0.8)),
  harbour: shell,
  moon: mooncake,
  rose,
  starry: () => oval(0, 0, 58, 58, glow('#ffe08a')) + star(0, 0, 36),
  // Placed at 50, where standing things have their foot.
  snow: () => put(0, 50, 0.58, snowman()),
  newyear: () => put(0, 0, 0.44, firework()),
};
