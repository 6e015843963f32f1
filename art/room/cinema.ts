/*
 * Draws a cinema foyer as SVG strings, with one painter for each of the seven places in the
 * exported list. Each takes the colours of a material and a grade of 0, 1 or 2, which picks among
 * three shapes or adds gilding and stars. Shared props such as the star, the strings of bulbs, the
 * popcorn and the film are drawn around their own origin and moved into place with put. Standing
 * things are set on the isometric floor or its walls, and the seating by screen points. What is
 * joined later lies on top, so the lists run from back to front.
 */
import { at, block, onLeftWall, onRightWall, type Point } from '../city/iso.ts';
import { tint } from '../city/tint.ts';
import { box, line, oval, put, shape, times, turned } from '../lib/paint.ts';
import { CARPET, CORNERS, carpet, type Furnishing, type Material, shade, shadeBeside, TABLES } from './pieces.ts';
import { beads, circle, dashes, dot, edged, lamplight } from './surface.ts';

const PLUSH = '#D8434F';
const CREAM = '#FFF4DE';
const NIGHT = '#3B3560';
const BULB = '#FFE27A';

export const star = (radius: number, color: string) => {
  // Ten corners 36 degrees apart, in turn at the full radius and at 0.48 of it. Taking 2.5 from i
  // makes the first one point straight up: with radius 10 the path starts at 0.0 -10.0 and goes on
  // to 2.8 -3.9.
  const points = Array.from({ length: 10 }, (_, i) => {
    const [far, turn] = [i % 2 ? radius * 0.48 : radius, ((i - 2.5) * Math.PI) / 5];
    return `${(far * Math.cos(turn)).toFixed(1)} ${(far * Math.sin(turn)).toFixed(1)}`;
  });
  return edged(`M${points.join('L')}Z`, color, color, radius / 6);
};

/** Dots along a line. */
const bulbs = (path: string, size = 6) =>
  beads(path, BULB, size, size * 1.9) + beads(path, '#fff', size * 0.45, size * 1.9);

/** A row of popcorn around 0, 0. */
const popcorn = (count: number, width: number, size: number) =>
  times(count, i =>
    dot(Math.round((i / (count - 1) - 0.5) * width), (i % 2) * -3, size, ['#FFF6D8', '#FFE08A', '#FFEDB4'][i % 3]!),
  );

/**
 * One hole is drawn above the centre and turned in steps of 72 degrees. That works only around 0,
 * 0, so callers place the reel with put instead of passing a position.
 */
const reel = (radius: number, metal: string) =>
  dot(0, 0, radius, metal) +
  dot(0, 0, radius * 0.82, tint(metal, 0.22)) +
  times(5, i => turned(i * 72, dot(0, -radius * 0.48, radius * 0.22, NIGHT))) +
  dot(0, 0, radius * 0.12, NIGHT);

const ticket = (color: string, ink: string) =>
  shape('M-20-10H20V-4A4 4 0 0 0 20 4V10H-20V4A4 4 0 0 0-20-4Z', color) +
  dashes('M9-8V8', ink, 2, 3, 2.5) +
  put(-5, 0, 1, star(6, ink));

/** Bulbs over the heads of those who sell tickets; it stands on the far edge of the desk. */
function arch({ body, accent }: Material, grade: number) {
  const frame = grade ? accent : tint(body, -0.25);
  const board = [PLUSH, '#8E2436', PLUSH][grade]!;
  // The three boards share a lower edge at -74, the height of the posts, and their outer sides at
  // -9 and 144. The bulb paths below repeat the upper curves a little further in, so an outline
  // and its lights have to be changed together.
  const outline = [
    'M-9-74V-104H144V-74Z',
    'M-9-74V-92Q10-95 23-106Q67-142 112-106Q125-95 144-92V-74Z',
    'M-9-74V-90Q67-158 144-90V-74Z',
  ][grade]!;
  const lights = ['M-3-99H142', 'M-3-88Q14-92 26-102Q67-134 109-102Q121-92 140-88', 'M-3-86Q67-149 140-86'][grade]!;
  const post = (x: number) => shape(`M${x} 0V-74h7V0Z`, frame) + shape(`M${x + 4} 0V-74h3V0Z`, tint(frame, -0.2));
  // The first copy of the outline, up and to the left, looks like the back of the board. The posts
  // come next so that the board covers their ends, and the ticket and bulbs go on the board. The
  // ticket is smaller at grade 0 because that board is only 30 high.
  return [
    put(-7, -7, 1, edged(outline, tint(frame, -0.3), tint(frame, -0.3), 6)),
    post(-3) + post(131),
    edged(outline, board, frame, 6),
    put(67, [-87, -94, -95][grade]!, [0.9, 1.25, 1.25][grade]!, ticket(CREAM, board)),
    bulbs(lights),
    grade === 2 ? put(67, -127, 1, star(15, '#FFD04F') + star(8, '#FFF3C4')) : '',
  ].join('');
}

/** It rolls after the queue. */
function popcornCart({ body, accent }: Material, grade: number) {
  // The cart starts at v = 256, right where the overhanging top of the desk ends. These numbers
  // don't follow the desk if it moves.
  const [u, v, width, depth] = [74, 256, 36, 24];
  const red = [PLUSH, '#C23A48', '#FFF9EC'][grade]!;
  const trim = grade ? accent : CREAM;
  const pane = (wide: number, sky: string) => {
    // Three rows of 5, 4 and 3 make a heap, each 5 higher and 4 narrower. Popcorn divides by count
    // - 1, so a row needs at least two pieces. For the wide pane the lowest row is 26 across and
    // puts them at -13, -6, 0, 7 and 13.
    const heap = times(3, i => put(wide / 2, -4 - i * 5, 1, popcorn(5 - i, wide - 10 - i * 4, 3.4)));
    return (
      shape(`M0 0V-36H${wide}V0Z`, sky) +
      shape(`M0 0V-14Q${wide / 2}-21 ${wide}-14V0Z`, '#FFE9AE') +
      heap +
      shape(`M${wide / 2 - 7}-34h14l-3 9h-8Z`, '#8E8AA8') +
      shape('M3-8L11-33h5L8-8Z', '#fff', 0.45) +
      line(`M1.5 0V-36M${wide - 1.5} 0V-36`, trim, 3)
    );
  };
  const stripes = (wide: number, dark: string) =>
    times(
      Math.ceil(wide / 12),
      i => shape(`M${i * 12}-10h6V2q-3 4-6 0Z`, CREAM) + shape(`M${i * 12 + 6}-10h6V2q-3 4-6 0Z`, dark),
    );
  const wheel =
    line(circle(0, 0, 13), grade ? accent : tint(body, -0.35), 4) +
    line('M-12 0H12M0-12V12M-8-8L8 8M8-8L-8 8', grade ? accent : tint(body, -0.35), 2);
  const [left, right] = [at(u, v + depth, 0), at(u + width, v + depth, 0)];
  // Both walls start on the floor, so this raises art to its height z. The body ends at 10 + 24 =
  // 34, where the panes begin, and these are 36 high and reach the roof at 70.
  const lift = (art: string, z: number) => put(0, -z, 1, art);
  return [
    shade(...at(u + 22, v + 14), 34),
    block([u, v, 10], [width, depth, 24], red),
    onLeftWall(left, lift(put(width / 2, 0, 1, star(7, trim)), 22)),
    onRightWall(right, put(depth / 2, -12, 1, wheel)),
    onLeftWall(left, lift(pane(width, '#C9EEF6'), 34)),
    onRightWall(right, lift(pane(depth, '#A9D8E6'), 34)),
    block([u - 2, v - 2, 70], [width + 4, depth + 4, 10], PLUSH, { top: tint(PLUSH, 0.25) }),
    onLeftWall(at(u - 2, v + depth + 2), lift(stripes(width + 4, PLUSH), 70)),
    onRightWall(at(u + width + 2, v + depth + 2), lift(stripes(depth + 2, tint(PLUSH, -0.15)), 70)),
    put(
      ...at(u + width / 2, v + depth / 2, 82),
      1,
      grade === 2 ? put(0, -6, 1, star(9, accent)) : popcorn(3, 14, 6) + put(0, -7, 1, popcorn(2, 6, 5)),
    ),
  ].join('');
}

/** A strip of film, 12 high. */
const film = (length: number) =>
  shape(`M0 0V-12H${length}V0Z`, NIGHT) + dashes(`M3-9.5H${length}M3-2.5H${length}`, CREAM, 2.5, 4, 4);

function ticketDesk(material: Material, grade: number) {
  const { body, top, accent } = material;
  const [u, v, depth, length, height] = [72, 38, 46, 212, 54];
  // The front is 212 long and the patterns divide it exactly: stripes repeat every 35.3, a sixth,
  // and panels every 53, a quarter. A panel of 39 with 7 on both sides makes 53, and 26.5 is its
  // middle, where the star sits. Another length needs other numbers here.
  const front = [
    times(6, i => shape(`M${i * 35.3 + 17.7} 0V-54h17.6V0Z`, tint(CREAM, -0.08))),
    times(
      4,
      i =>
        edged(`M${i * 53 + 7}-6V-36h39V-6Z`, tint(body, -0.3), accent, 3) + put(i * 53 + 26.5, -20, 1, star(9, accent)),
    ),
    times(
      4,
      i =>
        edged(`M${i * 53 + 5}-4V-24Q${i * 53 + 26.5}-50 ${i * 53 + 48}-24V-4Z`, PLUSH, accent, 3.5) +
        put(i * 53 + 26.5, -19, 1, star(11, '#FFD04F')),
    ),
  ][grade]!;
  // The film is 12 high and drawn upwards, so lifting it by height - 12 = 42 puts its upper edge
  // at the top of the desk, at 54. The bulbs run along the middle of the 9 thick board. The arch
  // stands at 63, which is 54 + 9, and must come after the board.
  return [
    shadeBeside([u, v], [depth, length]),
    block([u, v, 0], [depth, length, height], grade ? body : PLUSH),
    onRightWall(at(u + depth, v + length), front + put(0, -height + 12, 1, film(length))),
    onLeftWall(at(u, v + length), put(0, -height + 12, 1, film(depth))),
    block([u - 6, v - 6, height], [depth + 12, length + 12, 9], top, { top: tint(top, 0.35) }),
    onRightWall(at(u + depth + 6, v + length + 6, height), bulbs(`M6-4.5H${length + 8}`, 5)),
    onRightWall(at(76, 222, 63), arch(material, grade)),
    popcornCart(material, grade),
  ].join('');
}

/** A cat as large as a town, and it only wants to play. Seven nights sold out. */
const monsterCat =
  shape('M0 0V-70H46V0Z', '#F08A4B') +
  dot(23, -40, 22, '#FFD36B') +
  shape('M8 0V-24H38V0ZM35-20V-46Q39-52 43-46V-16Z', '#F6DFC0') +
  shape('M8-37L7-58L17-51H28L38-58L37-37C38-25 31-20 23-20C14-20 7-25 8-37Z', '#FFF9EC') +
  shape('M10-53l5 4-4 4ZM35-53l-5 4 4 4Z', '#F58FA0') +
  dot(16, -37, 3, NIGHT) +
  dot(29, -37, 3, NIGHT) +
  line('M19-31q2 3 4 0q2 3 4 0M2-34l7 1M2-28l7-2', NIGHT, 1.8) +
  shape('M0 0V-14H7V-20H13V-9H20V-15H27V-7H33V-18H40V-12H46V0Z', '#7A3A6A') +
  line('M3-9h2M9-14h2M23-10h2M36-13h2M42-7h2', '#FFE27A', 3);

/** And one to cry at. */
const romance =
  shape('M0 0V-70H46V0Z', '#5B63B8') +
  put(23, -42, 1, shape('M0 17C-22 2-20-16-9-16Q-2-16 0-9Q2-16 9-16C20-16 22 2 0 17Z', '#FF9DB0')) +
  shape('M4-27Q23-52 42-27Q36-31 33-27Q28-31 23-27Q18-31 13-27Q9-31 4-27Z', PLUSH) +
  line('M23-28V-10', NIGHT, 2) +
  shape('M11 0Q10-17 16-17Q21-17 21 0ZM25 0Q25-19 30-19Q36-19 35 0Z', NIGHT) +
  dot(16, -20, 4.5, NIGHT) +
  dot(30, -22, 4.5, NIGHT);

/**
 * Like the two pictures above, this is 46 wide and 70 high with its foot at y = 0. The rack halves
 * these pictures and the wall shows them at full size, so a new one should keep to that sheet.
 */
const rocket =
  shape('M0 0V-70H46V0Z', '#2F8F9D') +
  dot(12, -55, 8, '#FFE9A8') +
  shape('M17-16Q13-44 27-56Q38-42 31-14Z', '#FFF4DE') +
  dot(26, -36, 4.5, PLUSH) +
  shape('M18-15L24 0L31-13Z', '#FFB13F');

function posterRack(material: Material, grade: number) {
  const { body, accent } = material;
  const [u, length, depth, height] = [38, 104, 30, 116];
  const frame = grade ? accent : tint(body, -0.2);
  const poster = (x: number, y: number, art: string) => put(x, y, 0.5, shape('M-4 4V-74H50V4Z', CREAM) + art);
  // Folds are 7 apart at the hem but 11 apart at the top, so they fan out upwards. The last runs
  // from 25 at the hem to 41 at the top, bending towards 20 in between, which looks gathered by
  // the tie at -42.
  const folds = times(4, i =>
    line(`M${i * 7 + 4}-3Q${i * 6 + 2}-50 ${i * 11 + 8}-112`, tint(PLUSH, i % 2 ? 0.2 : -0.25), 4),
  );
  const pelmet = [
    shape('M-6-112V-126H56V-112Z', frame),
    edged('M-6-108V-126Q25-146 56-126V-108Q46-100 36-108Q25-100 14-108Q4-100-6-108Z', tint(PLUSH, -0.2), accent, 3),
    edged('M-6-108V-124Q25-158 56-124V-108Q46-98 36-108Q25-98 14-108Q4-98-6-108Z', PLUSH, accent, 4) +
      put(25, -128, 1, star(12, '#FFD04F')),
  ][grade]!;
  // From back to front: the dark doorway, the beam of light, the cloth drawn to the left, its
  // folds and the tie. The pelmet ends the sum because it has to hide the upper ends of the cloth
  // and the folds.
  const curtain =
    shape('M0 0V-114H50V0Z', NIGHT) +
    shape('M50-78L18-40V-8L50-62Z', '#F3CF86') +
    shape('M0 0V-114H50Q46-58 26-40L31 0Z', PLUSH) +
    folds +
    line('M0-42Q14-34 28-40', accent, 5) +
    pelmet;
  // Two blocks stand side by side, the one with the curtain 6 higher. The posters belong to the
  // first 50, and the curtain starts at 52. A reel's centre is roughly its radius above the top,
  // 14 for the one of 16 and 9 for the one of 12, so both seem to stand on it.
  return [
    block([u, 0, 0], [50, depth, height], body),
    block([u + 50, 0, 0], [length - 50, depth, height + 6], tint(body, -0.1)),
    onLeftWall(
      at(u, depth),
      [
        shape('M4-30V-112H46V-30Z', tint(body, grade === 2 ? -0.12 : -0.4)),
        poster(5, -73, monsterCat) + poster(26, -73, rocket) + poster(5, -34, romance) + poster(26, -34, monsterCat),
        line('M2-70H48M2-31H48', frame, 4),
        put(52, 0, 1, curtain),
      ].join(''),
    ),
    put(...at(u + 12, 18, height + 14), 1, reel(16, ['#A9A6C4', '#E2A24A', accent][grade]!)),
    put(...at(u + 34, 18, height + 9), 1, reel(12, ['#8F8BB0', '#C94A56', '#F3C9CF'][grade]!)),
  ].join('');
}

/** Cans of film, the long version. */
function table([x, y]: Point, { body, top, accent }: Material, grade: number) {
  const metals = [
    ['#9C98BA', body, '#B9B6D0'],
    ['#B23F4B', accent, '#B23F4B'],
    ['#FFF9EC', accent, '#FFF9EC'],
  ][grade]!;
  const cans = metals.map((color, i) => {
    // The cans go from the lowest up, each 14 higher than the last: bottoms at 6, -8 and -22. The
    // small offsets 0, 3 and -1 make the stack uneven. The topmost lid is then at (-1, -36), and
    // the reel lying on it is placed there by a literal, so a fourth can or another offset means
    // moving the reel.
    const [dx, bottom] = [[0, 3, -1][i]!, 6 - i * 14];
    return (
      shape(`M${dx - 42} ${bottom - 14}V${bottom - 4}A42 19 0 0 0 ${dx + 42} ${bottom - 4}V${bottom - 14}Z`, color) +
      shape(
        `M${dx + 16} ${bottom + 13}A42 19 0 0 0 ${dx + 42} ${bottom - 4}V${bottom - 14}H${dx + 16}Z`,
        tint(color!, -0.16),
      ) +
      oval(dx, bottom - 14, 43, 19.5, tint(color!, 0.25))
    );
  });
  const label = shape('M-26-1l22 5v-8l-22-5Z', CREAM);
  // The holes are round and are turned in the flat before the group below squeezes the whole reel
  // to 0.45 of its height. Turning them after the squeeze would tilt the ovals in different
  // directions.
  const holes = times(5, i => turned(i * 72 + 36, oval(0, -24, 9, 9, grade === 2 ? '#F6DDA0' : NIGHT, 0.75)));
  return (
    shade(x, y + 6, 50) +
    put(
      x,
      y,
      1,
      cans.join('') +
        label +
        `<g transform="translate(-1 -37) scale(1 .45)">${dot(0, 0, 40, grade ? accent : '#8784A8') + dot(0, 0, 36, tint(top, 0.2)) + holes}</g>`,
    )
  );
}

/** Two seats that left the hall together. */
function seats([x, y]: Point, { body, accent }: Material, grade: number) {
  const wood = grade ? accent : tint(body, -0.2);
  const back = [
    'M-15-20V-44Q-15-50-9-50H9Q15-50 15-44V-20Z',
    'M-15-20V-46Q-13-56 0-56Q13-56 15-46V-20Z',
    'M-15-20V-46Q-16-54-8-52Q-6-62 0-62Q6-62 8-52Q16-54 15-46V-20Z',
  ][grade]!;
  // The cushion covers the foot of the backrest and its seams, and the star lies over both.
  const seat =
    (grade ? edged(back, PLUSH, accent, 3) : shape(back, PLUSH)) +
    line('M-8-26V-42M0-26V-44M8-26V-42', tint(PLUSH, -0.2), 2.5) +
    shape('M-15-22Q0-28 15-22V-10Q0-4-15-10Z', tint(PLUSH, 0.22)) +
    shape('M-15-14Q0-8 15-14V-8Q0-2-15-8Z', tint(PLUSH, -0.2)) +
    (grade === 2 ? put(0, -50, 1, star(5, '#FFD04F')) : '');
  const arm = (place: number) => shape(`M${place - 3} 0V-26Q${place}-32 ${place + 3}-26V0Z`, wood);
  // Each seat is 30 wide and they stand 34 apart, which leaves a gap of 4 in the middle. The arms
  // are drawn last and are 6 wide, so the one at 0 covers that gap and serves both seats.
  return shade(x, y, 38) + put(x, y, 1, put(-17, 0, 1, seat) + put(17, 0, 1, seat) + [-34, 0, 34].map(arm).join(''));
}

/** Whoever sits here shouts "Action!" at the popcorn. */
function directorsChair([x, y]: Point, { body, accent }: Material, grade: number) {
  const wood = grade ? accent : tint(body, -0.15);
  const cloth = [NIGHT, NIGHT, PLUSH][grade]!;
  return (
    shade(x, y + 1, 24) +
    put(
      x,
      y,
      1,
      line('M-17 2L17-20M17 2L-17-20', wood, 4.5) +
        shape('M-19-23L0-30L19-23L0-15Z', tint(cloth, 0.2)) +
        line('M-19-20V-54M19-20V-54M-22-33H-12M22-33H12', wood, 4.5) +
        shape('M-20-52Q0-47 20-52V-36Q0-31-20-36Z', cloth) +
        put(0, -42, 1, star(5.5, '#FFD04F')),
    )
  );
}

function tables(material: Material, grade: number) {
  const [left, right] = TABLES;
  // Within each group the pieces go by rising y: the seats above the table, the table, then the
  // chair below it. A nearer piece thus overlaps the one behind it, and a new piece should be put
  // in by its y as well.
  return [
    seats([left[0] + 66, left[1] - 20], material, grade),
    table(left, material, grade),
    directorsChair([left[0] - 50, left[1] + 36], material, grade),
    seats([right[0] - 62, right[1] - 14], material, grade),
    table(right, material, grade),
    directorsChair([right[0] + 54, right[1] + 30], material, grade),
  ].join('');
}

function posters({ body, accent }: Material, grade: number) {
  const frame = grade ? accent : tint(body, -0.15);
  // The frame is 66 wide around cream of 52, a border of 7, so the bulbs run 3.5 in from the edge,
  // along its middle. The pictures are moved in by 10, which leaves 3 of cream beside their 46.
  const poster = (x: number, art: string) =>
    box(x, -190, 66, 96, frame, 4) +
    box(x + 7, -183, 52, 82, CREAM) +
    put(x + 10, -110, 1, art) +
    dashes(`M${x + 16}-105H${x + 50}`, NIGHT, 3.5, 7, 3) +
    (grade ? bulbs(`M${x + 3.5}-186.5H${x + 62.5}V-97.5H${x + 3.5}Z`, 5) : '') +
    (grade === 2 ? put(x + 33, -194, 1, star(13, accent) + star(7, '#FFF3C4')) : '');
  return onRightWall(at(0, 330, -12), poster(0, monsterCat) + poster(76, romance));
}

function starLamps({ body, accent }: Material, grade: number) {
  const cord = grade ? accent : tint(body, -0.35);
  const lamp = ([x, y]: Point, size: number) => {
    const rim = grade ? star(size + 3.5, accent) : '';
    const tail = grade === 2 ? line(`M0 ${size}v12`, accent, 2.5) + put(0, size + 15, 1, star(5, '#FFD04F')) : '';
    // The minus sign in the cord's path also separates the two numbers, so size + 30 has to stay
    // positive. For size 12 the cord starts at -42. The glow lies behind everything, and the
    // gilded rim, 3.5 larger, is drawn before the star so that just its border shows.
    return put(
      x,
      y,
      1,
      lamplight(size * 2) +
        line(`M0-${size + 30}V0`, cord, 2.5) +
        tail +
        rim +
        star(size, '#FFD04F') +
        star(size * 0.55, '#FFF6CF'),
    );
  };
  const spots: [v: number, z: number, size: number][] = [
    [182, 180, 12],
    [146, 174, 15],
    [108, 188, 12],
    [70, 180, 16],
  ];
  // Grade 0 leaves out the last lamp, which is the largest, so the order of the spots matters.
  return spots
    .slice(0, grade ? 4 : 3)
    .map(([v, z, size]) => lamp(at(20, v, z), size))
    .join('');
}

/** Palms in the largest size of popcorn. */
function palms({ accent }: Material, grade: number) {
  const frond = (turn: number, length: number, color: string) => {
    const bend = turn > 0 ? 18 : -18;
    const leaflets = times(9, i => {
      // Leaflets sit from 0.2 to 1 along the stem. The square bends them sideways just as the
      // stem's curve bends, so they stay on it. The sine makes them short at both ends and widest
      // near 0.6: with bend 18 and length 36 that one has its point at (6, -22) and reaches 10 to
      // each side, while the first and last reach 5.
      const along = (i + 2) / 10;
      const [x, y] = [Math.round(bend * along ** 2), Math.round(-length * along)];
      const size = Math.round(10 * Math.sin(along * 2.6));
      return `M${x - size} ${y - 6}L${x} ${y}L${x + size} ${y - 6}`;
    });
    return turned(
      turn,
      line(leaflets, color, 3.2) + line(`M0 6Q0-${length / 2} ${bend}-${length + 4}`, tint(color, -0.15), 2.5),
    );
  };
  const stripe = ['#C98A55', PLUSH, accent][grade]!;
  const bucket =
    shape('M-20-32H20L14 2Q0 6-14 2Z', CREAM) +
    shape('M-14-32H-6L-4 4Q-8 4-10 3ZM4-32H12L8 4Q5 5 2 5ZM17-32H20L14 2L12 3Z', stripe);
  // The low outer fronds come first and the upright ones last, so the middle of the crown lies on
  // top.
  const palm = [
    frond(-64, 36, '#3E9A52'),
    frond(64, 36, '#3E9A52'),
    frond(-34, 45, '#4FB05B'),
    frond(34, 45, '#46A556'),
    frond(-7, 52, '#72C968'),
    frond(10, 47, '#62BD60'),
  ].join('');
  // The stems start 6 below the crown's origin, at -28, inside the bucket. The bucket then covers
  // their ends, and the popcorn along the rim hides the seam.
  const art = put(0, -34, 1, palm) + bucket + put(0, -33, 1, popcorn(5, 32, 5.5));
  return CORNERS.map(([x, y]) => shade(x, y + 2, 26) + put(x, y, 1, art)).join('');
}

function redCarpet({ body, accent }: Material, grade: number) {
  const edge = grade ? accent : '#E9A090';
  const red = ['#D65F5C', '#C43545', '#D8434F'][grade]!;
  // The corner stars and the medal at 93, halfway between 22 and 164, are set by literals, while
  // the outline and inner line follow CARPET. Another carpet size means adjusting these by hand.
  const small = [
    [22, 22],
    [164, 22],
    [22, 164],
    [164, 164],
  ] as Point[];
  const rope = (posts: [Point, Point]) => {
    const [[x, y], [right, low]] = posts;
    const pole = grade ? accent : tint(body, -0.1);
    const post = (point: Point) =>
      shade(...point, 9) +
      put(
        ...point,
        1,
        oval(0, 0, 8, 4, tint(pole, -0.2)) +
          shape('M-2.5 0V-32h5V0Z', pole) +
          (grade === 2 ? put(0, -36, 1, star(7, pole)) : dot(0, -34, 5, pole)),
      );
    // The rope is tied 28 up each post, and its control point is only 8 above the midpoint of
    // their feet. A curve like this comes halfway to its control point, so between level posts it
    // hangs at 18, a sag of 10. It is drawn after both posts, over their poles.
    return (
      posts.map(post).join('') +
      line(
        `M${x} ${y - 28}Q${(x + right) / 2} ${(y + low) / 2 - 8} ${right} ${low - 28}`,
        grade ? '#A32436' : '#D9A066',
        5,
      )
    );
  };
  const medal = `${grade ? dot(0, 0, 74, tint(red, -0.18)) : ''}${star(66, edge)}${star(52, tint(edge, 0.35))}`;
  // The runner and the square are one outline, so no edge crosses where they meet. The runner is
  // 54 wide and leaves the square by 104, starting 20 outside its corner.
  return [
    carpet(
      edged(`M-20-104H34V0H${CARPET}V${CARPET}H0V0H-20Z`, red, edge, 6) +
        line(`M12 12H${CARPET - 12}V${CARPET - 12}H12Z`, tint(red, 0.25), 4) +
        put(93, 93, 1, turned(-45, medal)) +
        (grade ? small.map(spot => put(...spot, 1, star(9, accent))).join('') : ''),
    ),
    rope([at(108, 332), at(170, 332)]),
    rope([at(332, 274), at(332, 222)]),
  ].join('');
}

/**
 * The order must match that of the other rooms' painters, as in books.ts, because the list carries
 * no names: the floor stays last even though everything stands on it.
 */
export const cinema: Furnishing = [ticketDesk, posterRack, tables, posters, starLamps, palms, redCarpet];
