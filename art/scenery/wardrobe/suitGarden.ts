/*
 * Draws a garden in one of several moods as a single SVG string, with a round terrace in front.
 * suitGarden stacks the layers from the sky forward to what drifts in the air, and nearer layers
 * cover the plain lower edges of the hills and the pavilion. One theme and one Brush pass through
 * the parts. The theme's air chooses more than the drifting shapes: it also decides whether snow
 * lies on roofs and twigs.
 */
import { Brush, leaf, light, mix, peony, put, shadow } from '../brush.ts';

// The place a suit belongs to: a garden under a great moon, changed by season.

interface GardenTheme {
  /**
   * These are spread in this order into the gradient of the sky. The moon and the hills mix some
   * of them in as well, so a new sky tints both.
   */
  sky: [top: string, middle: string, low: string];
  hills: string;
  ground: string;
  blossom: string;
  /** What drifts through the air. */
  air: 'snow' | 'petals' | 'lights';
}

export const GARDENS = {
  snow: {
    sky: ['#7f9be8', '#b9cdf8', '#fbe3ee'],
    hills: '#a9bdf0',
    ground: '#f4f6ff',
    blossom: '#f2627f',
    air: 'snow',
  },
  spring: {
    sky: ['#8ed6ee', '#d3f0ee', '#fff0dc'],
    hills: '#9fd9c4',
    ground: '#c9ecb4',
    blossom: '#ff9db4',
    air: 'petals',
  },
  night: {
    sky: ['#4b4a9c', '#8a76cc', '#f3b8d2'],
    hills: '#7a70c4',
    ground: '#b7a6ec',
    blossom: '#ffc0da',
    air: 'lights',
  },
} satisfies Record<string, GardenTheme>;

export const GARDEN = { width: 750, height: 860 };
/**
 * Lies 10 below the centre of the upper terrace disc, whose top face spans about 723 to 797.
 * Moving that disc in terrace calls for moving this point too.
 */
export const GARDEN_FEET = { x: 375, y: 770 };

const GOLD = '#f2c05c';

/**
 * The last stop is fully transparent, so the flat base of the cloud melts away: opacity 0.5 gives
 * 0.5, 0.4 and 0 from top to bottom.
 */
const cloudBank = (brush: Brush, x: number, y: number, size: number, opacity: number) =>
  put(
    x,
    y,
    `<path d="M-150 20C-150 -4 -118 -10 -104 0C-100 -30 -52 -34 -40 -10C-24 -44 34 -40 40 -6C60 -24 100 -14 100 6C124 -2 150 4 150 20Z" fill="${brush.down(['#ffffff', opacity], ['#ffffff', opacity * 0.8], ['#ffffff', 0])}"/>`,
    size,
  );

function moon(brush: Brush, { sky, blossom }: GardenTheme) {
  return `<circle cx="375" cy="372" r="372" fill="${brush.glow('#fff6dc', 0.7)}"/><circle cx="375" cy="372" r="246" fill="${brush.ball('#ffffff', '#fffbe9', mix('#ffeec8', sky[1], 0.16), mix('#ffdcc0', sky[2], 0.4))}"/>
    <g fill="${mix('#f7dcc0', blossom, 0.1)}" opacity=".34"><circle cx="490" cy="270" r="34"/><circle cx="530" cy="330" r="17"/><circle cx="250" cy="460" r="38"/><circle cx="300" cy="520" r="17"/><circle cx="262" cy="250" r="20"/></g>`;
}

/**
 * The two far hills come first and blend into the lowest sky colour. The near ridge overlaps their
 * feet, and its own flat base at 700 is hidden later by the ground that terrace draws.
 */
const hills = (brush: Brush, { hills: color, sky }: GardenTheme) =>
  `<path d="M-10 600C60 470 130 450 190 540C230 590 250 600 300 596H-10Z" fill="${brush.down(light(color, 0.35), mix(color, sky[2], 0.7))}"/>
  <path d="M760 600C700 440 620 430 566 530C530 590 500 600 460 600H760Z" fill="${brush.down(light(color, 0.25), mix(color, sky[2], 0.7))}"/>
  <path d="M-10 650C50 550 110 560 160 620C220 660 540 660 590 610C650 540 710 550 760 630V700H-10Z" fill="${brush.down(color, light(color, 0.5))}"/>`;

/** A roof with turned-up corners on red columns. */
function pavilion(brush: Brush, x: number, y: number, size: number, { air }: GardenTheme) {
  // The left half repeats the numbers of the right one behind a written minus sign, so half must
  // stay positive. ry moves the whole roof: at -42 with half 60 the ridge is at -88 and the tips
  // are 74 from the middle. The snow follows the same upper edge 4 higher.
  const roof = (ry: number, half: number, color: string) =>
    `<path d="M0 ${ry - 46}C${half * 0.3} ${ry - 22} ${half * 0.7} ${ry - 8} ${half + 14} ${ry - 16}C${half} ${ry + 6} ${half * 0.6} ${ry + 8} 0 ${ry + 8}C-${half * 0.6} ${ry + 8} -${half} ${ry + 6} -${half + 14} ${ry - 16}C-${half * 0.7} ${ry - 8} -${half * 0.3} ${ry - 22} 0 ${ry - 46}Z" fill="${color}"/>${
      air === 'snow'
        ? `<path d="M0 ${ry - 50}C${half * 0.3} ${ry - 26} ${half * 0.7} ${ry - 12} ${half + 15} ${ry - 20}C${half * 0.7} ${ry - 2} ${half * 0.4} ${ry - 12} ${half * 0.2} ${ry - 6}C0 ${ry - 14} -${half * 0.3} ${ry - 2} -${half * 0.5} ${ry - 8}C-${half * 0.8} ${ry - 2} -${half} ${ry - 10} -${half + 15} ${ry - 20}C-${half * 0.7} ${ry - 12} -${half * 0.3} ${ry - 26} 0 ${ry - 50}Z" fill="#fff"/>`
        : ''
    }`;
  const tiles = brush.slant('#7fa0dc', '#5f78c0', '#5b5aa0');
  const column = (cx: number) =>
    `<rect x="${cx - 5}" y="0" width="10" height="96" fill="${brush.across('#f08a78', '#d2564f', '#a83c4c')}"/>`;
  return put(
    x,
    y,
    `<rect x="-66" y="8" width="132" height="86" fill="#fff0c8" opacity=".55"/>${[-62, -22, 22, 62].map(column).join('')}<rect x="-72" y="2" width="144" height="12" rx="4" fill="${GOLD}"/>
    <path d="M-66 70H66M-66 82H66M-44 70V94M0 70V94M44 70V94" stroke="#c9504e" stroke-width="5"/>
    <path d="M-86 94H86L96 110H-96Z" fill="${brush.down('#ffffff', '#cdd3ee')}"/>${roof(0, 96, tiles)}${roof(-42, 60, tiles)}<circle cy="-94" r="7" fill="${GOLD}"/>
    ${[-92, 92].map(lx => `<path d="M${lx} -8V8" stroke="#b9784a" stroke-width="2"/><circle cx="${lx}" cy="18" r="22" fill="${brush.glow('#ffe08a', 0.9)}"/><rect x="${lx - 8}" y="8" width="16" height="20" rx="7" fill="${brush.down('#ffe9a0', '#ff9a5c')}"/>`).join('')}`,
    size,
  );
}

/** An old tree that leans in from the side. */
function blossomTree(brush: Brush, { blossom, air }: GardenTheme) {
  const wood = brush.across('#a9745f', '#7c4c4e');
  // One string serves twice, because the snow retraces the twigs. Moved 7 up, its line of width 6
  // covers 4 to 10 above the middle of a level twig, whose own upper edge is at 4, so it lies on
  // the wood and not across it.
  const twigs =
    'M-20 250C60 236 96 190 150 170C190 156 220 160 262 128M70 222C96 160 90 120 120 76M150 170C176 190 206 196 236 220M-20 270C30 300 60 340 110 352';
  const places: [number, number, number][] = [
    [250, 134, 0.8],
    [222, 152, 0.66],
    [190, 160, 0.9],
    [156, 168, 0.72],
    [118, 84, 0.86],
    [98, 112, 0.66],
    [92, 150, 0.9],
    [70, 190, 0.7],
    [120, 190, 0.8],
    [234, 216, 0.74],
    [204, 198, 0.6],
    [40, 236, 0.9],
    [12, 250, 0.7],
    [106, 350, 0.72],
    [76, 336, 0.6],
    [40, 304, 0.8],
    [140, 60, 0.56],
  ];
  const snow =
    air === 'snow'
      ? `<path d="${twigs}" transform="translate(-1 -7)" stroke="#fff" stroke-width="6" fill="none" stroke-linecap="round" opacity=".95"/>`
      : '';
  return `<path d="M-20 236C70 226 100 176 150 160L154 176C110 196 84 244 -20 274Z" fill="${wood}"/><path d="${twigs}" stroke="#8a5a55" stroke-width="8" fill="none" stroke-linecap="round"/>${snow}
    ${places.map(([x, y, size], i) => peony(x, y, size, i % 3 ? blossom : light(blossom, 0.45), i * 37)).join('')}`;
}

function terrace(brush: Brush, { ground, blossom }: GardenTheme) {
  const disc = (y: number, rx: number, height: number) => {
    const ry = rx * 0.2;
    return `<path d="M${375 - rx} ${y}V${y + height}A${rx} ${ry} 0 0 0 ${375 + rx} ${y + height}V${y}Z" fill="${brush.across('#f2ecff', '#ffffff', '#d5cdf0', '#a99fd6')}"/><path d="M${375 - rx} ${y + height - 5}A${rx} ${ry} 0 0 0 ${375 + rx} ${y + height - 5}" stroke="${GOLD}" stroke-width="5" fill="none"/><ellipse cx="375" cy="${y}" rx="${rx}" ry="${ry}" fill="${brush.slant('#ffffff', light(ground, 0.5), mix(ground, '#cfc4f0', 0.4))}"/>`;
  };
  // The tiles go once around an ellipse of 138 by 27, nearly as flat as the discs, whose ry is a
  // fifth of rx, so that they seem to lie on the stone. Index 3 falls at the front, near (375,
  // 789).
  const pattern = Array.from({ length: 12 }, (_, i) => {
    const angle = (i / 12) * 6.283;
    return put(
      375 + 138 * Math.cos(angle),
      762 + 27 * Math.sin(angle),
      `<path d="M0 -7L9 0L0 7L-9 0Z" fill="${GOLD}" opacity=".75"/>`,
      0.8,
    );
  });
  // The lower disc has to come before the upper one that stands on it. In each plant the leaves go
  // before the peony, so that the flower covers the place where they meet.
  return `<path d="M-10 650C120 620 260 640 375 640C500 640 640 616 760 650V870H-10Z" fill="${brush.down(light(ground, 0.4), ground, mix(ground, '#b9a9e6', 0.3))}"/>
    <ellipse cx="120" cy="712" rx="170" ry="20" fill="#fff" opacity=".6"/><ellipse cx="640" cy="722" rx="170" ry="18" fill="#fff" opacity=".5"/>
    ${shadow(382, 806, 250, 46, 0.22)}${disc(780, 226, 18)}${disc(760, 184, 16)}<ellipse cx="375" cy="762" rx="160" ry="31" fill="none" stroke="${GOLD}" stroke-width="3" opacity=".7"/>${pattern.join('')}
    ${[
      [60, 792, 1],
      [104, 818, 0.8],
      [24, 824, 0.9],
      [690, 796, 1],
      [652, 822, 0.8],
      [728, 822, 0.9],
    ]
      .map(
        ([x, y, size], i) =>
          leaf(x!, y! + 6, 1.1, i % 2 ? -150 : -40) +
          leaf(x!, y! + 4, 1, i % 2 ? -20 : 190) +
          peony(x!, y!, size!, i % 2 ? light(blossom, 0.4) : blossom, i * 40),
      )
      .join('')}`;
}

function drift(brush: Brush, { air, blossom }: GardenTheme) {
  return Array.from({ length: air === 'lights' ? 26 : 44 }, (_, i) => {
    // Remainders of the index scatter the pieces without chance, so a theme gives the same places
    // each time. Index 1 lands at about x 427 and y 651, and y stays between 130 and 820.
    const [x, y] = [((i * 0.5698) % 1) * 750, 130 + ((i * 0.7549) % 1) * 690];
    // Runs through 0.6, 0.85, 1.1 and 1.35 in turn, which gives snowflakes a radius of 2.4 to 5.4.
    const size = 0.6 + (i % 4) * 0.25;
    if (air === 'snow')
      return `<circle cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" r="${(size * 4).toFixed(1)}" fill="#fff" opacity=".85"/>`;
    if (air === 'lights')
      return `<circle cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" r="${(size * 14).toFixed(0)}" fill="${brush.glow('#fff0a8', 0.9)}"/>`;
    return put(
      x,
      y,
      `<path d="M0 0C5 -10 16 -10 20 0C14 8 5 7 0 0Z" fill="${i % 2 ? blossom : light(blossom, 0.5)}"/>`,
      size,
      i * 47,
    );
  }).join('');
}

export function suitGarden(theme: GardenTheme = GARDENS.snow) {
  const brush = new Brush('sg');
  // Array order is paint order. The second tree is the first one flipped and shrunk: x turns into
  // 750 - 0.86x, so a trunk that starts at -20 comes in from about 767, just beyond the right
  // edge.
  const art = [
    `<rect width="750" height="860" fill="${brush.down(...theme.sky)}"/>`,
    cloudBank(brush, 120, 210, 1.1, 0.5),
    cloudBank(brush, 650, 160, 0.9, 0.45),
    moon(brush, theme),
    hills(brush, theme),
    cloudBank(brush, 90, 610, 1.2, 0.7),
    cloudBank(brush, 640, 626, 1.3, 0.75),
    pavilion(brush, 634, 560, 0.92, theme),
    terrace(brush, theme),
    blossomTree(brush, theme),
    `<g transform="translate(750 60) scale(-.86 .86)">${blossomTree(brush, theme)}</g>`,
    drift(brush, theme),
  ];
  return brush.svg(art.join(''), GARDEN.width, GARDEN.height);
}
