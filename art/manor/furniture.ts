/*
 * Draws furniture as strings of SVG markup from a piece that gives footprint, colours and icon.
 * Ground places count from the corner 0, 0, and the city helpers turn them into picture points.
 * Nothing sorts by depth: later markup covers earlier, so the order in which parts are joined
 * matters. KINDS joins these drawings with the outdoor ones, and pictures.ts picks one by name.
 * This module and nature.ts import each other, so there `middle` may be called only inside a
 * drawing, not while the module loads.
 */
import { at, block, onLeftWall, type Point, polygon } from '../city/iso.ts';
import { tint } from '../city/tint.ts';
import type { Icon } from '../lib/svg.ts';
import type { Material } from './materials.ts';
import { NATURE } from './nature.ts';

/** Ground that a piece covers, and what it is made of. `icon` is what it carries. */
export interface Piece extends Material {
  width: number;
  depth: number;
  icon: Icon;
}

type Drawing = (piece: Piece) => string;

export const middle = ({ width, depth }: Piece, z = 0): Point => at(width / 2, depth / 2, z);

/**
 * The inset is taken from all four edges, so it must stay under half of the shorter side, or the
 * corners cross over.
 */
const flat = (inset: number, { width, depth }: Piece, color: string, z = 0) =>
  polygon(
    [
      at(inset, inset, z),
      at(width - inset, inset, z),
      at(width - inset, depth - inset, z),
      at(inset, depth - inset, z),
    ],
    color,
  );

const shadow = (piece: Piece) => `<g opacity=".18">${flat(2, piece, '#5A3220')}</g>`;

function table(piece: Piece, height = 36) {
  const { width, depth, body, top, accent } = piece;
  // A leg is 7 wide and starts at `width - 15`, which leaves 8 free on both sides: at width 100
  // the legs cover 8 to 15 and 85 to 92. The front leg comes last and covers the others.
  const legs = [8, width - 15].flatMap(u => [8, depth - 15].map(v => block([u, v, 0], [7, 7, height], body)));
  return (
    shadow(piece) +
    legs.join('') +
    block([4, 4, height], [width - 8, depth - 8, 7], accent, { top }) +
    `<g opacity=".55">${flat(14, piece, tint(accent, 0.45), height + 7)}</g>`
  );
}

function stool(piece: Piece) {
  const [x, y] = middle(piece);
  const { body, accent } = piece;
  return `<ellipse cx="${x}" cy="${y + 2}" rx="24" ry="11" fill="#5A3220" opacity=".18"/>
    <path d="M${x - 18} ${y - 24}h36l-4 24q-14 7-28 0Z" fill="${tint(body, -0.1)}"/>
    <ellipse cx="${x}" cy="${y - 25}" rx="23" ry="11.5" fill="${accent}"/><ellipse cx="${x}" cy="${y - 28}" rx="21" ry="10" fill="${tint(accent, 0.35)}"/>`;
}

function bed(piece: Piece) {
  const { width, depth, body, accent } = piece;
  // Heights build on each other: frame to 20, mattress to 33, pillow and blanket from 33. At depth
  // 100 the pillow covers 15 to 37 and the blanket 42 to 93, just behind the front of the
  // footboard, which is drawn last.
  return (
    shadow(piece) +
    block([3, 2, 0], [width - 6, 8, 66], body, { top: accent }) +
    block([3, 10, 0], [width - 6, depth - 16, 20], body) +
    block([7, 12, 20], [width - 14, depth - 20, 13], '#FFF8EA') +
    block([17, 15, 33], [width - 34, 22, 7], '#FFFFFF', { right: '#F0E2D0' }) +
    block([6, depth * 0.42, 33], [width - 12, depth * 0.58 - 7, 4], accent, { top: tint(accent, 0.3) }) +
    block([3, depth - 8, 0], [width - 6, 6, 30], body, { top: accent })
  );
}

function cabinet(piece: Piece) {
  const { width, depth, body, top, accent } = piece;
  // The test tells the left door from the right, so that both knobs sit by the gap. At width 100
  // the doors start at 6 and 50, and the knobs land at 37 and 57.
  const door = (x: number) =>
    `<rect x="${x}" y="-84" width="${width / 2 - 12}" height="72" rx="4" fill="${top}" stroke="${accent}" stroke-width="3"/>
    <circle cx="${x + (x < width / 2 - 8 ? width / 2 - 19 : 7)}" cy="-46" r="3.5" fill="${accent}"/>`;
  return (
    shadow(piece) +
    block([3, 3, 0], [width - 6, depth - 6, 92], body) +
    onLeftWall(at(3, depth - 3), door(6) + door(width / 2)) +
    block([0, 0, 92], [width, depth, 8], accent, { top: tint(accent, 0.3) })
  );
}

function screen(piece: Piece) {
  const { width, body, top, accent } = piece;
  const length = width / 3;
  const painting = `<rect x="5" y="-86" width="${length - 10}" height="72" rx="3" fill="${top}"/>
    <path d="M${length * 0.3} -18q6-30-2-56M${length * 0.6} -18q-4-26 4-50" fill="none" stroke="${accent}" stroke-width="4" stroke-linecap="round"/>
    <path d="M${length * 0.3} -50l12-9M${length * 0.62} -44l-12-10M${length * 0.3} -66l-9-6" stroke="${accent}" stroke-width="5" stroke-linecap="round"/>`;
  return [0, 1, 2]
    .map(i => {
      // The middle panel stands 12 further forward, which gives the fold. A panel is 6 thick, so
      // its painting goes on the face at `v + 6`.
      const v = i % 2 ? 24 : 12;
      return (
        block([i * length, v, 0], [length - 1, 6, 92], body, { top: accent }) +
        onLeftWall(at(i * length, v + 6), painting)
      );
    })
    .join('');
}

/**
 * The last two insets follow the width alone: at width 100 they are 30 and 36, so the depth must
 * be more than 72 for the innermost field to keep its shape.
 */
const rug: Drawing = piece =>
  flat(3, piece, piece.accent) +
  flat(9, piece, piece.top) +
  flat(15, piece, tint(piece.accent, 0.35)) +
  flat(piece.width * 0.3, piece, piece.top) +
  flat(piece.width * 0.36, piece, piece.accent);

function desk(piece: Piece) {
  const [x, y] = middle(piece, 34);
  const size = Math.min(piece.width + piece.depth, 176) * 0.46;
  return table(piece, 28) + piece.icon(x, y - size * 0.42, size);
}

function stand(piece: Piece) {
  const { width, depth, body, top, accent } = piece;
  // The base of 20 and the plate of 6 make 26, the height on which the icon is placed.
  const [x, y] = middle(piece, 26);
  const size = (width + depth) * 0.74;
  return (
    shadow(piece) +
    block([8, 8, 0], [width - 16, depth - 16, 20], body) +
    block([5, 5, 20], [width - 10, depth - 10, 6], accent, { top }) +
    piece.icon(x, y - size * 0.4, size)
  );
}

/**
 * NATURE is spread last, so a name used in both would take the outdoor drawing. Keys must match
 * the `kind` values of the furniture table.
 */
export const KINDS: Record<string, Drawing> = { table, stool, bed, cabinet, screen, rug, desk, stand, ...NATURE };
