/*
 * Builds the vector markup for the furnishings of a coffee bar, as seven painters that each take a
 * material and a grade of 0, 1 or 2. Body, top and accent come from the material, while beans,
 * cream and crockery keep fixed colours. A few motifs drawn around their own origin, above all the
 * cup, the bean and the heart, are scaled and reused from the sign to the lampshades and the
 * floor. Within a painter the order of the strings is the depth order.
 */
import { at, block, onLeftWall, onRightWall, type Point, polygon } from '../city/iso.ts';
import { tint } from '../city/tint.ts';
import { box, line, oval, put, shape, times, turned } from '../lib/paint.ts';
import { CARPET, CORNERS, carpet, type Furnishing, type Material, shade, shadeBeside, TABLES } from './pieces.ts';
import { circle, dot, edged, lamplight } from './surface.ts';

const BEAN = '#5E3525';
const CREAM = '#FFF4E0';
const STEEL = '#C3D0D6';

/** Stands on 0, 0; 22 wide with its handle. */
export const cup = (color: string) =>
  line('M8-13q8-1 7 5t-9 5', tint(color, -0.12), 3) +
  shape('M-10-16H10C10-6 7 0 3 0H-3C-7 0-10-6-10-16Z', color) +
  shape('M4-16h6C10-6 7 0 3 0H0Q5-6 4-16Z', tint(color, -0.12));

/**
 * Each plume is two mirrored bends of half the height; the right one reaches 0.8 of the left. The
 * minus signs are part of the text, so height must not be negative, or the path would contain a
 * double minus.
 */
const steam = (height: number, color = '#fff') =>
  line(
    `M-5 0q-6-${height * 0.25} 0-${height * 0.5}t0-${height * 0.5}M5-3q-6-${height * 0.2} 0-${height * 0.4}t0-${height * 0.4}`,
    color,
    3,
    0.8,
  );

/**
 * Just the body is turned; the crease is already drawn at a slant. Its colour has to contrast with
 * the bean to be seen.
 */
const bean = (color: string, crease: string) =>
  turned(28, oval(0, 0, 8, 12, color)) + line('M5-10q-8 6-4 11t-6 9', crease, 2.5);

const heart = (color: string) => shape('M0 12C-14 2-14-10-6-10Q-1-10 0-5Q1-10 6-10C14-10 14 2 0 12Z', color);

/** It greets the morning from the best machine. */
const rooster = (gold: string) =>
  shape('M-12-12q-8-14 2-18q-2 10 8 10q6 0 6-12q8-4 9 4q2 16-7 20h-10Z', gold) +
  shape('M4-32q0-7 4-4q3-5 5 1l-2 4Z', '#EE5547') +
  shape('M13-28l6 3-6 2Z', '#F58A3C') +
  line('M-3-9V0M2-9V0', tint(gold, -0.25), 2.5);

function machine({ accent }: Material, grade: number) {
  const shell = [STEEL, '#E4574A', accent][grade]!;
  const metal = [STEEL, '#F3C066', '#FFDE8A'][grade]!;
  const dome =
    shape('M-16 0V-8C-16-29 16-29 16-8V0Z', metal) +
    shape('M6-23Q16-20 16-8V0H7Q12-12 6-23Z', tint(metal, -0.16)) +
    line('M-10-5V-9Q-9-17-4-19', '#fff', 3.5);
  // Just above the top of the machine, which ends at 92 + 20 = 112, and close to the middle of it.
  // Either the dome or the two cups stand here, depending on grade.
  const [x, y] = at(95, 244, 114);
  const cups = put(x - 11, y + 3, 0.75, cup(CREAM)) + put(x + 9, y + 2, 0.75, cup('#F0A079'));
  // Stacked from the bottom up: base from 63 to 68, back from 68 to 92, head from 92 to 112. The
  // back is 9 deep where the others are 22, which leaves room for the cup. That cup is drawn
  // before the head, which has to overlap it.
  return [
    block([75, 234, 63], [42, 22, 5], tint(metal, -0.3)),
    block([79, 234, 68], [34, 9, 24], tint(shell, -0.22)),
    onLeftWall(at(75, 256, 68), put(21, 0, 0.85, cup(CREAM)) + shape('M13-24h17v5h-6v4h-5v-4h-6Z', '#5C4A48')),
    block([75, 234, 92], [42, 22, 20], shell),
    onLeftWall(
      at(75, 256, 92),
      dot(11, -10, 7, CREAM) +
        line('M11-10l3-4', '#E4574A', 2.5) +
        dot(26, -10, 3.5, '#7BCB7C') +
        dot(35, -10, 3.5, grade === 2 ? '#E4574A' : '#FFC94D'),
    ),
    grade ? put(x, y, 1, dome) : cups,
    grade === 2 ? put(x, y - 22, 0.8, rooster(accent)) : '',
  ].join('');
}

function highStool([x, y]: Point, { body, top, accent }: Material, grade: number) {
  const leg = grade === 2 ? accent : tint(body, -0.28);
  const legs = grade
    ? shape('M-3-42h6V-6h-6Z', leg) + oval(0, -3, 13, 6, leg) + line(circle(0, -18, 11, 5), accent, 2.5)
    : line('M-7-40L-13 0M7-40L13 0M0-40V5M-10-16H10', leg, 4);
  const seat = [top, '#D9584A', '#F08B5B'][grade]!;
  return (
    shade(x, y + 1, 18) +
    put(
      x,
      y,
      1,
      legs +
        oval(0, -42, 16, 8, grade ? accent : tint(body, -0.1)) +
        oval(0, -46, 15, 7.5, seat) +
        oval(-3, -48, 8, 3, tint(seat, 0.35)),
    )
  );
}

/** A part of the bar's front, 53 wide: boards, or an arch with an ornament. */
function panel({ body, accent }: Material, grade: number) {
  const dark = tint(body, -0.28);
  // Lines at 17.7, 35.4 and 53.1: the last falls on the edge of the panel, so boards stay evenly
  // spaced across neighbouring panels.
  if (!grade) return times(3, i => line(`M${i * 17.7 + 17.7}-54V0`, dark, 2));
  const ornament = grade === 2 ? heart(accent) : bean(accent, dark);
  return (
    edged('M8-8V-32Q26.5-56 45-32V-8Z', tint(body, grade === 2 ? 0.3 : -0.3), accent, 3) + put(26.5, -24, 0.8, ornament)
  );
}

/** What is seen of the bar from the room. */
function barFront(material: Material, grade: number, length: number) {
  const { body, accent } = material;
  // Centred at 79, about one and a half panels along, and used at grade 0, where the plain boards
  // leave space for it.
  const sign = put(79, -14, 1.3, cup(CREAM) + put(0, -20, 1, steam(13, CREAM)));
  const column = (x: number) => shape(`M${x - 3}-54h6v54h-6Z`, accent);
  // Four panels of 53 make up the 212 of the bar. The outer columns stand at 3 and 209 because
  // each is 6 wide and would otherwise stick out past the ends.
  return [
    times(4, i => put(i * 53, 0, 1, panel(material, grade))),
    grade === 2 ? [3, 53, 106, 159, 209].map(column).join('') : '',
    grade ? '' : sign,
    line(`M0-5H${length}`, grade ? accent : tint(body, -0.28), 5),
  ].join('');
}

function bar(material: Material, grade: number) {
  const { body, top } = material;
  const [u, v, depth, length, height] = [72, 38, 46, 212, 54];
  const slab = [tint(body, -0.42), top, top][grade]!;
  // The end of the bar is 46 deep, so one panel is scaled by 46 / 53, about 0.87, in height as
  // well as width. Stools come last because they stand in front of the bar.
  return [
    shadeBeside([u, v], [depth, length]),
    block([u, v, 0], [depth, length, height], body),
    onRightWall(at(u + depth, v + length), barFront(material, grade, length)),
    onLeftWall(at(u, v + length), put(0, 0, depth / 53, panel(material, grade))),
    block([u - 6, v - 6, height], [depth + 12, length + 12, 9], slab, { top: tint(slab, 0.22) }),
    polygon([at(74, 50, 63), at(79, 50, 63), at(79, 226, 63), at(74, 226, 63)], '#fff', 'opacity=".35"'),
    machine(material, grade),
    ...[66, 112, 158].map(v => highStool(at(143, v), material, grade)),
  ].join('');
}

const jar = (beans: string, lid: string) =>
  box(-9, -25, 18, 25, '#EAF6F4', 4) +
  shape('M-8-17H8V-4Q8-1 5-1H-5Q-8-1-8-4Z', beans) +
  box(-8, -30, 16, 6, lid, 2.5) +
  line('M-5-21v14', '#fff', 2.5, 0.75);

/** Hangs from 0, 0 by its handle. */
const hangingCup = (color: string) => line('M0-1v5', '#8A5A3C', 2) + put(-5, 20, 1, turned(-16, cup(color)));

/**
 * Built once when the module loads, so its colours cannot follow a material. It calls bean at that
 * moment, so bean has to be defined above it.
 */
const sack =
  shape('M-19 0C-26-14-20-28-13-32Q0-26 13-32C20-28 26-14 19 0Q0 8-19 0Z', '#DDB27C') +
  shape('M6-30l7-2C20-28 26-14 19 0Q13 4 5 4Q15-12 6-30Z', '#C79863') +
  oval(0, -32, 14, 6, BEAN) +
  line('M-8-33h3M0-35h3M4-31h3M-3-30h3', '#95603F', 3) +
  put(-2, -14, 0.62, bean(BEAN, '#DDB27C'));

function shelves({ body, accent }: Material, grade: number) {
  const [u, length, depth, height] = [38, 104, 32, 122];
  const inside = [tint(body, -0.45), '#5E2A28', '#F6D9A8'][grade]!;
  const board = grade ? accent : tint(body, 0.3);
  const row = (y: number) => box(5, y, length - 10, 5, board);
  const jars = times(4, i => put(18 + i * 23, -75, 1, jar([BEAN, '#8A5236', '#B9794A', BEAN][i]!, board)));
  // The upper board fills -75 to -70, and the cups hang from -68, just under it; the jars stand on
  // its upper edge.
  const cups = times(4, i => put(20 + i * 22, -68, 0.85, hangingCup([CREAM, '#F0A079', '#8FCBC0', CREAM][i]!)));
  // Nine rays in steps of 22.5 degrees, from -90 over 0 to 90, make an upper half circle. They
  // start at 34, outside the disc of radius 27.
  const sun = times(9, i => turned(i * 22.5 - 90, line('M0-34V-41', accent, 4)));
  const crest = [
    shape('M0 0H104V-6H0Z', tint(body, 0.2)),
    edged('M0 0V-6Q20-6 28-16Q52-36 76-16Q84-6 104-6V0Z', body, accent, 3),
    put(52, 0, 1, shape('M-52 0V-7H52V0Z', accent) + shape('M-27-4A27 27 0 0 1 27-4Z', '#FFB83D') + sun),
  ][grade]!;
  // The inner panel runs from -116 to -20, and the lower board, from -24 to -19, covers its bottom
  // edge. The sack is drawn last, since it stands on the floor in front.
  return [
    block([u, 0, 0], [length, depth, height], body),
    onLeftWall(
      at(u, depth),
      [
        box(5, 6 - height, length - 10, height - 26, inside),
        row(-75) + row(-24) + jars + cups,
        times(4, i => put(18 + i * 23, -24, 0.8, jar([BEAN, BEAN, '#8A5236', '#B9794A'][i]!, board))),
        put(0, -height, 1, crest + (grade ? put(52, -3, 0.9, cup(CREAM)) : '')),
      ].join(''),
    ),
    shade(...at(140, 48), 22),
    put(...at(140, 46), 1, sack),
  ].join('');
}

/** Bentwood; the guest sits with his face to the table. */
function chair([x, y]: Point, { body, accent }: Material, grade: number, behindTable: boolean) {
  const wood = grade === 2 ? accent : tint(body, -0.25);
  const seat = ['#F0CE98', '#F0A83C', '#F08B5B'][grade]!;
  // An arch as path text. For 0 the legs stand at -15 and 15, for 7 at -8 and 8. The inset has to
  // stay below 15 to keep the legs apart, and the minus sign of inset - 42 is also what separates
  // two numbers in the text.
  const bow = (inset: number) =>
    `M${inset - 15}-20V${inset - 42}C${inset - 15}-${60 - inset} ${15 - inset}-${60 - inset} ${15 - inset}${inset - 42}V-20`;
  const back = line(`${bow(0)}${bow(7)}`, wood, 4) + (grade === 2 ? put(0, -37, 0.6, heart(accent)) : '');
  const rest =
    line('M-12-18L-14 0M12-18L14 0M-4-14V5M5-14V5', tint(wood, -0.12), 3.5) +
    oval(0, -18, 18, 9, wood) +
    oval(0, -21, 16, 7.5, seat);
  // Behind the table the backrest is the far part and goes first, so the seat covers its foot. In
  // front of the table it is the near part and has to cover the seat.
  return shade(x, y + 2, 20) + put(x, y, 1, behindTable ? back + rest : rest + back);
}

function table([x, y]: Point, { body, top, accent }: Material, grade: number) {
  const iron = grade === 2 ? accent : tint(body, -0.35);
  const foot = grade
    ? shape('M-5-34h10L4-8Q14 0 24 2H-24Q-14 0-4-8Z', iron) + oval(0, -20, 8, 5, accent)
    : shape('M-4-34h8V-6L20 3H12L0-1-12 3H-20L-4-6Z', iron);
  return (
    shade(x, y + 3, 40) +
    put(
      x,
      y,
      1,
      foot +
        oval(0, -35, 45, 22, grade ? accent : tint(body, -0.2)) +
        oval(0, -41, 45, 22, tint(top, -0.08)) +
        oval(0, -42, 41, 19.5, tint(top, 0.3)),
    )
  );
}

function tables(material: Material, grade: number) {
  const [left, right] = TABLES;
  // A negative dy means further up the picture, hence behind the table. Each group below is
  // therefore listed as back chair, table, front chair, so that the table hides part of the first
  // and the last one hides part of the table.
  const seat = ([x, y]: Point, dx: number, dy: number) => chair([x + dx, y + dy], material, grade, dy < 0);
  return [
    seat(left, 58, -16),
    table(left, material, grade),
    seat(left, -46, 32),
    seat(right, -58, -10),
    table(right, material, grade),
    seat(right, 48, 28),
  ].join('');
}

/** The sun comes up behind today's first cup. */
function blackboard({ body, accent }: Material, grade: number) {
  const chalk = (d: string, color = '#FFF8E8', width = 3) => line(d, color, width);
  const rays = times(9, i => turned(i * 22.5 - 90, line('M0-33V-40', '#FFCB57', 3.5)));
  // The cup is drawn after the sun, and its mouth at -8 hides the flat base of the half disc at 0.
  const drawing = [
    shape('M-27 0A27 27 0 0 1 27 0Z', '#FFCB57') + rays,
    shape('M-22-8H22C22 14 14 26 6 26H-6C-14 26-22 14-22-8Z', '#FFF8E8') + put(0, 7, 0.75, heart('#C47B4E')),
    `${chalk('M22-2q14-1 11 9t-15 8', '#FFF8E8', 4)}${chalk('M-30 32H30', '#FFF8E8', 4)}`,
  ];
  const frame = grade ? accent : tint(body, -0.2);
  const crest = [
    '',
    shape('M26-190Q40-194 46-204Q60-216 74-204Q80-194 94-190Z', accent) + put(60, -198, 0.6, bean(BEAN, accent)),
    shape('M6-188Q60-232 114-188Z', accent) + put(60, -198, 0.8, heart('#FFFDF6')),
  ][grade]!;
  // The crest goes first: its lower edge at -190 or -188 disappears behind the board, which starts
  // at -192.
  return onRightWall(
    at(0, 322),
    crest +
      box(2, -192, 116, 100, frame, 4) +
      box(9, -185, 102, 86, grade === 1 ? '#3B4A42' : '#465149') +
      put(60, -138, 1, drawing.join('')) +
      box(6, -94, 108, 6, tint(frame, 0.2), 2) +
      line('M20-96h10M36-96h6', '#FFF8E8', 4),
  );
}

/** Cups that had lost their saucers. */
function lamps({ body, accent }: Material, grade: number) {
  const lamp = (point: Point, i: number) => {
    // At grade 0 each lamp has a colour of its own, chosen by position. There are three colours
    // for three lamps, so a fourth lamp would need another one here.
    const shell = [['#EE8A5E', '#7CC4B5', '#F6C34E'][i]!, '#E4574A', '#FFFDF6'][grade]!;
    const rim = line('M-20-2H20', accent, 5);
    const saucer = oval(0, -31, 17, 4.5, accent);
    // Turned over, the cup hangs from -31 and, at 1.9 times its height of 16, opens near -1. The
    // bulb is drawn before it, so its upper part is hidden and the rest shows below the rim.
    return put(
      ...point,
      1,
      put(0, 6, 1, lamplight(38)) +
        line('M0-72V-28', grade === 2 ? accent : tint(body, -0.4), 3) +
        dot(0, 3, 10, '#FFD75E') +
        dot(-2, 4, 5, '#FFFBE0') +
        put(0, -31, 1.9, turned(180, cup(shell))) +
        (grade ? rim : '') +
        (grade === 2 ? saucer : ''),
    );
  };
  return [190, 136, 82].map((v, i) => lamp(at(20, v, 150), i)).join('');
}

/** Money trees grow in what the shop has: bean sacks, and cups for giants. */
function moneyTrees({ accent }: Material, grade: number) {
  const leaf = (turn: number, color: string) => turned(turn, shape('M0 0C-7-8-7-18 0-25C7-18 7-8 0 0Z', color));
  // The outer leaves go first and the upright one last, on top. Tints rise with that order from
  // -0.14 to 0.14, so the front leaf is the lightest.
  const hand = (point: Point, size: number, color: string) =>
    put(...point, size, [-100, 100, -52, 52, 0].map((turn, i) => leaf(turn, tint(color, (i - 2) * 0.07))).join(''));
  // Each t mirrors the bend before it, and side 1 and -1 swing in opposite directions, so the two
  // strands cross as they climb 3 times 14 = 42.
  const strand = (side: number, color: string) => line(`M${side * 4} 0q${-side * 14}-7 0-14t0-14t0-14`, color, 5);
  const coin = line('M0-12V0', '#E4574A', 2) + dot(0, 0, 5.5, '#FFC93F') + shape('M-2-2h4v4h-4Z', '#C9842A');
  const pot = grade
    ? put(0, 2, 1.9, cup(grade === 1 ? '#D9584A' : '#FFFDF6')) + line('M-19-28H19', accent, 5)
    : put(0, 0, 0.85, sack);
  // Strands start at -26 and end at -68, among the leaves. The pot comes last because it has to
  // hide where they begin.
  const tree = [
    put(0, -26, 1, strand(1, '#8E5E3A') + strand(-1, '#B98252')),
    hand([-17, -64], 0.95, '#43A052'),
    hand([18, -66], 0.95, '#3F9A4F'),
    hand([0, -70], 1.15, '#62BE62'),
    put(-22, -52, 1, grade ? coin : ''),
    put(21, -54, 1, grade === 2 ? coin : ''),
    pot,
  ].join('');
  return CORNERS.map(([x, y]) => shade(x, y + 1, 26) + put(x, y, 1, tree)).join('');
}

/** Tiles around a large cup, seen from above. */
function tiles({ body, accent }: Material, grade: number) {
  const colors = [
    ['#E9BE8C', '#FBE6C6'],
    ['#C96A52', '#FBE1BC'],
    ['#FFF8EA', '#F6DDA8'],
  ][grade]!;
  const step = CARPET / 6;
  // Column is the remainder and row the quotient: tile 8 lies in column 2, row 1. Each diamond
  // touches the middle of its cell's four sides, and the corners left over show the second colour.
  const field = times(36, i => {
    const [x, y] = [(i % 6) * step, Math.floor(i / 6) * step];
    return shape(
      `M${x + step / 2} ${y}l${step / 2} ${step / 2}l${-step / 2} ${step / 2}l${-step / 2} ${-step / 2}Z`,
      colors[0]!,
    );
  });
  const edge = grade ? accent : tint(body, -0.15);
  // Hearts in cream, brown and cream, each smaller and laid over the last, leave rings like poured
  // milk. The turn of -45 points the tip to the corner where x and y both grow.
  const milk = turned(
    -45,
    put(0, 2, 3.9, heart(CREAM)) + put(0, -2, 2.6, heart('#C98A58')) + put(0, -3, 1.6, heart(CREAM)),
  );
  // The centre of 93 and the radii are fixed and do not follow CARPET as the tiles do, so a new
  // size means adjusting them by hand.
  return carpet(
    edged(`M0 0H${CARPET}V${CARPET}H0Z`, colors[1]!, edge, 7) +
      field +
      put(
        93,
        93,
        1,
        dot(0, 0, 80, edge) + dot(0, 0, 75, CREAM) + dot(0, 0, 64, '#A8683F') + dot(0, 0, 59, '#C98A58') + milk,
      ),
  );
}

export const coffee: Furnishing = [bar, shelves, tables, blackboard, lamps, moneyTrees, tiles];
