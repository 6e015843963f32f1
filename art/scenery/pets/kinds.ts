/*
 * Describes every four-legged pet as a `Kind`: a head outline, some drawing functions and a few
 * settings for paws and face. `fourLegged` in pet.ts calls the functions and fixes the layers:
 * tail, body, feet, then the head with its ears, markings, face and `top`. Ears, `marks` and `top`
 * count from the middle of the head, while `tail`, `belly` and `holds` count from the ground under
 * the pet. Kinds share helpers for common ears and whiskers, and some are built by spreading
 * another kind and replacing parts. Colours come from the `Coat` wherever they should vary with
 * the pet.
 */
import { deep, light, mix } from '../../people/colors.ts';
import { blossom, both, place } from '../../people/ornaments.ts';
import type { Pen } from '../../people/pen.ts';
import type { FaceLook } from './face.ts';

/** Colours of a pet: fur, belly and muzzle, markings, inside of the ears. */
export interface Coat {
  base: string;
  second: string;
  mark: string;
  /**
   * When left out, `inEar` mixes a pink into `second`.
   */
  ear?: string;
}

/** What makes a four-legged pet its kind. Ears and markings are in coordinates of the head. */
export interface Kind {
  /**
   * Picks the outline from `HEADS`. Ears and markings are drawn to fit that outline, so a kind
   * cannot swap it without checking them.
   */
  head: keyof typeof HEADS;
  /** Behind the head, and on its fur. */
  ears: (pen: Pen, coat: Coat) => string;
  /**
   * Becomes the inner art of the head shape, so it lies under the face.
   */
  marks?: (pen: Pen, coat: Coat) => string;
  /** Over everything: horns, whiskers, feathers. */
  top?: (pen: Pen, coat: Coat) => string;
  /** Behind the body, which stands on 0, 0. */
  tail: (pen: Pen, coat: Coat) => string;
  /** On the belly; held between the paws. */
  belly?: (pen: Pen, coat: Coat) => string;
  /**
   * Giving this also changes the arms: they bend inwards, lose their toes and are painted after
   * the head, over the held thing.
   */
  holds?: (pen: Pen) => string;
  /**
   * Names the coat colour for feet and arms; without it they take `base`.
   */
  paws?: 'mark' | 'second';
  /**
   * Spread over the pet's eye colour and mood, so a value given here wins.
   */
  face?: Partial<FaceLook>;
}

export const HEADS = {
  round: 'M0,-66C44,-66 80,-40 80,2C80,40 46,58 0,58C-46,58 -80,40 -80,2C-80,-40 -44,-66 0,-66Z',
  fluffy:
    'M0,-64C42,-64 74,-40 78,-4L96,14L82,20L90,36L70,38C54,54 28,58 0,58C-28,58 -54,54 -70,38L-90,36L-82,20L-96,14L-78,-4C-74,-40 -42,-64 0,-64Z',
  pear: 'M0,-64C38,-64 62,-44 70,-12C78,8 90,18 84,36C74,56 36,60 0,60C-36,60 -74,56 -84,36C-90,18 -78,8 -70,-12C-62,-44 -38,-64 0,-64Z',
  long: 'M0,-66C42,-66 72,-44 72,-8C72,14 58,28 46,42C34,58 18,64 0,64C-18,64 -34,58 -46,42C-58,28 -72,14 -72,-8C-72,-44 -42,-66 0,-66Z',
};

/**
 * `??` falls back only when `ear` is undefined or null.
 */
const inEar = (coat: Coat) => coat.ear ?? mix(coat.second, '#ff9fb0', 0.6);
/**
 * Draws the ear on the right and lets `both` add the other. Used directly as `ears` it gets only
 * pen and coat, so `tip` equals `base` and no tip is painted.
 */
const pointed = (pen: Pen, coat: Coat, tip = coat.base) =>
  both(
    `${pen.soft('M28,-50C36,-88 56,-108 68,-110C80,-92 84,-52 74,-24Q50,-42 28,-50Z', coat.base, {
      depth: 8,
      inner: tip === coat.base ? '' : `<path d="M44,-82Q64,-78 84,-70V-120H40Z" fill="${tip}" ${pen.blur(2)}/>`,
    })}<path d="M42,-56C48,-78 58,-90 65,-92C72,-78 74,-56 68,-38Z" fill="${inEar(coat)}" opacity=".9"/>`,
  );
/**
 * A round ear at height -52, with everything scaled from the radius: r 20 gives an inside of 11.6
 * by 12. `x` is the distance of its centre from the middle of the head, so a smaller radius
 * usually calls for another `x` to keep the ear seated on the outline.
 */
const button = (pen: Pen, coat: Coat, color = coat.base, x = 58, r = 25) =>
  both(
    `<g transform="translate(${x},-52)">${pen.soft(`M0,${-r}C${r * 0.8},${-r} ${r},${-r * 0.4} ${r},0C${r},${r} ${-r},${r} ${-r},0C${-r},${-r * 0.4} ${-r * 0.8},${-r} 0,${-r}Z`, color, { depth: 7 })}<ellipse cx="1" cy="2" rx="${r * 0.58}" ry="${r * 0.6}" fill="${inEar(coat)}" opacity=".85"/></g>`,
  );
const whiskers = (pen: Pen) => both(pen.stroke('M66,20L92,14M66,28L94,30M64,36L88,45', '#fffaf0', 2.6, 0.9));

const cat: Kind = {
  head: 'round',
  ears: pointed,
  // The root at 30, -18 lies within the body, which is painted later and hides it. The other tails
  // start in the same way, so a root must not move outside the body. The three short strokes
  // across the tip and side are the rings.
  tail: (pen, coat) =>
    pen.soft(
      'M30,-18C70,0 112,-14 112,-58C112,-84 92,-96 82,-86C74,-76 88,-70 86,-54C84,-30 60,-32 40,-44Z',
      coat.base,
      {
        depth: 9,
        inner: pen.stroke('M98,-92Q88,-84 78,-86M114,-66L90,-60M108,-36L88,-44', coat.mark, 11, 0.9),
      },
    ),
  // Three stripes on the forehead, and two on one cheek that `both` repeats on the other.
  marks: (pen, coat) =>
    pen.stroke('M0,-70V-40M-19,-68L-15,-44M19,-68L15,-44', coat.mark, 9, 0.85) +
    both(pen.stroke('M86,-4L64,0M86,14L68,12', coat.mark, 8, 0.8)),
  top: whiskers,
};

/**
 * Takes head, ears and whiskers from the cat; markings and tail are replaced below the spread,
 * which must stay first.
 */
const calico: Kind = {
  ...cat,
  // The two patches differ in shape and tone, so they are written out for each side instead of
  // being mirrored.
  marks: (pen, coat) =>
    `<path d="M-90,-70H-8C0,-40 -14,-22 -40,-18C-62,-16 -78,-2 -90,2Z" fill="${coat.mark}" ${pen.blur(1)}/><path d="M90,-70H20C22,-46 40,-30 58,-30C72,-28 80,-18 92,-14Z" fill="${deep(coat.mark, 0.55)}" ${pen.blur(1)}/>`,
  // Reuses the cat's tail with a copy of the coat: `mark` becomes the fur and a deeper tone of it
  // the rings. The pet's own coat stays as it was.
  tail: (pen, coat) => cat.tail(pen, { ...coat, base: coat.mark, mark: deep(coat.mark, 0.5) }),
};

const shiba: Kind = {
  head: 'fluffy',
  ears: pointed,
  tail: (pen, coat) =>
    pen.soft('M36,-36C64,-40 74,-60 66,-80C88,-104 122,-86 116,-52C110,-18 66,-4 36,-12Z', coat.base, {
      depth: 10,
      inner: `<path d="M70,-84C92,-76 100,-56 88,-34C108,-48 112,-70 96,-90Z" fill="${coat.second}" ${pen.blur(2)}/>`,
    }),
  // The pale lower face rises in two arcs that meet beside the nose, and `both` adds the two spots
  // above the eyes.
  marks: (pen, coat) =>
    `<path d="M-100,40C-80,0 -50,6 -22,14Q0,-2 22,14C50,6 80,0 100,40V70H-100Z" fill="${coat.second}" ${pen.blur(2)}/>` +
    both(`<ellipse cx="28" cy="-30" rx="9" ry="6" fill="${coat.second}"/>`),
  face: { nose: '#5a3040' },
};

const puppy: Kind = {
  head: 'round',
  // `ears` is required, so it returns nothing here; the hanging ears are in `top`.
  ears: () => '',
  tail: (pen, coat) =>
    pen.soft('M36,-30C66,-30 88,-54 96,-84C108,-92 118,-80 114,-66C104,-28 74,-6 38,-8Z', coat.base, { depth: 8 }),
  marks: (pen, coat) =>
    `<path d="M-14,-70C-22,-30 -24,10 -40,60H40C24,10 22,-30 14,-70Z" fill="${coat.second}" ${pen.blur(2)}/>`,
  // These ears fall from y -54 to about 42, past the eyes, so they have to be drawn after the
  // face. In `ears` the head would cover them.
  top: (pen, coat) =>
    both(
      pen.soft('M50,-54C82,-66 104,-40 106,-2C108,30 96,46 82,42C66,36 62,10 62,-14C62,-32 58,-44 50,-54Z', coat.mark, {
        depth: 9,
      }),
    ),
  face: { nose: '#5a3040', muzzle: '#fffaf2' },
};

const rabbit: Kind = {
  head: 'round',
  // One ear stands and one is folded, so `both` cannot be used. Both are drawn on the right, and
  // the standing one is then flipped to the left.
  ears: (pen, coat) => {
    const inner = `<path d="M30,-66C28,-110 34,-146 43,-150C54,-144 56,-104 50,-62Z" fill="${inEar(coat)}" opacity=".9"/>`;
    // Only the standing ear shows its inside, which goes in as inner art.
    const up = pen.soft('M18,-50C12,-110 24,-166 42,-170C64,-166 70,-108 60,-44Z', coat.base, { depth: 9, inner });
    // The upright stem comes first and the bent flap, in a lighter tone, over its upper end.
    const folded =
      pen.soft('M18,-50C12,-104 22,-138 40,-144C58,-142 66,-100 60,-44Z', coat.base, { depth: 9 }) +
      pen.soft(
        'M24,-128C34,-158 70,-152 88,-120C98,-98 92,-76 82,-76C68,-78 62,-104 46,-112Z',
        light(coat.base, 0.15),
        { depth: 8 },
      );
    // The flip is the inner group and acts first, so the turn of -4 applies to the ear already on
    // the left. The folded ear gets 6 the other way, and the two lean apart.
    return `<g transform="rotate(-4)"><g transform="scale(-1,1)">${up}</g></g><g transform="rotate(6)">${folded}</g>`;
  },
  tail: (pen, coat) => pen.soft('M44,-44C66,-62 92,-44 88,-22C86,0 56,4 42,-8Z', coat.second, { depth: 9 }),
  face: { muzzle: '#ffffff' },
};

const fox: Kind = {
  head: 'fluffy',
  // Passes `mark` as the tip colour, so the tips are painted whenever it differs from `base`.
  ears: (pen, coat) => pointed(pen, coat, coat.mark),
  // The inner path covers the end of the brush in `second`; its zigzag edge suggests tufts of fur.
  tail: (pen, coat) =>
    pen.soft(
      'M30,-14C78,10 150,-10 146,-78C144,-124 118,-150 94,-146C110,-120 96,-92 76,-76C56,-60 44,-44 30,-14Z',
      coat.base,
      {
        depth: 12,
        inner: `<path d="M90,-150C150,-150 156,-110 148,-88L132,-100L126,-82L112,-96L98,-88C108,-110 104,-130 90,-150Z" fill="${coat.second}"/>`,
      },
    ),
  // A wide pale band over cheeks and chin, with a peak in the middle that runs up towards the
  // nose.
  marks: (pen, coat) =>
    `<path d="M-104,20C-74,-2 -56,14 -34,22C-16,26 -8,12 0,4C8,12 16,26 34,22C56,14 74,-2 104,20V70H-104Z" fill="${coat.second}" ${pen.blur(1)}/>`,
  paws: 'mark',
  face: { nose: '#4a2636' },
};

const redPanda: Kind = {
  head: 'fluffy',
  // The copied coat sets `ear` to `mark`, which bypasses the pink mix in `inEar`: a pale ear with
  // a dark inside.
  ears: (pen, coat) => button(pen, { ...coat, ear: coat.mark }, coat.second, 58, 27),
  // Four thick strokes cross the tail as rings. They run beyond its sides so that no ring stops
  // short of the edge.
  tail: (pen, coat) =>
    pen.soft(
      'M30,-14C78,10 146,-10 142,-78C140,-116 112,-134 92,-124C104,-104 92,-84 74,-70C54,-56 44,-44 30,-14Z',
      coat.base,
      {
        depth: 12,
        inner: pen.stroke('M88,-112L140,-106M88,-80L146,-66M70,-62L124,-18M46,-38L82,6', coat.second, 13, 0.9),
      },
    ),
  // Pale brows and cheeks on each side, then a dark streak below the eye, laid over the cheek and
  // therefore last.
  marks: (pen, coat) =>
    both(
      `<path d="M22,-34C40,-44 56,-34 52,-22C40,-26 30,-24 22,-20ZM100,16C74,10 62,26 44,34C40,50 60,60 100,56Z" fill="${coat.second}" ${pen.blur(1)}/>`,
    ) + both(pen.stroke('M42,22Q50,36 44,50', coat.mark, 10, 0.6, 2)),
  paws: 'mark',
  face: { muzzle: '#fff6ea', nose: '#4a2636' },
};

const panda: Kind = {
  head: 'round',
  // Fur in `mark` and an inside only a little lighter, again through a copied coat.
  ears: (pen, coat) => button(pen, { ...coat, ear: light(coat.mark, 0.18) }, coat.mark, 60, 28),
  tail: () => '',
  // The patches sit at 36, 5, close to the default eyes at 34, 2. With radii of 25 and 29 they
  // leave a rim around an eye of 15.5 by 18.5, so moving the eyes means moving these.
  marks: (pen, coat) =>
    both(`<ellipse cx="36" cy="5" rx="25" ry="29" fill="${coat.mark}" transform="rotate(-24 36 5)" ${pen.blur(1)}/>`),
  // The stem is drawn upright through 0, 0 from y 34 to -52, with three leaves. `place` then tilts
  // the whole piece by -52 and shrinks it, so changes are easiest to make in the upright drawing.
  holds: pen =>
    place(
      -34,
      -44,
      pen.stroke('M0,34L0,-52', '#6fae5a', 9, 1) +
        pen.stroke('M0,6H0M0,-24H0', '#4f8a4a', 10, 1) +
        [
          'M2,-30C20,-54 42,-54 48,-48C38,-32 18,-26 2,-30Z',
          'M-2,-48C-18,-70 -40,-68 -46,-60C-34,-46 -16,-42 -2,-48Z',
          'M1,-62C8,-88 28,-94 34,-90C32,-72 16,-60 1,-62Z',
        ]
          .map(d => pen.soft(d, '#8fd07a', { depth: 4 }))
          .join(''),
      { turn: -52, scale: 0.92 },
    ),
  paws: 'mark',
  face: { nose: '#3b3145' },
};

const hamster: Kind = {
  head: 'pear',
  // Small ears set further in than usual, to suit the narrow top of the pear-shaped head.
  ears: (pen, coat) => button(pen, coat, coat.base, 50, 20),
  tail: () => '',
  // Pale cheeks on both sides with a peak between the eyes.
  marks: (pen, coat) =>
    `<path d="M-100,14C-60,-10 -22,20 0,-20C22,20 60,-10 100,14V80H-100Z" fill="${coat.second}" ${pen.blur(2)}/>`,
  // A seed with two light stripes at 0, -60, in front of the chest where the bent arms meet over
  // it.
  holds: pen =>
    place(
      0,
      -60,
      pen.soft('M0,-34C16,-20 20,2 0,16C-20,2 -16,-20 0,-34Z', '#6a5666', {
        depth: 5,
        inner: pen.stroke('M-6,-22Q-12,-4 -3,12M6,-22Q12,-4 3,12', '#fff6e0', 3.4, 0.95),
      }),
    ),
  face: { apart: 32, eyeY: -4, size: 0.92 },
};

const fawn: Kind = {
  head: 'long',
  // These ears point sideways, from x 54 out to 124, and the inside is a separate path laid on
  // top.
  ears: (pen, coat) =>
    both(
      pen.soft('M54,-36C84,-66 118,-62 124,-50C116,-20 88,-6 62,-10Z', coat.base, { depth: 8 }) +
        `<path d="M68,-32C88,-50 108,-50 112,-46C104,-28 86,-20 70,-20Z" fill="${inEar(coat)}"/>`,
    ),
  tail: (pen, coat) => pen.soft('M42,-40C58,-62 78,-56 78,-40C78,-20 58,-10 42,-14Z', coat.second, { depth: 7 }),
  // The first path is the blaze, narrow on the forehead and wide at the nose; the dots are doubled
  // by `both`.
  marks: (pen, coat) =>
    `<path d="M-9,-70C-12,-30 -10,-10 -26,20C-30,44 30,44 26,20C10,-10 12,-30 9,-70Z" fill="${coat.second}" ${pen.blur(2)}/>` +
    both(pen.dot(34, -42, 5, coat.second) + pen.dot(50, -30, 4, coat.second)),
  // Each antler is stroked twice, 10 wide in brown and 4 wide in a lighter tone, which makes it
  // look round. The blossoms are listed one by one for an uneven look: two on the left and three
  // on the right, with those at -34, -128 and 34, -130 on the antler tips.
  top: pen =>
    both(
      pen.stroke('M24,-60C26,-88 38,-104 34,-128M31,-92Q50,-98 58,-116', '#a5684a', 10, 1) +
        pen.stroke('M24,-62C26,-88 37,-104 33,-126', '#d9a070', 4, 1),
    ) +
    [
      [-34, -128, 0.8, '#ffb0c8'],
      [58, -116, 0.85, '#ffb0c8'],
      [33, -100, 0.65, '#fff0f4'],
      [-56, -116, 0.65, '#fff0f4'],
      [34, -130, 0.9, '#ff8fb0'],
    ]
      .map(([x, y, s, c]) => blossom(pen, x as number, y as number, s as number, c as string))
      .join(''),
  // Three spots down the flank, mirrored, in the same colour as those on the forehead.
  belly: (pen, coat) =>
    both(
      [
        [44, -70],
        [50, -48],
        [38, -88],
      ]
        .map(([x, y]) => pen.dot(x!, y!, 4.4, coat.second))
        .join(''),
    ),
  face: { nose: '#6a3a44' },
};

const dragon: Kind = {
  head: 'pear',
  ears: (pen, coat) =>
    both(pen.soft('M64,-24C92,-40 112,-30 118,-22L104,-12L114,2L94,4C80,6 70,0 66,-6Z', coat.mark, { depth: 6 })),
  // Holds the wings as well, since this is the slot behind the body. The wings come first, then
  // the tail, and last the heart, whose centre at 111, -48 sits on the tail's end between x 104
  // and 118.
  tail: (pen, coat) =>
    both(
      pen.soft(
        'M40,-82C66,-140 118,-150 142,-134C130,-122 134,-108 126,-98C114,-102 108,-90 102,-80C90,-86 78,-74 70,-62Z',
        coat.mark,
        {
          depth: 8,
          inner: pen.stroke('M48,-80Q90,-112 136,-132M48,-78Q86,-96 122,-98', light(coat.mark, 0.5), 3, 0.7),
        },
      ),
    ) +
    pen.soft('M30,-12C70,8 118,2 118,-36L104,-38C102,-20 74,-24 44,-40Z', coat.base, { depth: 9 }) +
    place(
      111,
      -48,
      pen.soft('M0,18C-22,4 -26,-10 -14,-18C-6,-22 0,-14 0,-10C0,-14 6,-22 14,-18C26,-10 22,4 0,18Z', coat.mark, {
        depth: 5,
      }),
    ),
  // A pale snout that widens towards the chin, and three scales on the forehead with the largest
  // in the middle.
  marks: (pen, coat) =>
    `<path d="M-60,62C-50,16 -20,14 0,14C20,14 50,16 60,62Z" fill="${coat.second}" ${pen.blur(2)}/>` +
    pen.dot(-20, -44, 4, coat.mark) +
    pen.dot(0, -50, 5, coat.mark) +
    pen.dot(20, -44, 4, coat.mark),
  // The horns belong in `top` so that the head does not cover their lower ends at y -50.
  top: pen =>
    both(
      pen.soft('M26,-56C24,-82 34,-98 50,-104C50,-88 56,-70 46,-50Z', '#ffe0a0', {
        depth: 6,
        inner: pen.stroke('M28,-70L50,-64M31,-82L50,-78', '#e0a458', 3, 0.7),
      }),
    ),
  // Four lines across the belly, 44, 56, 60 and 52 long, which follow its curve.
  belly: pen => pen.stroke('M-22,-74H22M-28,-56H28M-30,-38H30M-26,-20H26', '#e0a458', 3, 0.45),
  face: { nose: '#a8566a', mouthY: 32 },
};

const alpaca: Kind = {
  head: 'long',
  ears: (pen, coat) =>
    both(
      pen.soft('M30,-46C30,-80 44,-98 56,-100C66,-84 66,-56 56,-36Z', coat.base, { depth: 7 }) +
        `<path d="M41,-56C42,-76 50,-86 55,-86C59,-74 58,-58 52,-46Z" fill="${inEar(coat)}"/>`,
    ),
  tail: (pen, coat) => pen.soft('M44,-46C66,-60 86,-44 82,-24C78,-6 56,-4 42,-10Z', coat.base, { depth: 9 }),
  // The pale ellipse reaches from y -10 to 58 and serves as a muzzle, so `face` sets none.
  marks: (pen, coat) => `<ellipse cy="24" rx="44" ry="34" fill="${coat.second}" ${pen.blur(1)}/>`,
  // Seven puffs of wool, each x, y and radius. A radius of 24 gives the curve M0,-24C31.2,-24
  // 31.2,24 0,24 and its mirror. Being in `top`, they cover the roots of the ears, and the later
  // puffs overlap the earlier ones.
  top: (pen, coat) =>
    [
      [-38, -52, 24],
      [38, -52, 24],
      [-16, -70, 27],
      [18, -70, 26],
      [0, -46, 25],
      [-52, -28, 17],
      [52, -28, 17],
    ]
      .map(
        ([x, y, r]) =>
          `<g transform="translate(${x},${y})">${pen.soft(`M0,${-r!}C${r! * 1.3},${-r!} ${r! * 1.3},${r!} 0,${r!}C${-r! * 1.3},${r!} ${-r! * 1.3},${-r!} 0,${-r!}Z`, coat.base, { depth: 7, dark: 0.3 })}</g>`,
      )
      .join(''),
  // Faint curls of wool: each is a half circle 24 wide that hangs down from its two ends. The pair
  // -34, -84 runs from -46 to -22.
  belly: (pen, coat) =>
    [
      [-34, -84],
      [34, -84],
      [-44, -58],
      [44, -58],
      [0, -92],
      [-16, -66],
      [18, -64],
    ]
      .map(([x, y]) => pen.stroke(`M${x! - 12},${y}a12,12 0 0 0 24,0`, deep(coat.base, 0.3), 3, 0.3))
      .join(''),
  face: { nose: '#8a5a5a', eyeY: 4, size: 0.86 },
};

const otter: Kind = {
  head: 'pear',
  // The smallest ears here, radius 15, set far out at 62.
  ears: (pen, coat) => button(pen, coat, coat.base, 62, 15),
  tail: (pen, coat) => pen.soft('M34,-22C74,-16 108,-30 130,-10C118,6 70,12 34,0Z', coat.base, { depth: 8 }),
  marks: (pen, coat) =>
    `<path d="M-100,30C-70,-2 -36,12 0,6C36,12 70,-2 100,30V80H-100Z" fill="${coat.second}" ${pen.blur(2)}/>`,
  top: whiskers,
  // A scallop shell whose five ribs all spread from the point 0, 16 at its lower end.
  holds: pen =>
    place(
      0,
      -56,
      pen.soft('M0,18C-26,12 -34,-10 -28,-20C-20,-30 20,-30 28,-20C34,-10 26,12 0,18Z', '#ffb49a', {
        depth: 6,
        inner: pen.stroke('M0,16V-26M0,16L-15,-24M0,16L15,-24M0,16L-26,-14M0,16L26,-14', '#fff3e0', 3, 0.8),
      }),
    ),
  face: { nose: '#4a2f3a', size: 0.92 },
};

/**
 * Starts from the fawn and keeps its ears and nose colour. Tail, markings, `top` and belly are all
 * replaced, so neither antlers nor blossoms carry over.
 */
const qilin: Kind = {
  ...fawn,
  head: 'long',
  // Gives its own gradient as `fill`, running from gold into deeper tones of `mark`.
  tail: (pen, coat) =>
    pen.soft(
      'M30,-14C70,6 96,-12 100,-44C88,-60 96,-84 116,-98C112,-82 128,-80 134,-94C146,-66 134,-20 104,-4C76,10 46,6 30,-14Z',
      coat.mark,
      { fill: pen.gradient(['#ffe08a', coat.mark, deep(coat.mark, 0.2)]), depth: 9 },
    ),
  // The same blaze as the fawn's, with mirrored scales beside it: half circles 14 wide, each
  // starting 7 left of its x.
  marks: (pen, coat) =>
    `<path d="M-9,-70C-12,-30 -10,-10 -26,20C-30,44 30,44 26,20C10,-10 12,-30 9,-70Z" fill="${coat.second}" ${pen.blur(2)}/>` +
    both(
      [
        [46, -40],
        [58, -26],
        [62, -8],
        [34, -52],
      ]
        .map(([x, y]) => pen.stroke(`M${x! - 7},${y}a7,7 0 0 0 14,0`, coat.mark, 3, 0.8))
        .join(''),
    ),
  // Four tufts of mane fan out from -24 to 26 degrees. The horns follow and overlap the mane, and
  // the small diamond on the forehead comes last, over everything else.
  top: (pen, coat) =>
    [
      [-30, -62, -24],
      [-10, -72, -8],
      [12, -72, 10],
      [32, -62, 26],
    ]
      .map(([x, y, turn]) =>
        place(
          x!,
          y!,
          pen.soft('M-12,8C-18,-14 -2,-20 -4,-40C14,-30 20,-6 12,8Z', coat.mark, {
            fill: pen.gradient(['#ffe9a0', coat.mark]),
            depth: 5,
          }),
          { turn },
        ),
      )
      .join('') +
    both(pen.soft('M36,-50C44,-84 62,-92 60,-118C80,-100 76,-64 54,-42Z', '#ffd98a', { depth: 6 })) +
    place(0, -32, pen.soft('M0,-12L8,0L0,12L-8,0Z', '#ff8fa6', { depth: 3 })),
  // Continues the scales of the head down the flanks with the same 14 wide arcs.
  belly: (pen, coat) =>
    both(
      [
        [42, -76],
        [48, -58],
        [46, -40],
      ]
        .map(([x, y]) => pen.stroke(`M${x! - 7},${y}a7,7 0 0 0 14,0`, coat.mark, 3, 0.8))
        .join(''),
    ),
};

/**
 * The keys are the species names that `PetLook` accepts, and `drawPet` tests a name against this
 * object. A new kind becomes available once it is listed here, provided no bird has the same name.
 */
export const KINDS = {
  cat,
  calico,
  shiba,
  puppy,
  rabbit,
  fox,
  redPanda,
  panda,
  hamster,
  fawn,
  dragon,
  alpaca,
  otter,
  qilin,
};
