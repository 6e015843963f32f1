/*
 * Draws the bakery furnishing of a room as SVG text. The functions listed in `bakery` each take a
 * material and a grade from 0 to 2, and the grade picks from color triples and switches trimmings
 * on. SVG has no depth, so the order in which strings are joined decides what covers what, and
 * later parts lie on top. Flat drawings reach walls and floor through `onLeftWall`, `onRightWall`
 * and `carpet`, while small things are drawn around their own origin and set down with `put`. What
 * looks alike at all grades, such as loaves and cakes, is built once on loading.
 */
import { at, block, onLeftWall, onRightWall, type Point, polygon } from '../city/iso.ts';
import { tint } from '../city/tint.ts';
import { box, line, oval, put, shape, times, turned } from '../lib/paint.ts';
import { CORNERS, carpet, type Furnishing, type Material, shade, TABLES } from './pieces.ts';
import { beads, circle, dim, dot, ROOM } from './surface.ts';

const CREAM = '#FFF6E6';
const CRUST = '#E39B4B';
const COCOA = '#8A5038';
const CHERRY = '#E8445C';
const GOLD = '#F7BE3E';
const [PINK, MINT, LEMON, LILAC] = ['#FF9DB5', '#9EDDB4', '#FFD56E', '#C9AEF2'];

/** A spot on the counter's front, `way` from the far end; the near end is round. `out` is how far it stands off. */
function edge(way: number, out: number, z: number) {
  // The front is straight for 189 units and then follows a circle of radius 23. A `way` of 225
  // lies 36 past the bend, and 36 / 23 is about 1.57 radians, a quarter turn. Before the bend the
  // turn is 0.
  const [middle, bend, radius] = [95, 189, 23];
  const turn = Math.max(way - bend, 0) / radius;
  // Adding `out` to the radius keeps the distance from the counter even around the bend, where a
  // plain shift would not.
  const reach = radius + out;
  return at(middle + reach * Math.cos(turn), 38 + Math.min(way, bend) + reach * Math.sin(turn), z).map(
    Math.round,
  ) as Point;
}

/**
 * One long panel up to 189, then steps of 9 that stand in for the curve, each about 22 degrees.
 * They start at the bend that `edge` uses, so the two must change together.
 */
const BENDS = [0, 189, 198, 207, 216, 225, 234, 243];

/** A layer of the counter, all around what one sees of it. */
const layer = (z: number, height: number, color: string, out = 0, shaded = 0.2) =>
  BENDS.slice(1)
    .map((way, i) => {
      // `slice(1)` has moved the indexes by one, so `BENDS[i]` is the stop before `way`.
      const [from, to] = [BENDS[i]!, way];
      const corners = [edge(from, out, z), edge(to, out, z), edge(to, out, z + height), edge(from, out, z + height)];
      // Seven panels grow lighter around the bend: with 0.2 the first is dimmed by 0.2 and the
      // last, where `i` is 6, not at all. The 6 has to follow the length of `BENDS`.
      return polygon(corners, dim(color, shaded * (1 - i / 6)));
    })
    .join('');

/** What lies under the glass, each about 26 wide. */
const CAKES = [
  box(-13, -16, 26, 16, PINK, 3) + box(-14, -20, 28, 9, CREAM, 4) + dot(0, -23, 5, CHERRY),
  shape('M-14 0V-14L12 -22V0Z', LEMON) + shape('M-14 -5L12 -8v-5L-14 -9ZM-14 -14L12 -22v-4L-14 -18Z', CHERRY),
  shape('M-11 -11H11L8 0H-8Z', COCOA) + oval(0, -13, 13, 6, MINT) + oval(0, -19, 8, 5, '#CDEFD3'),
  box(-14, -16, 28, 16, COCOA, 7) + box(-14, -18, 28, 7, '#BC7853', 3) + line('M-7 -17l3 5M2 -17l3 5', CREAM, 3),
];

/**
 * Its foot is at the origin, so `put` can stand it on the counter.
 */
const bell =
  oval(0, 0, 12, 5, COCOA) +
  shape('M-10 -1C-10 -17 10 -17 10 -1Q0 3 -10 -1Z', GOLD) +
  line('M-5 -6q1 -4 4 -5', '#fff', 3) +
  oval(0, -14, 3, 2.5, COCOA);

/**
 * Stacked from the floor up: the body to 14, the case with the cakes to 56, the icing from 55 to
 * 63, and the top at 63. The icing begins a little lower than the case ends, which leaves no gap.
 */
function cakeCounter({ body, top, accent }: Material, grade: number) {
  const icing = ['#A5633F', '#FF9DB5', GOLD][grade]!;
  // Seventeen drips from 5 to 237, which stays within the last stop at 243.
  const ways = Array.from({ length: 17 }, (_, i) => i * 14.5 + 5);
  // A point inside a template string turns into "x,y", which a path can read as it is. Eight
  // lengths repeat, so the drips look uneven but stay the same on each call.
  const drips = ways.map((way, i) => `M${edge(way, 6, 57)}v${[2, 8, 3, 1, 10, 4, 2, 6][i % 8]}`).join('');
  const along = (z: number, out: number) => `M${BENDS.map(way => edge(way, out, z)).join('L')}`;
  // The cakes stand 3 behind the front and come before the posts and the slanting white streaks.
  // Those lie over the cakes and make the case look like glass.
  return [
    polygon([at(72, 38), ...BENDS.map(way => edge(way, 15, 0))], '#5A3220', 'opacity=".18"'),
    layer(0, 14, body),
    grade ? beads(along(7, 1), accent, 7, grade === 1 ? 14 : 9) : '',
    layer(14, 42, '#FFEBB4', 0, 0.06),
    layer(14, 3, accent, 1),
    ...[14, 45, 76, 107, 138, 169, 207].map((way, i) => put(...edge(way, -3, 17), 1.15, CAKES[i % 4]!)),
    ...[62, 125, 189].map(way => line(`M${edge(way, 0, 15)}v-42`, accent, 3)),
    ...[8, 72, 134].map(way =>
      polygon(
        [edge(way, 0, 18), edge(way + 12, 0, 18), edge(way + 38, 0, 56), edge(way + 26, 0, 56)],
        '#fff',
        'opacity=".38"',
      ),
    ),
    layer(55, 8, tint(icing, -0.08), 6),
    line(drips, icing, 14),
    polygon([at(66, 32, 63), ...[-6, ...BENDS.slice(1), 252, 261].map(way => edge(way, 6, 63))], tint(top, 0.25)),
    line(along(62, 5), tint(icing, 0.45), 3),
    grade ? beads(along(64, 2), grade === 1 ? CREAM : GOLD, grade === 1 ? 9 : 5, 10) : '',
    grade === 2 ? beads(along(66, 2), CHERRY, 8, 40) : '',
    put(...at(90, 240, 64), 1, bell),
  ].join('');
}

const baguette = (x: number, turn: number) =>
  put(x, 0, 1, turned(turn, box(-6, -46, 12, 46, CRUST, 6) + line('M-3 -38l6 4m-6 6l6 4m-6 6l6 4', '#FFE3A8', 3)));

/**
 * The spots here and in `buns` are meant for `tray`, whose inside runs from x 5 to 57.
 */
const loaves = [18, 44].map(x =>
  put(x, 0, 1, shape('M-14 0q-5 -20 14 -20t14 20Z', CRUST) + line('M-7 -14l4 7M2 -16l4 7', '#FFE3A8', 3.5)),
);
const buns = [14, 31, 48].map(x => oval(x, -7, 9, 8, '#EDAA55') + oval(x - 2, -10, 4, 2.5, '#FFDC9A'));

/** Leans against the oven. */
const peel = line('M17 -4V-62', '#B9763F', 5) + box(6, -92, 22, 34, '#D99C5C', 9) + box(9, -89, 8, 26, '#EDBD83', 4);

/**
 * The rack starts at 38 and is 62 wide, so the oven joins it at 100 and ends at 142, where the
 * peel leans on its side.
 */
function breadRack({ body, top, accent }: Material, grade: number) {
  const oven = ['#DB8A62', '#E4637A', '#FFE9C4'][grade]!;
  // Above grade 0 a ledge of 5 lies on top and stands out by 1 on both sides.
  const part = (u: number, width: number, height: number, color: string) =>
    block([u, 0, 0], [width, 34, height], color, { right: dim(color, 0.22) }) +
    (grade ? block([u - 1, 0, height], [width + 2, 36, 5], accent) : '');
  // The upright joints change between x 92 and 74 from row to row, as in a real wall. The bricks
  // appear at grade 0, while higher grades get a framing line instead.
  const bricks = times(7, row =>
    line(`M64 ${-8 - row * 12}h38M${row % 2 ? 74 : 92} ${-8 - row * 12}v-12`, dim(oven, 0.25), 2),
  );
  // The dark back comes first, then the bread, and the board last, so that it covers the lower
  // edge of the loaves.
  const tray = (y: number, bread: string[]) =>
    put(0, y, 1, box(5, -28, 52, 28, dim(body, 0.6), 2) + bread.join('') + box(3, -3, 56, 6, top, 2));
  // Joined after the baguettes, so it hides their lower ends and they seem to stand in it.
  const basket =
    shape('M-31 -16H27L21 9H-25Z', '#C98A4B') +
    line('M-29 -9H25M-27 0H23', '#E3AE6C', 3) +
    line('M-32 -16H28', '#E9BC7E', 6);
  // Shelves and oven door share one flat drawing whose x starts at the rack's edge, so the oven
  // begins at 62 in it. The baguettes stand at 108, just above the rack's 106, or at 112 where the
  // ledge raises it to 111.
  return [
    part(38, 62, 106, body),
    block([118, 8, 104], [12, 12, 40], grade ? accent : dim(oven, 0.2)),
    grade === 2 ? block([115, 5, 144], [18, 18, 5], accent) : '',
    part(100, 42, 104, oven),
    onLeftWall(
      at(38, 34),
      [
        tray(-73, loaves) + tray(-41, buns) + tray(-9, loaves),
        grade ? line('M66 -98h34v90h-34Z', accent, 2.5) : bricks,
        shape('M68 -58v-20a15 15 0 0 1 30 0v20Z', grade ? accent : COCOA),
        shape('M72 -61v-17a11 11 0 0 1 22 0v17Z', '#FF9A2A'),
        shape('M76 -61q1 -15 7 -20q7 7 8 20Z', '#FFEB94'),
      ].join(''),
    ),
    onRightWall(at(142, 34), peel),
    oval(203, 150, 32, 30, '#FFD35A', 0.22),
    put(...at(68, 18, grade ? 112 : 108), 1, [-20, -8, 4, 16].map((x, i) => baguette(x, i * 7 - 12)).join('') + basket),
  ].join('');
}

/** A tea table's stand with a small cake for everybody. */
const tiers = (count: number, color: string) =>
  line(`M0 0v${-count * 15 - 3}`, color, 3) +
  times(count, i => {
    // Each plate is 15 higher and 4 smaller than the one below: 17, 13, 9. There are three colors
    // of beads, so `count` may be 3 at most.
    const [y, width] = [-i * 15, 17 - i * 4];
    return (
      oval(0, y, width, width * 0.4, color) +
      beads(`M${5 - width} ${y - 4}H${width - 4}`, [CHERRY, MINT, LEMON][i]!, 7, 8)
    );
  });

const cup = oval(0, 0, 11, 5, '#fff') + shape('M-7 -9H7Q6 0 0 0T-7 -9Z', PINK) + oval(0, -9, 7, 3, COCOA);

function teaTable([x, y]: Point, { top, accent }: Material, grade: number) {
  const cloth = [PINK, CHERRY, '#F8CF7A'][grade]!;
  // The waves are relative and add up from -55 to 55, back at the same height. That lets the path
  // serve as an open trim and also as the start of the closed cloth.
  const hem = 'M-55 1q7 8 15 6q5 9 13 8q6 8 13 6q7 7 14 5t14 -5q8 2 13 -6q9 2 13 -8q8 2 15 -6';
  // The folds are 22 apart at the top and 24 at the foot, so they spread like hanging cloth.
  const folds = times(4, i =>
    shape(`M${-36 + i * 22} -22L${-40 + i * 24} 10h9L${-29 + i * 22} -20Z`, tint(cloth, -0.09)),
  );
  // The point is on the floor under the middle of the table. The top lies 40 above it, and the
  // cake stand and the cup are set on that after the cloth.
  return put(
    x,
    y,
    1,
    [
      shape(`${hem}C53 -10 50 -22 50 -40H-50C-50 -22 -53 -10 -55 1Z`, cloth) + folds,
      grade ? line(hem, accent, 4) : '',
      grade ? beads('M-50 -37C-46 -6 46 -6 50 -37', CREAM, 12, 10) : '',
      oval(0, -40, 50, 25, grade ? CREAM : tint(cloth, 0.35)),
      oval(0, -41, 43, 20, grade ? tint(cloth, 0.3) : top),
      put(36, -48, 1, tiers(grade ? 3 : 2, ['#E9BC7E', '#fff', GOLD][grade]!)),
      put(-37, -38, 1, cup),
    ].join(''),
  );
}

/** One sits on macarons. */
function macaron([x, y]: Point, color: string, { accent }: Material, grade: number, isInFront = false) {
  // At grade 0 the seat has no back.
  const back = grade ? line('M0 -20C-32 -42 -16 -68 0 -52C16 -68 32 -42 0 -20', accent, 4.5) : '';
  const seat = [
    oval(0, -7, 20, 10, tint(color, -0.14)),
    oval(0, -11, 18, 10, CREAM),
    oval(0, -17, 20, 10.5, color),
    oval(-4, -20, 11, 4.5, tint(color, 0.4)),
  ].join('');
  // In front of a table the back is nearer to the viewer than the seat, so it is joined last and
  // covers it. Behind the table it is the other way round.
  return shade(x, y + 1, 23) + put(x, y, 1, isInFront ? seat + back : back + seat);
}

function teaTables(material: Material, grade: number) {
  const [left, right] = TABLES;
  // Moves by distances in the picture, not on the floor, so a larger `dy` means lower down and
  // nearer.
  const beside = ([x, y]: Point, dx: number, dy: number): Point => [x + dx, y + dy];
  // For each table the macaron higher up comes first, then the table, then the lower one, so that
  // the nearer thing covers the farther. The shadows lie under them all.
  return [
    shade(...left, 60),
    shade(...right, 60),
    macaron(beside(left, 66, -18), MINT, material, grade),
    teaTable(left, material, grade),
    macaron(beside(left, -52, 34), LEMON, material, grade, true),
    macaron(beside(right, -66, -8), LILAC, material, grade),
    teaTable(right, material, grade),
    macaron(beside(right, 52, 30), PINK, material, grade, true),
  ].join('');
}

/**
 * Strokes of length .1 serve as buttons and other dots, which needs round line ends from `line`.
 */
const gingerbreadMan =
  line('M0 -6V8M-15 -6H15M0 8L-9 24M0 8L9 24', '#C97B3F', 13) +
  dot(0, -22, 12, '#C97B3F') +
  line('M-4 -24v1M4 -24v1M-5 -18q5 4 10 0M0 -4v.1M0 4v.1M-18 -9v6M18 -9v6M-14 22l6 4M14 22l-6 4', CREAM, 3);

/** Somebody could not wait. */
const doughnut = (paper: string) =>
  [
    line(circle(0, 0, 14), CRUST, 15) + line(circle(0, 0, 14), PINK, 10),
    line('M-15 -6l3 3M-6 -15l4 -1M-11 8l4 1M2 15l3 -2M13 4l1 3', CREAM, 3),
    dot(10, -17, 7, paper) + dot(16, -8, 7, paper),
    line('M12 26h.1M20 29h.1M6 30h.1', CRUST, 3.5),
  ].join('');

function pictures({ body, accent }: Material, grade: number) {
  // The beads are joined before the frame, so they peep out around it. The bow at grade 2 comes
  // last and lies over the upper edge.
  const frame = (x: number, paper: string, art: string) =>
    put(
      x,
      -142,
      1,
      [
        grade ? beads('M-26 -42H26V42H-26Z', accent, 12, 10.4) : '',
        box(-29, -45, 58, 90, grade ? accent : body, 5) + box(-23, -39, 46, 78, paper, 3),
        art,
        grade === 2 ? shape('M0 -48L-16 -60V-40ZM0 -48L16 -60V-40Z', CHERRY) + dot(0, -49, 5, PINK) : '',
      ].join(''),
    );
  // The doughnut gets the color of its own paper, because its bite is made of two dots laid over
  // the ring. Another color would show them.
  return onRightWall(at(0, ROOM), frame(44, '#BDE8CE', gingerbreadMan) + frame(112, '#FFF0C4', doughnut('#FFF0C4')));
}

function sweetLamps({ accent }: Material, grade: number) {
  // The origin is the middle of the sweet, and the cord goes up from there. Grade 1 turns one
  // swirl by 0, 90, 180 and 270 degrees in place of the plain disc, and grade 2 adds a golden
  // wrapper and a tassel.
  const lamp = ([x, y]: Point, color: string) =>
    put(
      x,
      y,
      1,
      [
        oval(0, 0, 42, 42, '#FFE17A', 0.25) + oval(0, 0, 31, 31, '#FFE17A', 0.35),
        line('M0 -66v50', accent, 4),
        shape(
          'M-15 0L-36 -13Q-31 -5 -35 0Q-31 5 -36 13ZM15 0L36 -13Q31 -5 35 0Q31 5 36 13Z',
          grade === 2 ? GOLD : tint(color, -0.08),
        ),
        dot(0, 0, 20, color),
        grade
          ? times(4, i => turned(i * 90, shape('M0 0C-4 -10 2 -18 10 -17C16 -12 8 -4 0 0Z', CREAM)))
          : dot(0, 0, 11, '#FFF3B8'),
        line('M-12 -9q3 -6 9 -7', '#fff', 3.5),
        grade === 2
          ? line('M-11 20v10M0 22v16M11 20v10', GOLD, 2) +
            line('M-11 32v.1M11 32v.1', MINT, 9) +
            line('M0 41v.1', CHERRY, 10)
          : '',
      ].join(''),
    );
  return lamp(at(20, 180, 150), PINK) + lamp(at(20, 110, 150), grade ? MINT : LEMON);
}

/** A bush like the icing of a cupcake. */
function cupcakeBushes({ body, accent }: Material, grade: number) {
  // The arc spans exactly twice its radius, so the beads follow the lower half of the oval from
  // left to right and give it a curly rim.
  const leaves = (y: number, width: number, color: string) =>
    oval(0, y, width, width * 0.55, color) +
    beads(`M${-width} ${y}a${width} ${width * 0.55} 0 0 0 ${width * 2} 0`, color, 9, 8);
  // The leaves are joined from the widest layer to the smallest, each over the one below, with the
  // cherry on top of all.
  const bush = ([x, y]: Point) =>
    shade(x, y + 2, 27) +
    put(
      x,
      y,
      1,
      [
        shape('M-21 -28H21L14 2Q0 7 -14 2Z', grade ? body : '#F4C58F'),
        line('M-12 -24L-9 2M-4 -24L-3 4M4 -24L3 4M12 -24L9 2', grade ? accent : tint(body, 0.1), 2.5),
        leaves(-33, 22, '#4FAE5B') + leaves(-47, 16, '#63BF63') + leaves(-59, 9, '#83D374'),
        grade ? line('M-15 -32v.1M2 -29v.1M17 -35v.1M-8 -45v.1M9 -47v.1', grade === 1 ? CREAM : GOLD, 6) : '',
        dot(0, -70, 7, CHERRY) + line('M1 -76q2 -7 8 -8', COCOA, 2) + dot(-2, -72, 2, '#fff'),
      ].join(''),
    );
  return CORNERS.map(bush).join('');
}

/** Sixteen biscuits as tiles. */
function biscuitTiles({ accent }: Material, grade: number) {
  // Joins the tiles of one color into a single path. The sum of column and row is even for one
  // half and odd for the other, as on a chessboard, eight tiles each. The last tile starts at
  // 139.5 and ends at 186, within the base of 190.
  const tiles = (odd: number, draw: (x: number, y: number) => string) =>
    Array.from({ length: 16 }, (_, i) => [i % 4, Math.floor(i / 4)] as const)
      .filter(([u, v]) => (u + v) % 2 === odd)
      .map(([u, v]) => draw(u * 46.5, v * 46.5))
      .join('');
  // A margin of 6 on both sides of 34.5 makes up the tile's 46.5.
  const square = (u: number, v: number) => `M${u + 6} ${v + 6}h34.5v34.5h-34.5Z`;
  // A square of 16 with a half circle on two of its sides, so the tip points to the tile's far
  // corner at 35, 35.
  const heart = (u: number, v: number) => `M${u + 35} ${v + 35}h-16a8 8 0 0 1 0 -16a8 8 0 0 1 16 0Z`;
  // Nine dots, 9 apart, around 23, which is about the middle of a tile.
  const holes = (u: number, v: number) =>
    [14, 23, 32].map(a => [14, 23, 32].map(b => `M${u + a} ${v + b}h.1`).join('')).join('');
  const [light, dark] = [
    ['#F6CB8B', '#EDB56F'],
    ['#F9D9A6', '#F4A9B4'],
    ['#FFFDF6', '#FFE9B8'],
  ][grade]!;
  // The same path is filled and then set with beads for a wavy biscuit edge. Their spacing of 6.9
  // is a fifth of the side of 34.5, so they go evenly into each side.
  const biscuits = (d: string, color: string) => shape(d, color) + beads(d, color, 9, 6.9);
  // A crack with crumbs at one edge, laid over the finished tiles at grade 0.
  const broken = line('M158 2l2 10l9 3l1 9l14 5', '#D99A5B', 4) + line('M194 2h.1M199 12h.1M193 -7h.1', light!, 4);
  // The base shows through as the joints between the tiles. Light tiles have holes at all grades,
  // while dark ones change theirs for hearts above grade 0.
  const biscuitFloor = [
    box(-2, -2, 190, 190, grade ? accent : '#D99A5B', 10),
    biscuits(tiles(0, square), light!) + line(tiles(0, holes), dim(light!, 0.3), 4),
    biscuits(tiles(1, square), dark!),
    grade ? shape(tiles(1, heart), grade === 1 ? CHERRY : GOLD) : line(tiles(1, holes), dim(dark!, 0.3), 4) + broken,
  ].join('');
  return carpet(biscuitFloor);
}

export const bakery: Furnishing = [
  cakeCounter,
  breadRack,
  teaTables,
  pictures,
  sweetLamps,
  cupcakeBushes,
  biscuitTiles,
];
