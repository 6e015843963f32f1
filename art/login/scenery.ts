import { bush, tree } from '../city/plants.ts';
import { shopArt } from '../city/shops.ts';
import { SHOPS } from '../city/streets.ts';
import { iconPng } from '../icons.ts';
import { image } from '../lib/svg.ts';

// The street behind the login screen. All is measured on a stage of 750 x 1334, and wider stages see what lies beyond.

/** Sixteen rays of light from a point. */
function rays(x: number, y: number, strength: number) {
  const reach = 900;
  const wedges = Array.from({ length: 16 }, (_, i) => {
    const edge = (degrees: number) => {
      const angle = ((i * 22.5 + degrees) * Math.PI) / 180;
      return `${(x + reach * Math.sin(angle)).toFixed(1)} ${(y - reach * Math.cos(angle)).toFixed(1)}`;
    };
    return `M${x} ${y}L${edge(-6.2)}L${edge(6.2)}Z`;
  });
  return `<path d="${wedges.join('')}" fill="#fff" fill-opacity="${strength}"/>`;
}

const air = (top: string, bottom: string) =>
  `<linearGradient id="air" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`;

/** Light around the logo, over a sky that pales towards the houses. */
export const sky = () =>
  `<defs>${air('#6CC8F2', '#DDF5FA')}
    <radialGradient id="glow"><stop offset="0" stop-color="#FFF6D6" stop-opacity=".95"/><stop offset="1" stop-color="#FFF6D6" stop-opacity="0"/></radialGradient></defs>
    <rect x="-125" width="1000" height="720" fill="url(#air)"/>${rays(375, 332, 0.16)}
    <circle cx="375" cy="332" r="360" fill="url(#glow)"/>`;

const plant = (x: number, y: number, size: number, art: string) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${art}</g>`;

/** The green hill that a single shop is shown on. */
export const meadow = () =>
  `<defs>${air('#84D2F4', '#C6ECF8')}<clipPath id="card"><rect width="588" height="372" rx="28"/></clipPath></defs>
    <g clip-path="url(#card)"><rect width="588" height="372" fill="url(#air)"/>${rays(294, 210, 0.32)}
    <ellipse cx="294" cy="412" rx="440" ry="164" fill="#A6DE74"/><ellipse cx="294" cy="452" rx="470" ry="178" fill="#96D264"/></g>
    ${plant(74, 300, 1.2, tree())}${plant(517, 300, 1.2, tree('#7CCB63'))}${plant(120, 342, 1.1, bush('#FF9DB0'))}${plant(470, 342, 1.1, bush('#FFE27A'))}`;

export const cloud = () =>
  `<g fill="#fff"><circle cx="66" cy="38" r="37"/><circle cx="27" cy="48" r="25"/><circle cx="92" cy="51" r="25"/>
  <rect x="2" y="40" width="115" height="36" rx="18"/></g>`;

function house(left: number, top: number, width: number, near = false) {
  const [wall, glass] = near ? ['#93CDE8', '#C0E2F2'] : ['#A4D8EC', '#C7E7F3'];
  const columns = [0, 1, 2].map(i => left + width / 2 - 33 + i * 26);
  const windows = Array.from({ length: 6 }, (_, row) =>
    columns.map(x => `<rect x="${x}" y="${top + 24 + row * 40}" width="14" height="20" rx="4" fill="${glass}"/>`),
  );
  return `<rect x="${left}" y="${top}" width="${width}" height="320" rx="12" fill="${wall}"/>${windows.flat().join('')}`;
}

const skyline = () =>
  [
    [house(-4, 560, 96), house(200, 600, 90), house(466, 590, 94), house(654, 580, 96), house(-130, 590, 60)],
    [house(92, 490, 96, true), house(560, 510, 104, true), house(-88, 520, 92, true), house(746, 530, 96, true)],
    [house(826, 600, 96)],
  ]
    .flat()
    .join('');

function road() {
  const strip = (apex: number, slope: number, color: string) => {
    const half = (1334 - apex) * slope;
    return `<path d="M375 ${apex}L${375 + half} 1334H${375 - half}Z" fill="${color}"/>`;
  };
  return `<clipPath id="ground"><rect x="-125" y="775" width="1000" height="559"/></clipPath>
    <g clip-path="url(#ground)"><rect x="-125" y="775" width="1000" height="559" fill="#96D264"/>
    ${strip(634, 0.449, '#FBEFD3')}${strip(657, 0.422, '#E9D3AC')}</g>`;
}

function shop(kind: number, x: number) {
  const { goods } = SHOPS[kind]!;
  const art = shopArt(SHOPS[kind]!, 1, image(iconPng(goods, 256)));
  return `<g transform="translate(${x - 168} 529) scale(1.4)">${art}</g>`;
}

/** Houses, two shops and the road that leads between them. */
export function street() {
  return [
    skyline(),
    road(),
    plant(-70, 830, 1.1, tree()),
    plant(822, 836, 1.1, tree('#7CCB63')),
    shop(0, 161),
    shop(1, 589),
    plant(30, 904, 1.2, tree()),
    plant(724, 904, 1.2, tree('#7CCB63')),
    plant(-84, 1000, 1.4, bush('#FFE27A')),
    plant(836, 1000, 1.4, bush('#FF9DB0')),
    plant(92, 1013, 1.4, bush('#FF9DB0')),
    plant(664, 1013, 1.4, bush('#FFE27A')),
    '<ellipse cx="375" cy="944" rx="262" ry="24" fill="#5A3220" opacity=".22"/>',
  ].join('');
}

/** The frame of the age rating; its words are the game's. */
export const ageMark = () =>
  `<rect width="76" height="96" rx="13" fill="#3FA757"/><rect x="1" y="1" width="74" height="94" rx="12" fill="#57C069"/>
  <path d="M5 56V13a8 8 0 0 1 8-8H63a8 8 0 0 1 8 8V56Z" fill="#FFFDF6"/>`;

/** The lamp of a server's state. */
export const lamp = (color: string) =>
  `<circle cx="12" cy="12" r="11" fill="#FFFDF6"/><circle cx="12" cy="12" r="8.5" fill="${color}"/>`;
