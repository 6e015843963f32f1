/*
 * Composes a room of 750 by 900 as SVG text from a theme of a few colours. Separate painters for
 * wall, window, furniture and floor return strings, mixing lighter and deeper tones from the theme
 * so that a new theme needs few values. They share one brush, which supplies gradients, glows and
 * clip shapes, and which finally wraps the joined text. The painters use fixed stage coordinates
 * that fit each other, so moving one object often means checking its neighbours. The order in the
 * last function decides what stands in front.
 */
import { Brush, bunch, deep, leaf, light, mirrored, mix, peony, put, shadow } from '../brush.ts';

// The dressing room: window, mirror, curtains, rail and vanity around a round stage.

export interface RoomTheme {
  /**
   * Base tone for the wallpaper, panels and the shadows cast on the wall; part of the rug is mixed
   * from it too.
   */
  wall: string;
  drape: string;
  /**
   * Needs at least three colours: the mirror reads entries 0, 1 and 2 without a check, and a
   * missing one would reach the flower as undefined. Further colours are used by the loose petals
   * and handed to the vase.
   */
  flowers: string[];
  /**
   * Leaving this out gives the same picture as 'day', since the code tests for 'evening' alone.
   */
  time?: 'day' | 'evening';
}

/**
 * The satisfies check tests each entry against RoomTheme yet keeps the exact keys, so
 * ROOM_THEMES.rose is known to exist. No entry sets a time, so as they stand they give the day
 * picture.
 */
export const ROOM_THEMES = {
  rose: { wall: '#ffe3d8', drape: '#f58a9b', flowers: ['#ff8fa8', '#ffd0d6', '#ffb58f'] },
  lilac: { wall: '#efe2fb', drape: '#b295ea', flowers: ['#c8a5f5', '#ffc2dc', '#fff0f4'] },
  jade: { wall: '#e2f3e6', drape: '#6fc4a8', flowers: ['#fff3e6', '#ffb6a8', '#ffe08a'] },
} satisfies Record<string, RoomTheme>;

/** Drawn for a stage of 750 x 900. */
export const ROOM = { width: 750, height: 900 };

const GOLD = '#f2c05c';
/**
 * Where wall meets floor. The floor's height of 260 is written out to reach 900, and the skirting
 * at 626 is a plain number as well, so moving this line means changing those too.
 */
const FLOOR = 640;

function walls(brush: Brush, { wall }: RoomTheme) {
  // Stripes are 40 wide with gaps of 40. The tenth runs from 728 to 768 and is cut by the edge of
  // the stage.
  const stripes = Array.from(
    { length: 10 },
    (_, i) => `<rect x="${i * 80 + 8}" width="40" height="${FLOOR}" fill="${light(wall, 0.45)}" opacity=".55"/>`,
  );
  // Sprigs stand in the middle of the gaps: the first gap is 48 to 88 and its sprig is at 68. Odd
  // columns drop by 37, half a row, which staggers the pattern. The lowest row falls behind the
  // panelling, which is painted later.
  const sprigs = Array.from({ length: 10 }, (_, i) =>
    [0, 1, 2, 3, 4, 5]
      .map(row =>
        put(
          i * 80 + 68,
          150 + row * 74 + (i % 2) * 37,
          `<path d="M0 9C-7 3 -7 -4 0 -9C7 -4 7 3 0 9Z" fill="${deep(wall, 0.09)}"/>`,
          0.8,
        ),
      )
      .join(''),
  );
  // Both rectangles end at the same right and lower edge, but the light one starts 3 further in,
  // so a dark line remains at the top and left and the panel looks sunken.
  const panel = (x: number, width: number) =>
    `<rect x="${x}" y="540" width="${width}" height="74" rx="10" fill="${deep(wall, 0.1)}" opacity=".5"/><rect x="${x + 3}" y="543" width="${width - 3}" height="71" rx="9" fill="#fffaf2"/>`;
  return `<rect width="750" height="${FLOOR}" fill="${brush.down(light(wall, 0.25), wall, deep(wall, 0.04))}"/>${stripes.join('')}${sprigs.join('')}
    <rect y="514" width="750" height="126" fill="${brush.down('#fffaf2', light(wall, 0.6))}"/>
    <rect y="508" width="750" height="10" rx="5" fill="#ffffff"/><rect y="518" width="750" height="5" fill="${deep(wall, 0.16)}" opacity=".4"/>
    ${[14, 134, 254, 374, 494, 614].map(x => panel(x, 104)).join('')}
    <rect y="626" width="750" height="16" fill="#fffdf8"/>`;
}

function floor(brush: Brush, { drape, wall }: RoomTheme) {
  const planks = Array.from({ length: 17 }, (_, i) => {
    // Lines spread from the middle towards the viewer by a factor of 2.3. The first one right of
    // the middle starts at 437 on the wall line and reaches 517.6 at the front edge.
    const x = (i - 8) * 62;
    return `<path d="M${375 + x} ${FLOOR}L${375 + x * 2.3} 900" stroke="#c98a5c" stroke-width="3" opacity=".32"/>`;
  });
  // The height follows the width by 0.27, so all rings share one perspective; the widest, 346, is
  // about 93 high from its centre.
  const rug = (rx: number, fill: string) => `<ellipse cx="375" cy="812" rx="${rx}" ry="${rx * 0.27}" fill="${fill}"/>`;
  // The rugs go from widest to narrowest, so each shows as a ring around the next, 14 or 16 wide
  // at the sides. The second gradient is a shadow under the wall that fades to nothing over 26.
  return `<rect y="${FLOOR}" width="750" height="260" fill="${brush.down('#eebd8d', '#f7d2a4', '#f9dcb4')}"/>${planks.join('')}
    <rect y="${FLOOR}" width="750" height="26" fill="${brush.down(['#8a4350', 0.26], ['#8a4350', 0])}"/>
    ${shadow(375, 822, 352, 96, 0.14)}${rug(346, light(drape, 0.35))}${rug(332, '#fff6ea')}${rug(316, light(drape, 0.55))}${rug(300, mix(wall, '#fff6ea', 0.5))}`;
}

/** Two steps with a golden rim. */
function podium(brush: Brush) {
  // y is the centre of the upper face and height the depth of the front wall below it.
  const step = (y: number, rx: number, height: number) => {
    const ry = rx * 0.22;
    // The wall's arc bends through the lower half of the oval. The face is painted last and covers
    // the straight upper edge of that wall.
    return `<path d="M${375 - rx} ${y}V${y + height}A${rx} ${ry} 0 0 0 ${375 + rx} ${y + height}V${y}Z" fill="${brush.across('#ffeccd', '#fffaf0', '#f5cfae', '#e0a98f')}"/>
      <path d="M${375 - rx} ${y + height - 5}A${rx} ${ry} 0 0 0 ${375 + rx} ${y + height - 5}" fill="none" stroke="${GOLD}" stroke-width="5"/>
      <ellipse cx="375" cy="${y}" rx="${rx}" ry="${ry}" fill="${brush.slant('#ffffff', '#fff1dd', '#f9d9c0')}"/>`;
  };
  // The lower step must come first. The upper one has its wall end at 832 on the sides, just above
  // the centre of the lower face at 836, so it seems to rest there.
  return shadow(380, 858, 226, 42, 0.24) + step(836, 212, 18) + step(814, 176, 18);
}

/**
 * The shapes set no fill of their own. They take white from the group around them in windowArt;
 * outside such a group they would turn black, the SVG default.
 */
const puff = (x: number, y: number, size: number) =>
  put(
    x,
    y,
    '<rect x="-36" y="-8" width="72" height="22" rx="11"/><circle cx="-12" cy="-8" r="17"/><circle cx="12" cy="-4" r="13"/>',
    size,
  );

function windowArt(brush: Brush, { time }: RoomTheme) {
  const evening = time === 'evening';
  // This is the inner opening and serves as the clip for the view. The pale frame around it is a
  // separate, slightly larger path painted before it.
  const frame = 'M26 512V250C26 176 66 146 118 146C170 146 210 176 210 250V512Z';
  const sky = evening ? brush.down('#6a6fc0', '#d79ac4', '#ffc9a0') : brush.down('#8fd3f5', '#cdeefa', '#fff1d8');
  // Each entry is left edge, roof height and width. The walls are a flat 140 high and may run past
  // the sill at 512, because the clip cuts them off.
  const houses = [
    [30, 408, 34],
    [60, 384, 30],
    [92, 418, 34],
    [128, 396, 28],
    [158, 372, 32],
    [188, 410, 30],
  ].map(
    ([x, y, w], i) =>
      `<rect x="${x}" y="${y}" width="${w}" height="140" rx="6" fill="${evening ? '#8f7fc0' : i % 2 ? '#b5def0' : '#a4d4ec'}"/>`,
  );
  // Sizes repeat as 0.5, 0.59 and 0.68, so neighbours differ without a value per blossom.
  const blossoms = [
    [196, 214],
    [176, 236],
    [204, 246],
    [158, 222],
    [186, 268],
    [150, 250],
    [206, 292],
  ].map(([x, y], i) => peony(x!, y!, 0.5 + (i % 3) * 0.09, i % 2 ? '#ffb3c4' : '#ff95ae', i * 40));
  // Inside the clipped group the order runs from far to near: sky, clouds, houses, bushes, branch,
  // then the bars and the gleam on the glass. The sill comes after the group so that it can reach
  // beyond the opening and cover its lower edge.
  return `<path d="M14 520V250C14 166 60 134 118 134C176 134 222 166 222 250V520Z" fill="${brush.slant('#ffffff', '#f6dccd')}"/>
    <g clip-path="${brush.clip(frame)}"><rect x="20" y="140" width="200" height="380" fill="${sky}"/>
    <g fill="#fff" opacity=".92">${puff(92, 216, 0.9)}${puff(160, 346, 0.8)}${puff(60, 330, 0.6)}</g>
    ${houses.join('')}<ellipse cx="70" cy="516" rx="84" ry="44" fill="#9fd88e"/><ellipse cx="176" cy="520" rx="70" ry="52" fill="#86c87f"/>
    <path d="M220 196C196 214 170 226 138 256M196 212C196 240 200 270 210 300" stroke="#9a6a58" stroke-width="5" fill="none" stroke-linecap="round"/>${blossoms.join('')}
    <path d="M118 140V520M20 262H220M20 390H220" stroke="#fffaf2" stroke-width="9"/>
    <path d="M40 480L150 150H176L66 480Z" fill="#fff" opacity=".2"/></g>
    <rect x="4" y="506" width="228" height="17" rx="8" fill="${brush.down('#ffffff', '#f3d5c4')}"/>`;
}

/** Curtain that hangs beside the window and is tied at the waist. */
function sideCurtain(brush: Brush, { drape }: RoomTheme) {
  // The cloth starts at x -10, off the stage, so only its right edge is seen; that edge narrows
  // from 84 at the top to 30 at the tie and widens to 52 at the hem.
  const cloth = brush.across(light(drape, 0.3), drape, light(drape, 0.2), deep(drape, 0.12), drape);
  const folds = ['M14 110C16 260 8 360 -2 428', 'M40 110C42 260 26 360 10 430', 'M62 110C62 250 44 360 22 432'].map(
    d => `<path d="${d}" stroke="${deep(drape, 0.28)}" stroke-width="5" opacity=".35" fill="none"/>`,
  );
  // The upper folds end around y 430 and the lower ones begin at 446. The golden band is painted
  // last, over the break between them.
  return `<path d="M-10 100H84C84 260 62 366 30 436C44 520 54 590 52 668H-10Z" fill="${cloth}"/>${folds.join('')}
    <path d="M8 446C16 520 20 600 18 666M26 446C36 520 40 600 38 666" stroke="${deep(drape, 0.28)}" stroke-width="5" opacity=".3" fill="none"/>
    <path d="M-6 424Q18 444 36 428L38 442Q18 460 -6 440Z" fill="${GOLD}"/><path d="M30 440l-3 34h14l-4 -34Z" fill="${mix(GOLD, '#ffffff', 0.15)}"/><circle cx="34" cy="440" r="7" fill="${GOLD}"/>`;
}

/** Velvet in swags along the ceiling; it carries the title. */
function pelmet(brush: Brush, { drape }: RoomTheme) {
  // Depth is how far the cloth sags below 44. The control point lies twice as deep because a
  // quadratic curve reaches half way to it: depth 42 puts it at 128 and the lowest point at 86.
  const swag = (x: number, width: number, depth: number) => {
    const d = `M${x} -4H${x + width}V${44}Q${x + width / 2} ${44 + depth * 2} ${x} 44Z`;
    // k moves a fold down the cloth and deepens its sag at the same time, so the folds gather at
    // the top and follow the hem below. The pale line runs 8 to 9 above the dark one as its lit
    // ridge.
    const folds = [0.25, 0.5, 0.75].map(
      k =>
        `<path d="M${x + 6} ${8 + k * 30}Q${x + width / 2} ${k * (30 + depth * 1.9) + 14} ${x + width - 6} ${8 + k * 30}" stroke="${deep(drape, 0.26)}" stroke-width="5" opacity=".3" fill="none"/><path d="M${x + 6} ${k * 30}Q${x + width / 2} ${k * (30 + depth * 1.9) + 5} ${x + width - 6} ${k * 30}" stroke="${light(drape, 0.7)}" stroke-width="4" opacity=".35" fill="none"/>`,
    );
    // The same outline is used first as a shadow, shifted by 4 and 12, then as the cloth. In the
    // last path, dashes of length 1 with round caps and a width of 9 become beads, one every 10,
    // set 7 below the golden cord.
    return `<path d="${d}" fill="${deep(drape, 0.3)}" opacity=".22" transform="translate(4 12)"/><path d="${d}" fill="${brush.down(light(drape, 0.16), drape, deep(drape, 0.08))}"/>${folds.join('')}
      <path d="M${x} 44Q${x + width / 2} ${44 + depth * 2} ${x + width} 44" fill="none" stroke="${GOLD}" stroke-width="7"/>
      <path d="M${x} 44Q${x + width / 2} ${44 + depth * 2} ${x + width} 44" fill="none" stroke="${light(GOLD, 0.7)}" stroke-width="9" stroke-dasharray="1 9" stroke-linecap="round" transform="translate(0 7)"/>`;
  };
  const knot = (x: number) =>
    `<path d="M${x - 15} 30Q${x - 26} 92 ${x - 18} 128Q${x} 138 ${x + 18} 128Q${x + 26} 92 ${x + 15} 30Z" fill="${brush.across(light(drape, 0.25), drape, deep(drape, 0.16))}"/><path d="M${x - 5} 48V126M${x + 7} 48V126" stroke="${deep(drape, 0.3)}" stroke-width="4" opacity=".35"/><path d="M${x - 19} 124Q${x} 136 ${x + 19} 124" stroke="${GOLD}" stroke-width="6" fill="none"/>${peony(x, 36, 0.9, light(drape, 0.3))}`;
  // The swags meet exactly at 180 and 570, and the knots are painted last to cover those seams.
  // The outer swags begin at -60 and end at 810, so the stage cuts them.
  return swag(-60, 240, 38) + swag(180, 390, 42) + swag(570, 240, 38) + knot(180) + knot(570);
}

function mirror(brush: Brush, { flowers, wall }: RoomTheme) {
  // A larger inset pulls in the sides and the top, while the base stays at 806. The left and right
  // numbers add up to 750, which keeps the arch symmetrical about 375; keep that sum when changing
  // the curve.
  const arch = (inset: number) =>
    `M${196 + inset} 806V${340}C${196 + inset} ${214 + inset} ${270 + inset * 0.5} ${156 + inset} 375 ${156 + inset}C${480 - inset * 0.5} ${156 + inset} ${554 - inset} ${214 + inset} ${554 - inset} 340V806Z`;
  const glass = arch(21);
  // Six lamps on the left, 66 apart from y 330 to 660. The axis at 375 takes x 206 to 544, which
  // is 10 in from either outer edge and so on the frame, not on the glass.
  const lamps = [0, 1, 2, 3, 4, 5].map(i => {
    const y = 330 + i * 66;
    return mirrored(
      375,
      `<circle cx="206" cy="${y}" r="24" fill="${brush.glow('#fff1b8', 0.85)}"/><circle cx="206" cy="${y}" r="7" fill="#fffdf0"/>`,
    );
  });
  // The frame is made of full arches laid over each other at insets 0, 5, 16 and 21, so bands of
  // 5, 11 and 5 remain. They must go from the outside in. Reflections are clipped to the glass,
  // and lamps and flowers come after the clip so that they can overlap the frame.
  return `<path d="${arch(0)}" fill="${deep(wall, 0.4)}" opacity=".2" transform="translate(12 10)"/>
    <path d="${arch(0)}" fill="${brush.slant('#ffe9ae', GOLD, '#d9964a')}"/><path d="${arch(5)}" fill="${brush.slant('#fffaf0', '#ffe2b0', '#f6c98c')}"/><path d="${arch(16)}" fill="${GOLD}"/>
    <path d="${glass}" fill="${brush.slant('#f6fbff', '#d9ecfa', '#e3dcf8', '#fbe3ec')}"/>
    <g clip-path="${brush.clip(glass)}"><rect x="200" y="620" width="350" height="190" fill="#f3cfae" opacity=".55"/><ellipse cx="375" cy="430" rx="170" ry="250" fill="${brush.glow('#ffffff', 0.75)}"/>
    <path d="M210 560L440 170H500L250 640ZM270 700L530 250V290L300 720Z" fill="#fff" opacity=".34"/></g>
    ${lamps.join('')}
    ${put(516, 232, leaf(0, 0, 1.5, -80) + leaf(0, 0, 1.4, 30) + leaf(-6, -10, 1.3, 190) + peony(-26, -28, 0.8, flowers[1]!) + peony(20, 30, 0.75, flowers[2]!) + peony(0, 0, 1.15, flowers[0]!))}
    ${put(208, 726, leaf(0, 0, 1.4, 60) + leaf(0, 0, 1.4, -70) + leaf(0, 0, 1.2, 170) + peony(2, -36, 0.8, flowers[2]!) + peony(16, 30, 0.7, flowers[1]!) + peony(0, 0, 1.1, flowers[0]!))}`;
}

/** Dresses on a golden rail; hats above. */
function rail(brush: Brush, { wall }: RoomTheme) {
  // The origin is the hanger's shoulder point at y 262. The hook starts 16 higher, at 246, which
  // is the height of the golden rail, so both numbers must move together. Length counts from 262,
  // so 236 puts the sides of the hem at 498.
  const gown = (x: number, color: string, length: number) =>
    put(
      x,
      262,
      `<path d="M0 -16a7 7 0 1 1 7 7L0 0M-24 14L0 0L24 14" stroke="${GOLD}" stroke-width="3.4" fill="none" stroke-linecap="round"/>
      <path d="M-15 8Q0 20 15 8L24 16L17 62C22 110 32 ${length - 50} 36 ${length}Q0 ${length + 14} -36 ${length}C-32 ${length - 50} -22 110 -17 62L-24 16Z" fill="${brush.slant(light(color, 0.45), color, deep(color, 0.14))}"/>
      <path d="M-6 70Q-10 ${length * 0.6} -15 ${length}M6 70Q10 ${length * 0.6} 14 ${length}" stroke="${deep(color, 0.3)}" stroke-width="4" opacity=".28" fill="none"/>
      <path d="M-17 62Q0 70 17 62" stroke="${light(color, 0.7)}" stroke-width="5" fill="none"/>`,
    );
  // The tuple type keeps colour and length apart as string and number when they are unpacked.
  // Dresses hang 36 apart but are 72 wide at the hem, so each one covers about half of the dress
  // before it.
  const colors: [string, number][] = [
    ['#9fd3f5', 236],
    ['#ffd27f', 206],
    ['#f79ab3', 246],
    ['#b7a0f0', 222],
    ['#8fdcc0', 240],
  ];
  return `<path d="M556 520V206Q556 176 586 176H770" stroke="${deep(wall, 0.3)}" stroke-width="9" fill="none" opacity=".2" transform="translate(6 8)"/>
    <rect x="560" y="196" width="210" height="9" rx="4" fill="#fffaf2"/><rect x="560" y="205" width="210" height="5" fill="${deep(wall, 0.25)}" opacity=".4"/>
    <path d="M574 246H770" stroke="${GOLD}" stroke-width="7" stroke-linecap="round"/>
    ${colors.map(([color, length], i) => gown(604 + i * 36, color, length)).join('')}
    ${put(622, 194, `<ellipse rx="42" ry="9" fill="#f3c987"/><path d="M-24 -3C-24 -34 24 -34 24 -3Q0 6 -24 -3Z" fill="${brush.ball('#ffeab8', '#f8d28a')}"/><path d="M-24 -6Q0 4 24 -6V-13Q0 -4 -24 -13Z" fill="#f58a9b"/>`)}`;
}

/** White table with scent, jewels and a vase. */
function vanity(brush: Brush, { flowers }: RoomTheme) {
  const white = brush.slant('#ffffff', '#fff0e4', '#f2cdbd');
  // Bottles stand on the table at y 646. Height measures the straight side; shoulder and stopper
  // add 18, so height 26 makes 44 in all. It must be more than 10, because the gleam is height -
  // 10 tall.
  const bottle = (x: number, color: string, height: number) =>
    put(
      x,
      646,
      `<path d="M-13 0V-${height}Q-13 -${height + 8} -5 -${height + 8}H5Q13 -${height + 8} 13 -${height}V0Q0 5 -13 0Z" fill="${brush.across(light(color, 0.6), color)}"/><rect x="-6" y="-${height + 18}" width="12" height="11" rx="3" fill="${GOLD}"/><rect x="-8" y="-${height - 4}" width="4" height="${height - 10}" rx="2" fill="#fff" opacity=".8"/>`,
    );
  // Legs come before the table body, which hides their upper ends. The table begins at x -20 and
  // is cut by the left edge. The flowers follow the vase, so they cover its neck.
  return `${shadow(70, 834, 130, 20, 0.2)}
    <path d="M16 676L8 828M132 676L140 828" stroke="${GOLD}" stroke-width="9" stroke-linecap="round"/>
    <path d="M-20 656H158V716Q158 730 144 730H-20Z" fill="${white}"/><rect x="6" y="672" width="62" height="42" rx="9" fill="#f7d9c8"/><rect x="8" y="674" width="60" height="40" rx="8" fill="#fffaf4"/><rect x="80" y="672" width="62" height="42" rx="9" fill="#f7d9c8"/><rect x="82" y="674" width="60" height="40" rx="8" fill="#fffaf4"/>
    <circle cx="38" cy="694" r="5" fill="${GOLD}"/><circle cx="112" cy="694" r="5" fill="${GOLD}"/>
    <rect x="-20" y="642" width="188" height="16" rx="8" fill="${brush.down('#ffffff', '#f6d9c6')}"/>
    <path d="M20 644C8 620 14 596 28 588H52C66 596 72 620 60 644Z" fill="${brush.across('#d9f1fb', '#9fd3ee', '#7fb8de')}"/><path d="M24 606Q22 624 28 638" stroke="#fff" stroke-width="5" fill="none" stroke-linecap="round" opacity=".8"/>
    ${bunch(40, 568, 1.02, flowers)}${bottle(98, '#f9a8bd', 26)}${bottle(126, '#b9a2f0', 38)}${bottle(150, '#ffcf7a', 18)}`;
}

/** Boxes with ribbons and a pair of shoes. */
function boxes(brush: Brush, { drape }: RoomTheme) {
  // y is the upper edge of the body, not of the lid, which reaches 8 higher and 5 wider on both
  // sides. The bottom curve sags 8 in the middle, and the ribbon ends at y + h + 8 to meet it.
  const box = (x: number, y: number, w: number, h: number, color: string) =>
    `<path d="M${x} ${y}V${y + h}Q${x + w / 2} ${y + h + 16} ${x + w} ${y + h}V${y}Z" fill="${brush.across(light(color, 0.45), color, deep(color, 0.14))}"/><path d="M${x + w / 2 - 8} ${y}V${y + h + 8}H${x + w / 2 + 8}V${y}Z" fill="#fffaf2"/>
    <path d="M${x - 5} ${y - 8}V${y + 7}Q${x + w / 2} ${y + 22} ${x + w + 5} ${y + 7}V${y - 8}Z" fill="${brush.across(light(color, 0.6), light(color, 0.15), color)}"/><ellipse cx="${x + w / 2}" cy="${y - 8}" rx="${w / 2 + 5}" ry="10" fill="${light(color, 0.5)}"/>
    <path d="M${x + w / 2} ${y - 10}C${x + w / 2 - 10} ${y - 30} ${x + w / 2 - 32} ${y - 26} ${x + w / 2 - 28} ${y - 12}ZM${x + w / 2} ${y - 10}C${x + w / 2 + 10} ${y - 30} ${x + w / 2 + 32} ${y - 26} ${x + w / 2 + 28} ${y - 12}Z" fill="#fffaf2"/>`;
  // Stacked from the floor up around one centre, x 659. The middle body ends at 754 on the sides,
  // close to the lid below at 764, so a change of height means moving the boxes above. An upper
  // box hides most of the bow beneath it.
  return (
    shadow(668, 840, 104, 18, 0.22) +
    box(596, 772, 126, 58, '#9fd3ee') +
    box(610, 708, 98, 46, drape) +
    box(624, 658, 70, 36, '#ffd27f')
  );
}

/**
 * The light fades from 0.42 to nothing along its way from the window to the floor.
 */
const sunbeams = (brush: Brush) =>
  `<path d="M40 170L210 190L620 900H250Z" fill="${brush.slant(['#fff6d0', 0.42], ['#fff6d0', 0.1], ['#fff6d0', 0])}"/>`;

/**
 * Entries are x, y and turn. Colours repeat with the length of the theme's list and sizes in steps
 * of three: the fifth petal, i = 4, has size 1 and, with three flowers, the second colour.
 */
function petals({ flowers }: RoomTheme) {
  return [
    [152, 300, 20],
    [236, 240, 70],
    [560, 420, 130],
    [178, 470, 200],
    [590, 590, 40],
    [246, 842, 100],
    [520, 856, 10],
    [470, 880, 75],
    [196, 770, 160],
  ]
    .map(([x, y, turn], i) =>
      put(
        x!,
        y!,
        `<path d="M0 0C5 -10 16 -10 20 0C14 8 5 7 0 0Z" fill="${flowers[i % flowers.length]}" opacity=".9"/>`,
        0.8 + (i % 3) * 0.2,
        turn,
      ),
    )
    .join('');
}

export function dressingRoom(theme: RoomTheme = ROOM_THEMES.rose) {
  // One brush is made per call and passed to the painters that need gradients; its svg call comes
  // last, when they have all run.
  const brush = new Brush('dr');
  // A violet veil over the whole stage with a warm glow in the middle. By day it is an empty
  // string and adds nothing to the join.
  const evening =
    theme.time === 'evening'
      ? `<rect width="750" height="900" fill="${brush.down(['#4a3a9a', 0.26], ['#c8609a', 0.12])}"/><ellipse cx="375" cy="480" rx="330" ry="420" fill="${brush.glow('#ffe2a0', 0.24)}"/>`
      : '';
  // The floor follows the wall, window and rail, and the curtain follows the floor because its hem
  // hangs to 668, below the wall line. The podium stands in front of the mirror. Petals and pelmet
  // come after the evening veil, so they keep their full colours.
  const art = [
    walls(brush, theme),
    windowArt(brush, theme),
    rail(brush, theme),
    floor(brush, theme),
    sideCurtain(brush, theme),
    mirror(brush, theme),
    vanity(brush, theme),
    boxes(brush, theme),
    podium(brush),
    sunbeams(brush),
    evening,
    petals(theme),
    pelmet(brush, theme),
  ];
  return brush.svg(art.join(''), ROOM.width, ROOM.height);
}
