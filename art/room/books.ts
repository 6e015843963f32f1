/*
 * Draws a furnished study as strings of SVG markup, in an isometric room with floor axes u and v
 * and height z. The seven painters listed at the bottom take a full set of colours and a grade of
 * 0, 1 or 2, which picks among three designs; the helpers above them supply props such as books,
 * lamps and brushes. Flat art is drawn in plain x and y, upwards being negative, and is then laid
 * on a face by onLeftWall or onRightWall. Later markup covers earlier markup, so the order of the
 * pieces in a sum is their depth order, from back to front.
 */
import { at, block, onLeftWall, onRightWall, type Point, polygon } from '../city/iso.ts';
import { tint } from '../city/tint.ts';
import { box, line, oval, put, shape, times, turned } from '../lib/paint.ts';
import { CORNERS, LAMPS, type Material, shade, shadeBeside, styled } from './pieces.ts';
import { circle, dashes, dot, ROOM } from './surface.ts';

// The bookshop: a scholar's study that somebody sells things from. Its cat has read everything.

interface Own {
  /** Of armchairs and the rug. */
  leather: string;
  /** Behind the books. */
  inside: string;
  boards: string;
}

type Style = Material & Own;

/**
 * Every entry has to give the three colours of Own, while those of Material are optional. Only the
 * second sets one, its body. The painters below take a complete Style, so the gaps must be filled
 * before they are called.
 */
const STYLES: (Own & Partial<Material>)[] = [
  { leather: '#4E9F8B', inside: '#6E4229', boards: '#E3AE74' },
  { body: '#A8433A', leather: '#D4564A', inside: '#57201F', boards: '#DB9C66' },
  { leather: '#4A7FD0', inside: '#35589C', boards: '#F3D9AC' },
];

/**
 * Spines and piles pick from here with a literal % 7 and a non-null assertion. A shorter list
 * would quietly hand out undefined colours, and additions at the end would never be picked, so
 * change the 7 along with the length.
 */
const COVERS = ['#E8604C', '#F6B53C', '#3FA08C', '#4F86D2', '#FFF0D2', '#8F6FC0', '#E98BA0'];
const GOLD = '#FFC93F';
const PAPER = '#FFFBEF';

/** From one place to another, as a path. */
const along = (from: Point, to: Point) => `M${from[0]} ${from[1]}L${to[0]} ${to[1]}`;

/** Books side by side on (x, y); one of them leans. */
function spines(x: number, y: number, count: number, size: number, from: number) {
  const bands: string[] = [];
  const books = Array.from({ length: count }, (_, i) => {
    // Steps of 3 through seven covers meet all of them before one repeats, so neighbours differ in
    // colour. The same number varies the height by 0, 2, 4 or 6: with from 2 and size 33, the
    // first book has n = 2, cover 2 and height 33 - 4 = 29, the next n = 5, cover 5 and height 31.
    const n = i * 3 + from;
    const height = size - ((n * 5) % 4) * 2;
    const left = x + i * 8;
    // The last book returns before a band is pushed. The bands are laid at upright positions in
    // one path over the whole row, so one for this book would not follow its tilt.
    if (i === count - 1) {
      return put(left, y, 1, turned(-13, box(1, -height, 7, height, COVERS[n % 7]!)));
    }
    bands.push(`M${left + 1.5} ${y - height + 5}h4.5`);
    return box(left, y - height, 7.5, height, COVERS[n % 7]!);
  });
  return books.join('') + line(bands.join(''), GOLD, 1.8);
}

/** Books lying on each other: a place on the floor or on a table, and the height of that. */
const pile = (u: number, v: number, z: number, count: number, from = 0) =>
  times(count, i => {
    // The sideways shift runs 0, 3, 1, 4, 2 and keeps the pile untidy without chance, so a redraw
    // gives the same picture. Each book is 6 high and starts at z + i * 6, exactly on the one
    // below, and being drawn after it, covers its top. The pale strip is the edge of the pages,
    // from 1.6 to 4 up the near side.
    const shift = (i * 3) % 5;
    const color = COVERS[(i * 2 + from) % 7]!;
    return (
      block([u + shift, v - shift, z + i * 6], [24, 18, 6], color, { right: tint(color, -0.14) }) +
      polygon(
        [
          at(u + shift + 2, v - shift + 18, z + i * 6 + 1.6),
          at(u + shift + 22, v - shift + 18, z + i * 6 + 1.6),
          at(u + shift + 22, v - shift + 18, z + i * 6 + 4),
          at(u + shift + 2, v - shift + 18, z + i * 6 + 4),
        ],
        PAPER,
      )
    );
  });

const brushes = (wood: string) =>
  line('M2 0H36M5 0V-40M33 0V-40M0 -40Q19 -48 38 -40', wood, 4) +
  [12, 19, 26]
    .map(
      (x, i) =>
        line(`M${x} -40V-22`, ['#F2C27A', '#7FB9A6', '#E9785F'][i]!, 3.4) +
        shape(`M${x - 3} -23H${x + 3}L${x} -8Z`, i === 1 ? '#CDBBA6' : '#4A3A3C'),
    )
    .join('');

/**
 * The crumpled sheets come before the wicker, whose rim then cuts them off. The last sheet is
 * outside the put, so it adds the place itself and lies on the floor 22 to the side.
 */
const basket = (place: Point) =>
  shade(place[0], place[1], 15) +
  put(
    ...place,
    1,
    oval(-5, -20, 7, 6, PAPER) +
      oval(6, -21, 7, 6, '#F1E6D2') +
      oval(0, -26, 7, 6, PAPER) +
      shape('M-14 -19H14L10 1Q0 5 -10 1Z', '#D99A5B') +
      line('M-12 -13H12M-11 -6H11', '#B5733F', 2),
  ) +
  oval(place[0] + 22, place[1] + 5, 6, 5, PAPER);

/** Columns of characters down the scroll. */
const writing = () =>
  times(14, i => {
    // Fourteen columns from v = 80 to 210 stay within the sheet of paper, which the desk lays from
    // 74 to 218 at height 63. Columns 0, 5 and 10 stop at u = 98 instead of 110, so the text seems
    // to have paragraphs.
    const v = 80 + i * 10;
    return along(at(88, v, 63), at(i % 5 ? 110 : 98, v, 63));
  });

/** Two chests carry a board with turned-up ends. Between them one sees the writer's feet, and his drafts. */
function desk({ body, top, accent, inside, leather }: Style, grade: number) {
  // Many numbers further down are worked out from these by hand. The top overhangs by 6, so it
  // spans u from 66 to 124 and v from 32 to 256, and its surface is at 54 + 9 = 63. Moving or
  // resizing the desk means changing those literals too, or the paper, brushes and turned-up ends
  // stay behind.
  const [u, v, depth, length, height] = [72, 38, 46, 212, 54];
  // A chest is 62 long, and its front is drawn from the end at from + 62 back towards smaller v.
  // The second argument only starts the row of books at another cover, so the two chests don't
  // show the same row.
  const chest = (from: number, first: number) =>
    block([u, from, 0], [depth, 62, height], body) +
    onRightWall(
      at(u + depth, from + 62),
      box(3, -50, 56, 45, grade ? accent : tint(body, -0.3), grade * 4) +
        box(6, -47, 50, 39, inside, grade * 3) +
        spines(9, -8, 6, 33, first),
    );
  const end = v + length + 6;
  // The chests cover v from 38 to 100 and from 188 to 250. The gap between them is 88, which is
  // why each of these shapes is 88 wide.
  const apron = [
    'M0 0H88V8H0Z',
    'M0 0H88V20Q80 8 66 9T44 12T22 9Q8 8 0 20Z',
    'M0 0H88V26Q84 10 70 10Q62 16 54 9H34Q26 16 18 10Q4 10 0 26Z',
  ][grade]!;
  // The far chest, the basket, the apron and the near chest go in that order, so the apron hangs
  // in front of the basket. The top follows, then what lies on it. The near turned-up end comes
  // after the brushes because it rises from 63 to 73 in front of them.
  return (
    shadeBeside([u, v], [depth, length]) +
    chest(v, 2) +
    basket(at(100, 150)) +
    onRightWall(at(u + depth, v + 150, height), shape(apron, grade === 2 ? accent : tint(body, -0.1))) +
    chest(v + 150, 5) +
    onLeftWall(
      at(u, v + length),
      box(6, -48, 34, 18, tint(body, -0.12), 2) +
        box(6, -26, 34, 18, tint(body, -0.12), 2) +
        dot(23, -39, 3, accent) +
        dot(23, -17, 3, accent),
    ) +
    polygon([at(66, 32, 72), at(124, 32, 72), at(124, 44, 63), at(66, 44, 63)], tint(top, 0.1)) +
    block([u - 6, v - 6, height], [depth + 12, length + 12, 9], top, { top: tint(top, 0.35) }) +
    polygon(
      [at(78, 68, 63), at(118, 68, 63), at(118, 224, 63), at(78, 224, 63)],
      [tint(body, 0.3), accent, leather][grade]!,
    ) +
    polygon([at(82, 74, 63), at(114, 74, 63), at(114, 218, 63), at(82, 218, 63)], PAPER) +
    dashes(writing(), '#5A4644', 2.4, 3.9, 2.1) +
    pile(78, 40, 63, 3) +
    onLeftWall(at(72, 240, 63), brushes(grade === 2 ? accent : tint(body, -0.25))) +
    polygon([at(66, end - 16, 63), at(124, end - 16, 63), at(124, end, 73), at(66, end, 73)], tint(top, -0.09)) +
    polygon([at(124, end - 16, 63), at(124, end, 54), at(124, end, 73)], tint(top, -0.16)) +
    polygon([at(66, end, 54), at(124, end, 54), at(124, end, 73), at(66, end, 73)], top) +
    (grade ? line(along(at(67, end, 72), at(123, end, 72)), accent, 4) : '')
  );
}

function bookcase({ body, accent, inside, leather }: Style, grade: number) {
  const [u, length, depth, height] = [38, 104, 34, 130];
  // Each y is the foot of a shelf. The recess reaches from y - 28 to y - 1, and books of at most
  // 25 standing on y - 1 leave a little air above them. Eleven books at a pitch of 8, starting at
  // 9, fill the recess of 92.
  const rows = [-96, -66, -36, -6].map(
    (y, row) => box(6, y - 28, 92, 27, inside) + spines(9, y - 1, 11, 25, row * 2 + 1),
  );
  const ladder = () => {
    // The rungs have to keep to the slope of the rails, which go from v = 62 on the floor to v =
    // 34, the front of the case, at height 132. Halfway, up = 0.5 gives v = 49 and height 61,
    // where the rail is at about 49 as well. Changing one slope without the other leaves rungs in
    // the air.
    const rungs = [0.12, 0.27, 0.42, 0.57, 0.72, 0.87].map(up =>
      along(at(122, 62 - up * 26, up * 122), at(142, 62 - up * 26, up * 122)),
    );
    const rails = [122, 142].map(side => along(at(side, 62), at(side, 34, 132)));
    const wood = grade ? accent : '#F0BE7C';
    return line(rungs.join(''), tint(wood, -0.2), 4) + line(rails.join(''), wood, 5);
  };
  const roof = () =>
    onLeftWall(
      at(u, depth, height),
      shape('M-14 -6Q8 -6 22 -24H82Q96 -6 118 -6L114 2H-10Z', leather) +
        line('M-14 -6Q8 -6 22 -24H82Q96 -6 118 -6', accent, 5) +
        line('M34 -20L26 0M52 -20V0M70 -20L78 0', tint(leather, -0.2), 3),
    );
  const crest = () =>
    onLeftWall(
      at(u, depth, height),
      shape('M-4 2V-5Q12 -4 20 -12Q30 -8 38 -14Q52 -26 66 -14Q74 -8 84 -12Q92 -4 108 -5V2Z', tint(body, -0.12)) +
        line('M20 -5Q30 -1 38 -7Q52 -18 66 -7Q74 -1 84 -5', accent, 3),
    );
  // The list holds functions, so just the chosen finish is drawn: loose piles, a carved crest or a
  // roof. The ladder comes last because it leans on the front, over the books.
  return (
    block([u, 0, 0], [length, depth, height], body, grade === 2 ? { top: tint(leather, 0.2) } : {}) +
    onLeftWall(at(u, depth), rows.join('')) +
    [() => pile(60, 8, height, 3, 1) + pile(104, 10, height, 2, 4), crest, roof][grade]!() +
    ladder()
  );
}

const lamp = (place: Point, accent: string) =>
  put(
    ...place,
    1,
    oval(0, 0, 9, 4, accent) +
      line('M0 0V-24', accent, 3) +
      oval(0, -20, 15, 6, '#FFF3B8') +
      shape('M-15 -20Q-14 -34 -5 -35H5Q14 -34 15 -20Q0 -15 -15 -20Z', '#2F9E77') +
      line('M-9 -24Q-8 -31 -3 -32', '#8FE0BE', 2.5),
  );

/**
 * Here u and v are the middle of the table, unlike in armchair, where they are a corner. The frame
 * reaches from 26 to 35 and the board from there to 41, which is the height the lamp is given.
 */
function readingTable(u: number, v: number, { body, top, accent }: Style, grade: number) {
  const leg = (du: number, dv: number) => block([u + du, v + dv, 0], [6, 6, 36], tint(body, -0.1));
  const place = at(u, v);
  return (
    shade(place[0], place[1] + 2, 58) +
    leg(-32, -24) +
    leg(26, -24) +
    leg(-32, 18) +
    leg(26, 18) +
    block([u - 30, v - 22, 26], [60, 44, 9], body) +
    (grade
      ? onRightWall(at(u + 30, v + 22, 26), shape('M6 -1H38V7Q22 -2 6 7Z', accent)) +
        onLeftWall(at(u - 30, v + 22, 26), shape('M6 -1H54V8Q30 -3 6 8Z', accent))
      : '') +
    block([u - 36, v - 28, 35], [72, 56, 6], grade === 2 ? accent : tint(top, -0.06), { top }) +
    lamp(at(u + 24, v - 20, 41), grade ? accent : '#C98A3C')
  );
}

function armchair(u: number, v: number, { leather, body, accent }: Style, grade: number) {
  const [x, y] = at(u + 14, v + 18);
  const back = 'M0 0V-40Q0 -56 20 -56Q40 -56 40 -40V0Z';
  const side = [at(u, v + 40, 4), at(u + 10, v + 40, 4), at(u + 10, v + 40, 44), at(u, v + 40, 44)];
  // Three copies of the back, 3 apart, suggest its thickness behind the front face at u + 10. The
  // side polygon closes the flat part of the edge up to 44, which is the base of 4 plus the 40 at
  // which the outline starts to curve.
  const slices = [0, 3, 6].map(du => onRightWall(at(u + du, v + 40, 4), shape(back, tint(leather, 0.12))));
  const arm = (from: number) => {
    const front = at(u + 32, from + 5, 28);
    return (
      block([u + 5, from, 4], [30, 9, 22], leather) +
      line(along(at(u + 8, from + 5, 28), front), tint(leather, 0.25), 11) +
      oval(...front, 5, 5, tint(leather, -0.05))
    );
  };
  // From back to front: backrest, far arm, cushion, near arm. The widths add up to the 40 of the
  // backrest, 9 + 22 + 9, so the cushion fills the space between the arms.
  return (
    shade(x, y + 4, 36) +
    slices.join('') +
    polygon(side, tint(leather, 0.12)) +
    onRightWall(
      at(u + 10, v + 40, 4),
      shape(back, tint(leather, -0.14)) +
        [12, 28].map(dx => oval(dx, -40, 2.5, 2.5, grade ? accent : tint(leather, -0.35))).join(''),
    ) +
    arm(v) +
    block([u + 9, v + 9, 4], [28, 22, 15], tint(leather, 0.15), { top: tint(leather, 0.4) }) +
    arm(v + 31) +
    block([u + 30, v + 33, 0], [5, 5, 5], grade ? accent : body)
  );
}

function readingCorner(style: Style, grade: number) {
  // Each chair is followed by its own table, which stands further forward and may cover part of
  // it.
  return [
    armchair(124, 226, style, grade),
    readingTable(200, 245, style, grade),
    armchair(180, 82, style, grade),
    readingTable(255, 100, style, grade),
  ].join('');
}

/** Three ranges of mountains, the nearest last, and a boat that is in no hurry. */
const mountains = (width: number, height: number, ranges: [far: string, middle: string, near: string]) =>
  ranges
    .map((range, i) =>
      shape(`M0 ${height}V${height * (0.55 + i * 0.13)}${range}V${height}Z`, ['#A9D3D0', '#5FA9A4', '#33736F'][i]!),
    )
    .join('') +
  shape(`M${width * 0.56} ${height - 7}h12l-3 4h-6Z`, PAPER) +
  line(`M${width * 0.56 + 6} ${height - 8}v-8`, PAPER, 2);

function landscapes({ accent, body, leather }: Style, grade: number) {
  // A range is the middle of a path that mountains opens at the left edge and closes with a drop
  // to the foot. It must therefore end at the full width, 34 here and 100 in the panorama, or the
  // right side slants. The sun goes before the mountains, so a peak can hide it.
  const scroll = (x: number, ranges: [string, string, string], sun: number) =>
    put(
      x,
      -176,
      1,
      box(0, 0, 44, 98, grade ? body : '#D9C7A0') +
        box(5, 11, 34, 74, PAPER) +
        dot(sun, 25, 5.5, '#F2664F') +
        put(5, 11, 1, mountains(34, 74, ranges)) +
        box(-4, -3, 52, 6, grade ? accent : body, 3) +
        box(-4, 95, 52, 6, grade ? accent : body, 3) +
        line('M8 -3L22 -13L36 -3', tint(accent, -0.2), 1.8) +
        (grade ? line('M-2 102v9M46 102v9', '#F2664F', 3.5) : ''),
    );
  const panorama = () =>
    put(
      16,
      -172,
      1,
      box(0, 0, 122, 88, tint(accent, -0.2), 5) +
        box(-2, -2, 122, 88, accent, 5) +
        box(5, 5, 108, 74, leather) +
        box(9, 9, 100, 66, '#FFF2C9') +
        dot(78, 25, 9, '#F2664F') +
        line('M28 24q5 -5 8 0q4 -5 8 0M56 17q3 -4 6 0q3 -4 6 0', '#5A4644', 2) +
        put(
          9,
          9,
          1,
          mountains(100, 66, [
            'L16 20L26 30L40 12L56 38L74 24L100 44',
            'L12 38L24 46L44 34L62 54L84 40L100 50',
            'Q18 44 34 56T70 58T100 54',
          ]),
        ) +
        shape('M50 -12Q59 -20 68 -12L62 -2H56Z', accent),
    );
  const scrolls = () =>
    scroll(22, ['L12 24L20 16L34 48', 'L8 42L22 56L34 46', 'Q12 54 22 62L34 60'], 31) +
    scroll(82, ['L10 44L24 18L34 34', 'L14 36L24 50L34 56', 'Q8 62 20 56L34 52'], 14);
  return onRightWall(at(0, ROOM), grade === 2 ? panorama() : scrolls());
}

/** The green glass under which one reads. */
const glassShade = (x: number, y: number, size: number, accent: string) =>
  put(
    x,
    y,
    size,
    oval(0, 20, 38, 24, '#FFF6C4', 0.4) +
      oval(0, 14, 27, 14, '#FFF6C4', 0.6) +
      oval(0, 11, 27, 7, '#FFFBE0') +
      shape('M-29 12Q-28 -14 -8 -17H8Q28 -14 29 12Q0 4 -29 12Z', '#2F9E77') +
      shape('M8 -17Q28 -14 29 12Q21 9 14 8Q15 -10 8 -17Z', '#25835F') +
      line('M-20 1Q-18 -9 -9 -12', '#8FE0BE', 4) +
      box(-8, -22, 16, 6, accent, 2) +
      line('M15 12V27', accent, 2) +
      oval(15, 30, 3, 3.5, accent),
  );

function readingLamps({ accent }: Style, grade: number) {
  // The last design reuses the single glass shade at about half size, twice at the sides and then
  // once lower down, in front of both.
  const lamps = [
    () => glassShade(0, 0, 1, accent),
    () => glassShade(0, 0, 1, accent) + line('M-29 12Q0 4 29 12', accent, 4) + dot(0, -27, 6, accent),
    () =>
      line('M-20 -14Q-22 -38 0 -38Q22 -38 20 -14M0 -38V-1', accent, 4) +
      dot(0, -39, 6, accent) +
      glassShade(-20, 0, 0.52, accent) +
      glassShade(20, 0, 0.52, accent) +
      glassShade(0, 12, 0.66, accent),
  ];
  return LAMPS.map(place => put(...place, 1, line('M0 -66V-20', tint(accent, -0.2), 3.5) + lamps[grade]!())).join('');
}

/** Asparagus fern: flat clouds with a fringe of needles. */
const cloud = (x: number, y: number, size: number, color: string) =>
  oval(x, y, size, size * 0.3, color) +
  dashes(circle(x, y, size, size * 0.3), color, 5.5, 0.9, 1) +
  oval(x - 2, y - 2, size * 0.7, size * 0.2, tint(color, 0.25));

function ferns({ body, accent, leather }: Style, grade: number) {
  const pots = [
    () =>
      shape('M-17 -32H17L13 -4Q0 3 -13 -4Z', body) +
      shape('M6 -32H17L13 -4Q9 -1 4 0Z', tint(body, -0.14)) +
      box(-19, -35, 38, 7, accent, 3),
    () =>
      shape('M-18 -32H18V-8H-18Z', body) +
      line('M-10 -20h5v-5h-9v12h14M10 -20h-5v-5h9v12h-9', accent, 2) +
      box(-21, -35, 42, 6, accent, 2) +
      shape('M-21 -8H21L18 2H12V-3H-12V2H-18Z', accent),
    () =>
      shape('M-13 -34H13Q24 -22 14 -4Q0 3 -14 -4Q-24 -22 -13 -34Z', PAPER) +
      shape('M6 -34H13Q24 -22 14 -4Q9 -1 5 0Q16 -18 6 -34Z', '#E3E6F2') +
      line('M-17 -25q5 -5 9 0t9 0t9 0t6 -1', leather, 2.5) +
      oval(-4, -13, 5, 4, leather) +
      box(-15, -37, 30, 6, accent, 3),
  ];
  // The three stems end near the middles of the upper clouds, at about (-17, -66), (8, -88) and
  // (22, -58), so move them together. The pot is drawn last and its rim hides where the stems
  // begin, at -30.
  const plant = (place: Point) =>
    shade(place[0], place[1] + 2, 26) +
    put(
      ...place,
      1,
      line('M0 -30Q-4 -56 -17 -66M0 -30Q2 -64 8 -88M0 -30Q8 -50 22 -58', '#4C8F55', 2.5) +
        cloud(0, -44, 17, '#469A54') +
        cloud(-18, -64, 18, '#57AE62') +
        cloud(21, -60, 16, '#4FA35B') +
        cloud(6, -86, 18, '#6AC070') +
        pots[grade]!(),
    );
  return CORNERS.map(plant).join('');
}

/** Asleep on the best passage. */
const cat = (place: Point) =>
  put(
    ...place,
    1,
    shape('M-38 3L-3 -15L38 3L3 21Z', '#3E6FB8') +
      shape('M-35 1L-3 -14L1 -10L35 1L3 17L0 13Z', PAPER) +
      line('M8 11l16 -8M12 13l16 -8M-26 1l6 -3M-21 4l6 -3', '#CDBBA6', 1.8) +
      oval(5, -6, 23, 13, '#EE9A45') +
      oval(4, -10, 19, 9, '#F7B25E') +
      line('M3 -19L5 -11M11 -18L12 -10M19 -14L19 -7', '#DB7F33', 3.2) +
      line('M25 -3Q22 8 4 6', '#E58A38', 7) +
      oval(4, 6, 4, 3.5, '#FFF0D2') +
      shape('M-25 -10L-24 -22L-16 -16H-11L-3 -22L-3 -10Z', '#F7B25E') +
      oval(-14, -8, 12, 9, '#FBC27A') +
      oval(-14, -4, 6, 4, '#FFF0D2') +
      line('M-22 -9q2.5 2.5 5 0M-12 -9q2.5 2.5 5 0', '#7A4424', 1.8) +
      oval(-14, -6, 1.8, 1.3, '#E8715F'),
  );

/** Long planks with their joints. */
const planks = () =>
  Array.from({ length: 12 }, (_, row) => {
    const v = row * 29;
    // Joints move on by 38 in each row and start over after three: 40, 156, 272, then 78, 194,
    // 310, then 116, 232, 348. The filter drops those that would fall on or beyond the wall.
    const joints = [40, 156, 272].map(u => u + (row % 3) * 38).filter(u => u < ROOM);
    return along(at(0, v), at(ROOM, v)) + joints.map(u => along(at(u, v), at(u, v + 29))).join('');
  }).join('');

/** Squares whose boards lie this way and that. */
const parquet = () =>
  times(36, i => {
    // Six squares a row, and the sum of i and the row number is odd for every other square both
    // across and down. Square 6, at (0, 58), gives 6 + 1 = 7 and has its boards along v; square 7,
    // at (58, 58), gives 8 and has them along u.
    const [u, v] = [(i % 6) * 58, Math.floor(i / 6) * 58];
    return [0, 19, 39, 58]
      .map(d =>
        (i + Math.floor(i / 6)) % 2 ? along(at(u + d, v), at(u + d, v + 58)) : along(at(u, v + d), at(u + 58, v + d)),
      )
      .join('');
  });

function boards({ boards: wood, body, leather, accent, top }: Style, grade: number) {
  const [x, y] = at(298, 238);
  const ring = (size: number, color: string) => oval(x, y, size, size / 2, color);
  const frame = (inset: number, color: string, width: number) => {
    const [a, b] = [inset, ROOM - inset];
    // Joining the points relies on JavaScript writing an array as "x,y", which is a valid pair in
    // a path. Points that were objects would break this without a type error.
    return line(`M${[at(a, a), at(b, a), at(b, b), at(a, b)].join('L')}Z`, color, width);
  };
  // The rings shrink from 74 to 44 and each covers the middle of the one before, so only borders
  // stay visible. In the other order the largest would hide the rest. The cat goes on top.
  return (
    polygon([at(0, 0), at(ROOM, 0), at(ROOM, ROOM), at(0, ROOM)], wood) +
    line(grade === 2 ? parquet() : planks(), tint(wood, -0.13), 2) +
    (grade ? frame(10, grade === 2 ? accent : body, 7) : '') +
    (grade === 2 ? frame(19, leather, 3) : '') +
    ring(74, grade ? accent : tint(leather, -0.2)) +
    ring(68, top) +
    ring(62, leather) +
    ring(44, tint(leather, 0.2)) +
    cat([x + 6, y + 9])
  );
}

/**
 * The painters have no keys here, so only their position tells them apart. It is the same as in
 * cinema.ts: desk, case, seats and tables, wall, lamps, plants, floor.
 */
export const books = styled(STYLES, [desk, bookcase, readingCorner, landscapes, readingLamps, ferns, boards]);
