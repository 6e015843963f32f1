/*
 * Builds SVG strings for a show hall, and for a pedestal, a beam of light and a tailor's bust as
 * pictures of their own. showHall lays walls, floor, flowers, seats and drapes over one another in
 * that order, so the curtain hangs in front of all else. The helpers return bare markup; an
 * exported function makes one Brush, hands it to them and lets the same one wrap the result. The
 * separate pictures share their drawing code with the hall, so a change to a pedestal, beam or
 * bust shows in both.
 */
import { Brush, bunch, deep, light, mirrored, mix, peony, put, shadow } from '../brush.ts';

// The exhibition hall: a runway between pedestals, light from above.

export interface HallTheme {
  wall: string;
  drape: string;
  carpet: string;
  flowers: string[];
}

export const HALLS = {
  gala: { wall: '#f3d9ee', drape: '#f0788c', carpet: '#f58a9b', flowers: ['#ff8fa8', '#ffe0e2', '#ffc08f'] },
  court: { wall: '#fbe3c4', drape: '#e2574f', carpet: '#e8685c', flowers: ['#ffd27f', '#ff8f7a', '#fff1dc'] },
  pearl: { wall: '#dceaf8', drape: '#7fa8ea', carpet: '#a99cf0', flowers: ['#ffffff', '#bcd8ff', '#d9c2ff'] },
} satisfies Record<string, HallTheme>;

/** The hall, what wide stages show beside it, and the curtain above it on tall ones. */
const HALL = { side: 125, above: 420, width: 750, height: 980 };
/**
 * The side strips count twice: 750 + 2 × 125 = 1000. Art is drawn with x from -125 to 875 and y
 * from -420 to 980, and showHall shifts it into view. Many paths hold 375, 650 or 980 as plain
 * numbers, so a new size in HALL moves the frame but not them.
 */
const WIDTH = HALL.width + 2 * HALL.side;

const GOLD = '#f2c05c';

function walls(brush: Brush, { wall, drape }: HallTheme) {
  // The sides rise from the bottom and a half circle joins them, so top is the highest point and
  // bottom must lie at least half below it. With x 375, top 104 and half 140, the curve begins at
  // y 244 and spans 235 to 515.
  const arch = (x: number, top: number, half: number, bottom: number) =>
    `M${x - half} ${bottom}V${top + half}A${half} ${half} 0 0 1 ${x + half} ${top + half}V${bottom}Z`;
  const alcove = (x: number) =>
    `<path d="${arch(x, 150, 112, 640)}" fill="${brush.slant('#ffffff', '#ffe6c0', GOLD)}"/><path d="${arch(x, 160, 102, 640)}" fill="${brush.down(deep(wall, 0.24), mix(wall, drape, 0.32), light(wall, 0.3))}"/>
    <ellipse cx="${x}" cy="330" rx="102" ry="180" fill="${brush.glow('#fff3c8', 0.8)}"/>`;
  const column = (x: number) =>
    `<rect x="${x - 15}" y="170" width="30" height="480" fill="${brush.across('#fffdf8', '#fff3e2', mix(wall, '#d9a79a', 0.4))}"/><path d="M${x - 5} 190V640M${x + 5} 190V640" stroke="${deep(wall, 0.16)}" stroke-width="3" opacity=".4"/>
    <rect x="${x - 23}" y="154" width="46" height="18" rx="6" fill="${GOLD}"/><rect x="${x - 19}" y="172" width="38" height="7" rx="3" fill="#fff3d0"/><rect x="${x - 23}" y="636" width="46" height="18" rx="5" fill="#fff3e2"/>`;
  // The columns come last because they stand on the edges of the middle arch, 139 from its centre
  // against a half width of 140. The rays are wedges of 9 degrees, one every 20. They reach 420
  // from (375, 330), past the farthest corner of the opening at about 354, so the clip shapes
  // their ends.
  return `<rect x="-${HALL.side}" width="${WIDTH}" height="660" fill="${brush.down(deep(wall, 0.16), wall, light(wall, 0.4))}"/>${alcove(119)}${alcove(631)}
    <path d="${arch(375, 104, 140, 660)}" fill="${brush.slant('#ffffff', '#ffe6c0', GOLD)}"/><path d="${arch(375, 116, 128, 660)}" fill="${brush.down('#ffd9b0', '#fff3d8', '#fffaf0')}"/>
    <g clip-path="${brush.clip(arch(375, 116, 128, 660))}">${Array.from({ length: 18 }, (_, i) => `<path d="M375 330L${(375 + 420 * Math.cos((i * 20 * Math.PI) / 180)).toFixed(0)} ${(330 + 420 * Math.sin((i * 20 * Math.PI) / 180)).toFixed(0)}L${(375 + 420 * Math.cos(((i * 20 + 9) * Math.PI) / 180)).toFixed(0)} ${(330 + 420 * Math.sin(((i * 20 + 9) * Math.PI) / 180)).toFixed(0)}Z" fill="#fff" opacity=".5"/>`).join('')}
    <circle cx="375" cy="330" r="170" fill="${brush.glow('#ffffff', 1)}"/></g>${column(236)}${column(514)}`;
}

function drapes(brush: Brush, { drape }: HallTheme) {
  // It ends as it begins: the widths hang side by side.
  const ends = deep(drape, 0.1);
  const cloth = brush.across(ends, light(drape, 0.16), drape, deep(drape, 0.14), light(drape, 0.1), ends);
  const rod = `<rect x="-${HALL.side}" y="-20" width="${750 + 2 * HALL.side}" height="18" fill="${brush.down('#ffe9b8', GOLD, deep(GOLD, 0.2))}"/>`;
  const wing = `<rect x="-${HALL.side}" width="${HALL.side}" height="664" fill="${cloth}"/>`;
  // Five widths placed 200 apart fill the 1000 of the picture. Each is 201 wide, so neighbours
  // overlap by 1 and no hairline shows between them, and its foot at y 4 ends behind the swags,
  // which start at -4.
  const above = [0, 1, 2, 3, 4]
    .map(
      i =>
        `<rect x="${i * 200 - HALL.side}" y="-${HALL.above}" width="201" height="${HALL.above + 4}" fill="${cloth}"/>`,
    )
    .join('');
  const side = `<path d="M-4 60H52C50 220 34 330 12 400C24 520 26 600 22 664H-4Z" fill="${brush.across(light(drape, 0.25), drape, deep(drape, 0.14), drape)}"/><path d="M14 70C16 230 8 330 -2 396M34 70C34 220 20 330 6 398" stroke="${deep(drape, 0.3)}" stroke-width="5" opacity=".32" fill="none"/><path d="M-4 392Q8 404 18 396L20 410Q8 420 -4 408Z" fill="${GOLD}"/>`;
  const swag = (x: number, width: number, depth: number) => {
    // The control point lies twice the depth below the corners because the curve gets only half
    // way to it: with depth 36 it sits at 106 and the cloth sags to 34 + 36 = 70.
    const d = `M${x} -4H${x + width}V34Q${x + width / 2} ${34 + depth * 2} ${x} 34Z`;
    const folds = [0.3, 0.6, 0.85].map(
      k =>
        `<path d="M${x + 6} ${k * 28}Q${x + width / 2} ${k * (26 + depth * 1.9) + 8} ${x + width - 6} ${k * 28}" stroke="${deep(drape, 0.28)}" stroke-width="5" opacity=".3" fill="none"/>`,
    );
    return `<path d="${d}" fill="#6a2a58" opacity=".16" transform="translate(4 11)"/><path d="${d}" fill="${brush.down(light(drape, 0.14), drape, deep(drape, 0.1))}"/>${folds.join('')}<path d="M${x} 34Q${x + width / 2} ${34 + depth * 2} ${x + width} 34" stroke="${GOLD}" stroke-width="6" fill="none"/><path d="M${x} 34Q${x + width / 2} ${34 + depth * 2} ${x + width} 34" stroke="#ffe9b8" stroke-width="8" stroke-dasharray="1 9" stroke-linecap="round" fill="none" transform="translate(0 7)"/>`;
  };
  // Order matters here: the swags hide the upper edge of the side curtains, the rod covers the
  // tops of the swags, and the peonies hide the joints at 152, 375 and 598. A swag starts where
  // its neighbour ends, as in 152 + 223 = 375, so a changed width must be carried on to the next
  // x.
  return (
    above +
    mirrored(375, wing + side) +
    swag(-292, 222, 36) +
    swag(820, 222, 36) +
    swag(-70, 222, 36) +
    swag(152, 223, 32) +
    swag(375, 223, 32) +
    swag(598, 222, 36) +
    rod +
    [152, 375, 598].map(x => peony(x, 30, 0.86, light(drape, 0.35))).join('')
  );
}

function floor(brush: Brush, { wall, carpet }: HallTheme) {
  const tile = (i: number) =>
    `<path d="M${375 + (i - 6) * 66} 650L${375 + (i - 6) * 190} 980" stroke="${deep(wall, 0.2)}" stroke-width="3" opacity=".25"/>`;
  const lamps = Array.from({ length: 7 }, (_, i) => {
    const k = (i + 0.5) / 7;
    // The square in x makes the row flare out towards the viewer while y grows evenly. The middle
    // lamp, with k 0.5, is 142.5 from the centre line at y 864 and has radius 6.
    const [x, y, r] = [118 + 98 * k * k, 764 + 200 * k, 4 + 4 * k];
    return mirrored(
      375,
      `<circle cx="${375 - x}" cy="${y}" r="${r * 3.6}" fill="${brush.glow('#fff2b0', 0.9)}"/><circle cx="${375 - x}" cy="${y}" r="${r}" fill="#fffdf0"/>`,
    );
  });
  // The walls run on to 660 but the floor begins at 648, so it has to be drawn after them to end
  // them in one straight line.
  return `<rect x="-${HALL.side}" y="648" width="${WIDTH}" height="332" fill="${brush.down(light(wall, 0.2), light(wall, 0.65), '#fff6ea')}"/>${Array.from({ length: 13 }, (_, i) => tile(i)).join('')}
    ${[690, 752, 846].map(y => `<path d="M-${HALL.side} ${y}h${WIDTH}" stroke="${deep(wall, 0.2)}" stroke-width="3" opacity=".2"/>`).join('')}
    <rect x="-${HALL.side}" y="648" width="${WIDTH}" height="30" fill="${brush.down(['#6a2a58', 0.2], ['#6a2a58', 0])}"/>
    <path d="M262 730H488L604 980H146Z" fill="${GOLD}"/><path d="M270 730H480L590 980H160Z" fill="${brush.down(deep(carpet, 0.1), carpet, light(carpet, 0.22))}"/><path d="M300 730H450L532 980H218Z" fill="#fff" opacity=".14"/>${lamps.join('')}`;
}

/** A round pedestal whose front carries the seat's plate; the middle of its top is at (x, y). */
function pedestal(brush: Brush, x: number, y: number, width: number, height: number, lit: boolean) {
  const rx = width / 2;
  const ry = rx * 0.2;
  const marble = lit
    ? brush.across('#ffe9cf', '#fffdf8', '#fff1de', '#e3b7a4')
    : brush.across('#eadcd2', '#f6ede4', '#ddc9c0', '#c4a9a6');
  return `${shadow(x + 6, y + height + 4, rx * 1.12, ry * 1.2, 0.22)}<path d="M${x - rx} ${y}V${y + height}A${rx} ${ry} 0 0 0 ${x + rx} ${y + height}V${y}Z" fill="${marble}"/>
    <path d="M${x - rx} ${y + height - 4}A${rx} ${ry} 0 0 0 ${x + rx} ${y + height - 4}M${x - rx} ${y + 3}A${rx} ${ry} 0 0 0 ${x + rx} ${y + 3}" fill="none" stroke="${GOLD}" stroke-width="5"/>
    <ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${brush.slant('#ffffff', '#fff3e0', '#f6d3bf')}"/>${lit ? `<ellipse cx="${x}" cy="${y}" rx="${rx * 0.8}" ry="${ry * 0.8}" fill="${brush.glow('#fff0b0', 0.9)}"/>` : ''}`;
}

/** Pedestals by their place; the top's middle is 36 below the upper edge of the picture. */
export const PEDESTALS = {
  star: { width: 400, height: 124 },
  high: { width: 230, height: 274 },
  low: { width: 240, height: 140 },
};
export type Pedestal = keyof typeof PEDESTALS;

function pedestalArt(brush: Brush, kind: Pedestal, lit: boolean) {
  if (kind === 'high') return pedestal(brush, 0, 0, 186, 198, lit);
  if (kind === 'low') return pedestal(brush, 0, 0, 200, 72, lit);
  // Whatever is neither high nor low lands here, so a kind added to PEDESTALS is drawn as the star
  // until it has its own branch. The wide step goes first because the narrow one stands on it.
  return pedestal(brush, 0, 22, 340, 20, lit) + pedestal(brush, 0, 0, 284, 20, lit);
}

export function seatPedestal(kind: Pedestal, lit: boolean) {
  const brush = new Brush('p');
  const { width, height } = PEDESTALS[kind];
  return brush.svg(put(width / 2, 36, pedestalArt(brush, kind, lit)), width, height);
}

/** Light from above, 200 wide at its foot and 400 high. */
const beamArt = (brush: Brush) =>
  `<path d="M88 0H112L196 384Q100 416 4 384Z" fill="${brush.down(['#fff8dc', 0.62], ['#fff8dc', 0.22], ['#fff8dc', 0.05])}"/>`;

export function beam() {
  const brush = new Brush('b');
  return brush.svg(beamArt(brush), 200, 400);
}

/** A tailor's bust on its stand waits where no suit is shown. */
function bust(brush: Brush) {
  const linen = brush.across('#fffdf8', '#fbeadd', mix('#e9cfc6', '#f0788c', 0.12), '#d3b2b4');
  return `<path d="M0 -128V-16M-40 -6Q0 -22 40 -6M0 -18V0" stroke="${GOLD}" stroke-width="8" fill="none" stroke-linecap="round"/>
    <path d="M-13 -292C-12 -278 -22 -270 -44 -262C-54 -240 -48 -214 -40 -196C-32 -180 -31 -168 -34 -154C-40 -138 -46 -126 -46 -112Q0 -98 46 -112C46 -126 40 -138 34 -154C31 -168 32 -180 40 -196C48 -214 54 -240 44 -262C22 -270 12 -278 13 -292Q0 -286 -13 -292Z" fill="${linen}"/>
    <path d="M0 -284V-104M-22 -266C-14 -220 -16 -180 -20 -106M22 -266C14 -220 16 -180 20 -106" stroke="${deep('#e9cfc6', 0.2)}" stroke-width="2.5" stroke-dasharray="6 6" fill="none" opacity=".6"/>
    <path d="M-14 -293Q0 -303 14 -293Q0 -285 -14 -293Z" fill="${GOLD}"/><circle cy="-304" r="8" fill="${brush.ball('#fff3c8', GOLD)}"/>
    <path d="M-36 -178Q0 -164 36 -178L34 -164Q0 -150 -34 -164Z" fill="${light('#f0788c', 0.2)}"/>`;
}

export function dressForm() {
  const brush = new Brush('d');
  return brush.svg(put(60, 316, bust(brush)), 120, 320);
}

/** Where the soles of those who are shown stand; the first is the seat of honour. */
const SEATS: { x: number; y: number; kind: Pedestal; beam: number }[] = [
  { x: 375, y: 716, kind: 'star', beam: 1.6 },
  { x: 119, y: 458, kind: 'high', beam: 0.95 },
  { x: 631, y: 458, kind: 'high', beam: 0.95 },
  { x: 119, y: 884, kind: 'low', beam: 0.7 },
  { x: 631, y: 884, kind: 'low', beam: 0.7 },
];

function seat(brush: Brush, { x, y, kind, beam }: (typeof SEATS)[number], isTaken: boolean) {
  // The shift grows with the scale, so that the point (100, 390) in the foot of the light always
  // lands on the middle of the pedestal's top: at 1.6 it is -160 and -624. Within this function
  // the name hides the imported light.
  const light = put(-100 * beam, -390 * beam, beamArt(brush), beam);
  return put(x, y, pedestalArt(brush, kind, isTaken) + (isTaken ? light : put(0, 0, bust(brush), 0.93)));
}

/** The hall; with `taken` also its seats, and a bust on each that is not taken. */
export function showHall(theme: HallTheme, taken: boolean[] = []) {
  const brush = new Brush('sh');
  const flowers = [262, 488].map(x => bunch(x, 650, 0.74, theme.flowers)).join('');
  // An empty list draws no seats at all, while false draws a bust. The list may be shorter than
  // SEATS but not longer, since seat would then destructure undefined and throw. Later seats paint
  // over earlier ones, which puts a low pedestal in front of the high one on its side.
  const seats = taken.map((isTaken, i) => seat(brush, SEATS[i]!, isTaken)).join('');
  const art = walls(brush, theme) + floor(brush, theme) + flowers + seats + drapes(brush, theme);
  return brush.svg(put(HALL.side, HALL.above, art), WIDTH, HALL.height + HALL.above);
}
