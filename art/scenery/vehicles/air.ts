/*
 * Draws the floating vehicles as strings of SVG markup from a pen and a livery of three colours.
 * The array in a drawer is its painting order: what comes later covers what came before, so moving
 * an entry changes what is hidden. Coordinates are centred on x 0, and since y grows downwards in
 * SVG, height above the ground is negative. vehicle.ts spreads the exports here into its table of
 * kinds, so an export is a kind by its name, and helpers have to stay inside the functions.
 */
import { deep, light } from '../../people/colors.ts';
import { blossom, both, bow, gem, place, star } from '../../people/ornaments.ts';
import { cloud, type DrawVehicle, GOLD, garland, lantern, pane } from './parts.ts';

// What floats.

export const balloon: DrawVehicle = (pen, { base, second, accent }) => {
  // Mirrored around x 0: widest at 118 on either side at y -216, then narrowing to 34 at the neck.
  // The stripes and the band are a little larger than this outline and would show past it if inner
  // were not cut to it.
  const ball =
    'M0,-330C74,-330 118,-276 118,-216C118,-164 62,-122 34,-96H-34C-62,-122 -118,-164 -118,-216C-118,-276 -74,-330 0,-330Z';
  // Both edges start at the top in 0, -332, bulge by the factors 1.5 and 1.9 and close in to 0.52
  // at the neck, which makes flat strips look round. With x -14 and w 28 the control points lie at
  // -26.6 and 26.6 and the lower end runs from -7.28 to 7.28. The stripes at -58 and 32 mirror
  // each other because 32 + 26 is 58.
  const stripe = (x: number, w: number, color: string) =>
    `<path d="M0,-332C${x * 1.5},-320 ${x * 1.9},-200 ${x * 0.52},-94H${(x + w) * 0.52}C${(x + w) * 1.9},-200 ${(x + w) * 1.5},-320 0,-332Z" fill="${color}"/>`;
  // The ropes come first so that the collar hides their upper ends and the basket's rim the lower
  // ones. The cosine lets the row of stars sag with the band: y is -183 in the middle and about
  // -191 at x 84.
  return [
    pen.stroke('M-34,-98L-32,-54M34,-98L32,-54M-12,-98L-12,-54M12,-98L12,-54', '#a8704a', 4, 1),
    pen.soft(ball, base, {
      depth: 18,
      inner:
        stripe(-58, 26, second) +
        stripe(-14, 28, second) +
        stripe(32, 26, second) +
        `<path d="M-130,-222Q0,-186 130,-222V-200Q0,-162 -130,-200Z" fill="${accent}"/>` +
        [-84, -42, 0, 42, 84].map(x => star(x, -196 + 13 * Math.cos(x / 70), 1.05, '#fff6d0')).join(''),
    }),
    pen.soft('M-38,-104H38L33,-88H-33Z', accent, { depth: 4 }),
    pen.soft('M-46,-58H46L38,-4Q0,6 -38,-4Z', '#e0a060', {
      depth: 8,
      inner: pen.stroke('M-46,-42H46M-44,-26H44M-40,-12H40M-24,-58L-20,0M0,-58V2M24,-58L20,0', '#a8683a', 3.4, 0.55),
    }) + pen.soft('M-52,-66H52V-52H-52Z', '#f3c88a', { depth: 4 }),
    garland(
      pen,
      [
        [-40, -56, 0.8],
        [-20, -50, 0.95],
        [0, -48, 1.1],
        [20, -50, 0.95],
        [40, -56, 0.8],
      ],
      accent,
    ),
    both(place(50, -30, pen.soft('M-9,-12C-12,0 -10,14 0,16C10,14 12,0 9,-12Z', '#d9b48a', { depth: 4 }))),
  ].join('');
};

/**
 * The gold rail repeats the upper edge of the hull point by point, so a change to one path needs
 * the same change in the other. One cloud is painted before the boat and two after it, which puts
 * the boat between them. Blossoms alternate by index, so their colours are not mirrored: accent
 * falls on -74 and 26.
 */
export const cloudBoat: DrawVehicle = (pen, { base, second, accent }) =>
  [
    cloud(pen, 100, -10, 0.76, '#f6ecff'),
    pen.stroke('M4,-90V-300', '#b8743f', 10, 1),
    pen.soft('M10,-292C70,-280 112,-214 104,-124Q56,-108 10,-118Z', second, {
      depth: 12,
      inner:
        pen.stroke(
          'M12,-248Q64,-242 88,-226M12,-204Q70,-196 104,-182M12,-160Q66,-152 106,-146',
          deep(second, 0.3),
          4,
          0.4,
        ) + gem(50, -186, 2.6, accent),
    }),
    pen.soft('M-6,-272C-52,-244 -84,-190 -86,-128Q-46,-112 -6,-120Z', light(base, 0.35), {
      depth: 10,
      inner: pen.stroke('M-8,-226Q-44,-216 -62,-204M-8,-180Q-52,-170 -80,-164', deep(base, 0.3), 4, 0.35),
    }),
    pen.soft('M4,-302C30,-314 48,-300 64,-306C54,-290 40,-284 4,-286Z', accent, { depth: 4 }),
    pen.soft(
      'M-184,-118C-160,-108 -150,-92 -110,-90H112C144,-92 156,-110 178,-128C182,-70 138,-22 92,-18H-84C-138,-22 -180,-66 -184,-118Z',
      base,
      {
        depth: 13,
        inner:
          pen.stroke('M-160,-70Q0,-50 158,-74', GOLD, 6, 1) +
          pen.stroke('M-130,-44Q0,-30 128,-46', deep(base, 0.4), 4, 0.4),
      },
    ),
    pen.stroke('M-184,-118C-160,-108 -150,-92 -110,-90H112C144,-92 156,-110 178,-128', GOLD, 8, 1),
    pen.stroke('M-184,-118C-206,-134 -196,-158 -178,-152C-168,-148 -172,-136 -180,-138', GOLD, 8, 1) +
      lantern(pen, -150, -152, '#f4593f', 0.9) +
      pen.stroke('M-170,-154L-150,-160', GOLD, 5, 1),
    [-74, -26, 26, 74]
      .map((x, i) => blossom(pen, x, -60 + Math.abs(x) * 0.02, 0.9, i % 2 ? '#fff4f8' : accent))
      .join(''),
    cloud(pen, -70, 0, 0.98) +
      cloud(pen, 66, 6, 0.82) +
      star(-140, -220, 1, '#ffe08a') +
      star(140, -236, 0.8, '#ffe08a'),
  ].join('');

/**
 * The tail comes before the body so that its root disappears behind it, and the rim of the gondola
 * comes after the ropes to cover their lower ends. A porthole is a single arc that ends 0.1 beside
 * its start, because SVG draws nothing for an arc whose ends coincide. It hangs below its starting
 * point, from y -32 to about -14.
 */
export const whaleShip: DrawVehicle = (pen, { base, second, accent }) =>
  [
    pen.stroke('M-60,-86L-48,-46M60,-92L48,-46M-10,-84L-10,-46M26,-84L20,-46', '#b88a5c', 4, 1),
    pen.soft(
      'M122,-196C146,-216 150,-250 138,-280C164,-284 184,-264 184,-240C204,-244 216,-226 210,-206C190,-200 170,-190 150,-168Z',
      base,
      { depth: 9 },
    ),
    pen.soft(
      'M-176,-176C-176,-246 -104,-280 -30,-276C60,-272 116,-222 156,-186C148,-136 80,-84 -30,-82C-118,-82 -176,-112 -176,-176Z',
      base,
      {
        depth: 16,
        inner:
          `<path d="M-190,-168C-130,-130 -20,-150 60,-120C40,-60 -190,-50 -190,-168Z" fill="${second}"/>` +
          pen.stroke('M-150,-134Q-70,-108 20,-120M-138,-116Q-70,-94 -4,-100', deep(second, 0.25), 4, 0.45) +
          pen.stroke('M-120,-246Q-60,-268 10,-258', '#fff', 9, 0.55, 2) +
          [
            [40, -220],
            [66, -202],
            [16, -236],
            [92, -186],
          ]
            .map(([x, y]) => star(x!, y!, 0.8, light(base, 0.65)))
            .join(''),
      },
    ),
    pen.soft('M-20,-132C10,-128 30,-102 24,-78C0,-78 -26,-96 -36,-118Z', deep(base, 0.1), { depth: 7 }),
    `<ellipse cx="-116" cy="-176" rx="14" ry="17" fill="#4a2636"/><ellipse cx="-120" cy="-183" rx="5.6" ry="6.6" fill="#fff"/><circle cx="-111" cy="-169" r="2.8" fill="#fff"/><ellipse cx="-94" cy="-150" rx="14" ry="8" fill="#ff8fa0" opacity=".6" ${pen.blur(2)}/>` +
      pen.stroke('M-156,-152Q-146,-140 -132,-144', '#4a2636', 4, 1),
    pen.soft('M-78,-50H78L62,-4Q0,6 -62,-4Z', '#dfa064', { depth: 9, inner: pen.stroke('M-72,-28H72', GOLD, 5, 1) }) +
      [-40, 0, 40].map(x => pane(pen, `M${x},-32a9,9 0 1 1 -0.1,0Z`, true)).join('') +
      pen.soft('M-86,-58H86V-46H-86Z', '#f5cf94', { depth: 4 }),
    bow(pen, -26, -276, 1.05, accent) +
      pen.stroke('M-70,-286q-6,-20 -22,-18M-70,-286q2,-24 18,-24M-70,-286v-12', '#9be0f5', 7, 1),
    lantern(pen, -92, -50, accent, 0.8) + lantern(pen, 92, -50, accent, 0.8),
  ].join('');

/**
 * The water ellipses have no cx, which SVG takes as 0. The seat is painted before the body, whose
 * upper edge then hides its foot. The crown has its own origin through place, so it moves by
 * changing -112 and -254 alone. Here second only tints the feather lines, darkened.
 */
export const swan: DrawVehicle = (pen, { base, second, accent }) =>
  [
    `<ellipse cy="-6" rx="178" ry="20" fill="#8fdcf4"/><ellipse cy="-9" rx="150" ry="12" fill="#c9f2fb"/>`,
    pen.soft('M96,-84C130,-116 164,-114 180,-140C186,-90 156,-40 108,-30Z', base, {
      depth: 10,
      inner: pen.stroke('M120,-70Q150,-84 170,-112M116,-50Q146,-62 166,-86', deep(second, 0.2), 4, 0.4),
    }),
    pen.soft('M-30,-86C-26,-140 60,-150 84,-86Z', accent, { depth: 9 }) +
      pen.soft('M-24,-92H80V-70H-24Z', light(accent, 0.4), { depth: 6 }),
    pen.soft('M-132,-82C-90,-96 60,-90 126,-94C140,-50 108,-12 60,-10H-66C-118,-12 -142,-46 -132,-82Z', base, {
      depth: 14,
    }),
    pen.soft(
      'M-90,-62C-50,-84 20,-88 102,-76C96,-48 72,-34 50,-34C50,-24 20,-18 8,-26C-4,-16 -40,-18 -46,-30C-72,-28 -92,-42 -90,-62Z',
      light(base, 0.3),
      { depth: 9, inner: pen.stroke('M-60,-48Q0,-66 84,-64M-30,-34Q10,-50 54,-46', deep(second, 0.2), 4, 0.45) },
    ),
    pen.soft(
      'M-104,-44C-152,-66 -146,-128 -118,-164C-100,-188 -106,-214 -126,-212C-138,-210 -140,-198 -146,-190L-172,-184C-180,-224 -150,-250 -120,-248C-78,-244 -66,-196 -82,-162C-102,-122 -104,-96 -76,-74Z',
      base,
      { depth: 11 },
    ),
    pen.soft('M-148,-208C-164,-210 -186,-194 -192,-180C-176,-178 -156,-180 -146,-188Z', '#ffa63c', { depth: 5 }) +
      `<ellipse cx="-128" cy="-222" rx="8" ry="9.6" fill="#4a2636"/><circle cx="-130.4" cy="-226" r="3.3" fill="#fff"/><ellipse cx="-114" cy="-206" rx="9" ry="5.6" fill="#ff8fa0" opacity=".6" ${pen.blur(1)}/>`,
    place(
      -112,
      -254,
      pen.soft('M-22,8L-28,-18L-12,-6L0,-26L12,-6L28,-18L22,8Q0,14 -22,8Z', GOLD, { depth: 5 }) +
        gem(0, 0, 0.9, accent),
    ),
    garland(
      pen,
      [
        [-96, -104, 0.95],
        [-84, -88, 1.15],
        [-66, -76, 0.95],
      ],
      accent,
    ),
    pen.stroke('M34,-140V-226', '#c98a52', 5, 1) +
      pen.soft('M-42,-196C-30,-244 98,-244 110,-196L84,-206L60,-194L34,-206L8,-194L-16,-206Z', accent, {
        depth: 8,
        inner: `<path d="M14,-240L-10,-190H30ZM54,-240L78,-190H118Z" fill="#fffaf0" opacity=".85"/>`,
      }),
  ].join('');

/**
 * The blurred halo has to come first to lie behind the moon. A hanging star sits 8 below the end
 * of its thread: from y -316 with length 92 that gives -216. Those rows mix numbers and strings,
 * so the casts are there for the compiler and change nothing at run time.
 */
export const moonSwing: DrawVehicle = (pen, { base, second, accent }) =>
  [
    `<circle cx="10" cy="-160" r="150" fill="${light(base, 0.5)}" opacity=".5" ${pen.blur(12)}/>`,
    pen.soft(
      'M40,-318C-92,-330 -170,-236 -150,-130C-134,-42 -40,2 46,-18C106,-32 148,-76 158,-128C120,-86 44,-76 -8,-114C-74,-164 -54,-272 40,-318Z',
      base,
      {
        fill: pen.gradient(['#fff9d8', base, deep(base, 0.1)]),
        depth: 18,
        inner: [
          [-104, -150, 15],
          [-76, -82, 20],
          [-10, -54, 12],
          [56, -52, 15],
          [-94, -220, 10],
        ]
          .map(([x, y, r]) => pen.dot(x!, y!, r!, deep(base, 0.12), 0.35))
          .join(''),
      },
    ),
    pen.soft('M-38,-108C-30,-150 78,-150 92,-108C80,-84 -20,-84 -38,-108Z', accent, { depth: 10 }) +
      pen.soft('M-24,-114C-10,-134 62,-134 78,-114C64,-102 -10,-102 -24,-114Z', light(accent, 0.4), { depth: 6 }),
    [
      [40, -316, 92, accent],
      [2, -290, 64, second],
      [-30, -252, 52, accent],
    ]
      .map(
        ([x, y, long, color]) =>
          pen.stroke(`M${x},${y}v${long}`, '#fff0b0', 2.6, 0.9) +
          star(x as number, (y as number) + (long as number) + 8, 1.55, color as string),
      )
      .join(''),
    star(112, -236, 1.3, second),
    garland(
      pen,
      [
        [-148, -152, 0.9],
        [-144, -124, 1.2],
        [-130, -96, 1],
        [140, -108, 0.9],
        [120, -88, 1.1],
      ],
      accent,
    ),
    cloud(pen, -84, 2, 0.72) +
      cloud(pen, 74, 6, 0.84) +
      star(-150, -280, 1.1, '#ffe08a') +
      star(160, -190, 0.8, '#ffe08a'),
  ].join('');
