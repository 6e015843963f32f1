/*
 * Builds the vector markup for the furnishings of the dress shop. Seven painters are handed to
 * styled together with the colours; each takes a style and a grade, and because grade indexes
 * lists of three, it has to be 0, 1 or 2. Smaller helpers draw around their own origin, and put,
 * onLeftWall and onRightWall move the result into place. A painter returns one string in which
 * later parts cover earlier ones, so the order of concatenation is the depth order. Several
 * positions repeat the size of another part as plain numbers, so related parts have to be changed
 * together.
 */
import { at, block, onLeftWall, onRightWall, type Point, polygon } from '../city/iso.ts';
import { tint } from '../city/tint.ts';
import { box, line, oval, put, shape, times, turned } from '../lib/paint.ts';
import { CORNERS, LAMPS, type Material, shade, shadeBeside, styled, TABLES } from './pieces.ts';
import { beads, circle, dashes, dot, edged, ROOM } from './surface.ts';

// The dress shop. Its carpet is a catwalk, so whoever crosses the room shows something.

interface Own {
  /** Of cushions, curtains and the catwalk. */
  velvet: string;
  /** The bolt that is just being cut. */
  silk: string;
  /** Behind the gowns and the rolls of cloth. */
  inside: string;
}

/**
 * Painters read body, top and accent without a check, so these must be filled in where an entry
 * below leaves them out.
 */
type Style = Material & Own;

/**
 * velvet, silk and inside are required in each entry, the Material colours are optional: the
 * second entry sets body and top, the other two set none.
 */
const STYLES: (Own & Partial<Material>)[] = [
  { velvet: '#9C86D4', silk: '#F78FA7', inside: '#6E4229' },
  { body: '#B0456C', top: '#FBD8CF', velvet: '#D65277', silk: '#4FB7AE', inside: '#5C1E3A' },
  { velvet: '#8B6BDC', silk: '#F7A8C4', inside: '#6A50AE' },
];

/**
 * The cubbies start at 0, 2, 4 and 6 in this list of six, so the fourth one shows the same colours
 * as the first.
 */
const CLOTHS = ['#F2708C', '#FFC04A', '#54B9AE', '#8F7BDD', '#F79A5E', '#5FA8E6'];
const GOLD = '#FFC93F';

/** The ends of rolled cloth, stacked. */
const rolls = (x: number, from: number) =>
  [
    [10, -9],
    [26, -9],
    [42, -9],
    [18, -22],
    [34, -22],
  ]
    .map(([dx, y], i) => {
      // With from = 4 the five rolls take colours 4, 5, 0, 1 and 2; without the remainder the last
      // three would be undefined.
      const color = CLOTHS[(i + from) % CLOTHS.length]!;
      // Centres in a row are 16 apart, twice the radius, so the rolls just touch. The upper row is
      // shifted by 8 and raised by 13 to rest in the gaps.
      return dot(x + dx!, y! - 3, 8, color) + dot(x + dx!, y! - 3, 4.5, tint(color, 0.45));
    })
    .join('');

const sewingMachine = (color: string) => {
  // Used twice: a darker copy 7 to the right and 3.5 up, then the coloured one over it, so the
  // strip left visible reads as thickness. The end of the base is drawn with the same step.
  const arm = 'M2 -6V-12H25V-25H11V-16H4V-31Q4 -38 11 -38H29Q37 -38 37 -30V-6Z';
  return (
    shape('M0 0V-7H40V0ZM40 0L47 -3.5V-10L40 -7Z', '#B5733F') +
    put(7, -3.5, 1, shape(arm, tint(color, -0.3))) +
    shape(arm, color) +
    shape('M5 -31Q6 -35 11 -35H29Q33 -35 34 -31Z', tint(color, 0.45)) +
    line('M7.5 -16V-8', '#FFF6E6', 2.2) +
    oval(42, -27, 4.5, 8, GOLD) +
    shape('M16 -40v-9h8v9Z', '#F2708C')
  );
};

/** What hangs at the end of the table. */
const tools = () =>
  line('M13 -44L18 -22M20 -44L15 -22', '#C5D0E2', 4) +
  line(circle(12, -15, 5), '#F2553F', 3.5) +
  line(circle(21, -15, 5), '#F2553F', 3.5) +
  line('M32 -46V-12M38 -46V-22', GOLD, 4.5) +
  line('M31 -40h3M31 -32h3M31 -24h3M31 -16h3M37 -40h3M37 -32h3', '#8A5A2E', 1.4);

/** A paper pattern of a bodice, with the line to cut along. */
const pattern = () => {
  // Corners on the table top, whose height is 54 + 9 = 63. The inset pulls them inwards: with 4,
  // the first corner (82, 168) becomes (86, 172), while the waist points keep v = 196 and move in
  // u alone.
  const outline = (inset: number) =>
    [
      [82 + inset, 168 + inset],
      [114 - inset, 172 + inset],
      [106 - inset, 196],
      [114 - inset, 222 - inset],
      [82 + inset, 226 - inset],
      [90 + inset, 196],
    ].map(([u, v]) => at(u!, v!, 63));
  // Joining works because each point is itself a pair, which turns into "x,y" when it becomes
  // text.
  return polygon(outline(0), '#F4CF98') + dashes(`M${outline(4).join('L')}Z`, '#B5733F', 1.6, 4, 3);
};

/**
 * The three heads repeat the end points of the pins, so a pin and its head have to be moved
 * together.
 */
const pincushion = () =>
  oval(0, -5, 9, 7, '#F2553F') +
  line('M-4 -10L-7 -17M2 -11V-19M5 -9L10 -15', '#8A93A8', 1.4) +
  dot(-7, -17, 2, GOLD) +
  dot(2, -19, 2, '#FFFFFF') +
  dot(10, -15, 2, '#54B9AE');

function measuringTable({ body, top, accent, silk, inside }: Style, grade: number) {
  // The body reaches u = 118, v = 250 and height 54. The pattern, the pincushion, the silk and the
  // sewing machine are placed with plain numbers derived from this, so they do not follow a change
  // made here.
  const [u, v, depth, length, height] = [72, 38, 46, 212, 54];
  const opening = [
    'M5 -6V-46H48V-6Z',
    'M5 -6V-36Q5 -46 15 -46H38Q48 -46 48 -36V-6Z',
    'M5 -6V-30Q7 -46 26.5 -48Q46 -46 48 -30V-6Z',
  ][grade]!;
  // Four cubbies of 53 fill the length of 212. Each opening runs from 5 to 48 in all three shapes,
  // which leaves 10 of wood between neighbours.
  const cubbies = [0, 53, 106, 159].map((x, i) =>
    put(x, 0, 1, edged(opening, inside, grade ? accent : tint(body, -0.28), 3) + rolls(0, i * 2)),
  );
  // A tape measure along the slab, which is 224 long: marks run from 8 to 216, and each fifth one,
  // beginning with the first, is 6.5 long instead of 3.5.
  const ticks = times(27, i => `M${i * 8 + 8} -1v${i % 5 ? -3.5 : -6.5}`);
  return (
    shadeBeside([u, v], [depth, length]) +
    block([u, v, 0], [depth, length, height], body) +
    onRightWall(at(u + depth, v + length), cubbies.join('')) +
    onLeftWall(at(u, v + length), tools()) +
    block([u - 6, v - 6, height], [depth + 12, length + 12, 9], top, { top: tint(top, 0.35), right: GOLD }) +
    onRightWall(at(u + depth + 6, v + length + 6, height), line(ticks, '#8A5A2E', 1.6)) +
    pattern() +
    put(...at(112, 42, 63), 1, pincushion()) +
    cutSilk(silk, grade) +
    onLeftWall(at(72, 250, height + 9), sewingMachine(['#4F9C93', '#3B3550', '#F7A8C4'][grade]!))
  );
}

/** A length of silk from its bolt across the table and down in front. */
function cutSilk(color: string, grade: number) {
  // The width of 34 has to equal that of the hem below, or the part on the table and the part
  // hanging down would not meet at the edge.
  const [from, to] = [121, 155];
  const [back, front] = [at(76, from - 6, 71), at(76, to + 6, 71)];
  // A strip along the axis of the bolt between two vertical offsets. From -7.5 to 7.5 it is the
  // whole side; from -7.5 to -1 it is the lit band, which has to be drawn afterwards.
  const roll = (above: number, below: number, tone: string) =>
    polygon(
      [
        [back[0], back[1] + above],
        [front[0], front[1] + above],
        [front[0], front[1] + below],
        [back[0], back[1] + below],
      ],
      tone,
    );
  // Each T mirrors the control point before it, so moving the one at 28 50 changes the whole wave.
  const hem = 'M0 0H34V44Q28 50 22 45T10 46T0 43Z';
  const dots = [6, 17, 28].flatMap(x => [10, 22, 34].map(y => oval(x, y, 2.4, 2.4, grade === 2 ? GOLD : '#FFF6E6')));
  return (
    polygon([at(74, from, 64), at(125, from, 64), at(125, to, 64), at(74, to, 64)], tint(color, 0.3)) +
    onRightWall(
      at(125, to, 64),
      shape(hem, color) +
        shape('M13 0H20V46Q16 44 13 46Z', tint(color, -0.12)) +
        shape('M2 0H7V44L2 44Z', tint(color, 0.2)) +
        dots.join(''),
    ) +
    oval(...back, 5, 7.5, tint(color, -0.1)) +
    roll(-7.5, 7.5, tint(color, -0.1)) +
    roll(-7.5, -1, tint(color, 0.2)) +
    oval(...front, 5, 7.5, tint(color, 0.45)) +
    oval(...front, 2, 3, '#B5733F')
  );
}

/** A gown that hangs from (0, 0). */
export const gown = (color: string, sleeves: boolean) =>
  line('M-7 3L0 0L7 3M0 0V-5', '#F3D9A8', 1.8) +
  (sleeves ? shape('M-6 3L-13 20L-8 22L0 8L8 22L13 20L6 3Z', tint(color, -0.1)) : '') +
  shape('M-7 3Q0 8 7 3L7 14L5 26L14 72Q0 78 -14 72L-5 26L-7 14Z', color) +
  shape('M2 6L7 3L7 14L5 26L14 72Q10 75 5 75Z', tint(color, -0.14)) +
  shape('M-5 30L-3 30L-7 74L-11 73Z', tint(color, 0.35)) +
  shape('M-6 23H6V28H-6Z', GOLD);

/**
 * The arc is the lower half of an ellipse, so for a radius of 17 the box reaches 8.5 below its
 * place. The lid is 2 wider on each side and has to follow the body to cover its open top.
 */
const hatBox = (place: Point, radius: number, color: string) =>
  put(
    ...place,
    1,
    shape(`M${-radius} -16V0A${radius} ${radius / 2} 0 0 0 ${radius} 0V-16Z`, color) +
      shape(`M-4 -16V${radius / 2}H4V-16Z`, '#FFF6E6') +
      oval(0, -15, radius + 2, radius / 2 + 1, tint(color, -0.15)) +
      oval(0, -18, radius + 2, radius / 2 + 1, tint(color, 0.3)) +
      oval(-4, -19, 5, 3, '#FFF6E6') +
      oval(4, -19, 5, 3, '#FFF6E6'),
  );

function wardrobe({ body, accent, velvet, inside }: Style, grade: number) {
  // It stands against v = 0, so its front lies at v = 34, and what is drawn there uses x from 0 to
  // 104.
  const [u, length, depth, height] = [38, 104, 34, 128];
  // At 1.15 the hook rises 5.75 to about -118 and so meets the rail at -117. Gowns are 21 apart
  // but about 32 wide, so each covers part of the one before. Grades 0 and 2 give sleeves to the
  // first and third, grade 1 to the second and fourth.
  const gowns = ['#FFC04A', '#F2708C', '#54B9AE', '#A58DEB'].map((color, i) =>
    put(17 + i * 21, -112, 1.15, gown(color, i % 2 === grade % 2)),
  );
  // way is 1 or -1 and mirrors the curtain about x: from 6 it spreads right to 21, from 98 left to
  // 83. It is drawn after the gowns to hang in front of them.
  const curtain = (x: number, way: number) =>
    shape(`M${x} -122H${x + way * 15}Q${x + way * 13} -74 ${x + way * 5} -60L${x + way * 9} -6H${x}Z`, velvet) +
    line(`M${x + way * 5} -120Q${x + way * 5} -80 ${x + way * 2} -62`, tint(velvet, -0.2), 2.5) +
    shape(`M${x} -64H${x + way * 8}V-56H${x}Z`, GOLD);
  // The empty entry keeps the index in step with grade. Without a crest the top is free, and the
  // two hat boxes stand there.
  const crest = [
    '',
    'M-4 -124V-132Q10 -132 14 -140Q24 -134 32 -142Q40 -156 52 -156Q64 -156 72 -142Q80 -134 90 -140Q94 -132 108 -132V-124Z',
    'M-4 -124V-134Q4 -148 12 -134Q24 -134 30 -146Q38 -162 52 -162Q66 -162 74 -146Q80 -134 92 -134Q100 -148 108 -134V-124Z',
  ][grade]!;
  // At grade 2 the crest itself is painted in accent, so carving in that colour would vanish;
  // hence the cream.
  const carving = line('M26 -134Q36 -134 41 -143M78 -134Q68 -134 63 -143', grade === 2 ? '#FFF6D8' : accent, 3);
  return (
    block([u, 0, 0], [length, depth, height], body) +
    onLeftWall(
      at(u, depth),
      shape('M6 -6V-122H98V-6Z', inside) +
        shape('M6 -18H98V-6H6Z', tint(inside, -0.25)) +
        line('M8 -117H96', GOLD, 3.5) +
        gowns.join('') +
        shape('M84 -8q0 -9 6 -9l7 7v4h-3v-3l-4 3Z', '#F2553F') +
        (grade ? curtain(6, 1) + curtain(98, -1) + put(4, -4, 1, shape(crest, tint(accent, -0.25))) : '') +
        (grade
          ? shape(crest, grade === 2 ? accent : body) + carving + oval(52, -143, 7, 7, grade === 2 ? velvet : accent)
          : ''),
    ) +
    (grade ? '' : hatBox(at(62, 16, height), 17, '#F79AAE') + hatBox(at(108, 18, height), 22, '#6FC3B8'))
  );
}

/** A round stand with a seat on it: a drum, a pleated one, one with swags and a fringe. */
function pouffe([x, y]: Point, { body, velvet, accent }: Style, grade: number) {
  const side = 'M-44 -40V-12Q0 16 44 -12V-40Z';
  const shaded = 'M16 -40V1Q34 -4 44 -12V-40Z';
  // Pleats follow the round of the drum by starting higher towards the sides. For around(-16, 16)
  // the middle one runs from -16 to 0, the outermost from -23.2 to -7.2.
  const around = (from: number, drop: number) =>
    [-36, -24, -12, 0, 12, 24, 36].map(dx => `M${dx} ${from - Math.abs(dx) * 0.2}v${drop}`).join('');
  // Loops are 22 wide but start 20 apart, so neighbours overlap by 2 and leave no gap.
  const swags = [-30, -10, 10, 30].map(dx => `M${dx - 11} ${-20 - Math.abs(dx) * 0.12}q11 17 22 0`).join('');
  // Kept as functions so that just the skirt chosen by grade is built.
  const skirts = [
    () =>
      shape(side, tint(body, 0.14)) + shape(shaded, tint(body, -0.06)) + line(around(-16, 16), tint(body, -0.12), 2),
    () =>
      shape(side, tint(velvet, -0.12)) +
      shape(shaded, tint(velvet, -0.24)) +
      line(around(-14, 14), tint(velvet, -0.3), 2.5),
    () =>
      shape(side, tint(velvet, -0.1)) +
      shape(shaded, tint(velvet, -0.22)) +
      line(swags, accent, 3.5) +
      line(around(-1, 5), accent, 4),
  ];
  // The seat follows the skirt because its ovals, 46 to each side, have to hide the flat upper
  // edge of the drum, which is 44 to each side.
  return (
    shade(x, y + 3, 60) +
    put(
      x,
      y,
      1,
      oval(0, -1, 57, 25, tint(body, -0.18)) +
        oval(0, -6, 57, 25, grade ? accent : tint(body, 0.12)) +
        oval(0, -7, 53, 23, tint(body, 0.3)) +
        skirts[grade]!() +
        oval(0, -36, 46, 21, grade ? accent : tint(velvet, -0.2)) +
        oval(0, -41, 46, 21, velvet) +
        oval(-3, -43, 39, 16, tint(velvet, 0.22)),
    )
  );
}

/** Still pinned together, a qipao, a ball gown. */
function mannequin([x, y]: Point, { silk, accent }: Style, grade: number) {
  const skirt = [
    'M-9 -52Q-20 -34 -22 -14Q0 -6 22 -14Q20 -34 9 -52Z',
    'M-9 -52Q-17 -36 -11 -22Q-15 -10 -25 -3Q0 5 25 -3Q15 -10 11 -22Q17 -36 9 -52Z',
    'M-9 -52Q-30 -38 -34 -4Q0 8 34 -4Q30 -38 9 -52Z',
  ][grade]!;
  // Shadow on the right half of the skirt. Its outer edge repeats the curve of the skirt with the
  // same index, so the two lists have to be edited in step.
  const fold = [
    'M3 -52H9Q20 -34 22 -14Q16 -11 10 -10Z',
    'M3 -52H9Q17 -36 11 -22Q15 -10 25 -3Q18 0 10 1Q4 -20 3 -52Z',
    'M3 -52H9Q30 -38 34 -4Q24 0 14 2Z',
  ][grade]!;
  const trimming = [
    () =>
      line('M-5 -87Q-12 -74 -8 -62M5 -87Q11 -76 10 -66', GOLD, 2.8) +
      dot(-14, -22, 2, '#FFF6E6') +
      dot(-4, -18, 2, '#FFF6E6'),
    () => line('M-4 -91H4M1 -89L9 -79L9 -62M-24 -3Q0 5 24 -3', accent, 2.6) + dot(5, -83, 2.4, accent),
    () =>
      shape('M0 -50L-11 -57V-43ZM0 -50L11 -57V-43Z', accent) +
      line('M-33 -6q5.5 8 11 3q5.5 8 11 2q5.5 7 11 1q5.5 6 11 -1q5.5 5 11 -2q5.5 4 11 -3', accent, 3) +
      line('M-6 -84Q0 -76 6 -84', '#FFF6E6', 2.6),
  ];
  // The torso covers the top of the skirt, and the belt from -56 to -51 then hides the join at
  // -52. At grade 0 the torso keeps the colour of a bare dummy and just the skirt is of silk.
  return (
    shade(x, y + 1, 24) +
    put(
      x,
      y,
      1,
      line('M0 0V-20M-12 1L0 -4L12 1', '#8E4A2A', 4) +
        shape(skirt, silk) +
        shape(fold, tint(silk, -0.13)) +
        line('M-6 -46Q-13 -34 -14 -20', tint(silk, 0.4), 3) +
        shape(
          'M-13 -82Q-7 -88 -4 -88V-94H4V-88Q7 -88 13 -82Q14 -68 9 -58V-52H-9V-58Q-14 -68 -13 -82Z',
          grade ? silk : '#FBE6C8',
        ) +
        shape('M4 -88Q7 -88 13 -82Q14 -68 9 -58V-52H3Z', grade ? tint(silk, -0.13) : '#E9C79C') +
        shape('M-9 -56H9V-51H-9Z', grade ? accent : GOLD) +
        oval(0, -96, 5, 4, '#8E4A2A') +
        trimming[grade]!(),
    )
  );
}

function mirror([x, y]: Point, { body, accent, velvet }: Style, grade: number) {
  const frames = [
    'M0 0V-92H36V0Z',
    'M0 0V-78Q0 -96 18 -96Q36 -96 36 -78V0Z',
    'M0 0V-72Q-2 -98 18 -98Q38 -98 36 -72V0Z',
  ];
  const frame = frames[grade]!;
  const color = grade ? accent : body;
  // A darker copy, 5 to the left and 2.5 up, gives the frame its depth. The glass is the same
  // outline at 0.84: a width of 36 shrinks to about 30, and the shift of 3 leaves a rim of about 3
  // on both sides.
  return (
    shade(x + 16, y - 6, 26) +
    onRightWall([x - 5, y - 2.5], shape(frame, tint(color, -0.35))) +
    onRightWall(
      [x, y],
      shape(frame, color) +
        put(3, -7, 0.84, shape(frame, '#BDE9F5')) +
        shape('M7 -30L28 -70V-54L7 -14Z', '#fff', 0.6) +
        (grade === 2 ? dot(18, -100, 7, accent) + dot(18, -100, 4, velvet) : ''),
    )
  );
}

function fittingRoom(style: Style, grade: number) {
  const [left, right] = TABLES;
  // Listed from back to front: the mannequin and the mirror stand further up the picture than the
  // pouffe that follows them and would cover it if drawn later.
  return [
    mannequin([left[0] - 54, left[1] - 25], style, grade),
    pouffe(left, style, grade),
    mirror([right[0] - 72, right[1] - 2], style, grade),
    pouffe(right, style, grade),
  ].join('');
}

const sketch = (color: string, cut: number) =>
  oval(0, -46, 4, 5, '#F6C9A4') +
  shape('M-4 -49Q0 -56 4 -49L5 -44Q0 -47 -5 -44Z', '#6B3F2E') +
  line('M-5 -38L-11 -26M5 -38L12 -30M-3 -12V-3M3 -12V-3', '#F6C9A4', 2.4) +
  shape(
    [
      'M-5 -40H5L4 -30L13 -9H-13L-4 -30Z',
      'M-5 -40H5L4 -30L7 -14L12 -5H-12L-7 -14L-4 -30Z',
      'M-5 -40H5L4 -30Q15 -22 14 -9H-14Q-15 -22 -4 -30Z',
    ][cut]!,
    color,
  ) +
  shape('M-4 -32H4V-28H-4Z', GOLD);

function sketches({ accent, body }: Style, grade: number) {
  // Adding grade rotates the cuts, so the three sheets differ within a room and from one grade to
  // the next: grade 1 shows cuts 1, 2 and 0.
  const sheets = ['#F2708C', '#54B9AE', '#8F7BDD'].map((color, i) => {
    // The middle sheet hangs 5 lower than its neighbours, because the string it is pegged to at
    // grade 0 sags there.
    const [x, y] = [32 + i * 43, -112 - (i === 1 ? 0 : 5)];
    const paper = box(-19, -62, 38, 68, '#FFFBF0');
    // At grade 2 the outer radius of 22 and the inner one of 18 differ by 4, the same as the width
    // of the rim, so the rim stays even around the curve.
    const frame =
      box(-20, -66, 40, 76, accent, grade === 2 ? 22 : 3) +
      box(-16, -62, 32, 68, grade === 2 ? tint(color, 0.7) : '#FFF6E0', grade === 2 ? 18 : 1);
    const peg = box(-3, -69, 6, 12, body, 2);
    return put(x, y, 1, (grade ? frame : paper) + sketch(color, (i + grade) % 3) + (grade ? '' : peg));
  });
  return onRightWall(at(0, ROOM), (grade ? '' : line('M4 -184Q75 -170 146 -184', accent, 2.5)) + sheets.join(''));
}

/** A bell of coloured panes: half its width above and below. */
const glass = (top: number, narrow: number, wide: number, height: number) =>
  ['#F2708C', '#FFC04A', '#5CC7B8', '#A58DEB', '#F79A5E']
    .map((color, i) => {
      // Splits the span from -1 to 1 into five panes: the first goes from -1 to -0.6, the last
      // from 0.6 to 1. Each pane ends exactly where the next begins, so no gap shows between them.
      const [from, middle, to] = [i / 2.5 - 1, (i + 0.5) / 2.5 - 1, (i + 1) / 2.5 - 1];
      const [knee, rim] = [top + height * 0.35, top + height];
      return shape(
        `M${from * narrow} ${top}H${to * narrow}Q${to * wide * 0.85} ${knee} ${to * wide} ${rim}Q${middle * wide} ${rim + 8} ${from * wide} ${rim}Q${from * wide * 0.85} ${knee} ${from * narrow} ${top}Z`,
        color,
      );
    })
    .join('');

function glassLamps({ accent }: Style, grade: number) {
  // Threads shorten outwards, from 10 in the middle to 4.8 at the sides, to follow the curved rim.
  // Each bead is centred 3 below the end of its thread and, being 4 high to each side, overlaps
  // it.
  const drops = [-26, -13, 0, 13, 26].map(
    x => line(`M${x} 16v${10 - Math.abs(x) / 5}`, accent, 2) + oval(x, 29 - Math.abs(x) / 5, 3, 4, '#FFF3C0'),
  );
  // The glow and the bulb come first so that the glass lies over them. The cap sits 5 above the
  // uppermost bell: at -27 over the one starting at -22, at -45 when grade 2 adds a second bell
  // from -40.
  const lamp = ([x, y]: Point) =>
    put(
      x,
      y,
      1,
      oval(0, 12, 40, 28, '#FFF6CF', 0.45) +
        oval(0, 16, 26, 18, '#FFF6CF', 0.7) +
        line('M0 -66V-24', tint(accent, -0.2), 3.5) +
        oval(0, 14, 10, 8, '#FFFDF0') +
        glass(-22, 8, 31, 32) +
        line('M-12 -12Q-22 -6 -24 4', '#FFFFFF', 3, 0.7) +
        (grade === 2 ? glass(-40, 5, 17, 16) : '') +
        (grade ? drops.join('') : '') +
        box(-9, grade === 2 ? -45 : -27, 18, 6, accent, 2),
    );
  return LAMPS.map(lamp).join('');
}

/**
 * Drawn pointing right from its stem at the origin and turned before it is moved, so it swings
 * about the stem.
 */
const bambooLeaf = (x: number, y: number, turn: number, color: string) =>
  put(x, y, 1, turned(turn, shape('M0 0Q11 -7 27 0Q11 6 0 0Z', color)));

/** A cane of four joints with its leaves. */
const cane = (x: number, height: number, color: string) => {
  const joint = height / 4;
  const joints = [1, 2, 3].map(i => `M${x - 4} ${-26 - i * joint}h8`).join('');
  // Two leaves sit near the tip, two at the third and second joints. The lower pair points away
  // from the middle of the plant: both left for a negative x, both right for a positive one. At x
  // = 0 one goes right and one left.
  const leaves = [
    [-24 - height, -62],
    [-24 - height, -118],
    [-26 - joint * 3, x < 0 ? 200 : -20],
    [-26 - joint * 2, x > 0 ? 12 : 170],
  ];
  return (
    line(`M${x} -26v${-height}`, color, 7) +
    line(joints, tint(color, -0.25), 2) +
    leaves.map(([y, turn], i) => bambooLeaf(x, y!, turn!, i % 2 ? '#4FAE58' : '#7ACB69')).join('')
  );
};

function bamboo({ body, accent, silk }: Style, grade: number) {
  const pots = [
    () =>
      shape('M-20 -30H20V-2H-20Z', body) +
      line('M-10 -24V-5M0 -24V-5M10 -24V-5', tint(body, -0.18), 3) +
      shape('M-22 -34H22V-27H-22Z', accent),
    () =>
      shape('M-22 -32H22Q20 2 0 2Q-20 2 -22 -32Z', body) +
      shape('M8 -32H22Q20 0 4 2Q12 -10 8 -32Z', tint(body, -0.14)) +
      shape('M-4 -25L3 -15L-4 -5L-11 -15Z', accent) +
      oval(-4, -15, 2.5, 3.5, body) +
      shape('M-24 -36H24V-29H-24Z', accent),
    () =>
      shape('M-15 -34H15Q26 -20 15 -4H-15Q-26 -20 -15 -34Z', '#FFFDF6') +
      shape('M6 -34H15Q26 -20 15 -4H4Q16 -18 6 -34Z', '#EADFD6') +
      shape('M-17 -38H17V-32H-17ZM-17 -5H17L20 3H-20Z', accent) +
      dot(-6, -19, 6, silk) +
      dot(-6, -19, 2.5, GOLD),
  ];
  const bow = () =>
    shape('M0 -52L-13 -59V-45ZM0 -52L13 -59V-45ZM-2 -52L-8 -38H-3L0 -48L3 -38H8L2 -52Z', silk) +
    dot(0, -52, 3.5, accent);
  // The tallest cane is drawn last of the three to stand in front. The pot has to follow the
  // canes, as its rim hides their feet at -26.
  const plant = (place: Point) =>
    shade(place[0], place[1] + 2, 27) +
    put(
      ...place,
      1,
      cane(-10, 56, '#5DB55C') +
        cane(11, 48, '#5DB55C') +
        cane(0, 72, '#96D67A') +
        (grade ? bow() : '') +
        pots[grade]!(),
    );
  return CORNERS.map(plant).join('');
}

/** A catwalk that ends in a button. */
function catwalk({ velvet, accent, top }: Style, grade: number) {
  // width is measured from the middle to one side, so the runway covers v from 144 to 202.
  const [from, end, middle, width, radius] = [130, 300, 173, 29, 45];
  const [x, y] = at(end, middle);
  // A circle on the floor appears twice as wide as high: for a size of 45 the half axes are about
  // 63.6 and 31.8.
  const round = (size: number, color: string) => oval(x, y, size * Math.SQRT2, size * Math.SQRT1_2, color);
  // The inset is applied at the back and the sides but not at the end, where the disc of the same
  // colour covers the joint. Successive layers leave rims of 5 and 4.
  const layer = (inset: number, color: string) =>
    polygon(
      [
        at(from + inset, middle - width + inset),
        at(end, middle - width + inset),
        at(end, middle + width - inset),
        at(from + inset, middle + width - inset),
      ],
      color,
    ) + round(radius - inset, color);
  const seam = [-1, 1].map(side => {
    const [[x1, y1], [x2, y2]] = [at(from + 14, middle + side * 17), at(end - 40, middle + side * 17)];
    const d = `M${x1} ${y1}L${x2} ${y2}`;
    return grade ? beads(d, GOLD, 5, 14) : dashes(d, '#FFF6E6', 3, 9, 9);
  });
  const holes = [-9, 9].flatMap(du =>
    [-9, 9].map(dv => oval(...at(end + du, middle + dv), 7, 3.5, tint(velvet, -0.35))),
  );
  const field = (inset: number, color: string) => {
    const [back, front, right, left] = [130 + inset, 342 - inset, 54 + inset, 292 - inset];
    return polygon([at(back, right), at(front, right), at(front, left), at(back, left)], color);
  };
  return [
    field(0, grade ? accent : tint(velvet, 0.25)),
    field(grade ? 5 : 7, tint(velvet, 0.72)),
    grade ? field(12, tint(velvet, 0.45)) + field(15, tint(velvet, 0.72)) : '',
    layer(0, accent),
    layer(5, top),
    layer(9, velvet),
    seam.join(''),
    round(30, tint(velvet, -0.15)),
    round(27, tint(velvet, 0.2)),
    ...holes,
  ].join('');
}

/**
 * The sequence goes counter, cupboard, seats, wall, lamps, plants, floor, the same as in the list
 * of the coffee bar. Insert or swap pieces in both or in neither.
 */
export const clothes = styled(STYLES, [measuringTable, wardrobe, fittingRoom, sketches, glassLamps, bamboo, catwalk]);
