import type { Icon } from '../lib/svg.ts';
import { at, block, onLeftWall, onRightWall, type Point, polygon } from './iso.ts';
import { pot } from './plants.ts';
import { ROOFS, type Top } from './roofs.ts';
import { awnings, glassWindow, litWindow, PAVEMENT, SIDE, walls } from './shopFront.ts';
import { tint } from './tint.ts';

export interface Shop {
  /** Fluent Emoji of the goods: the sign on the roof, and what stands at the door. */
  goods: string;
  roofShape: keyof typeof ROOFS;
  roof: string;
  awning: string;
  wall: string;
  trim: string;
}

/** A shop grows with its level: first lights and goods at the door, then a further floor. */
export type Stage = 1 | 2 | 3;

/** Size of the drawing, and of the picture on the map. The middle of the shop's plot is at (100, 179) of the picture. */
export const SHOP_BOX = [-5, -30, 250, 300] as const;
export const SHOP_SIZE: [width: number, height: number] = [200, 240];

const WALL_HEIGHT = 88;
const FLOOR_HEIGHT = 28;

/** Height of the sign's middle on the picture, for a roof on the ground floor. */
const SIGN_Y = { pitched: 41, flat: 47, tower: 29 };

/** The address of an icon's picture, and its size in units of the drawing. */

function pavement(top: string, left: string, right: string) {
  const shadow = [at(-14, -14), at(SIDE + 14, -14), at(SIDE + 14, SIDE + 14), at(-14, SIDE + 14)];
  return (
    polygon(shadow, '#4E7B3A', 'opacity=".28" transform="translate(0 8)"') +
    block([-12, -12, 0], [SIDE + 24, SIDE + 24, PAVEMENT], '#E9D3B0', { top, left, right })
  );
}

/** The further floor, set back behind a ledge. */
function upperFloor({ inset, side, z }: Top, shop: Shop) {
  const ledge = block([-4, -4, z - 2], [SIDE + 8, SIDE + 8, 8], shop.roof);
  const foot = z + 6;
  const shade = tint(shop.trim, -0.1);
  const windows = [10, 44].map(x => litWindow(x, -21, 22, 15, shop.trim)).join('');
  const panes = [10, 44].map(x => glassWindow(x, -21, 22, 15, shade)).join('');
  return (
    ledge +
    block([inset, inset, foot], [side, side, FLOOR_HEIGHT], shop.wall) +
    onLeftWall(at(inset, inset + side, foot), windows) +
    onRightWall(at(inset + side, inset + side, foot), panes)
  );
}

/** Lamps that hang in bows from the eaves. */
function lights() {
  const bows = 3;
  const [left, front, right] = [at(2, SIDE + 6, 88), at(SIDE + 6, SIDE + 6, 88), at(SIDE + 6, 2, 88)];
  const wall = (start: Point, end: Point) => {
    const point = (k: number) => [start[0] + (end[0] - start[0]) * k, start[1] + (end[1] - start[1]) * k] as const;
    return Array.from({ length: bows }, (_, i) => {
      const [from, [x, y], to] = [point(i / bows), point((i + 0.5) / bows), point((i + 1) / bows)];
      const lamps = [-7, 0, 7].map(dx => {
        const slope = (dx * (end[1] - start[1])) / (end[0] - start[0]);
        const place = `cx="${x + dx}" cy="${y + slope + (dx ? 10 : 12)}"`;
        return `<circle ${place} r="3.6" fill="#E08A1E"/><circle ${place} r="2.8" fill="#FFF3A8"/>`;
      });
      return `<path d="M${from}Q${x} ${y + 20} ${to}" fill="none" stroke="#9A6236" stroke-width="1.4"/>${lamps.join('')}`;
    }).join('');
  };
  return wall(left, front) + wall(front, right);
}

/** A box of goods on the pavement. */
function crate(u: number, v: number, icon: Icon) {
  const [x, y] = at(u + 7, v + 7, PAVEMENT + 8);
  return block([u, v, PAVEMENT], [13, 13, 8], '#D99A5B') + icon(x, y - 6, 21);
}

/** Draws a shop at one of its stages. */
export function shopArt(shop: Shop, stage: Stage, icon: Icon) {
  const ground = { inset: 0, side: SIDE, z: PAVEMENT + WALL_HEIGHT };
  const tall = stage === 3;
  const top = tall ? { inset: 11, side: 74, z: ground.z + 6 + FLOOR_HEIGHT } : ground;
  const signY = SIGN_Y[shop.roofShape] - (tall ? 18 : 0);
  return [
    pavement('#F7E7CB', '#D8BC92', '#C6A87E'),
    block([0, 0, PAVEMENT], [SIDE, SIDE, WALL_HEIGHT], shop.wall),
    walls(shop.trim, '#B9683A'),
    awnings(shop.awning),
    tall ? upperFloor({ ...top, z: ground.z }, shop) : '',
    ROOFS[shop.roofShape](top, shop.roof, shop.wall),
    `<ellipse cx="120" cy="${signY + (shop.roofShape === 'pitched' ? 27 : 29)}" rx="30" ry="10" fill="#5A3220" opacity=".25"/>`,
    stage > 1 ? lights() + crate(SIDE + 1, 50, icon) + crate(66, SIDE + 1, icon) : '',
    tall ? crate(SIDE + 1, 72, icon) + crate(83, SIDE + 1, icon) : '',
    pot(at(12, SIDE + 7, PAVEMENT)),
    pot(at(SIDE + 6, 22, PAVEMENT)),
    icon(120, signY, tall ? 62 : 72),
  ].join('');
}
