/*
 * Supplies what makes one bird differ from another; `feathered` in pet.ts adds the egg, wings,
 * feet and face they share. A `Bird` is a set of functions that turn a pen and a coat into SVG
 * text, and the order in which `feathered` calls them decides what covers what. `behind`, `crest`
 * and `marks` draw in coordinates of the whole pet, with the ground at y 0. The beaks count from
 * the middle of the head instead, because they are added inside the group moved to 0, -150.
 */
import { deep, light } from '../../people/colors.ts';
import { both, place } from '../../people/ornaments.ts';
import type { Pen } from '../../people/pen.ts';
import type { Coat } from './kinds.ts';

/** Pets with feathers: head and body are one egg. The head's middle is at 0, -150. */
interface Bird {
  beak: 'hooked' | 'short' | 'flat';
  /**
   * Painted before anything else, so the body hides the roots of these feathers.
   */
  behind?: (pen: Pen, coat: Coat) => string;
  /**
   * Handed to the egg as its `inner` art, under the wings, neck wear and face.
   */
  marks: (pen: Pen, coat: Coat) => string;
  /**
   * Painted before the egg: plumes rooted near y -214 start below the egg's top at -222 and seem
   * to grow out of it.
   */
  crest?: (pen: Pen, coat: Coat) => string;
}

export const BIRD_BODY =
  'M0,-222C56,-222 82,-184 82,-140C90,-96 88,-40 60,-16C40,2 -40,2 -60,-16C-88,-40 -90,-96 -82,-140C-82,-184 -56,-222 0,-222Z';

/**
 * The feather has its root near 0, 0 and its tip at 0, -62, so `turn` swings it around the root
 * and `size` sets its length: 1.66 gives about 103.
 */
const plume = (pen: Pen, x: number, y: number, turn: number, color: string, size = 1) =>
  place(
    x,
    y,
    pen.soft('M0,6C-16,-8 -18,-38 2,-62C20,-38 16,-8 0,6Z', color, {
      depth: 5,
      inner: pen.stroke('M0,4Q-2,-26 2,-52', light(color, 0.5), 2.4, 0.7),
    }),
    { turn, scale: size },
  );

const parrot: Bird = {
  beak: 'hooked',
  behind: (pen, coat) =>
    [58, 76, 94].map((turn, i) => plume(pen, 46, -34, turn, [coat.mark, '#ffd04a', '#5fa8f0'][i]!, 1.66)).join(''),
  marks: (pen, coat) =>
    `<path d="M-54,-176C-70,-130 -44,-108 0,-108C44,-108 70,-130 54,-176C30,-196 -30,-196 -54,-176Z" fill="${coat.second}" ${pen.blur(2)}/><path d="M-44,-6C-66,-60 -30,-94 0,-94C30,-94 66,-60 44,-6Z" fill="${light(coat.base, 0.55)}" ${pen.blur(4)}/>`,
  // Roots shift by 3 per feather, at x -1, 2 and 5. The turn and colour lists must stay equally
  // long, since `!` silences a missing colour.
  crest: (pen, coat) =>
    [-26, 0, 28]
      .map((turn, i) => plume(pen, 2 + i * 3 - 3, -214, turn, [coat.mark, '#ffd04a', coat.mark][i]!, 0.86))
      .join(''),
};

const penguin: Bird = {
  beak: 'flat',
  marks: (pen, coat) =>
    `<path d="M0,-168C22,-196 62,-184 62,-144C62,-122 50,-112 52,-92C66,-50 54,-4 0,-4C-54,-4 -66,-50 -52,-92C-50,-112 -62,-122 -62,-144C-62,-184 -22,-196 0,-168Z" fill="${coat.second}"/>${pen.stroke('M-40,-16Q0,0 40,-16', deep(coat.second, 0.2), 8, 0.25, 4)}`,
  crest: (pen, coat) => plume(pen, 2, -214, 16, coat.base, 0.5) + plume(pen, -6, -214, -16, coat.base, 0.42),
};

const owl: Bird = {
  beak: 'short',
  // The pale discs centre on 35, -150, just where `feathered` sets the eyes (apart 35, eyeY 0).
  // Each pair below becomes a shallow cup 14 wide: -22, -74 gives M-29,-74Q-22,-64 -15,-74.
  marks: (pen, coat) =>
    both(`<circle cx="35" cy="-150" r="40" fill="${coat.second}" ${pen.blur(1)}/>`) +
    `<path d="M-46,-8C-64,-60 -34,-100 0,-100C34,-100 64,-60 46,-8Z" fill="${coat.second}" ${pen.blur(2)}/>` +
    [
      [-22, -74],
      [0, -80],
      [22, -74],
      [-30, -54],
      [-10, -58],
      [10, -58],
      [30, -54],
      [-20, -36],
      [0, -38],
      [20, -36],
    ]
      .map(([x, y]) => pen.stroke(`M${x! - 7},${y}Q${x},${y! + 10} ${x! + 7},${y}`, coat.mark, 4, 0.75))
      .join(''),
  crest: (pen, coat) =>
    both(
      pen.soft('M24,-206C44,-218 62,-240 80,-240C84,-214 80,-190 66,-172Z', coat.base, {
        depth: 7,
        inner: `<path d="M60,-240H90V-212Z" fill="${coat.mark}" ${pen.blur(2)}/>`,
      }),
    ),
};

const phoenix: Bird = {
  beak: 'hooked',
  // The outermost pair comes first and the steepest last, so the inner feathers overlap the outer
  // ones. At size 3 a feather is 186 long and rises well above the head.
  behind: (pen, coat) =>
    [
      [-82, 2.2, '#ffd25e'],
      [82, 2.2, '#ffd25e'],
      [-60, 2.7, coat.mark],
      [60, 2.7, coat.mark],
      [-37, 3, '#ff9ab0'],
      [37, 3, '#ff9ab0'],
      [-14, 3, '#ffd25e'],
      [14, 3, '#ffd25e'],
    ]
      .map(([turn, size, color]) => {
        // The eye spot is placed without a scale to keep its size on every feather, so its
        // distance from the root is multiplied by hand: size 3 puts it at -138 of 186.
        const spot = `<g transform="translate(1,${-46 * (size as number)})">${pen.dot(0, 0, 15, '#fff3b8')}${pen.dot(0, 0, 9, '#5fc0d8')}${pen.dot(-3, -3, 3, '#fff')}</g>`;
        return (
          plume(pen, 0, -104, turn as number, color as string, size as number) +
          place(0, -104, spot, { turn: turn as number })
        );
      })
      .join(''),
  marks: (pen, coat) =>
    `<path d="M-44,-6C-66,-60 -30,-98 0,-98C30,-98 66,-60 44,-6Z" fill="${coat.second}" ${pen.blur(4)}/>` +
    both(`<path d="M18,-184C40,-196 62,-180 66,-160C50,-172 34,-174 18,-184Z" fill="#ffd25e"/>`),
  // Each dot shares its plume's root and turn and so lands at the tip: the middle plume is 62 *
  // 1.05 = 65 long with its dot at -64, the outer ones about 50 with theirs at -48.
  crest: (pen, coat) =>
    [-30, 0, 30]
      .map(
        (turn, i) =>
          plume(pen, 0, -212, turn, ['#ffd25e', coat.mark, '#ffd25e'][i]!, i === 1 ? 1.05 : 0.8) +
          place(0, -212, pen.dot(1, i === 1 ? -64 : -48, 6, '#fff3b8'), { turn }),
      )
      .join(''),
};

/**
 * The keys are species names. They must differ from those in `KINDS`, which `drawPet` asks first.
 */
export const BIRDS = { parrot, penguin, owl, phoenix };

export const BEAKS: Record<Bird['beak'], (pen: Pen) => string> = {
  hooked: pen =>
    pen.soft('M-17,12C-14,-2 14,-2 17,12C18,28 8,42 0,46C-4,40 -18,28 -17,12Z', '#ffb53c', { depth: 6 }) +
    pen.stroke('M-13,20Q0,27 13,20', '#b8602e', 2.6, 0.6),
  short: pen => pen.soft('M-10,12Q0,4 10,12Q8,28 0,36Q-8,28 -10,12Z', '#ffb53c', { depth: 5 }),
  flat: pen =>
    pen.soft('M-17,18Q0,4 17,18Q12,32 0,33Q-12,32 -17,18Z', '#ffa63c', {
      depth: 5,
      inner: pen.stroke('M-15,20Q0,26 15,20', '#b8602e', 2.4, 0.7),
    }),
};
