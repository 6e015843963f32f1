/*
 * Draws one shop's furnishing as strings of SVG, one function for each place, each taking a
 * material and a grade from 0 to 2. The grade picks shapes and colours from lists of three, so any
 * other number finds no entry. No function keeps state. Within a piece, what comes later in the
 * string covers what came before, so parts are joined from back to front. Art for a wall or a
 * front has its zero at the foot, with heights going up as negative y, while `band` takes its
 * bottom edge as a positive height.
 */
import { at, block, onLeftWall, onRightWall, type Point, polygon } from '../city/iso.ts';
import { tint } from '../city/tint.ts';
import { box, line, oval, put, shape, times, turned } from '../lib/paint.ts';
import { CARPET, CORNERS, carpet, type Furnishing, type Material, shade, shadeBeside } from './pieces.ts';
import { band, circle, dot, onFloor, ROOM } from './surface.ts';

// 香满楼: the kitchen looks out of its hatch, rice wine waits in sealed jars.

const GOLD = '#F7C24A';
const RED = '#DE4B3C';

/** Rice, beef, mutton, beans, fish: each 12 wide. */
const DISHES = [
  'M6,0V13M0,6H12M2,1l2,3M10,1l-2,3M5,7L1,12M7,7l4,5',
  'M3,1L1,5M2.5,4H11M0,8H12M6.5,0V13',
  'M3,0l1.5,2.5M9,0L7.5,2.5M1,3H11M2,6.5H10M0,10H12M6,3V13.5',
  'M1,0H11M3,3.5H9V7H3ZM3.5,9l1,2.5M8.5,9l-1,2.5M0,13H12',
  'M4,-1L1,3M4,0H8L6.5,3M2,3H10V10H2ZM6,3V10M2,6.5H10M0,13H12',
];

/**
 * `x` is the middle of the sign and `y` about its top. Half of the 12 units, times the size, goes
 * to the left: at size 0.8 the sign starts 4.8 before `x`.
 */
const written = (dish: number, x: number, y: number, size: number, color: string) =>
  put(x - 6 * size, y, size, line(DISHES[dish]!, color, 1.7));

/**
 * Two strands, the right one starting 2 higher. The `t` mirrors the bend before it, so each strand
 * sways back without a second control point.
 */
const steam = (x: number, y: number) =>
  line(`M${x - 3},${y}q-6,-8 0,-15t0,-13M${x + 8},${y - 2}q-6,-8 0,-15t0,-16`, '#FFFFFF', 4, 0.75);

/** Bamboo steamers, one on the other. */
function steamers([x, y]: Point, count: number) {
  // Counted from the bottom, so each basket covers most of the opening of the one below. Feet are
  // 10 apart and the rim lies 9 above its own foot.
  const basket = (i: number) => {
    const foot = y - i * 10;
    return (
      shape(`M${x - 15},${foot - 9}V${foot}a15,7 0 0 0 30,0V${foot - 9}Z`, '#D9A25E') +
      line(`M${x - 15},${foot - 3}a15,7 0 0 0 30,0`, '#B37A3C', 2) +
      oval(x, foot - 9, 15, 7, '#F0C98A')
    );
  };
  // Where the next basket would have its foot. With two baskets this is `y - 20`, just above the
  // upper rim at `y - 19`.
  const lid = y - count * 10;
  return `${times(count, basket)}${shape(`M${x - 15},${lid}q15,-17 30,0a15,7 0 0 1 -30,0Z`, '#EBC07E')}${line(`M${x - 10},${lid - 1}q10,-8 20,0`, '#CF9A55', 2)}${dot(x, lid - 9, 3, '#B37A3C')}${steam(x, lid - 14)}`;
}

/** White in the shade would be grey. */
const inShade = ({ body }: Material, grade: number) => (grade === 2 ? '#F0DAB4' : tint(body, -0.16));

/** One of the panels around the kitchen, 40 wide. */
function panel(x: number, { body, accent }: Material, grade: number) {
  // The frame is what stays visible of the accent around a field set in by 3 on each side. The
  // field's corners are rounder by one less, to follow the frame.
  const framed = (color: string, round: number) =>
    band(x, 8, 40, 38, accent, round) + band(x + 3, 11, 34, 32, color, round - 1);
  switch (grade) {
    case 0:
      return (
        band(x, 8, 40, 38, tint(body, -0.08), 2) + line(`M${x + 13},-9V-45M${x + 27},-9V-45`, tint(body, -0.26), 2)
      );
    case 1: {
      // Four brackets, each 6 in from a side. The circle sits at 27, the middle of a panel that
      // reaches from 8 to 46.
      const corners = `M${x + 6},-14h7v-5M${x + 34},-14h-7v-5M${x + 6},-40h7v5M${x + 34},-40h-7v5`;
      return framed(tint(body, -0.2), 3) + line(circle(x + 20, -27, 9) + corners, GOLD, 2.5);
    }
    default: {
      // 1.257 is about a fifth of a full turn in radians, so five petals close the ring. The first
      // points straight up, and the gold dot comes last to cover where they meet.
      const petal = (i: number) => dot(x + 20 + 7 * Math.sin(i * 1.257), -27 - 7 * Math.cos(i * 1.257), 5.5, RED);
      return framed('#FFF9EA', 8) + times(5, petal) + dot(x + 20, -27, 4, GOLD);
    }
  }
}

/** From the front end of the counter to the back. */
function hatchFront(material: Material, grade: number) {
  const fire = (x: number) =>
    shape(`M${x - 19},0V-24a19,19 0 0 1 38,0V0Z`, tint(material.accent, -0.1)) +
    shape(`M${x - 14},0V-23a14,14 0 0 1 28,0V0Z`, '#5B2A22') +
    shape(`M${x - 11},-1q-2,-12 5,-19q1,6 4,7q0,-9 5,-13q0,9 5,12q4,6 2,13Z`, '#FF8A3C') +
    shape(`M${x - 5},-1q-1,-8 4,-12q6,5 5,12Z`, '#FFD865');
  // The front is 212 long, so the fire at 106 is in its middle and the panels leave 6 free at both
  // ends. The arch reaches from 87 to 125 and overlaps the panels that end at 92 and start at 120,
  // so it has to be drawn after them.
  return [6, 52, 120, 166].map(x => panel(x, material, grade)).join('') + fire(106);
}

/** Small roof over the hatch: reed, glazed tiles, gilded tiles. */
function hatchRoof({ body, accent }: Material, grade: number) {
  const [from, to] = [32, 256];
  // Distances from the left wall. The roof falls from the ridge, at 90 and 202 high, to the eave,
  // at 115 and 180 high; `back` only closes the gable at the front end.
  const [ridge, eave, back] = [90, 115, 67];
  const [top, low] = [202, 180];
  const color = ['#E4BC72', '#4FA68C', '#F5C04C'][grade]!;
  const ribs = times(19, i => {
    // Ribs run from 38 to 254, which keeps them inside the roof's 32 to 256. A change of the
    // roof's length needs another count of ribs.
    const v = from + 6 + i * 12;
    const [[x1, y1], [x2, y2]] = [at(ridge, v, top), at(eave, v, low)];
    return (
      line(`M${x1},${y1}L${x2},${y2}`, tint(color, grade ? 0.28 : -0.14), grade ? 4 : 2) +
      (grade ? dot(x2, y2 + 1, 3.6, tint(color, -0.22)) : '')
    );
  });
  const [[x1, y1], [x2, y2]] = [at(ridge, to, top), at(ridge, from, top)];
  // Relative to the end of the ridge line. That line is drawn from the back to the front, so the
  // curl lands on the front end.
  const curl = grade ? `q-10,0 -13,-9` : '';
  const [x, y] = at(ridge, (from + to) / 2, top);
  const pearl =
    shape(`M${x - 16},${y + 6}q4,-14 16,-14t16,-2v4Z`, accent) +
    dot(x, y - 14, 8, RED) +
    dot(x - 2, y - 17, 2.5, '#FFB9A0');
  return [
    polygon([at(ridge, to, top), at(eave, to, low), at(back, to, low)], tint(body, 0.12)),
    polygon(
      [at(eave, from, low), at(eave, to, low), at(eave, to, low - 6), at(eave, from, low - 6)],
      tint(body, -0.22),
    ),
    polygon([at(ridge, from, top), at(eave, from, low), at(eave, to, low), at(ridge, to, top)], color),
    ribs,
    line(`M${x2},${y2}L${x1},${y1}${curl}`, tint(grade ? accent : color, grade ? 0 : -0.25), 7),
    grade === 2 ? pearl : '',
  ].join('');
}

/** Chillies, garlic and a ladle hang between the cooks' heads. */
function hanging() {
  const string = (length: number) => line(`M0,-6v${length}`, '#8A6A3A', 2);
  const chillies = times(6, i => shape(`M${(i % 2) * 5 - 3},${i * 4}q-6,5 -3,11q5,-4 6,-10Z`, i % 2 ? '#F2644A' : RED));
  const garlic = times(5, i => dot((i % 2) * 7 - 3.5, i * 6 + 2, 5, i % 2 ? '#FFF6E6' : '#F1DFCB'));
  const ladle = line('M0,-2v22', '#8792A0', 3) + shape('M-8,20h16q0,9 -8,9t-8,-9Z', '#A9B4C0');
  return [string(26) + chillies, string(28) + garlic, ladle]
    .map((art, i) => {
      // Spread along the counter 56 apart, from front to back, just inside the eave and below its
      // board, which ends at 174.
      const [x, y] = at(113, [186, 130, 74][i]!, 172);
      return put(x, y, 1, art);
    })
    .join('');
}

function hatch(material: Material, grade: number) {
  const { body, top, accent } = material;
  // Here `depth` goes away from the left wall and `length` along it. In `cellar` it is the other
  // way round, as that piece stands against the other wall.
  const [u, v, depth, length, height] = [72, 38, 46, 212, 54];
  // Inside this function `at` is a number, the place along the counter, and hides the imported
  // function. Posts start on the counter top, at 54 + 9 = 63, and end at 181, under the slope of
  // the roof, which is drawn last.
  const post = (at: number) => block([98, at, height + 9], [6, 6, 118], tint(accent, -0.05));
  return [
    shadeBeside([u, v], [depth, length]),
    post(38),
    block([u, v, 0], [depth, length, height], body, { right: inShade(material, grade) }),
    onLeftWall(at(u, v + length), panel(3, material, grade)),
    onRightWall(at(u + depth, v + length), hatchFront(material, grade)),
    block([u - 6, v - 6, height], [depth + 12, length + 12, 9], top, { top: tint(top, 0.35) }),
    post(244),
    steamers(at(98, 247, 63), 2),
    hanging(),
    hatchRoof(material, grade),
  ].join('');
}

/**
 * `foot` is where the bottom of the jar rests. At size 1 a jar is 32 wide and 34 high, measures on
 * which the spacing of the shelves in `cellar` depends.
 */
const jar = (x: number, foot: number, size: number, color: string) =>
  put(
    x,
    foot,
    size,
    shape('M-7,-25h14q9,5 9,14q0,8 -6,11h-20q-6,-3 -6,-11q0,-9 9,-14Z', color) +
      shape('M-12,-20q-3,4 -3,9q0,5 3,8q-1,-9 0,-17Z', tint(color, 0.35)) +
      shape('M-9,-25q0,-9 9,-9t9,9q-9,4 -18,0Z', RED) +
      line('M-8,-25h16', GOLD, 2.5) +
      shape('M0,-20l8,8l-8,8l-8,-8Z', RED) +
      written(0, 0, -16, 0.6, '#FFE7B0'),
  );

/** Rice wine, the oldest on top. */
function cellar(material: Material, grade: number) {
  const { body, accent } = material;
  const [u, length, depth, height] = [38, 104, 34, 128];
  const clay = ['#A9683F', '#8C5238', '#5E86A8'][grade]!;
  // Boards are 5 thick and `z` is their lower edge, so what stands on one needs `z + 5`: the board
  // at 41 carries the row at 46, the one at 82 the row at 87.
  const board = (z: number) => band(4, z, length - 8, 5, tint(body, grade === 2 ? -0.12 : 0.14));
  // Middles 32 apart make the jars touch. The lower row ends at 46 + 34 = 80, below the board at
  // 82; the upper one, at 0.98, ends near 120, below the top of the recess at 122.
  const row = (z: number, xs: number[], size: number) =>
    xs.map((x, i) => jar(x, -z, size, i % 2 ? clay : tint(clay, 0.15))).join('');
  // Runs from 2 to 102 on a front 104 wide. It starts 2 below the top edge, so no gap shows
  // between crest and cupboard.
  const crest = `M2,-${height - 2}v-10h16q4,-14 34,-14t34,14h16v10Z`;
  const crown = [
    '',
    shape(crest, tint(body, 0.1)) + line(crest, accent, 3),
    shape(crest, accent) + dot(52, -height - 9, 6, RED),
  ][grade]!;
  const doors = [20, 68].map(x => band(x - 12, 8, 42, 30, tint(body, -0.12), 3) + dot(x + 9, -24, 3, accent)).join('');
  return (
    shadeAlong(u, length, depth) +
    block([u, 0, 0], [length, depth, height], body, { right: inShade(material, grade) }) +
    jarsOnTop(grade, clay, height) +
    onLeftWall(
      at(u, depth),
      `${band(5, 44, length - 10, height - 50, '#6E3B2A', 3)}${doors}${row(46, [20, 52, 84], 1)}${board(82)}${row(87, [20, 52, 84], 0.98)}${board(41)}${crown}`,
    )
  );
}

/**
 * The counterpart of `shadeBeside` for a piece along the other wall: only the strip in front of
 * it, 12 deep and 10 longer than the piece. As a constant it must be set before `cellar` runs, and
 * nothing here calls `cellar` while the module loads.
 */
const shadeAlong = (u: number, length: number, depth: number) =>
  polygon(
    [at(u, depth), at(u + length + 10, depth), at(u + length + 10, depth + 12), at(u, depth + 12)],
    '#5A3220',
    'opacity=".18"',
  );

/** In the plain room what doesn't fit stands on top. */
const jarsOnTop = (grade: number, clay: string, height: number) =>
  grade ? '' : [64, 104].map((u, i) => jar(...at(u, 18, height), 0.9 + i * 0.15, clay)).join('');

/** A square table for eight; `u` and `v` are its middle. */
function table(u: number, v: number, { body, top, accent }: Material, grade: number) {
  const half = 27;
  // Legs are given by their middle, measured from the table's. Three are drawn; the corner
  // farthest from the viewer gets none.
  const leg = (du: number, dv: number) =>
    block([u + du - 3, v + dv - 3, 0], [6, 6, 34], grade === 2 ? accent : tint(body, -0.1));
  const [x, y] = at(u, v);
  // Both visible sides are 50 wide, and the pattern from 5 to 45 is symmetric, so one drawing
  // serves for either side.
  const apron = (place: Point, on: typeof onLeftWall) =>
    on(place, grade ? line('M5,0v10q3,-7 10,-8h20q7,1 10,8V0', accent, 3.5) : line('M6,3h38', tint(body, -0.25), 3));
  const inlay = (inset: number, color: string) =>
    box(u - half + inset, v - half + inset, (half - inset) * 2, (half - inset) * 2, color, grade * 2);
  // From the floor up: legs to 34, the frame from 29 to 35, the top from 35 to 41. The inlay is
  // laid at 41 and must follow any change of these heights. It is drawn in the room's own floor
  // coordinates, hence `u` and `v` in it.
  return [
    shade(x, y + 2, 56),
    leg(-22, 22),
    leg(22, -22),
    leg(22, 22),
    block([u - half + 2, v - half + 2, 29], [half * 2 - 4, half * 2 - 4, 6], inShade({ body, top, accent }, grade)),
    apron(at(u - half + 2, v + half - 2, 30), onLeftWall),
    apron(at(u + half - 2, v + half - 2, 30), onRightWall),
    block([u - half, v - half, 35], [half * 2, half * 2, 6], grade ? accent : body),
    onFloor(
      inlay(3, top) +
        (grade
          ? inlay(8, accent) + inlay(10, tint(top, 0.3))
          : line(`M${u - 9},${v - 23}v46M${u + 9},${v - 23}v46`, tint(top, -0.12), 1.5)),
      41,
    ),
  ].join('');
}

/** Benches; who pays for gilding sits on porcelain drums. */
function seat(u: number, v: number, { body, accent }: Material, grade: number) {
  if (grade === 2) {
    const drum = ([x, y]: Point) =>
      `${shade(x, y + 1, 19)}${shape(`M${x - 12},${y - 20}q-8,10 0,20a12,5 0 0 0 24,0q8,-10 0,-20Z`, '#FFF9EC')}${line(`M${x - 13},${y - 15}q13,6 26,0M${x - 13},${y - 4}q13,6 26,0`, accent, 2.5)}${dot(x, y - 7, 3.5, '#5E9CC4')}${oval(x, y - 20, 14, 6.5, accent)}${oval(x, y - 23, 13, 6, RED)}${oval(x - 2, y - 24.5, 8, 3, '#F2806C')}`;
    return drum(at(u - 13, v)) + drum(at(u + 15, v));
  }
  const leg = (du: number) => block([u + du, v - 4, 0], [4, 8, 17], tint(body, -0.15));
  // The seat lies on legs 17 high and is 4 thick, so the cushion of the lacquered bench starts at
  // 21.
  return `${shade(...at(u, v), 30)}${leg(-21)}${leg(17)}${block([u - 26, v - 7, 17], [52, 14, 4], grade ? accent : tint(body, 0.05))}${grade ? block([u - 22, v - 6, 21], [44, 12, 4], RED) : ''}`;
}

/**
 * The table nearer to the viewer comes second, and around each table the far seat comes before it
 * and the near seat after it. Any other order would let something farther away cover what is in
 * front.
 */
const tables = (material: Material, grade: number) =>
  [
    [255, 100],
    [200, 245],
  ]
    .map(
      ([u, v]) =>
        seat(u!, v! - 40, material, grade) + table(u!, v!, material, grade) + seat(u!, v! + 42, material, grade),
    )
    .join('');

/** One dish is sold out, and one has been asked for so often that it hangs askew. */
function menu({ body, accent }: Material, grade: number) {
  // Pairs of indexes into `DISHES`, upper sign and lower sign. The fourth is empty because that
  // tablet is crossed out and never looks its signs up; `soldOut` has to name the same place.
  const dishes = [[4, 0], [1, 2], [3, 0], [], [4, 2]];
  const wood = ['#B8733F', RED, '#FFFDF4'][grade]!;
  const ink = ['#FFEBC2', '#FFE2A0', '#C98A1C'][grade]!;
  const tablet = (i: number) => {
    const x = 47 + i * 23;
    const soldOut = i === 3;
    // Each grade narrows the board by 1 on both sides within a frame 20 wide: at grade 2 it goes
    // from -7 to 7 and shows 3 of the frame. The plain grade has no frame.
    const board =
      line(`M0,-8V4`, RED, 2) +
      (grade ? box(-10, 2, 20, 66, accent, grade * 3) : '') +
      box(-9 + grade, 3 + grade, 18 - grade * 2, 62 - grade, soldOut ? tint(wood, -0.12) : wood, 1 + grade * 2) +
      (soldOut
        ? line('M-5,28l10,10m0,-10l-10,10', grade === 2 ? RED : ink, 3)
        : written(dishes[i]![0]!, 0, 11, 1, ink) +
          written(dishes[i]![1]!, 0, 29, 0.9, ink) +
          line('M-4,50h8M-4,55h8', ink, 2)) +
      (grade === 2 ? line('M0,68v12M-3,70v8M3,70v8', RED, 2) : '');
    return put(x, -174, 1, turned(i === 1 ? 7 : 0, board));
  };
  const rail = [
    band(34, 180, 118, 6, body, 3),
    band(34, 178, 118, 12, body, 2) +
      line('M42,-184h102', GOLD, 2.5) +
      dot(36, -184, 6, accent) +
      dot(150, -184, 6, accent),
    shape('M32,-178q6,-12 20,-10q10,-14 41,-14t41,14q14,-2 20,10Z', accent) +
      shape('M64,-180q8,-14 29,-14t29,14Z', RED) +
      written(0, 93, -192, 0.8, '#FFE7B0'),
  ][grade]!;
  // Tablets hang 23 apart from 47 to 139, centred on 93 like the rail. The rail is drawn first, so
  // that their threads run over it.
  return onRightWall(at(0, ROOM), rail + times(5, tablet));
}

function lanterns({ accent }: Material, grade: number) {
  const tassel = (y: number) =>
    dot(0, y + 2, 3.5, GOLD) + line(`M-4,${y + 7}v7M0,${y + 7}v10M4,${y + 7}v7`, grade === 2 ? RED : GOLD, 2.5);
  const round = () =>
    oval(0, 0, 22, 20, '#F2553F') +
    oval(-4, -3, 13, 14, '#FF7A55') +
    line('M-13,-16Q-24,0 -13,16M0,-19V19M13,-16Q24,0 13,16', grade ? GOLD : '#D13F33', 2) +
    band(-9, 17, 18, 6, accent, 2) +
    band(-9, -23, 18, 6, accent, 2) +
    tassel(23);
  /** Of the palace kind, with six sides. */
  const palace = () =>
    shape('M-27,-16q8,0 11,-8h32q3,8 11,8l-5,4h-44Z', accent) +
    shape('M-18,-12h36l-5,30h-26Z', '#FFE9B8') +
    shape('M-18,-12h11l1,30h-7Z', '#FFD48C') +
    shape('M0,-5q5,5 0,14q-5,-9 0,-14Z', RED) +
    line('M-18,-12l5,30h26l5,-30M-7,-12l1,30M7,-12l-1,30', accent, 3) +
    line('M-25,-14v14M25,-14v14', RED, 2.5) +
    tassel(20);
  // The origin is the middle of the lantern. Two faint ovals lie over each other, which makes the
  // glow stronger near the lantern, and they come first so as not to veil it.
  const lantern = ([x, y]: Point) =>
    put(
      x,
      y,
      1,
      oval(0, 0, 37, 35, '#FFE08A', 0.16) +
        oval(0, 0, 29, 27, '#FFE08A', 0.2) +
        line('M0,-42V-20', tint(accent, -0.2), 3) +
        (grade === 2 ? palace() : round()),
    );
  return [at(20, 178, 174), at(20, 108, 174)].map(lantern).join('');
}

/** Older than the house, and clipped every Monday. */
function pine({ body, accent }: Material, grade: number) {
  // Middle and radius of each pad, measured from the foot of the pot. The better grades get a
  // fourth.
  const pads = [[-19, -37, 15], [17, -47, 16], [-4, -62, 17], ...(grade ? [[25, -29, 10]] : [])];
  const pad = ([x, y, r]: number[]) =>
    oval(x!, y! + 3, r!, r! * 0.5, '#2F7F56') +
    oval(x!, y!, r!, r! * 0.5, '#47A067') +
    oval(x! - r! * 0.2, y! - 2, r! * 0.62, r! * 0.26, '#7CC880');
  const pot = [
    shape('M-20,-12h40l-5,13q-15,5 -30,0Z', '#C9744C') + band(-22, 9, 44, 6, '#DE9067', 3),
    shape('M-21,-12h42l-6,12h-30Z', '#5E9CC4') +
      band(-23, 9, 46, 6, '#8CC0DC', 3) +
      line('M-12,-5q4,-5 8,0t8,0t8,0', '#fff', 2),
    shape('M-21,-12q-3,13 9,13h24q12,0 9,-13Z', accent) +
      band(-24, 9, 48, 6, tint(accent, 0.45), 3) +
      shape('M10,-15q2,-12 8,-12t7,12Z', '#A9B4BC') +
      shape('M12,-27l6,-6l6,6Z', RED),
  ][grade]!;
  const stand = grade
    ? band(-18, 0, 36, 5, tint(body, -0.1), 2) +
      line('M-14,-1v11M14,-1v11M0,1v11', grade === 2 ? accent : tint(body, -0.2), 5)
    : '';
  const tree = line('M-2,-14q-10,-10 2,-20t-2,-24M0,-30q-10,0 -16,-5M2,-36q8,0 14,-8', '#8A5A3C', 6);
  // The stand's feet reach 11 below the pot, so pot and tree are raised by 11 while the shade
  // stays on the floor. The pot comes last to hide the foot of the trunk.
  return CORNERS.map(
    ([x, y]) => shade(x, y + 2, 27) + put(x, y - (grade ? 11 : 0), 1, stand + tree + pads.map(pad).join('') + pot),
  ).join('');
}

/** Tiles: of clay, with a key pattern around them, around a blossom of gold. */
function floor({ body, top, accent }: Material, grade: number) {
  const field = (inset: number, color: string) => box(inset, inset, CARPET - inset * 2, CARPET - inset * 2, color, 2);
  const middle = CARPET / 2;
  // Six by six tiles of 28 with gaps of 2: the last ends at 4 + 150 + 28 = 182, leaving the same
  // margin of 4 as at the start. Mixing column and row in the index keeps equal tints from lining
  // up.
  const clay = () =>
    field(0, tint(body, -0.1)) +
    times(36, i =>
      box(
        4 + (i % 6) * 30,
        4 + Math.floor(i / 6) * 30,
        28,
        28,
        tint(body, [0.42, 0.5, 0.36, 0.46][(i * 3 + Math.floor(i / 6)) % 4]!),
        2,
      ),
    );
  // One side is drawn around the origin and turned four times, so it has to be moved to the
  // carpet's middle afterwards. The hooks lie 73 to 83 from the middle, which is 10 to 20 from the
  // edge, inside the border that `lacquer` and `gilded` leave between 5 and 26.
  const keys = (color: string) =>
    put(
      middle,
      middle,
      1,
      times(4, side =>
        turned(
          side * 90,
          line(
            times(7, i => `M${i * 21 - 71},-73v-10h13v6h-6`),
            color,
            2.5,
          ),
        ),
      ),
    );
  // Each field covers the middle of the one before and leaves a border. The tiles go from 33 to
  // 153, centred on 186. Adding the row to the index makes a chequered pattern; with four in a
  // row, `i % 2` alone would give stripes.
  const lacquer = () =>
    field(0, accent) +
    field(5, tint(body, 0.05)) +
    keys(GOLD) +
    field(26, GOLD) +
    field(29, tint(top, 0.25)) +
    times(16, i =>
      box(
        33 + (i % 4) * 30.5,
        33 + Math.floor(i / 4) * 30.5,
        28.5,
        28.5,
        (i + Math.floor(i / 4)) % 2 ? tint(body, 0.45) : tint(top, 0.1),
        2,
      ),
    );
  const petals = (count: number, r: number, width: number, color: string) =>
    put(
      middle,
      middle,
      1,
      times(count, i => turned((i * 360) / count, oval(0, -r, width, r * 0.62, color))),
    );
  // The pale petals are a little smaller than the accent ones below them, which leaves an outline.
  const gilded = () =>
    field(0, accent) +
    field(5, '#FFFBEF') +
    keys(accent) +
    field(26, accent) +
    field(30, '#FFF3D2') +
    petals(8, 38, 15, accent) +
    petals(8, 36, 11, '#FFFBEF') +
    petals(8, 19, 8, RED) +
    dot(middle, middle, 11, accent);
  // The list holds functions, so only the chosen floor is drawn.
  return carpet([clay, lacquer, gilded][grade]!());
}

/**
 * A function's index is its place in the shop, so the order must stay that of `Furnishing`.
 */
export const restaurant: Furnishing = [hatch, cellar, tables, menu, lanterns, pine, floor];
