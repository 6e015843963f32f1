/*
 * Draws the seven pieces of a jeweller's shop from a material and a grade of 0 to 2, and hands
 * them to `styled` together with the colours in STYLES. Small jewels such as `gem`, `ring` and
 * `crown` are drawn near 0, 0 and come back, scaled by `put`, as goods and ornaments in the larger
 * pieces. Later art covers earlier art, so the order inside a list is the order of the layers.
 * Lists of three are indexed by the grade, and `tint` makes light and shade from one base colour.
 */
import { at, block, onLeftWall, onRightWall, type Point, polygon } from '../city/iso.ts';
import { tint } from '../city/tint.ts';
import { box, line, oval, put, shape, times, turned } from '../lib/paint.ts';
import { CARPET, CORNERS, carpet, type Material, shade, shadeBeside, styled, TABLES } from './pieces.ts';
import { beads, circle, dot, edged, lamplight } from './surface.ts';

const VELVET = '#5C4390';
const PEARL = '#FFF8EF';
const GLASS = '#CDF1F6';
/**
 * The length is written out as `% 5` elsewhere, so a sixth stone would go unused there.
 */
const STONES = ['#F4587E', '#4FA3F0', '#3FC48D', '#FFC545', '#B98AF2'];

/** Lacquer is plum here: it flatters the stones. */
const STYLES = [{}, { body: '#94457F', top: '#F9D9E4', accent: '#F0A83C' }, {}];

/** A brilliant from the side, 20 wide. */
export const gem = (color: string) =>
  shape('M-6-9H6L10-3L0 9L-10-3Z', color) +
  shape('M-10-3H-4L0 9Z', tint(color, 0.35)) +
  shape('M10-3H4L0 9Z', tint(color, -0.18)) +
  shape('M-6-9H6L4-3H-4Z', tint(color, 0.7));

const sparkle = (size: number) => put(0, 0, size, shape('M0-5Q.8-.8 5 0Q.8.8 0 5Q-.8.8-5 0Q-.8-.8 0-5Z', '#fff'));

const ring = (gold: string, stone: string) => line(circle(0, -8, 7, 8), gold, 3) + put(0, -20, 0.7, gem(stone));

const crown = (gold: string) =>
  shape('M-14-4L-18-20L-8-13L0-25L8-13L18-20L14-4Q0 1-14-4Z', gold) +
  line('M-13-6Q0-1 13-6', tint(gold, -0.22), 3) +
  [-18, 0, 18].map((x, i) => dot(x, i === 1 ? -26 : -21, 3.2, STONES[i]!)).join('');

/** A velvet neck for a necklace, 40 high. */
const bust = (stone: string, velvet = VELVET) =>
  shape('M-17 0C-21-14-16-21-7-25L-6-39H6L7-25C16-21 21-14 17 0Z', velvet) +
  shape('M1-39H6L7-25C16-21 21-14 17 0H7Q13-16 1-22Z', tint(velvet, -0.2)) +
  beads('M-8-25Q0-2 8-25', PEARL, 4.5, 4.6) +
  put(0, -9, 0.6, gem(stone));

/**
 * `art` should have its foot near 0, as ring and crown do. A gem is centred on 0, so callers raise
 * it first.
 */
const cushion = (art: string, color = '#8A6CC4') =>
  shape('M-14 0Q-16-7-9-7H9Q16-7 14 0Z', color) + shape('M-9-7H9Q5-4-9-7Z', tint(color, 0.4)) + put(0, -6, 1, art);

/** What lies behind the glass of the counter. */
function display(width: number, things: string[], accent: string) {
  // Every thing gets an equal share of the width and stands in its middle: eight things on 212 get
  // 26.5 each, the first at 13.25.
  const step = width / things.length;
  const glint = (x: number) => shape(`M${x} 0L${x + 16}-31H${x + 24}L${x + 8} 0Z`, '#fff', 0.3);
  // Glints go over the goods and the bars over both. The long front has bars at 0, 53, 106, 159
  // and 212, which makes two things to a pane; a single thing gets one bar at each end.
  return [
    shape(`M0 0V-31H${width}V0Z`, VELVET) +
      shape(`M0-31H${width}V-25H0Z`, '#FFF0B8') +
      shape(`M0-25H${width}V-14H0Z`, '#FFE9C0', 0.22),
    ...things.map((thing, i) => put((i + 0.5) * step, -2, 1, thing)),
    times(Math.ceil(width / 72), i => glint(i * 72 + 10)),
    times(things.length > 1 ? 5 : 2, i => line(`M${(i * width) / (things.length > 1 ? 4 : 1)} 0V-31`, accent, 4)),
  ].join('');
}

function counter({ body, top, accent }: Material, grade: number) {
  const [u, v, depth, length] = [72, 38, 46, 212];
  const frame = grade ? accent : tint(body, -0.12);
  // Four gems, each followed by a ring for even `i` or a crown for odd `i`. The ring takes the
  // stone two places further on, so it differs from the gem beside it.
  const things = STONES.slice(0, 4).flatMap((stone, i) => [
    cushion(put(0, -6, 0.85, gem(stone))),
    cushion(
      put(0, 1, i % 2 ? 0.62 : 0.72, i % 2 ? crown('#FFCB4D') : ring('#FFCB4D', STONES[(i + 2) % 5]!)),
      '#F2A6C0',
    ),
  ]);
  // One design per grade for the strip below the glass. The fields are 53 apart to match the bars
  // of `display`.
  const ornaments = [
    times(4, i => box(i * 53 + 8, -17, 37, 10, tint(body, -0.28), 3) + dot(i * 53 + 26.5, -12, 2.5, top)),
    times(
      4,
      i =>
        line(`M${i * 53 + 6}-19Q${i * 53 + 26.5} 5 ${i * 53 + 47}-19`, accent, 3.5) +
        put(i * 53 + 26.5, -15, 0.5, gem(accent)),
    ),
    times(
      4,
      i =>
        box(i * 53 + 4, -21, 45, 18, accent, 9) +
        box(i * 53 + 7, -18, 39, 12, '#FFFDF6', 6) +
        put(i * 53 + 26.5, -11, 0.75, gem(STONES[i]!)),
    ),
  ][grade]!;
  // The display is raised by 23 and is 31 high, so it ends at the 54 of the body. The glass lies
  // at 63, on the upper side of the slab, and covers just the body's outline, which leaves 6 of
  // the frame visible around it.
  return [
    shadeBeside([u, v], [depth, length]),
    block([u, v, 0], [depth, length, 54], body),
    onRightWall(at(u + depth, v + length), ornaments + put(0, -23, 1, display(length, things, frame))),
    onLeftWall(at(u, v + length), put(0, -23, 1, display(depth, [cushion(put(0, -7, 1.1, gem(STONES[0]!)))], frame))),
    block([u - 6, v - 6, 54], [depth + 12, length + 12, 9], frame, { top: tint(frame, 0.2) }),
    polygon([at(72, 38, 63), at(118, 38, 63), at(118, 250, 63), at(72, 250, 63)], GLASS),
    ...[60, 126, 192].map(v =>
      polygon([at(72, v + 30, 63), at(118, v, 63), at(118, v + 12, 63), at(72, v + 42, 63)], '#fff', 'opacity=".6"'),
    ),
    shade(...at(96, 242, 63), 17),
    put(...at(96, 242, 63), 1.15, bust(STONES[1]!, grade === 2 ? '#3F5FA8' : VELVET)),
  ].join('');
}

function vitrine({ body, accent }: Material, grade: number) {
  const [u, length, depth, height] = [38, 104, 32, 128];
  const frame = grade ? accent : tint(body, -0.25);
  const things = [put(0, 0, 0.95, bust(STONES[0]!)), cushion(crown('#FFC93F')), put(0, 0, 0.95, bust(STONES[2]!))];
  // Niches are 32 apart and there is room for the three entries of `things`. A niche starts 62 up
  // and its arch ends at 116, below the cabinet's 128.
  const niche = (thing: string, i: number) =>
    put(
      20 + i * 32,
      -62,
      1,
      edged('M-13 0V-38Q-13-54 0-54Q13-54 13-38V0Z', '#FFF4D2', frame, 4) +
        shape('M0-52L13-6V0H-13V-6Z', '#fff', 0.7) +
        put(0, -1, 0.72, thing),
    );
  const drawer = ([x, y]: Point, stone: string) =>
    box(x, y, 28, 21, tint(body, grade === 2 ? -0.08 : -0.24), 3) + put(x + 14, y + 11, 0.55, gem(stone));
  const rays = times(7, i => turned(i * 24 - 72, line(`M0-17V-${i % 2 ? 23 : 28}`, accent, 4)));
  const crest = [
    '',
    edged('M10 0Q24-4 30-14Q52-34 74-14Q80-4 94 0Z', body, accent, 3) + put(52, -11, 0.9, gem(STONES[0]!)),
    shape('M0 0V-7Q30-6 40-20H64Q74-6 104-7V0Z', accent) + put(52, -24, 1.5, rays + gem('#7FD0F5')),
  ][grade]!;
  return [
    block([u, 0, 0], [length, depth, height], body),
    onLeftWall(
      at(u, depth),
      [
        ...things.map(niche),
        times(6, i => drawer([7 + (i % 3) * 31, i < 3 ? -52 : -27], STONES[i % 5]!)),
        put(0, -height, 1, crest),
      ].join(''),
    ),
  ].join('');
}

/** Eight corners around a middle, as flat as the floor. */
const octagon = (radius: number, y: number) =>
  Array.from({ length: 8 }, (_, i): Point => {
    // The half step puts the corners at 22.5 degrees, 67.5 and so on, so flat edges face left,
    // right, front and back. As y grows downwards, corners 0 to 3 are the near half.
    const turn = ((i + 0.5) * Math.PI) / 4;
    return [radius * Math.cos(turn), y + radius * 0.43 * Math.sin(turn)];
  });

/** It is cut like what lies on it. */
function table([x, y]: Point, { body, top, accent }: Material, grade: number) {
  const stone = [body, body, '#A9DFF6'][grade]!;
  const rim = octagon(48, -36);
  // Runs along the near corners from left to right. Every facet joins a corner, the one before it
  // and the shared tip at 0, 4; `+ 7` steps back around the eight, so 0 leads to 7. The tints fall
  // from 0.3 to -0.26, which lights the stone from the left.
  const facets = [3, 2, 1, 0].map((corner, i) =>
    polygon([rim[corner]!, rim[(corner + 7) % 8]!, [0, 4]], tint(stone, [0.3, 0.08, -0.1, -0.26][i]!)),
  );
  const loupe =
    line('M36-40V-52', accent, 3.5) +
    edged(circle(36, -62, 9.5), GLASS, accent, 3.5) +
    line('M31-62q0-5 5-5', '#fff', 2.5);
  return (
    shade(x, y + 2, 38) +
    put(
      x,
      y,
      1,
      [
        oval(0, 3, 17, 7, grade ? accent : tint(body, -0.3)) +
          line('M-14 3L-11-12M14 3L11-12', grade ? accent : tint(body, -0.3), 4),
        ...facets,
        polygon(octagon(49, -38), grade ? accent : tint(body, -0.2)),
        polygon(octagon(49, -42), grade ? tint(accent, 0.3) : tint(body, 0.15)),
        polygon(octagon(44, -42), [top, '#7B5AB0', '#FFFDF6'][grade]!),
        polygon(octagon(31, -42), ['#FFF2DA', '#8E6CC4', '#DFF5FC'][grade]!),
        loupe,
      ].join(''),
    )
  );
}

/** A shell to sit in, with its pearl. */
function shellChair([x, y]: Point, { accent }: Material, grade: number, behindTable: boolean) {
  const color = ['#5FB7B4', '#E9789C', '#6F8FE0'][grade]!;
  const shell = behindTable ? color : tint(color, -0.14);
  const ribs = times(5, i =>
    line(`M0-8L${(i - 2) * 10}-${44 - Math.abs(i - 2) * 4}`, tint(shell, behindTable ? 0.3 : -0.14), 3),
  );
  const outline =
    'M-8-6C-22-12-29-28-25-38Q-21-45-15-42Q-11-51-4-47Q0-53 4-47Q11-51 15-42Q21-45 25-38C29-28 22-12 8-6Z';
  const back = (grade ? edged(outline, shell, accent, 2.5) : shape(outline, shell)) + ribs;
  const seat = shape('M-20-17V-8Q0 8 20-8V-17Z', tint(color, -0.2)) + oval(0, -17, 20, 10, tint(color, 0.25));
  const pearl =
    dot(3, -24, 7.5, PEARL) + dot(1, -27, 2.5, '#fff') + shape('M9-28a7.500 7.500 0 0 1-9 11q7-2 9-11Z', '#E8CFDC');
  const feet = line('M-13-4V2M13-4V2', accent, 4);
  // A chair behind the table faces the viewer: its back comes first, then seat and pearl over it.
  // One in front is seen from behind, so its back comes last, over the seat, and the pearl is left
  // out.
  return shade(x, y + 1, 24) + put(x, y, 1, feet + (behindTable ? back + seat + pearl : seat + back));
}

function tables(material: Material, grade: number) {
  const [left, right] = TABLES;
  // A negative `dy` puts the chair higher up in the picture and so behind the table. Such a seat
  // has to be drawn before its table and the others after it.
  const seat = ([x, y]: Point, dx: number, dy: number) => shellChair([x + dx, y + dy], material, grade, dy < 0);
  return [
    seat(left, 62, -16),
    table(left, material, grade),
    seat(left, -50, 34),
    seat(right, -62, -8),
    table(right, material, grade),
    seat(right, 52, 30),
  ].join('');
}

/** An old master, and what he was really after. */
function pictures({ body, accent }: Material, grade: number) {
  const gold = grade ? accent : tint(body, -0.15);
  const cat =
    shape('M-24 34C-24 14-14 8 0 8C14 8 24 14 24 34Z', '#C98A4A') +
    shape('M-19-8L-20-27L-7-19H7L20-27L19-8C21 8 10 14 0 14C-10 14-21 8-19-8Z', '#F3C58F') +
    shape('M-20-10C-22-30 22-30 20-10Q0-20-20-10Z', '#4F8FDB') +
    shape('M14-22Q30-20 26 12L19 8Q22-8 12-16Z', '#FFD56B') +
    dot(-8, -4, 2.8, '#4A3038') +
    dot(7, -4, 2.8, '#4A3038') +
    line('M-3 3Q0 6 3 3', '#4A3038', 2) +
    dot(17, 12, 4.5, PEARL);
  const big = put(0, 22, 1.7, ring('#FFCB4D', '#8ADBF7')) + put(-18, -24, 1, sparkle(1.4)) + put(19, -8, 1, sparkle(1));
  const crest = (x: number) => put(x, -187, grade === 2 ? 0.9 : 1, [``, gem(STONES[0]!), crown(accent)][grade]!);
  // The art sits in the middle of the frame: 31 is half of 62, and -142 is half of 88 below -186.
  const frame = (x: number, paper: string, art: string) =>
    box(x, -186, 62, 88, gold, [2, 10, 28][grade]) +
    box(x + 6, -180, 50, 76, paper, [1, 6, 23][grade]) +
    put(x + 31, -142, 0.88, art) +
    crest(x + 31);
  return onRightWall(at(0, 326), frame(0, '#4B5A6B', cat) + frame(72, '#7B4E9E', big));
}

function chandelier({ body, accent }: Material, grade: number) {
  const metal = grade ? accent : tint(body, -0.1);
  const drop = (x: number, y: number, size: number, i: number) => put(x, y, size, gem(i % 2 ? '#DDF6FF' : '#A6E0F7'));
  const tier = (radius: number, y: number, lights: number) => {
    // Spreads the lights evenly from rim to rim: radius 28 with 4 lights gives about -28, -9.3,
    // 9.3 and 28. At least two are needed, since a single one would divide zero by zero.
    const spots = Array.from({ length: lights }, (_, i) => -radius + (i * 2 * radius) / (lights - 1));
    // The rim hangs 9 lower in the middle than at its ends. `Math.max` keeps a rounding error at
    // the ends from reaching the root as a negative number, which would put NaN into the path.
    const sag = (x: number) => y + 9 * Math.sqrt(Math.max(0, 1 - (x / radius) ** 2));
    return [
      shape(
        `M-${radius} ${y}C-${radius * 0.6} ${y - 4}-6 ${y - 20} 0 ${y - 32}C6 ${y - 20} ${radius * 0.6} ${y - 4} ${radius} ${y}`,
        GLASS,
        0.55,
      ),
      line(`M-${radius} ${y}Q0 ${y + 20} ${radius} ${y}`, metal, 5),
      ...spots.map((x, i) => drop(x, sag(x) + 12, 0.62, i)),
      ...spots.map(
        x =>
          shape(`M${x - 3} ${sag(x) - 2}v-9h6v9Z`, '#FFFDF6') +
          shape(`M${x} ${sag(x) - 23}q7 8 0 12q-7-4 0-12Z`, '#FFC93F'),
      ),
    ].join('');
  };
  // Grade 0 has one tier, grade 1 adds a smaller one above it, and grade 2 another below. The last
  // drop then moves down to 54 to stay clear of the lower tier at 26.
  const art = [
    put(0, -4, 1, lamplight(62, '#FFF0B0')),
    line('M0-84V10', metal, 4),
    grade ? tier(28, -28, 4) : '',
    tier([40, 48, 54][grade]!, 4, [5, 6, 7][grade]!),
    grade === 2 ? tier(26, 26, 4) : '',
    drop(0, [30, 32, 54][grade]!, 1.1, 0),
    put(-26, -10, 1, sparkle(1.3)) + put(30, 12, 1, sparkle(1.6)),
  ];
  return put(...at(20, 134, 152), 1, art.join(''));
}

function osmanthus({ body, accent }: Material, grade: number) {
  const pot = [body, body, '#5F93DB'][grade]!;
  const crownOf = [
    [-16, -62, 17, '#3E9150'],
    [16, -60, 17, '#37864A'],
    [0, -76, 20, '#4FA75A'],
    [-6, -82, 10, '#6CBF6C'],
  ] as const;
  const blossoms = times(15, i => {
    // A turn of 2.4 radians, close to the golden angle, and a distance that grows with the square
    // root spread the clusters evenly without visible rows. The distance goes from about 5 to 27.
    const [turn, far] = [i * 2.4, 7 * Math.sqrt(i + 0.5)];
    const [x, y] = [Math.round(far * Math.cos(turn)), Math.round(far * Math.sin(turn) * 0.85 - 68)];
    // Four dots made of strokes without length, which need round or square ends to show.
    return line(`M${x} ${y}h0m4 1h0m-2 3h0m-4-1h0`, i % 3 ? '#FFC533' : '#FFE486', 3.4);
  });
  const fallen = [
    [-30, 4],
    [-24, 10],
    [27, 8],
    [33, 1],
    [6, 13],
  ]
    .map(([x, y]) => oval(x!, y!, 3, 1.7, '#FFC533'))
    .join('');
  const tree = [
    fallen,
    shape('M-3-24Q0-40-2-54H4Q3-40 4-24Z', '#9A6840'),
    ...crownOf.map(([x, y, r, color]) => dot(x, y, r, color)),
    blossoms,
    shape('M-20-26L-11 2H-4L-7-26Z', tint(pot, 0.25)) +
      shape('M-7-26L-4 2Q0 4 4 2L7-26Z', pot) +
      shape('M7-26L4 2H11L20-26Z', tint(pot, -0.2)) +
      box(-22, -32, 44, 8, grade ? accent : tint(body, -0.2), 3),
  ].join('');
  // The tree is built once, and the same string is set in every corner over its own shadow.
  return CORNERS.map(([x, y]) => shade(x, y + 2, 26) + put(x, y, 1, tree)).join('');
}

/** The greatest stone of the house is underfoot. */
function marble({ accent }: Material, grade: number) {
  const [ground, stone, edge] = [
    ['#E9F1EE', '#A9C9C6', '#8FB5B3'],
    ['#FBEAF0', '#C983AE', accent],
    ['#FFFDF6', '#8FCBEB', accent],
  ][grade]!;
  // Steps are sixteenths of a full turn, so `corner(82, 1)` gives `75.8 31.4`. Negative steps work
  // too, which the first facet relies on.
  const corner = (radius: number, step: number) =>
    `${(radius * Math.cos((step * Math.PI) / 8)).toFixed(1)} ${(radius * Math.sin((step * Math.PI) / 8)).toFixed(1)}`;
  const facet = (corners: string[], light: number) => shape(`M${corners.join('L')}Z`, tint(stone!, light));
  // Sixteen triangles fill the ring between an outer octagon on odd steps and an inner one on even
  // steps. The first of each pair has its base outside, the second inside, so neighbours share an
  // edge and leave no gap.
  const facets = times(8, i => {
    const step = i * 2;
    return (
      facet(
        [corner(82, step - 1), corner(82, step + 1), corner(50, step)],
        [0.1, 0, -0.12, 0, 0.15, 0.35, 0.45, 0.3][i]!,
      ) +
      facet(
        [corner(50, step), corner(50, step + 2), corner(82, step + 1)],
        [0.35, 0.15, 0.1, 0.2, 0.5, 0.6, 0.65, 0.5][i]!,
      )
    );
  });
  const inlay = [18, 168].map(x => [18, 168].map(y => put(x, y, 1, box(-8, -8, 16, 16, edge!))).join('')).join('');
  // `first` has to match the facets: 1 for the outer octagon and 0 for the inner one, or the
  // corners miss each other. The outer one is drawn at 91 under facets that reach 82, so a rim of
  // `edge` shows.
  const ringOf = (radius: number, first: number) =>
    `M${Array.from({ length: 8 }, (_, i) => corner(radius, i * 2 + first)).join('L')}Z`;
  return carpet(
    edged(`M0 0H${CARPET}V${CARPET}H0Z`, ground!, edge!, 7) +
      inlay +
      put(
        93,
        93,
        1,
        shape(ringOf(91, 1), edge!) +
          facets +
          shape(ringOf(50, 0), tint(stone!, 0.72)) +
          shape('M-34 14L14-34L26-26L-26 26Z', '#fff', 0.7),
      ),
  );
}

/**
 * Index 2 has to stay the tables and 5 the plants, as furniture.ts gives these two places their
 * own boxes.
 */
export const jewels = styled(STYLES, [counter, vitrine, tables, pictures, chandelier, osmanthus, marble]);
