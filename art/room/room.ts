import { at, onLeftWall, onRightWall, type Point, polygon } from '../city/iso.ts';
import { tint } from '../city/tint.ts';
import { box } from '../lib/paint.ts';
import * as floors from './floors.ts';
import { along, band, type Colors, HEIGHT, type Layer, onFloor, ROOM } from './surface.ts';
import * as walls from './walls.ts';
import * as windows from './windows.ts';

// The inside of a shop. Its two walls meet at the back corner of the floor, at (0, 0, 0).

export { ROOM };

/** The part of the drawing that is the picture. */
export const ROOM_BOX = [-255, -90, 750, 640] as const;

interface Style extends Colors {
  /** From the paper to what is nailed on it. */
  walls: Layer[];
  ground: Layer;
  window: windows.Window;
}

/** One room for each kind of shop, in the order of the kinds. */
export const ROOMS: Style[] = [
  {
    paper: '#FFE3B4',
    wood: '#C9764A',
    floor: '#FFEFD0',
    trim: '#E8604A',
    walls: [walls.timber, walls.panels],
    ground: floors.octagons,
    window: windows.moonWindow,
  },
  {
    paper: '#FFD3DA',
    wood: '#D98A94',
    floor: '#FFF3EC',
    trim: '#F58CA0',
    walls: [walls.stripes, walls.icing, walls.glazedTiles],
    ground: floors.checks,
    window: windows.shopWindow,
  },
  {
    paper: '#DDF0CC',
    wood: '#8FAE6A',
    floor: '#F4EBD2',
    trim: '#FF9DB8',
    walls: [walls.boards, walls.trellis, walls.garland],
    ground: floors.slabs,
    window: windows.glasshouse,
  },
  {
    paper: '#E2D6F8',
    wood: '#9A86CC',
    floor: '#F8EEE6',
    trim: '#A583DD',
    walls: [walls.boiserie],
    ground: floors.herringbone,
    window: windows.archWindow,
  },
  {
    paper: '#DCE9F2',
    wood: '#A8774F',
    floor: '#F6EAD3',
    trim: '#6C93B8',
    walls: [walls.mountains, walls.wainscot, walls.highShelf],
    ground: floors.planks,
    window: windows.fanWindow,
  },
  {
    paper: '#F6DDBA',
    wood: '#A9683C',
    floor: '#F7E3C6',
    trim: '#D07A4E',
    walls: [walls.bricks, walls.rail],
    ground: floors.hexagons,
    window: windows.sunWindow,
  },
  {
    paper: '#C9ECE8',
    wood: '#4FA0A4',
    floor: '#EFFAF7',
    trim: '#EDBE55',
    walls: [walls.satin, walls.marblePanels],
    ground: floors.marble,
    window: windows.gemWindow,
  },
  {
    paper: '#D3D8F2',
    wood: '#6C76BE',
    floor: '#DCDDF3',
    trim: '#D9556A',
    walls: [walls.folds, walls.valance, walls.stepLights],
    ground: floors.starCarpet,
    window: windows.screen,
  },
];

/** The shade at the foot of the walls, and the window's light. */
const light = ({ window }: Style) =>
  `<path d="M0,0H${ROOM}V10H10V${ROOM}H0Z" fill="#5A3220" opacity=".1"/><path transform="matrix(1 0 .25 -.75 0 -20)" d="${window.glass}" fill="#FFFFFF" opacity=".42"/>`;

function floor(style: Style) {
  const { floor: color, wood, ground } = style;
  const [near, far] = [-18, ROOM + 18];
  const side = ([u1, v1]: Point, [u2, v2]: Point, shade: string) =>
    polygon([at(u1, v1), at(u2, v2), at(u2, v2, -16), at(u1, v1, -16)], shade);
  // The inner picture cuts off what reaches past the walls.
  const painted = `<svg width="${ROOM}" height="${ROOM}">${box(0, 0, ROOM, ROOM, color)}${ground(style)}${light(style)}</svg>`;
  return [
    polygon([at(near, far, -26), at(far, far, -26), at(far, near, -26)], '#5A3220', 'opacity=".16"'),
    side([near, far], [far, far], tint(wood, 0.1)),
    side([far, far], [far, near], tint(wood, -0.14)),
    polygon([at(near, near), at(far, near), at(far, far), at(near, far)], tint(wood, 0.35)),
    onFloor(painted),
  ].join('');
}

/** As seen from the wall's left end. The cornice stands out at the open end. */
function wall(style: Style, cornice: number) {
  const art = along(0, HEIGHT, style.paper) + style.walls.map(layer => layer(style)).join('');
  return `<svg y="${-HEIGHT}" width="${ROOM}" height="${HEIGHT}" viewBox="0 ${-HEIGHT} ${ROOM} ${HEIGHT}">${art}</svg>${band(cornice, HEIGHT, ROOM + 8, 11, tint(style.wood, 0.25))}`;
}

export function roomArt(kind: number) {
  const style = ROOMS[kind]!;
  const lit = { ...style, paper: tint(style.paper, 0.32), wood: tint(style.wood, 0.12) };
  return [
    floor(style),
    onRightWall(at(0, ROOM), wall(style, -8)),
    onLeftWall(at(0, 0), wall(lit, 0) + windows.windowArt(style.window, style, `glass${kind}`)),
  ].join('');
}
