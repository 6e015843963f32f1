/*
 * Draws the outdoor pieces as SVG markup, with the same piece as input as the furniture. Some are
 * built from blocks and polygons that follow the footprint; others are art of a fixed size set on
 * its middle, with plants borrowed from planting.ts. NATURE gathers them by name, and furniture.ts
 * spreads it into KINDS while loading. Parts are joined from back to front, as later markup covers
 * earlier.
 */
import { fountain } from '../city/ground.ts';
import { at, block, type Point, polygon } from '../city/iso.ts';
import { tint } from '../city/tint.ts';
import { middle, type Piece } from './furniture.ts';
import { bamboo, bush, pine, plum } from './planting.ts';

/**
 * The move stands before the scale, so the art grows around its own 0, 0 and its foot stays on the
 * point.
 */
const put = ([x, y]: Point, scale: number, art: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${art}</g>`;

const planter = ({ width, depth }: Piece, height: number) =>
  block([6, 6, 0], [width - 12, depth - 12, height], '#C98A55', { top: '#7A4A2E' });

function flowers(piece: Piece) {
  const { width, depth, icon } = piece;
  // The blooms stand along the middle line, at 20, 42, 62 and 82 for a width of 100. The height 16
  // is that of the planter and must change with it.
  const blooms = [0.2, 0.42, 0.62, 0.82].map(k => {
    const [x, y] = at(width * k, depth / 2, 16);
    return icon(x, y - 18, 46);
  });
  return planter(piece, 16) + blooms.join('');
}

function sunflower(piece: Piece) {
  const [x, y] = middle(piece, 18);
  return planter(piece, 18) + piece.icon(x, y - 32, 76);
}

function rockery(piece: Piece) {
  // `width` is half the breadth: the first stone spans -48 to 20 and peaks at -96. The second path
  // is its dark side and reuses the same corners, so a change to one outline has to be made in
  // both.
  const stone = (x: number, width: number, height: number, color: string) =>
    `<path d="M${x - width} 4L${x - width * 0.8} ${-height * 0.55}L${x - width * 0.2} ${-height}L${x + width * 0.5} ${-height * 0.8}L${x + width} ${-height * 0.3}L${x + width * 0.9} 6Q${x} 18 ${x - width} 4Z" fill="${color}" stroke="${color}" stroke-width="4" stroke-linejoin="round"/>
    <path d="M${x - width * 0.2} ${-height}L${x + width * 0.5} ${-height * 0.8}L${x + width} ${-height * 0.3}L${x + width * 0.9} 6Q${x + width * 0.5} 12 ${x + width * 0.1} 12Z" fill="${tint(color, -0.16)}"/>`;
  // The tallest stone comes first, so that the smaller ones and the moss stand before it.
  const art = `<ellipse cx="0" cy="6" rx="66" ry="26" fill="#5A3220" opacity=".16"/>${stone(-14, 34, 96, '#B9C0C8')}${stone(28, 28, 62, '#CDD3DA')}${stone(-36, 18, 40, '#DDE2E7')}
    <circle cx="-44" cy="6" r="9" fill="#56B458"/><circle cx="50" cy="8" r="10" fill="#6CC765"/><circle cx="40" cy="14" r="7" fill="#56B458"/>`;
  return put(middle(piece), 1, art);
}

function pond(piece: Piece) {
  const { width, depth, icon } = piece;
  const [x, y] = middle(piece);
  // Each basin lies inside the one before, so both sides of the piece must be longer than 38,
  // twice the largest inset.
  const basin = (inset: number, color: string) => {
    const [near, far, side] = [inset, width - inset, depth - inset];
    return polygon([at(near, near), at(far, near), at(far, side), at(near, side)], color);
  };
  // `dx` and `dy` are offsets in the picture, not on the ground, so the pads keep their places
  // whatever the footprint.
  const pad = (dx: number, dy: number) =>
    `<ellipse cx="${x + dx}" cy="${y + dy}" rx="17" ry="8" fill="#4FAE62"/><path d="M${x + dx} ${y + dy}l14-6v8Z" fill="#7FD0F0"/>`;
  return `${basin(3, '#D8C7A6')}${basin(13, '#5FBFE6')}${basin(19, '#8DDAF5')}${pad(-42, 4)}${pad(34, -14)}${pad(18, 24)}${icon(x - 6, y - 14, 50)}`;
}

const STONE = '#C9CFD4';

/**
 * Takes no piece: all its blocks are centred on 22, 22, the middle of a footprint of 44 by 44.
 * Each starts at the height where the one below ends: 8, 34, 54 and 61.
 */
const lamp = () =>
  block([10, 10, 0], [24, 24, 8], STONE) +
  block([17, 17, 8], [10, 10, 26], STONE) +
  block([11, 11, 34], [22, 22, 20], '#FFE9A0', { top: STONE }) +
  block([6, 6, 54], [32, 32, 7], STONE) +
  block([14, 14, 61], [16, 16, 6], STONE);

function pavilion({ width, depth }: Piece) {
  // A post reaches from 10 to 88, past the eaves at 84, and the roof drawn later covers its end.
  // Starting at 14 and `width - 21` with 7 of thickness leaves 14 free on either side.
  const post = (u: number, v: number) => block([u, v, 10], [7, 7, 78], '#D9574A');
  const eaves = (u: number, v: number) => at(u, v, 84);
  const top = at(width / 2, depth / 2, 142);
  const [near, far, side] = [2, width - 2, depth - 2];
  return (
    block([6, 6, 0], [width - 12, depth - 12, 10], '#E9DCC0') +
    post(14, 14) +
    post(width - 21, 14) +
    post(14, depth - 21) +
    post(width - 21, depth - 21) +
    polygon([eaves(near, side), eaves(far, side), top], '#4FB3A6') +
    polygon([eaves(far, side), eaves(far, near), top], '#3C9589') +
    `<path d="M${eaves(near, side)}L${eaves(far, side)}L${eaves(far, near)}" fill="none" stroke="#FFE3A8" stroke-width="7" stroke-linejoin="round" stroke-linecap="round"/>
    <circle cx="${top[0]}" cy="${top[1] - 4}" r="8" fill="#F2B430"/>`
  );
}

/** What grows, flows and stands outside. */
export const NATURE = {
  // The scales here are fixed and do not follow the footprint. This one is the plum tree in its
  // default colours.
  peach: (piece: Piece) => put(middle(piece), 0.9, plum()),
  pine: (piece: Piece) => put(middle(piece), 0.92, pine()),
  bamboo: (piece: Piece) => put(middle(piece), 0.64, bamboo()),
  bush: (piece: Piece) => put(middle(piece), 1.4, bush('#ff7a9c')),
  flowers,
  sunflower,
  rockery,
  pond,
  lamp,
  fountain: (piece: Piece) => put(middle(piece), 1.35, fountain()),
  pavilion,
};
