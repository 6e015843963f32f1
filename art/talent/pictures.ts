/*
 * Draws stars, track steps, a night sky, a pot of brushes and the cards behind portraits, and
 * takes the rooms of the trades from the scenery. The simple shapes are written here as SVG text.
 * Card backgrounds pass through a rounding step that wraps the finished SVG in a clipped group, so
 * it relies on an opening svg tag and on a closing one at the very end. Rooms are numbered by
 * their place in TRADES, counted from 1, so coffee is room 6.
 */
import { single, skin } from '../lib/picture.ts';
import { svg } from '../lib/svg.ts';
import { Lots } from '../people/chance.ts';
import { partnerCard } from '../scenery/partners/partnerCard.ts';
import type { Trade } from '../scenery/partners/tradeGoods.ts';
import { tradeRoom } from '../scenery/partners/tradeRoom.ts';

/** By `TalentRef.trade`. */
const TRADES: Trade[] = ['kitchen', 'pastry', 'flowers', 'tailor', 'books', 'coffee', 'jewels', 'cinema'];
/**
 * Grades run from 0 to 5 here, both in the names and in the call to partnerCard.
 */
const GRADES = 6;
/** The ground behind a portrait, and the plate at its foot. */
const CARD = [210, 280] as const;
const PLATE = [210, 72] as const;

/** From the light edge to the rim. */
const STARS = {
  star: ['#fff3b0', '#ffc531', '#b8660f'],
  'star-high': ['#ffd0e4', '#f2619c', '#9c2158'],
  'star-off': ['#f3e4cd', '#dcc5a4', '#b79a76'],
};

/**
 * Expects three colours in the order light, body, rim. The same polygon is laid down twice: first
 * in the rim colour with a stroke of 6, then in the gradient with a stroke of 1.5, so the wider
 * stroke shows as a border.
 */
function star([light, color, rim]: string[]) {
  const spikes = Array.from({ length: 10 }, (_, i) => {
    // Ten points, 36 degrees apart and starting straight up, alternate between radius 17 and 8.5
    // around (20, 21). Point 0 is 20.0,4.0 and point 1 is 25.0,14.1.
    const [angle, radius] = [(i * Math.PI) / 5 - Math.PI / 2, i % 2 ? 8.5 : 17];
    return `${(20 + radius * Math.cos(angle)).toFixed(1)},${(21 + radius * Math.sin(angle)).toFixed(1)}`;
  }).join(' ');
  const shape = (more: string) => `<polygon points="${spikes}" stroke-linejoin="round" ${more}/>`;
  return svg(
    [0, 0, 40, 40],
    `<defs><linearGradient id="s" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${light}"/><stop offset=".6" stop-color="${color}"/></linearGradient></defs>
    ${shape(`fill="${rim}" stroke="${rim}" stroke-width="6"`)}${shape(`fill="url(#s)" stroke="${color}" stroke-width="1.5"`)}`,
  );
}

/** A step of a track; done, it shines. */
const step = (isDone: boolean) =>
  svg(
    [0, 0, 80, 80],
    `<circle cx="40" cy="42" r="34" fill="${isDone ? '#b8660f' : '#b79a76'}"/><circle cx="40" cy="39" r="34" fill="#fff8ea"/>
    <circle cx="40" cy="39" r="28" fill="${isDone ? '#ffc44d' : '#ecd9b8'}"/>
    <path d="M25,40l10,11l20,-23" fill="none" stroke="${isDone ? '#fff' : '#fff8ea'}" stroke-width="8" stroke-linecap="round" stroke-linejoin="round" opacity="${isDone ? 1 : 0.5}"/>`,
  );

/** The sky in which star maps are lit. */
function night() {
  const lots = new Lots('night');
  // The specks share one Lots, so the order of the draws matters: x, y, radius, then opacity. The
  // fixed 0.6 and 0.25 keep a speck visible even if its draw is zero.
  const specks = Array.from({ length: 90 }, () => {
    const [x, y, r] = [lots.below(630), lots.below(400), 0.6 + lots.below(14) / 10];
    return `<circle cx="${x}" cy="${y}" r="${r}" fill="#fff3d2" fill-opacity="${(0.25 + lots.below(5) / 10).toFixed(2)}"/>`;
  }).join('');
  return svg(
    [0, 0, 630, 400],
    `<defs><linearGradient id="n" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#3b2f78"/><stop offset=".6" stop-color="#7a4a9a"/><stop offset="1" stop-color="#d9799c"/></linearGradient></defs>
    <rect width="630" height="400" rx="24" fill="url(#n)"/>${specks}`,
  );
}

/** Four brushes in a bamboo pot. */
function penPot() {
  const tips = ['#f4593f', '#57b0c0', '#ffb92e', '#a98be8'];
  // The brushes turn by -21, -7, 7 and 21 degrees around a point inside the pot, which fans them
  // out evenly. They have to come before the pot in the SVG, as it covers the lower ends of their
  // handles.
  const brushes = tips.map(
    (tip, i) =>
      `<g transform="rotate(${-21 + i * 14} 64 112)"><rect x="60" y="26" width="8" height="60" rx="4" fill="#e0a868" stroke="#8a5a30" stroke-width="2"/><path d="M64,4q13,14 5,26h-10q-8,-12 5,-26Z" fill="${tip}" stroke="#5a3220" stroke-opacity=".5" stroke-width="2"/></g>`,
  );
  return svg(
    [0, 0, 128, 128],
    `<defs><linearGradient id="p"><stop offset="0" stop-color="#a6dd9a"/><stop offset=".45" stop-color="#6fbf73"/><stop offset="1" stop-color="#3c8a58"/></linearGradient></defs>
    ${brushes.join('')}
    <path d="M30,66H98L93,114q-1,8 -9,8H44q-8,0 -9,-8Z" fill="url(#p)" stroke="#2b6a44" stroke-width="3" stroke-linejoin="round"/>
    <rect x="27" y="60" width="74" height="14" rx="7" fill="#c9efb8" stroke="#2b6a44" stroke-width="3"/>
    <path d="M34,96H94" stroke="#2b6a44" stroke-opacity=".45" stroke-width="4"/>`,
  );
}

/** Rounded as the frames that they lie in. */
const rounded = (inner: string) =>
  inner
    .replace(
      /(<svg[^>]*>)/,
      `$1<clipPath id="round"><rect width="${CARD[0]}" height="${CARD[1]}" rx="22"/></clipPath><g clip-path="url(#round)">`,
    )
    .replace(/<\/svg>\s*$/, '</g></svg>');

/**
 * Square at the top and rounded by 22 at the foot, to match the corners of the card. The path
 * spells out 210 and 72 (50 + 22), so it must be changed along with PLATE.
 */
const plate = () =>
  svg([0, 0, ...PLATE], `<path d="M0,0H210V50a22,22 0 0 1 -22,22H22a22,22 0 0 1 -22,-22Z" fill="#fff8ea"/>`);

/**
 * The first two star colourings are issued twice: under their talent names and as
 * com_icon_stars_01 and 02, which are put into the talent atlas too.
 */
export const pictures = () => [
  ...Object.entries(STARS).map(([name, colors]) =>
    skin(`talent/${name}`, [40, 40], () => star(colors), { grows: true }),
  ),
  ...[STARS.star, STARS['star-high']].map((colors, i) =>
    skin(`ui/common/com_icon_stars_0${i + 1}.png`, [40, 40], () => star(colors), { atlas: 'talent' }),
  ),
  ...Array.from({ length: GRADES }, (_, grade) =>
    skin(`talent/card-q${grade}`, [...CARD], () => rounded(partnerCard(grade, ...CARD)), { density: 1 }),
  ),
  single('ui/item/talent/penPot.png', 128, penPot),
  skin('talent/step-on', [80, 80], () => step(true)),
  skin('talent/step-off', [80, 80], () => step(false)),
  skin('talent/night', [630, 400], night, { density: 1 }),
  skin('talent/plate', [...PLATE], plate, { grows: true }),
  ...TRADES.map((trade, i) => single(`ui/talent/room/${i + 1}.png`, 750, () => tradeRoom(trade))),
];
