import { at, onLeftWall, onRightWall, polygon } from '../city/iso.ts';
import { tint } from '../city/tint.ts';
import { mix } from '../people/colors.ts';

// The inside of a shop. Its two walls meet at the back corner of the floor, at (0, 0, 0).

/** Length of both walls, and their height. */
export const ROOM = 348;
const HEIGHT = 215;
const PANEL = 65;
const TILES = 8;

/** The part of the drawing that is the picture. */
export const ROOM_BOX = [-255, -90, 750, 640] as const;

interface Style {
  paper: string;
  wood: string;
  floor: string;
}

/** One room for each kind of shop, in the order of the kinds. */
export const ROOMS: Style[] = [
  { paper: '#FFD9A0', wood: '#C9764A', floor: '#FFEFD0' },
  { paper: '#FFD3DA', wood: '#D98A94', floor: '#FFF3EC' },
  { paper: '#D5EDC4', wood: '#8FAE6A', floor: '#FFF6DF' },
  { paper: '#E2D6F8', wood: '#9A86CC', floor: '#F8F1FF' },
  { paper: '#CFE4F6', wood: '#A8774F', floor: '#F6EAD3' },
  { paper: '#F6DDBA', wood: '#A9683C', floor: '#F7E3C6' },
  { paper: '#C9ECE8', wood: '#4FA0A4', floor: '#EFFAF7' },
  { paper: '#D3D8F2', wood: '#6C76BE', floor: '#F1E6DA' },
];

const band = (x: number, y: number, width: number, height: number, color: string) =>
  `<rect x="${x}" y="${-y - height}" width="${width}" height="${height}" fill="${color}"/>`;

/** Striped paper over wooden panels, as seen from the wall's left end. The cornice stands out at the open end. */
function wall({ paper, wood }: Style, cornice: number) {
  const stripes = Array.from({ length: 12 }, (_, i) => band(i * 29, PANEL, 11, HEIGHT - PANEL, tint(paper, -0.04)));
  const panels = Array.from({ length: 6 }, (_, i) => band(i * 58 + 12, 9, 34, PANEL - 28, tint(wood, -0.1)));
  return [
    band(0, 0, ROOM, HEIGHT, paper),
    ...stripes,
    band(0, 0, ROOM, PANEL, wood),
    ...panels,
    band(0, PANEL - 10, ROOM, 10, tint(wood, -0.18)),
    band(cornice, HEIGHT, ROOM + 8, 11, tint(wood, 0.25)),
  ].join('');
}

const pane = (x: number, y: number) =>
  `<rect x="${x}" y="${y}" width="47" height="44" fill="#A6E0F4"/><path d="M${x} ${y + 30}L${x + 30} ${y}h11L${x} ${y + 41}Z" fill="#fff" opacity=".45"/>`;

const window = (wood: string) =>
  `<rect x="190" y="-192" width="110" height="103" rx="3" fill="${tint(wood, -0.2)}"/>${[195, 248].map(x => [-187, -138].map(y => pane(x, y)).join('')).join('')}`;

function floor({ floor: color, wood }: Style) {
  const size = ROOM / TILES;
  const dark = mix(color, '#E8AC62', 0.25);
  const square = (u: number, v: number, width: number, depth: number, fill: string, z = 0) =>
    polygon([at(u, v, z), at(u + width, v, z), at(u + width, v + depth, z), at(u, v + depth, z)], fill);
  const tiles = Array.from({ length: TILES * TILES }, (_, i) => [i % TILES, Math.floor(i / TILES)] as const)
    .filter(([u, v]) => (u + v) % 2)
    .map(([u, v]) => square(u * size, v * size, size, size, dark));
  const edge = ROOM + 18;
  const rim = tint(wood, 0.35);
  const side = (corners: [number, number][], shade: string) =>
    polygon([...corners.map(([u, v]) => at(u, v)), ...corners.reverse().map(([u, v]) => at(u, v, -16))], shade);
  return [
    polygon([at(-18, edge, -26), at(edge, edge, -26), at(edge, -18, -26)], '#5A3220', 'opacity=".16"'),
    side(
      [
        [-18, edge],
        [edge, edge],
      ],
      tint(wood, 0.1),
    ),
    side(
      [
        [edge, edge],
        [edge, -18],
      ],
      tint(wood, -0.14),
    ),
    square(-18, -18, ROOM + 36, ROOM + 36, rim),
    square(0, 0, ROOM, ROOM, color),
    ...tiles,
  ].join('');
}

export function roomArt(kind: number) {
  const style = ROOMS[kind]!;
  const bright = { ...style, paper: tint(style.paper, 0.32), wood: tint(style.wood, 0.12) };
  const [x, y] = at(0, ROOM);
  return [
    floor(style),
    onRightWall([x, y], wall(style, -8)),
    onLeftWall(at(0, 0), wall(bright, 0) + window(style.wood)),
  ].join('');
}
