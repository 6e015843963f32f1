/*
 * Draws the vehicles that roll or are carried, as strings of SVG markup from a pen and a livery of
 * three colours. Entries are joined in painting order, so parts that should vanish behind others,
 * such as poles, ropes or the far ends of tubes, have to stand earlier in the array. Wheels take
 * an x and a radius and stand on y 0, which ties the height of frames, mudguards and rods to the
 * radius. As in air.ts, an export becomes a kind of vehicle through the table in vehicle.ts, so
 * local helpers are not exported.
 */
import { deep, light } from '../../people/colors.ts';
import { blossom, both, bow, place, star } from '../../people/ornaments.ts';
import { type DrawVehicle, GOLD, garland, lamp, lantern, pane, TYRE, wheel } from './parts.ts';

// What rolls or is carried.

export const bicycle: DrawVehicle = (pen, { base, second, accent }) => {
  // Three strokes on one path, from wide to narrow: a dark edge, the colour and a thin shine. At
  // width 11 they are 13, 11 and 3.08 wide, so the edge shows by 1 on either side. In another
  // order the widest would cover the rest.
  const tube = (path: string, width = 11) =>
    pen.stroke(path, deep(base, 0.25), width + 2, 1) +
    pen.stroke(path, base, width, 1) +
    pen.stroke(path, light(base, 0.6), width * 0.28, 0.8);
  // Kept apart from the list because it is painted after the flowers: their centres lie above the
  // rim at y -168, and what reaches below it disappears in the basket.
  const basket = pen.soft('M-148,-168H-76L-84,-112Q-112,-104 -138,-112Z', '#e8b06c', {
    depth: 6,
    inner: pen.stroke(
      'M-146,-152H-78M-143,-136H-80M-140,-122H-82M-130,-168L-126,-108M-112,-168V-106M-94,-168L-98,-108',
      '#b87a44',
      3,
      0.6,
    ),
  });
  // The frame ends at y -58 because the wheels have a radius of 58; change one and the hubs no
  // longer meet the tubes. The tubes run together at 14, -60, where the gold disc is painted later
  // to cover their ends. Flower colours repeat after three, so the fourth has the colour of the
  // first.
  return [
    wheel(pen, -98, 58, '#fff0dc', { spokes: 14 }),
    wheel(pen, 96, 58, '#fff0dc', { spokes: 14 }),
    pen.stroke('M28,-62L96,-58M96,-58L62,-136', deep(base, 0.2), 8, 1),
    tube('M-98,-58L-68,-168'),
    tube('M-72,-146Q-30,-70 14,-60'),
    tube('M-66,-118Q-24,-52 14,-60', 8),
    tube('M14,-60L52,-154'),
    tube('M14,-60L96,-58', 8),
    pen.soft('M18,-168C36,-178 84,-176 92,-164C86,-150 42,-150 18,-160Z', accent, { depth: 6 }),
    pen.soft('M64,-124H146V-114H64Z', second, { depth: 3 }) +
      pen.soft('M78,-164H134V-124H78Z', '#ffd98a', { depth: 6 }) +
      pen.stroke('M106,-164V-124', accent, 7, 1) +
      bow(pen, 106, -166, 0.6, accent),
    pen.stroke('M-68,-166L-62,-190Q-36,-200 -22,-184', deep(base, 0.3), 7, 1) +
      pen.stroke('M-40,-194Q-30,-194 -22,-184', accent, 11, 1),
    [
      [-138, -176, 1.1],
      [-114, -188, 1.4],
      [-90, -176, 1.15],
      [-126, -196, 0.9],
      [-102, -202, 0.95],
    ]
      .map(([x, y, s], i) => blossom(pen, x!, y!, s!, ['#ff8fb0', '#ffd45e', '#c9a5f5'][i % 3]!))
      .join(''),
    basket,
    `<circle cx="14" cy="-60" r="15" fill="${GOLD}"/><circle cx="14" cy="-60" r="8" fill="${deep(base, 0.3)}"/>` +
      pen.stroke('M14,-60L30,-28M20,-27H42', TYRE, 6, 1),
  ].join('');
};

/**
 * The wheels come first so that the bodywork lies over their tops. It drives to the left: shield,
 * handlebar and lamp are there, the luggage on the right. The mirror is a gold disc of radius 13
 * under a pale one of 9, which leaves a rim of 4.
 */
export const scooter: DrawVehicle = (pen, { base, second, accent }) =>
  [
    wheel(pen, -104, 34, base) + wheel(pen, 98, 34, base),
    pen.soft('M-74,-30H40L30,-52H-66Z', second, { depth: 5 }),
    pen.soft(
      'M10,-34C14,-92 54,-124 104,-116C150,-108 160,-66 146,-36C130,-26 126,-44 98,-72C70,-46 66,-28 40,-26Z',
      base,
      {
        depth: 12,
        inner:
          pen.stroke('M40,-96Q80,-112 120,-98', '#fff', 6, 0.6, 1) +
          pen.stroke('M44,-66H84M46,-56H76', deep(base, 0.35), 4, 0.4),
      },
    ),
    pen.soft(
      'M-62,-38C-84,-70 -88,-120 -78,-172L-100,-172C-118,-124 -120,-86 -138,-66C-146,-52 -136,-42 -124,-54C-110,-72 -92,-72 -84,-48C-80,-36 -70,-32 -62,-38Z',
      base,
      { depth: 9, inner: pen.stroke('M-102,-156Q-116,-110 -118,-82', '#fff', 5, 0.6, 1) },
    ),
    pen.soft('M14,-124C30,-142 100,-144 128,-128C132,-116 122,-110 110,-112C80,-116 40,-114 22,-112Z', accent, {
      depth: 7,
    }),
    pen.stroke('M-88,-176Q-70,-192 -50,-184', deep(base, 0.4), 9, 1) + pen.stroke('M-62,-188L-48,-184', accent, 12, 1),
    pen.soft('M-108,-196C-108,-212 -74,-212 -72,-194C-70,-176 -106,-176 -108,-196Z', base, { depth: 6 }) +
      lamp(pen, -106, -192, 9),
    pen.stroke('M-86,-208Q-98,-226 -90,-238', '#8a7aa0', 4, 1) +
      `<circle cx="-88" cy="-242" r="13" fill="${GOLD}"/><circle cx="-88" cy="-242" r="9" fill="#c9efff"/>`,
    pen.soft('M112,-176H168V-126H112Z', '#d99a62', {
      depth: 7,
      inner: pen.stroke('M126,-176V-126M154,-176V-126', '#8a5236', 6, 0.8),
    }) + pen.soft('M130,-186H150V-174H130Z', '#8a5236', { depth: 3 }),
  ].join('');

export const sedanChair: DrawVehicle = (pen, { base, second, accent }) => {
  // The middle of the hem falls to y -184, below the cabin's upper edge at -190, so the roof
  // covers the joint when it is painted after the cabin.
  const roof =
    'M-122,-210C-90,-214 -60,-244 0,-272C60,-244 90,-214 122,-210C116,-190 60,-184 0,-184C-60,-184 -116,-190 -122,-210Z';
  // Drawn as the left half and flipped around x 0 when side is -1, so -62 becomes 62 and both
  // halves meet in the middle. At the foot the cloth is gathered to the outer 8 units, which
  // leaves the seat in view.
  const curtain = (side: number) =>
    `<g transform="scale(${side},1)">${pen.soft('M-62,-166H0C-2,-120 -24,-84 -54,-62H-62Z', light(base, 0.12), { depth: 6, inner: pen.stroke('M-48,-166Q-44,-110 -58,-70M-30,-166Q-28,-120 -46,-78M-14,-166Q-14,-132 -30,-94', deep(base, 0.4), 3, 0.4) })}</g>`;
  // The carrying poles are one long bar whose middle the cabin hides. The gold frame uses the same
  // rectangle as the dark opening and follows the curtains, to cover their outer edges. The fringe
  // has nine threads from x -88 to 88 in steps of 22; the sine takes them from y -188 at the ends
  // to -183 in the middle, along the hem. Even indexes are gold, so both ends match.
  return [
    pen.soft('M-196,-92H196V-80H-196Z', '#b8743f', { depth: 5 }) +
      both(pen.soft('M180,-97H200V-75H180Z', GOLD, { depth: 3 })),
    both(pen.soft('M66,-24H82V0H66Z', '#8a4a3c', { depth: 4 })),
    pen.soft('M-86,-190H86V-24Q0,-16 -86,-24Z', base, { depth: 12 }),
    pen.soft('M-64,-168H64V-58H-64Z', '#7a3048', { depth: 7, dark: 0.7 }) +
      pen.soft('M-40,-96Q0,-120 40,-96V-58H-40Z', accent, { depth: 7 }),
    curtain(1) + curtain(-1),
    pen.stroke('M-64,-168H64V-58H-64Z', GOLD, 6, 1),
    pen.stroke('M-74,-40H74', GOLD, 4, 1) + [-48, 0, 48].map(x => blossom(pen, x, -40, 0.72, second)).join(''),
    both(pen.soft('M80,-190H94V-20H80Z', deep(base, 0.2), { depth: 4 })),
    pen.soft(roof, base, {
      depth: 12,
      inner: pen.stroke(
        'M0,-270V-184M0,-270Q-34,-226 -44,-186M0,-270Q34,-226 44,-186M0,-270Q-70,-226 -86,-190M0,-270Q70,-226 86,-190',
        deep(base, 0.4),
        4,
        0.4,
      ),
    }),
    pen.stroke('M-122,-208Q0,-170 122,-208', GOLD, 8, 1),
    Array.from({ length: 9 }, (_, i) =>
      pen.stroke(`M${-88 + i * 22},${-188 + Math.sin((i / 8) * 3.14) * 5}v13`, i % 2 ? accent : GOLD, 5, 1),
    ).join(''),
    `<circle cy="-282" r="14" fill="${pen.ball(['#fff6c8', '#ffca45', '#d98a2a'])}"/>` +
      lantern(pen, -118, -196, accent, 0.94) +
      lantern(pen, 118, -196, accent, 0.94),
  ].join('');
};

export const tram: DrawVehicle = (pen, { base, second, accent }) => {
  // The centres are 56 apart and a window is 44 wide, which leaves 12 between two of them. The
  // first runs from -140 to -96. Only indexes 0, 2 and 4 pass true to pane.
  const windows = [-118, -62, -6, 50, 106]
    .map((x, i) =>
      pane(
        pen,
        `M${x - 22},-148Q${x - 22},-160 ${x - 12},-160H${x + 12}Q${x + 22},-160 ${x + 22},-148V-104H${x - 22}Z`,
        i % 2 === 0,
      ),
    )
    .join('');
  // The body ends at y -20 and the wheels have a radius of 20, so their upper halves lie behind
  // it. The lower panel is 2 wider on either side than the body, to cover its edge. The roof plate
  // comes after the rods and hides where they start.
  return [
    [-108, -68, 68, 108].map(x => wheel(pen, x, 20, GOLD)).join(''),
    pen.stroke('M-10,-206L-48,-240L4,-264M-60,-266H64', '#7a6a90', 6, 1),
    pen.soft('M-146,-188C-138,-210 138,-210 146,-188Z', deep(second, 0.14), { depth: 6 }) +
      pen.soft('M-96,-214H96V-200H-96Z', accent, { depth: 4 }),
    pen.soft(
      'M-170,-28V-150Q-166,-190 -130,-190H130Q166,-190 170,-150V-28Q170,-20 160,-20H-160Q-170,-20 -170,-28Z',
      second,
      { depth: 12 },
    ),
    pen.soft('M-172,-92H172V-30Q172,-20 160,-20H-160Q-172,-20 -172,-30Z', base, {
      depth: 10,
      inner: pen.stroke('M-170,-80H170', GOLD, 5, 1) + pen.stroke('M-140,-56H-70M70,-56H140', light(base, 0.5), 5, 0.7),
    }),
    windows,
    pane(pen, 'M-170,-146Q-164,-160 -152,-160H-148V-104H-170Z') +
      pane(pen, 'M170,-146Q164,-160 152,-160H148V-104H170Z'),
    star(0, -52, 1.9, GOLD) +
      pen.soft('M-50,-186H50V-168H-50Z', '#5a4a6a', { depth: 3 }) +
      [-30, -10, 10, 30].map(x => pen.dot(x, -177, 4, '#ffd25e')).join(''),
    lamp(pen, -164, -54, 9),
  ].join('');
};

/**
 * The counter is painted after the goods and covers their feet. The awning has eight strips of
 * 26.4, from x -72 to 139.2. At the foot a strip is 29 wide, so it overlaps the next by 2.6 and
 * the later one lies on top. The arc's radius of 13.2 is too small for a span of 29; SVG then
 * enlarges it to 14.5, which gives a full half ellipse. The cup on the roof is drawn around its
 * own foot, so only the numbers in place move it.
 */
export const van: DrawVehicle = (pen, { base, second, accent }) =>
  [
    pen.soft(
      'M-156,-34V-96C-154,-120 -142,-170 -124,-186Q-112,-196 -94,-196H136Q160,-196 160,-170V-34Q160,-26 148,-26H-146Q-156,-26 -156,-34Z',
      second,
      { depth: 13 },
    ),
    pen.soft('M-158,-92C-100,-108 -60,-84 0,-88H160V-36Q160,-26 148,-26H-146Q-158,-26 -158,-36Z', base, {
      depth: 11,
      inner: pen.stroke('M-150,-40H152', light(base, 0.5), 5, 0.6),
    }),
    pane(pen, 'M-146,-112C-142,-142 -130,-168 -120,-172H-92V-112Z'),
    pen.soft('M-66,-166H132V-100H-66Z', '#7a4a55', { depth: 6 }) +
      `<rect x="-60" y="-160" width="186" height="54" fill="#ffd98a" opacity=".75"/>`,
    [-36, -2, 32]
      .map((x, i) =>
        pen.soft(`M${x - 10},-124H${x + 10}L${x + 7},-102H${x - 7}Z`, ['#fffaf0', accent, '#fffaf0'][i]!, { depth: 3 }),
      )
      .join('') +
      place(88, -104, pen.soft('M-24,0C-28,-22 -14,-34 0,-34C14,-34 28,-22 24,0Z', '#f2b070', { depth: 5 })),
    pen.soft('M-76,-104H142V-92H-76Z', '#f3cf9a', { depth: 4 }),
    Array.from({ length: 8 }, (_, i) =>
      pen.soft(`M${-72 + i * 26.4},-196h26.4l3,34a13.2,12 0 0 1 -29,0Z`, i % 2 ? '#fffaf0' : accent, { depth: 4 }),
    ).join(''),
    wheel(pen, -96, 34, base) + wheel(pen, 98, 34, base),
    place(
      18,
      -200,
      pen.soft('M-38,-56H38Q36,0 12,0H-12Q-36,0 -38,-56Z', '#fffaf0', { depth: 8 }) +
        pen.stroke('M38,-46q26,0 20,18q-8,14 -28,10', '#fffaf0', 9, 1) +
        `<ellipse cy="-56" rx="38" ry="9" fill="#8a5236"/>` +
        pen.stroke('M-8,-74q-10,-12 0,-24t0,-20M12,-74q-8,-10 2,-20', '#fff', 6, 0.8) +
        `<path d="M0,-16C-18,-28 -20,-40 -9,-43C-3,-44 0,-39 0,-36C0,-39 3,-44 9,-43C20,-40 18,-28 0,-16Z" fill="${accent}"/>`,
    ),
    lamp(pen, -146, -66, 11),
  ].join('');

/**
 * The cabin and its panes come first, since the bonnet and the side then cover their lower edges.
 * The wheels follow the mudguards and therefore stay whole below the arches. Only the cabin takes
 * second; the mudguards are a darker base.
 */
export const oldTimer: DrawVehicle = (pen, { base, second, accent }) =>
  [
    pen.soft('M-20,-86C-16,-150 0,-176 26,-176H112C138,-176 146,-140 148,-82Z', second, { depth: 10 }) +
      pen.soft('M0,-178Q70,-200 134,-176L130,-164Q70,-180 6,-166Z', accent, { depth: 5 }),
    pane(pen, 'M-6,-96C-2,-138 10,-158 28,-158H52V-96Z') + pane(pen, 'M64,-158H108C124,-154 128,-130 130,-96H64Z'),
    pen.soft('M-160,-46C-166,-92 -150,-106 -120,-108L-18,-110V-92H146C164,-90 168,-66 162,-40Q0,-26 -160,-46Z', base, {
      depth: 12,
      inner:
        pen.stroke('M-112,-94V-56M-96,-94V-56M-80,-94V-56M-64,-94V-56', deep(base, 0.4), 4, 0.4) +
        pen.stroke('M-140,-98L-30,-100', '#fff', 5, 0.6, 1) +
        pen.stroke('M58,-94V-42M84,-78H100', deep(base, 0.4), 3.4, 0.5),
    }),
    pen.soft('M-166,-106H-144V-42H-166Z', GOLD, {
      depth: 5,
      inner: pen.stroke('M-160,-96V-50M-154,-96V-50M-148,-96V-50', '#b8702e', 2.6, 0.6),
    }),
    pen.soft(
      'M-166,-36C-164,-84 -82,-92 -56,-40C-48,-26 30,-26 46,-40C66,-92 152,-84 168,-34L156,-26C136,-62 78,-58 66,-20H-62C-74,-58 -132,-60 -152,-28Z',
      deep(base, 0.14),
      { depth: 8 },
    ),
    wheel(pen, -106, 38, GOLD, { spokes: 10 }) + wheel(pen, 108, 38, GOLD, { spokes: 10 }),
    lamp(pen, -146, -122, 13) + place(-156, -132, star(0, -6, 0.9, GOLD)),
    pen.soft('M138,-92H170V-52H138Z', '#c98a52', {
      depth: 5,
      inner: pen.stroke('M146,-92V-52M162,-92V-52', '#8a5236', 4, 0.8),
    }),
  ].join('');

/**
 * The pane lies under the window frame, which covers its upper edge, and the body then hides the
 * foot of both and of the pillar. At the front the blurred glow has to precede the headlight, or
 * it would veil it.
 */
export const sportsCar: DrawVehicle = (pen, { base, second, accent }) =>
  [
    pen.soft('M118,-100L164,-128H176L172,-112L142,-84Z', deep(base, 0.2), { depth: 4 }),
    pane(pen, 'M-62,-80C-34,-114 -8,-124 30,-124C70,-124 98,-108 118,-84Z'),
    pen.soft(
      'M-70,-78C-38,-120 -8,-134 30,-134C78,-134 106,-112 128,-82L112,-82C92,-106 68,-122 30,-122C-4,-122 -28,-108 -52,-78Z',
      base,
      { depth: 5 },
    ) + pen.stroke('M22,-124V-80', base, 9, 1),
    pen.soft(
      'M-184,-38C-180,-66 -140,-84 -66,-86H124C160,-90 180,-74 178,-40Q176,-26 164,-24H-172Q-184,-26 -184,-38Z',
      base,
      {
        depth: 13,
        inner:
          pen.stroke('M-160,-62Q-60,-80 120,-76', '#fff', 7, 0.65, 1) +
          pen.stroke('M-184,-40H180', second, 7, 0.9) +
          pen.stroke('M-18,-82C-24,-60 -18,-44 -8,-34H54', deep(base, 0.45), 3, 0.5) +
          pen.stroke('M28,-62H46', deep(base, 0.5), 5, 0.6) +
          pen.stroke('M76,-70L96,-52M86,-72L106,-54', deep(base, 0.5), 4, 0.5),
      },
    ),
    pen.soft('M-182,-34H-130L-120,-20H-176Z', accent, { depth: 3 }) +
      pen.soft('M178,-34H140L126,-20H168Z', accent, { depth: 3 }),
    wheel(pen, -108, 34, GOLD, { spokes: 0 }) + wheel(pen, 108, 34, GOLD, { spokes: 0 }),
    `<circle cx="-168" cy="-54" r="26" fill="#fff0a0" opacity=".5" ${pen.blur(7)}/>` +
      pen.soft('M-178,-54C-168,-66 -152,-68 -142,-66C-146,-54 -162,-48 -178,-50Z', '#fff8d0', { depth: 3 }) +
      pen.soft('M178,-66H160L164,-54H179Z', '#ff5a5a', { depth: 3 }),
    star(62, -50, 1, '#fff6d0'),
  ].join('');

export const pumpkinCoach: DrawVehicle = (pen, { base, second, accent }) => {
  // The control points lie 1.3 times rx to the side, but a curve like this reaches only three
  // quarters of the way to them, so a rib ends up at 0.975 times rx. With rx 62 they stand 80.6
  // out and the rib reaches 60.45.
  const rib = (x: number, rx: number, color: string) =>
    pen.soft(
      `M${x},-214C${x + rx * 1.3},-214 ${x + rx * 1.3},-62 ${x},-62C${x - rx * 1.3},-62 ${x - rx * 1.3},-214 ${x},-214Z`,
      color,
      { depth: 9 },
    );
  // Ribs go from the outside in, so the middle one lies on top and its neighbours show as slices.
  // Those on the right are a shade darker than their partners on the left. The door follows and
  // covers the centre.
  return [
    pen.stroke('M-150,-52Q-90,-20 0,-44Q90,-20 150,-52', GOLD, 9, 1) +
      pen.stroke('M-150,-52q-26,-4 -20,-26q10,-12 18,2M150,-52q26,-4 20,-26q-10,-12 -18,2', GOLD, 7, 1),
    rib(-84, 44, deep(base, 0.1)) +
      rib(84, 44, deep(base, 0.16)) +
      rib(-50, 52, base) +
      rib(50, 52, deep(base, 0.06)) +
      rib(0, 62, light(base, 0.12)),
    pen.soft('M-36,-78V-146C-36,-186 36,-186 36,-146V-78Z', GOLD, { depth: 6 }) +
      pane(pen, 'M-27,-118V-144C-27,-174 27,-174 27,-144V-118Z', true) +
      pen.soft('M-27,-110H27V-80H-27Z', second, { depth: 4 }) +
      blossom(pen, 0, -95, 0.8, accent),
    both(
      pane(pen, 'M60,-124V-146C60,-168 92,-166 94,-142V-122Z', true) +
        pen.stroke('M60,-124V-146C60,-168 92,-166 94,-142V-122Z', GOLD, 5, 1),
    ),
    pen.soft('M-16,-206C-10,-232 -24,-246 -40,-252C-22,-272 16,-262 16,-208Z', '#7cb45c', { depth: 7 }) +
      pen.stroke('M14,-226C44,-256 60,-230 48,-218C38,-210 34,-226 46,-232', '#7cb45c', 6, 1),
    garland(
      pen,
      [
        [-80, -204, 0.9],
        [-52, -216, 1.1],
        [30, -214, 1],
        [58, -214, 1.15],
        [84, -202, 0.85],
      ],
      accent,
    ),
    wheel(pen, -98, 42, GOLD, { spokes: 8, tyre: '#e0983a' }) +
      wheel(pen, 98, 42, GOLD, { spokes: 8, tyre: '#e0983a' }),
  ].join('');
};

/**
 * The chimney is painted before the boiler, which hides its foot, and the boiler reaches 12 into
 * the cab to leave no gap. The rod at y -28 runs through the hubs of the small wheels with radius
 * 28; the large wheel has 42, so there it is fixed below the hub.
 */
export const locomotive: DrawVehicle = (pen, { base, second, accent }) =>
  [
    [
      [-104, -250, 20],
      [-78, -272, 26],
      [-38, -284, 20],
    ]
      .map(
        ([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${pen.ball(['#ffffff', '#fff4ec', '#e6d2e0'])}"/>`,
      )
      .join(''),
    pen.soft('M-116,-158L-124,-218H-76L-84,-158Z', accent, { depth: 7 }) +
      pen.soft('M-132,-226H-68V-212H-132Z', GOLD, { depth: 4 }),
    pen.soft('M44,-50V-206H150V-50Z', base, { depth: 11 }) +
      pen.soft('M30,-222Q96,-246 166,-222V-204H30Z', accent, { depth: 7 }) +
      pane(pen, 'M62,-184H132V-130H62Z', true) +
      pen.stroke('M62,-184H132V-130H62Z', GOLD, 5, 1),
    pen.soft('M-150,-64V-134Q-148,-164 -120,-164H56V-60H-146Z', base, {
      depth: 12,
      inner:
        [-96, -44, 6].map(x => pen.stroke(`M${x},-166V-58`, GOLD, 7, 1)).join('') +
        pen.stroke('M-136,-148H46', '#fff', 6, 0.55, 1),
    }),
    pen.soft('M-36,-164C-36,-190 -2,-190 -2,-164Z', GOLD, { depth: 5 }),
    pen.soft('M-158,-64H160V-40H-158Z', second, { depth: 6 }) +
      pen.soft('M-158,-44L-196,-6H-128V-44Z', accent, {
        depth: 6,
        inner: pen.stroke('M-152,-40L-176,-8M-142,-40L-156,-8', '#fff0d0', 4, 0.7),
      }),
    wheel(pen, -92, 28, accent) + wheel(pen, -28, 28, accent) + wheel(pen, 92, 42, accent, { spokes: 8 }),
    pen.stroke('M-92,-28H92', GOLD, 8, 1) +
      pen.dot(-92, -28, 6, '#fff0b0') +
      pen.dot(-28, -28, 6, '#fff0b0') +
      pen.dot(92, -28, 7, '#fff0b0'),
    lamp(pen, -152, -116, 14) + star(98, -92, 1.7, GOLD),
  ].join('');
