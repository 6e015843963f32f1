/*
 * Draws the seven pieces of a flower shop, each from a material and a grade of 0 to 2, and hands
 * them to `styled` together with the colours in STYLES. Furniture is placed by floor coordinates
 * through `at`, while smaller things are drawn around 0, 0 with negative y upwards and then moved
 * by `put`. Nothing sorts by depth: what comes later in a string covers what came before. The
 * grade picks from lists of three and adds trimmings. `blossoms` is used by every piece but the
 * bench.
 */
import { at, block, onLeftWall, onRightWall, type Point, polygon } from '../city/iso.ts';
import { tint } from '../city/tint.ts';
import { box, line, oval, put, shape, times } from '../lib/paint.ts';
import { carpet, type Material, shade, shadeBeside, styled } from './pieces.ts';
import { beads, dim, dot, ROOM } from './surface.ts';

const [ROSE, YELLOW, LILAC, WHITE, CORAL] = ['#F4718F', '#FFCB45', '#AE8FEA', '#FFFCF2', '#FF8A66'];
const [LEAF, FRESH] = ['#4C9F57', '#7CC76B'];
const BARK = '#8F5F43';
const KRAFT = '#DDAF74';

/** The lacquer of this shop is green. */
const STYLES = [{}, { body: '#2C8F80', top: '#E4F3DC', accent: '#F2B84B' }, {}];

/** Blossoms of five petals at places like "4 33, 13 51", each petal as large as `size`. */
function blossoms(places: string, color: string, size: number, heart = YELLOW) {
  // Rounded to one decimal: size 7 gives a circle of radius 4.2, about 26.4 round, and a fifth of
  // that, 5.3, as the distance between petals. It takes two half arcs, since one arc cannot end at
  // its own start.
  const reach = Math.round(size * 6) / 10;
  const half = `a${reach} ${reach} 0 1 0`;
  // Each place becomes an absolute move followed by `d`, so `d` has to be relative, and places
  // must be parted by a comma and a space.
  const mark = (d: string) =>
    places
      .split(', ')
      .map(place => `M${place}${d}`)
      .join('');
  return (
    beads(mark(`m${-reach} 0${half} ${reach * 2} 0${half} ${-reach * 2} 0`), color, size, (reach * Math.PI * 2) / 5) +
    line(mark('h.1'), heart, size * 0.6)
  );
}

const GREEN = oval(0, -25, 14, 8, LEAF) + line('M-12 -24l-4 -8M12 -24l4 -8', FRESH, 5);

/** What stands in the buckets. */
const BUNCHES = [
  GREEN +
    line('M-10 -28h.1M1 -29h.1M11 -28h.1M-5 -36h.1M6 -37h.1', ROSE, 12) +
    line('M-11 -30h.1M0 -31h.1M10 -30h.1M-6 -38h.1M5 -39h.1', '#FFB3C4', 5),
  GREEN + blossoms('-9 -29, 8 -30, 0 -38', YELLOW, 7, BARK),
  line('M-10 -20L-13 -38M-3 -20L-4 -42M4 -20L5 -42M10 -20L14 -38', LEAF, 3) +
    line('M-12 -30L-13 -38M-4 -32V-43M5 -32V-43M12 -30L14 -38', LILAC, 7),
  GREEN + blossoms('-9 -28, 9 -29, 0 -37', WHITE, 7),
  GREEN + shape('M-15 -38l4 4l4 -5l4 5l-1 9h-10ZM-1 -44l4 4l4 -5l4 5l-1 9H0ZM5 -33l4 4l4 -5l3 5l-1 9h-9Z', CORAL),
];

/**
 * The bunch is drawn before the tin, which hides the lower leaves. `kind` may be any whole number
 * from 0 up, as it wraps after five.
 */
const bucket = ([x, y]: Point, kind: number, color: string) =>
  put(
    x,
    y,
    1,
    BUNCHES[kind % 5]! + shape('M-12 -19H12L9 0Q0 4 -9 0Z', color) + shape('M-11 -15H11v3H-11Z', tint(color, 0.5)),
  );

const CAN = [
  line('M13 -19q18 -2 9 17', '#3E8FB0', 4.5),
  shape('M-12 -8L-27 -24l4 -4L-10 -17Z', '#3E8FB0') + oval(-26, -27, 6, 3.5, '#8CCBE0'),
  shape('M-14 -22H14V0Q0 6 -14 0Z', '#5DB1D0') +
    shape('M4 -22H14V0Q9 2 4 3Z', '#4A9DBD') +
    oval(0, -22, 14, 5.5, '#8CCBE0') +
    oval(0, -22, 10, 3.5, '#2F7590'),
].join('');

/** Rolls of paper, seen from their ends. */
const rolls = (x: number) =>
  [ROSE, YELLOW, FRESH, KRAFT, LILAC, CORAL]
    .map((color, i) => {
      // Stacked three, two, one: `i` 4 lies in the second row at `x` + 26, -25. The places are
      // written out for six colours, so a seventh would have no x.
      const [cx, cy] = [x + [8, 20, 32, 14, 26, 20][i]!, [-14, -25, -36][i < 3 ? 0 : i < 5 ? 1 : 2]!];
      return dot(cx, cy, 6.3, color) + dot(cx, cy, 2.5, '#6B4636');
    })
    .join('');

/** Ribbons on a rod, with loose ends. */
const ribbons = (x: number) =>
  line(`M${x - 6} -36h50`, '#FFE9BF', 3) +
  [ROSE, YELLOW, LILAC]
    .map(
      (color, i) =>
        box(x + i * 14, -43, 10, 14, color, 4) +
        line(`M${x + 5 + i * 14} -32q5 6 0 12t0 ${6 + (i % 2) * 5}`, color, 3.5),
    )
    .join('');

const pots = (x: number) =>
  times(3, i => shape(`M${x + i * 14} -28h12l-2 19h-8Z`, '#E08A5E') + box(x - 1 + i * 14, -32, 14, 6, '#F4B088', 2));

/**
 * The body stands at u 72 to 118 and v 38 to 250. Its top slab lies from height 54 to 63 and
 * reaches 6 further on every side, so things on it use height 63 and those at its front edge u
 * 124.
 */
function bench({ body, top, accent }: Material, grade: number) {
  const [u, v, depth, length] = [72, 38, 46, 212];
  const bays = [8, 60, 112, 164];
  const stone = ['#C9D6D6', top, '#FFFDF6'][grade]!;
  const dark = ['#7A4631', '#17594F', '#A9724F'][grade]!;
  const bay = (x: number) =>
    grade ? shape(`M${x} -7v-24q0 -14 20 -14t20 14v24Z`, dark) : box(x, -46, 40, 39, dark, 2);
  // Openings go first, then their contents, then from grade 1 on the outlines of the arches, so
  // the goods seem to stand inside. A point in a template turns into `x,y`, which is why `at` can
  // be written straight into a path.
  return [
    shadeBeside([u, v], [depth, length]),
    block([u, v, 0], [depth, length, 54], body, { right: dim(body, 0.18) }),
    onRightWall(
      at(u + depth, v + length),
      [
        bays.map(bay).join(''),
        rolls(8) + ribbons(62) + pots(111) + rolls(164),
        grade ? bays.map(x => line(`M${x} -7v-24q0 -14 20 -14t20 14v24`, accent, 3)).join('') : '',
      ].join(''),
    ),
    onLeftWall(
      at(u, v + length),
      shape('M8 -40H38V-14l-5 -5l-5 5l-5 -5l-5 5l-5 -5l-5 5Z', tint(KRAFT, 0.35)) +
        line('M9 -40H37', KRAFT, 12) +
        line('M2 -40h42', accent, 3),
    ),
    block([u - 6, v - 6, 54], [depth + 12, length + 12, 9], stone, { top: tint(stone, 0.4), right: dim(stone, 0.18) }),
    grade === 2
      ? beads(`M${at(124, 256, 58)}L${at(124, 34, 58)}M${at(66, 256, 58)}L${at(122, 256, 58)}`, accent, 5, 10)
      : '',
    polygon([at(76, 122, 63), at(124, 122, 63), at(124, 156, 63), at(76, 156, 63)], '#FFC3D1'),
    onRightWall(
      at(124, 156, 63),
      box(0, 0, 34, 25, '#F79FB5') + beads('M6 6H32M10 13H28M6 20H32', WHITE, 3.5, 8) + line('M2 27H32', '#FFD9E2', 7),
    ),
    [at(86, 188, 63), at(106, 92, 63), at(112, 196, 63)]
      .map(([x, y]) => shape(`M${x} ${y}q8 -9 18 -3q-8 9 -18 3Z`, FRESH))
      .join(''),
    line(`M${at(100, 186, 63)}h3M${at(84, 86, 63)}h3M${at(84, 246, 63)}h3`, ROSE, 4),
    put(...at(108, 246, 63), 0.95, CAN),
  ].join('');
}

function flowerStand({ body, top, accent }: Material, grade: number) {
  const tin = ['#B4CDD4', '#F4D9A0', accent][grade]!;
  const step = (row: number) => {
    // The rows come down towards the viewer: row 0 starts at v 0 and is 88 high, row 1 at 11 and
    // 59, row 2 at 22 and 30. They are 12 deep at a distance of 11, so neighbours overlap by 1 and
    // leave no gap.
    const [v, depth, height] = [row * 11, 12, 88 - row * 29];
    // Kinds go up by 2 to keep the four bunches of a row different: row 2 asks for 6, 8, 10 and
    // 12, which `bucket` wraps to 1, 3, 0 and 2.
    return (
      block([38, v, 0], [104, depth, height], body, { top, right: dim(body, 0.22) }) +
      (grade ? onLeftWall(at(38, v + depth), line(`M3 ${3 - height}H101`, accent, 3)) : '') +
      times(4, i => bucket(at(51 + i * 26, v + 8, height), i * 2 + row * 3, tin))
    );
  };
  const post = (u: number) => block([u, 9, 88], [4, 4, 48], accent);
  // Each stripe is 16 wide, slants 14 to the left on its way down and ends in a half round. Stripe
  // 1 runs from 30 to 46 at the top and from 16 to 32 at the bottom.
  const awning = times(7, i =>
    shape(`M${i * 16 + 14} -28h16l-14 28v4a8 8 0 0 1 -16 0v-4Z`, i % 2 ? WHITE : grade === 2 ? accent : body),
  );
  const garland = blossoms('6 0, 30 0, 56 0, 82 0, 106 0', ROSE, 8);
  const front = grade
    ? blossoms('17 -14, 52 -14, 87 -14', accent, 6, body) + line('M31 -14h7M66 -14h7', accent, 3)
    : line('M3 -10H101M36 -29v19M70 -10V-2', dim(body, 0.3), 2);
  return [
    times(3, step),
    onLeftWall(at(38, 34), front),
    grade ? post(40) + post(136) + onLeftWall(at(34, 14, 136), awning + (grade === 2 ? garland : '')) : '',
  ].join('');
}

/** A low bowl with a branch that somebody has thought about for a long time. */
const arrangement = (color: string, bowl: string) =>
  [
    line('M0 -6C-2 -26 10 -30 20 -46M6 -25Q-6 -32 -10 -42', BARK, 3),
    line('M-2 -8Q-14 -14 -18 -24M3 -8Q16 -12 20 -22', LEAF, 5),
    blossoms('19 -46, 10 -33, -10 -43', color, 6),
    blossoms('0 -14', YELLOW, 9, CORAL),
    shape('M-16 -9H16Q12 3 0 3T-16 -9Z', bowl) + oval(0, -9, 16, 4, tint(bowl, 0.4)),
  ].join('');

/**
 * `u` and `v` name the middle of the table. Legs end at height 35 and the top is 6 thick, so
 * things on it stand at 41. Three legs are drawn; the corner farthest from the viewer gets none.
 */
function workTable(u: number, v: number, { body, top, accent }: Material, grade: number, color: string) {
  const half = 28;
  const leg = (du: number, dv: number) => block([u + du, v + dv, 0], [6, 6, 35], dim(body, 0.12));
  // The beads run at height 27, which lies on the deep apron (25 to 35) but would hang below the
  // shallow one (30 to 35), so both depend on the grade.
  const apron = grade ? 10 : 5;
  return [
    polygon(
      [at(u - 26, v - 26), at(u + 38, v - 26), at(u + 38, v + 34), at(u - 26, v + 34)],
      '#5A3220',
      'opacity=".18"',
    ),
    leg(-25, 19) + leg(19, -25) + leg(19, 19),
    block([u - 26, v - 26, 35 - apron], [52, 52, apron], body, { right: dim(body, 0.18) }),
    grade ? beads(`M${at(u - 22, v + 26, 27)}L${at(u + 26, v + 26, 27)}L${at(u + 26, v - 26, 27)}`, accent, 5, 9) : '',
    block([u - half, v - half, 35], [half * 2, half * 2, 6], grade === 2 ? accent : top, { top: tint(top, 0.2) }),
    put(...at(u + 17, v - 17, 41), 1, arrangement(color, ['#D98A62', '#9ED8C6', '#6FA8DC'][grade]!)),
    put(
      ...at(u - 20, v + 16, 41),
      1,
      line('M-5 0L8 -5M-5 -5L8 0', '#8FA6AE', 2.5) + line('M-8 1h.1M-8 -6h.1', CORAL, 5),
    ),
  ].join('');
}

function foldingStool([x, y]: Point, cloth: string, { body, accent }: Material, grade: number) {
  // One crossed pair, 22 wide and 19 high. The far pair has to be drawn before the near one.
  const legs = (dx: number, dy: number, color: string) =>
    line(`M${dx - 11} ${dy}L${dx + 11} ${dy - 19}M${dx + 11} ${dy}L${dx - 11} ${dy - 19}`, color, 4);
  return (
    shade(x, y, 20) +
    put(
      x,
      y,
      1,
      [
        legs(4, -5, dim(body, 0.35)) + legs(-4, 3, grade ? accent : body),
        shape('M-17 -16L-7 -24Q5 -20 17 -24L9 -15Q-4 -10 -17 -16Z', cloth),
        line('M-13 -16L-3 -22M-2 -15L8 -21', tint(cloth, 0.5), 2.5),
      ].join(''),
    )
  );
}

/**
 * Two groups, each listed by growing u + v, which is from back to front: 410, 445, 508, then 336,
 * 355, 418. A new seat has to fit into that order, or it covers what stands in front of it.
 */
function workTables(material: Material, grade: number) {
  const stool = (u: number, v: number, cloth: string) => foldingStool(at(u, v), cloth, material, grade);
  return [
    stool(216, 194, CORAL),
    workTable(200, 245, material, grade, ROSE),
    stool(206, 302, LILAC),
    stool(216, 120, YELLOW),
    workTable(255, 100, material, grade, CORAL),
    stool(310, 108, ROSE),
  ].join('');
}

/**
 * Kept as a bare path because `scrolls` also needs it as the pale outline on the second scroll.
 */
const BIRD = 'M-9 3C-9 -8 3 -12 9 -5L15 -3L9 0C7 8 -3 9 -7 5L-19 9Z';
const bird =
  shape(BIRD, '#4E9FD6') +
  shape('M-5 3Q1 7 6 2Q2 -3 -5 3Z', '#FFD76A') +
  shape('M9 -5L15 -3L9 -1Z', CORAL) +
  line('M5 -5h.1', '#3B2A2A', 2.5);

/** The second bird has had enough of sitting still. */
function scrolls({ body, accent }: Material, grade: number) {
  const silk = ['#C9A26B', body, '#F5C95C'][grade]!;
  // `art` uses the scroll's own coordinates, where the paper reaches from -19 to 19 and from 15 to
  // 91. It is drawn last, over paper and rods.
  const scroll = (x: number, art: string) =>
    put(
      x,
      -190,
      1,
      [
        line('M-14 0L0 -12L14 0', BARK, 2),
        box(-25, 0, 50, 106, silk, 1) + box(-19, 15, 38, 76, '#FFF8E4', 1) + box(9, 80, 6, 6, '#D9483B', 1),
        grade ? beads('M-22 8H22M-22 98H22', accent, 4, 7.3) : '',
        line('M-27 0H27', accent, 5) +
          line('M-27 106H27', accent, 7) +
          line('M-30 106h.1M30 106h.1', grade === 2 ? ROSE : BARK, 8),
        art,
      ].join(''),
    );
  const branch = line('M-18 74C-4 70 2 56 16 50M-2 65Q-6 48 4 34', BARK, 3);
  return onRightWall(
    at(0, ROOM),
    [
      scroll(44, branch + blossoms('4 33, 11 51, -10 72', ROSE, 7) + put(0, 53, 0.8, bird)),
      scroll(114, branch + blossoms('4 33, 11 51, -10 72', CORAL, 7) + put(0, 53, 0.8, shape(BIRD, '#EADFC4'))),
      put(122, -199, 1, bird),
    ].join(''),
  );
}

function basketLamps({ accent }: Material, grade: number) {
  // The cord ends at -36, where the curve of the handle has its top: three quarters of the way
  // from -2 to -48 is -36.5.
  const lamp = ([x, y]: Point, color: string) =>
    put(
      x,
      y,
      1,
      [
        oval(0, 4, 44, 42, '#FFE17A', 0.25) + oval(0, 6, 32, 31, '#FFE17A', 0.4),
        line('M0 -66v30M-20 -2C-20 -48 20 -48 20 -2', accent, 4),
        shape('M-23 -3H23Q21 24 0 24T-23 -3Z', '#FFD976') + shape('M-13 -1H13Q10 17 0 17T-13 -1Z', '#FFF6C2'),
        line('M-21 7Q0 12 21 7M-15 17Q0 21 15 17M-10 -1Q-8 14 -3 23M10 -1Q8 14 3 23', '#E8A441', 2),
        line('M-20 -3Q-30 4 -27 18M20 -3Q29 6 25 24', LEAF, 3) +
          beads('M-20 -3Q-30 4 -27 18M20 -3Q29 6 25 24', FRESH, 7, 8),
        oval(0, -6, 22, 7, LEAF) + blossoms('-15 -8, 0 -11, 15 -8', color, 8),
        grade ? line('M0 24v8', accent, 3) + line('M-4 33v9M0 33v12M4 33v9', grade === 2 ? accent : ROSE, 2.5) : '',
        grade === 2
          ? blossoms('-8 -19, 8 -19', WHITE, 7) +
            line('M-17 21v6M17 21v6', accent, 2) +
            line('M-17 31h.1M17 31h.1', ROSE, 7)
          : '',
      ].join(''),
    );
  return lamp(at(20, 180, 150), ROSE) + lamp(at(20, 110, 150), grade ? LILAC : CORAL);
}

function orchids({ body, accent }: Material, grade: number) {
  const pot = ['#D98A62', body, '#FFFDF6'][grade]!;
  // From grade 1 on, pot and plant rise by 12 to stand on a small table, while the shadow stays on
  // the floor.
  const stand = grade ? 12 : 0;
  const orchid = ([x, y]: Point, color: string) =>
    shade(x, y + 2, 25) +
    put(
      x,
      y,
      1,
      [
        grade ? line('M-13 3L-10 -11M13 3L10 -11M0 5V-9', accent, 4) + oval(0, -12, 17, 6, accent) : '',
        put(
          0,
          -stand,
          1,
          [
            line('M0 -26C-4 -62 -14 -78 -34 -72M3 -26C6 -54 14 -66 30 -62', '#7FA653', 3),
            line('M-2 -26Q-12 -46 -30 -38M2 -26Q14 -44 32 -34M0 -26Q-4 -44 -14 -52M0 -26Q8 -42 14 -48', LEAF, 7),
            blossoms('-34 -70, -22 -76, -10 -67, -5 -53', color, 8, '#E24F7C'),
            blossoms('30 -60, 18 -63, 9 -51', color, 7, '#E24F7C'),
            shape('M-16 -27H16Q17 -8 10 0Q0 4 -10 0Q-17 -8 -16 -27Z', pot) +
              shape('M6 -27H16Q17 -8 10 0L4 2Q10 -10 6 -27Z', dim(pot, 0.15)),
            oval(0, -27, 17, 5.5, tint(pot, 0.3)) + oval(0, -27, 13, 3.5, BARK),
            grade === 2 ? line('M-12 -15q4 -5 8 0t8 0t8 0', '#5B93D6', 2.5) : '',
          ].join(''),
        ),
      ].join(''),
    );
  return orchid(at(26, 318), WHITE) + orchid(at(318, 26), '#FFC2D8') + orchid(at(318, 318), '#D9C2FA');
}

const snail =
  shape('M-11 2Q-12 -2 -7 -2H4Q6 -9 10 -9Q13 -8 11 -3Q9 3 3 3H-9Z', '#D9A441') +
  line('M9 -9l-1 -5M11 -8l3 -4', '#D9A441', 1.6) +
  dot(-2, -6, 7, '#C97B5A') +
  dot(-2, -6, 4, '#F0AE84') +
  dot(-2, -6, 1.5, '#A85B41');

/** Stepping stones in moss, then carved slabs, then gilded marble. With each, the snail has got a bit further. */
function stones({ accent }: Material, grade: number) {
  const thick = (d: string, color: string) => put(3, 3, 1, shape(d, dim(color, 0.4))) + shape(d, color);
  // A rectangle with its corners cut off. `cut` must stay within half of the shorter side, or the
  // edges run backwards. `slab(8, 8, 52, 52, 9)` starts at 17, 8 and has four straight edges of
  // 34.
  const slab = (x: number, y: number, width: number, height: number, cut: number) =>
    `M${x + cut} ${y}h${width - cut * 2}l${cut} ${cut}v${height - cut * 2}l${-cut} ${cut}h${cut * 2 - width}l${-cut} ${-cut}v${cut * 2 - height}Z`;
  // Each string gets one colour and holds one stone from every row and column, so equal colours do
  // not meet side by side.
  const rough = [
    slab(8, 10, 50, 42, 9) + slab(126, 56, 50, 50, 12) + slab(70, 122, 44, 54, 10),
    slab(68, 6, 46, 48, 12) + slab(10, 62, 42, 50, 10) + slab(124, 118, 54, 56, 14),
    slab(124, 12, 52, 34, 8) + slab(62, 64, 54, 48, 13) + slab(8, 122, 52, 50, 12),
  ];
  const cut = [0, 1, 2].flatMap(row => [0, 1, 2].map(i => slab(8 + i * 59, 8 + row * 59, 52, 52, 9)));
  // Centres of the four corner slabs and the middle one: 8 + 26, 67 + 26 and 126 + 26. They have
  // to follow the grid of `cut` and `discs`.
  const middles = '34 34, 152 34, 93 93, 34 152, 152 152';
  const discs = [34, 93, 152]
    .flatMap(y => [34, 93, 152].map(x => `M${x - 26} ${y}a26 26 0 1 0 52 0a26 26 0 1 0 -52 0Z`))
    .join('');
  const art = [
    rough.map((d, i) => thick(d, ['#DAD8CC', '#C8CCC4', '#E6E1D2'][i]!)).join('') +
      line('M142 118l5 13l11 4l3 12M127 86l14 -3l6 -9', '#AFB0A4', 2.5),
    thick(cut.join(''), '#E2EBDD') + blossoms(middles, '#9CC9B8', 13, accent),
    thick(discs, WHITE) + line(discs, accent, 4) + blossoms(middles, '#FFB9C9', 13, accent),
  ][grade]!;
  const edge = 'M30 2H156Q184 2 184 30V156Q184 184 156 184H30Q2 184 2 156V30Q2 2 30 2Z';
  const ground = [
    shape(edge, '#A8CE80') + beads(edge, '#A8CE80', 16, 13),
    beads('M62 4V180M120 6V182M4 57H180M6 116H184', '#8DBD6A', 6, 11),
    art,
    blossoms('61 58, 119 115, 180 52, 30 182, 120 4', WHITE, 4),
  ].join('');
  return carpet(ground) + put(...at(316, 264 - grade * 36), 1.25, snail);
}

/**
 * The order counts: furniture.ts numbers the pieces by it and gives index 2 and 5 boxes of their
 * own, meant for the tables and the plants.
 */
export const flowers = styled(STYLES, [bench, flowerStand, workTables, scrolls, basketLamps, orchids, stones]);
