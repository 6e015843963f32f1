/*
 * Draws what is fixed to the ground floor of a shop, to be laid over the plain block of its walls.
 * Windows, doors and valances are drawn flat, with y negative above the foot of the wall, and
 * `onLeftWall` and `onRightWall` then set them on the slanted sides. The awning's stripes take the
 * other way: each corner goes through `at`. The right side gets darker tints than the left, which
 * gives the building its light.
 */
import { at, onLeftWall, onRightWall, polygon } from './iso.ts';
import { tint } from './tint.ts';

// The ground floor's walls: doors, windows and awning of a shop that is `SIDE` wide on both sides.
export const SIDE = 96;
/** Height of the pavement that a shop stands on. */
export const PAVEMENT = 7;

const LIGHT_STRIPE = '#FFFDF4';
/**
 * An even number: the left side ends on a light stripe and the right side starts with a coloured
 * one, so the pattern goes on around the corner.
 */
const STRIPES = 8;

/**
 * Reaches 3 beyond the window on each side and has to be drawn before the pane, which covers its
 * middle.
 */
const frame = (x: number, y: number, width: number, height: number, color: string) =>
  `<rect x="${x - 3}" y="${y - 3}" width="${width + 6}" height="${height + 6}" rx="5" fill="${color}"/>`;

/** A window with the sky in it. */
export const glassWindow = (x: number, y: number, width: number, height: number, color: string) =>
  `${frame(x, y, width, height, color)}<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="3" fill="#8FD8F2"/>
  <path d="M${x} ${y + height * 0.6}L${x + width * 0.6} ${y}h${width * 0.25}L${x} ${y + height * 0.9}Z" fill="#fff" opacity=".55"/>`;

/** A window with light behind it. */
export const litWindow = (x: number, y: number, width: number, height: number, color: string) =>
  `${frame(x, y, width, height, color)}<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="3" fill="#FFE08A"/>
  <rect x="${x}" y="${y}" width="${width}" height="${height * 0.4}" rx="3" fill="#FFF3C4"/>`;

export function walls(trim: string, door: string) {
  // Frame and door share the middle of the wall: 34 + 28 / 2 and 37.5 + 21 / 2 are both 48, half
  // of `SIDE`.
  const left = `<rect x="0" y="-10" width="${SIDE}" height="10" fill="${trim}" opacity=".45"/>
    <rect x="34" y="-46" width="28" height="46" rx="4" fill="${trim}"/>
    <rect x="37.5" y="-42" width="21" height="42" rx="3" fill="${door}"/>
    <rect x="41" y="-37" width="14" height="16" rx="2" fill="#FFE9A8"/><circle cx="55" cy="-16" r="2" fill="#FFD65A"/>
    ${litWindow(8, -42, 18, 24, trim)}${litWindow(70, -42, 18, 24, trim)}`;
  const shade = tint(trim, -0.1);
  const right = `<rect x="0" y="-10" width="${SIDE}" height="10" fill="${tint(trim, -0.15)}" opacity=".5"/>
    ${glassWindow(12, -44, 28, 28, shade)}${glassWindow(55, -44, 28, 28, shade)}`;
  // The left wall is drawn from its outer corner to the front corner, the right wall from the
  // front corner onwards.
  return onLeftWall(at(0, SIDE, PAVEMENT), left) + onRightWall(at(SIDE, SIDE, PAVEMENT), right);
}

/** The scalloped edge that hangs from an awning. */
function valance(width: number, color: string, light: string) {
  // Rounds to whole scallops and then stretches them to fit: a width of 108 gives 7, each about
  // 15.43 wide.
  const count = Math.round(width / 16);
  const step = width / count;
  return Array.from({ length: count }, (_, i) => {
    // Half a step, so that each arc is a half circle that ends exactly below its start.
    const radius = (step / 2).toFixed(2);
    return `<path d="M${(i * step).toFixed(1)} 0h${step.toFixed(2)}v4a${radius} ${radius} 0 0 1 ${-step.toFixed(2)} 0Z" fill="${i % 2 ? light : color}"/>`;
  }).join('');
}

/** The striped awning around the front corner. It widens towards its lower edge. */
export function awnings(color: string) {
  // Heights from the ground, not from the pavement. The walls end at 95, so the awning hangs below
  // their top.
  const [high, low] = [84, 64];
  const stripes = Array.from({ length: STRIPES }, (_, i) => [i / STRIPES, (i + 1) / STRIPES] as const);
  // The upper edge runs from -2 to 98 and the lower from -2 to 106, so a stripe is 12.5 wide above
  // and 13.5 below.
  const upper = (k: number) => -2 + (SIDE + 4) * k;
  const lower = (k: number) => -2 + (SIDE + 12) * k;
  const left = stripes.map(([from, to], i) =>
    polygon(
      [
        at(upper(from), SIDE, high),
        at(upper(to), SIDE, high),
        at(lower(to), SIDE + 11, low),
        at(lower(from), SIDE + 11, low),
      ],
      i % 2 ? LIGHT_STRIPE : tint(color, 0.12),
    ),
  );
  // Mirrored: `k` 0 is at the front corner here, where the left side has its 1. The extra 8 below
  // lets the lower edge run from 106 back to -2.
  const right = stripes.map(([from, to], i) =>
    polygon(
      [
        at(SIDE, SIDE - upper(from), high),
        at(SIDE, SIDE - upper(to), high),
        at(SIDE + 11, SIDE + 8 - lower(to), low),
        at(SIDE + 11, SIDE + 8 - lower(from), low),
      ],
      i % 2 ? '#EFE3D2' : tint(color, -0.1),
    ),
  );
  // Each valance follows its own stripes, and its start and width match their lower edge. A change
  // to the overhang of 11 has to be made in both.
  return [
    ...left,
    onLeftWall(at(-2, SIDE + 11, low), valance(SIDE + 12, color, LIGHT_STRIPE)),
    ...right,
    onRightWall(at(SIDE + 11, SIDE + 10, low), valance(SIDE + 12, tint(color, -0.16), '#E6D8C6')),
  ].join('');
}
