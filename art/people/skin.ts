/*
 * Draws the bare body as SVG text: legs with feet, torso, arms and plain underwear, shaded from
 * one skin colour. `drawBody` joins its parts in painting order, so the torso covers the tops of
 * the legs and the underwear lies over both. Arms are not in it: `drawArm` stands alone, which
 * lets a caller put them on another layer. Joints in `Body` give the positions; hands and feet are
 * drawn around an origin at wrist or ankle, then turned, scaled and moved there.
 */
import { type Body, collarY, flank, limb, SIDES, type Side, shoulderTip, trousers } from './body.ts';
import { mix } from './colors.ts';
import { back, flip, points, shape } from './curves.ts';
import { place } from './ornaments.ts';
import type { Pen, Shading } from './pen.ts';

export const SKINS = ['#ffe3d3', '#ffdcc6', '#f9cdb0', '#e8b08c', '#b97f5e'];

/**
 * Shadows lean halfway towards a warm red. Callers spread this and then override single values, so
 * their own entries must follow the spread.
 */
const skinLook = (skin: string): Shading => ({
  shade: mix(skin, '#d96a5e', 0.5),
  fill: skin,
  dark: 0.42,
  light: 0.35,
});

/**
 * Hangs down from a wrist at 0,0 with the thumb towards positive x. The thumb is painted first so
 * that the palm covers its root.
 */
function openHand(pen: Pen, skin: string) {
  const look = { ...skinLook(skin), depth: 4 };
  return (
    pen.soft('M5,4C10,8 14,14 14,21C14,25 10,25 9,21L5,15Z', skin, { ...look, depth: 3 }) +
    pen.soft(
      'M-7,-6C-9,5 -11,11 -10,19C-9,28 -6,37 -3,39C0,41 1,38 1,35C3,38 5,37 5,33C8,33 9,26 8,18C8,8 8,2 7,-6Z',
      skin,
      look,
    ) +
    pen.stroke('M-4,25Q-2,31 -1,36M1,24Q3,29 3,34', mix(skin, '#c9605a', 0.55), 1)
  );
}

function grippingHand(pen: Pen, skin: string) {
  const look = { ...skinLook(skin), depth: 4 };
  // The thumb comes last here, because it lies across the closed fingers and their lines.
  return (
    pen.soft('M-7,-5C-10,4 -13,11 -11,18C-9,26 4,27 9,22C13,17 11,8 7,-5Z', skin, look) +
    pen.stroke('M-10,14Q-4,12 0,14M-10,19Q-4,17 0,19', mix(skin, '#c9605a', 0.55), 1.2, 0.6) +
    pen.soft('M4,3C10,6 12,11 8,15C3,16 -2,14 -3,11C-1,8 2,7 4,3Z', skin, { ...look, depth: 2 })
  );
}

/** Arm with hand. Only the viewer's left hand holds things. */
export function drawArm(pen: Pen, body: Body, side: Side, skin: string, holding = false) {
  const bone = body.arms[side];
  const [x, y] = bone.at(-1)!;
  const [elbowX, elbowY] = bone.at(-2)!;
  // Hands are drawn pointing down, so a forearm that hangs straight gives 0. One that runs 10
  // right and 10 down gives 45 - 90 = -45; an open hand then turns by -45 * 0.8 = -36 degrees, a
  // gripping one by about -25.
  const turn = Math.atan2(y - elbowY, x - elbowX) * 57.296 - 90;
  const right = side === 'right';
  const hand = holding ? grippingHand(pen, skin) : openHand(pen, skin);
  // SVG applies the rightmost step first. The right hand must be mirrored before the turn, or it
  // would swing the opposite way.
  const wrist = `translate(${x},${y}) scale(${body.size.hand}) rotate(${turn * (holding ? 0.55 : 0.8)}) scale(${right ? -1 : 1},1)`;
  return (
    `<g transform="${wrist}">${hand}</g>` +
    pen.soft(limb(bone, 0, 4, 0, 10), skin, { ...skinLook(skin), depth: 6, dark: 0.34 })
  );
}

/** Puts art drawn for a foot on the foot. */
export function onFoot(body: Body, side: Side, art: string) {
  const [x, y] = body.legs[side].at(-1)!;
  return place(x, y, art, { turn: -body.feet[side] * 0.6, scale: body.size.foot });
}

function foot(pen: Pen, body: Body, side: Side, skin: string) {
  // `onFoot` scales the art afterwards, so the ankle is divided by that scale to stay as wide as
  // the leg: 12 / 0.8 = 15, which shrinks back to 12.
  const ankle = body.legs[side].at(-1)![2] / body.size.foot;
  const outline = `M${-ankle},-8C-11,10 -14,28 -13,42C-12,53 12,53 13,42C14,28 11,10 ${ankle},-8Z`;
  const toes = pen.stroke('M-6,46V50M-1,47V51M4,47V50', mix(skin, '#c9605a', 0.5), 1.1);
  return onFoot(body, side, pen.soft(outline, skin, { ...skinLook(skin), depth: 5 }) + toes);
}

function leg(pen: Pen, body: Body, side: Side, skin: string) {
  const [x, y] = body.legs[side][2]!;
  const knee = `<ellipse cx="${x}" cy="${y}" rx="9" ry="12" fill="#f58a7e" opacity=".22" ${pen.blur(4)}/>`;
  const outline = limb(body.legs[side], 0, 5, 0, 12);
  return foot(pen, body, side, skin) + pen.soft(outline, skin, { ...skinLook(skin), depth: 9, inner: knee });
}

function torso(pen: Pen, body: Body, skin: string) {
  const y = collarY(body);
  const neck = body.neck + 5;
  // One edge from neck to hip. The other is made from it by `back(flip(...))`, so a change here
  // alters both sides.
  const right = [
    [body.neck, y - 30] as [number, number],
    ...body.slope,
    ...flank(body, shoulderTip(body)[1] + 14, body.hip + 8),
  ];
  const { crotch } = body;
  const outline = shape([...right, [30, crotch - 2], [0, crotch + 2], [-30, crotch - 2], ...back(flip(right))]);
  // Five units wider than the neck on each side, so that the blurred rim falls outside and the
  // skin is shaded right to the edge.
  const underChin = `<path d="M${-neck},${y - 34}H${neck}V${y - 8}Q0,${y + 12} ${-neck},${y - 8}Z" fill="${mix(skin, '#d4625c', 0.55)}" opacity=".55" ${pen.blur(2)}/>`;
  const bones = `M9,${y + 14}Q22,${y + 16} 36,${y + 20}M-9,${y + 14}Q-22,${y + 16} -36,${y + 20}`;
  const collarBones = pen.stroke(bones, mix(skin, '#d0655c', 0.5), 1.8, 0.45, 1);
  return pen.soft(outline, skin, { ...skinLook(skin), depth: 8, dark: 0.3, inner: underChin + collarBones });
}

/** A plain under-layer keeps an undressed model presentable. */
function underwear(pen: Pen, body: Body) {
  const female = body.sex === 'f';
  const white = female ? '#fff6f2' : '#f3f5fb';
  const shorts = trousers(body, { top: body.waist + 8, end: female ? 0.5 : 1.1, ease: 2 });
  const worn = pen.soft(shorts, white, { depth: 6, dark: 0.2 });
  if (!female) return worn;
  // Neckline and hem below have fixed heights, and this side seam must meet them: it starts just
  // under 300 and ends at 424.
  const side = flank(body, 306, 424, 0.8);
  const top = shape(
    points('-50,300 -26,293 0,304 26,293 50,300'),
    side,
    points('43,424 0,430 -43,424'),
    back(flip(side)),
  );
  const seam = pen.stroke('M-45,314Q0,324 45,314', '#ffb9c6', 2, 0.6);
  return worn + pen.soft(top, white, { depth: 6, dark: 0.2, inner: seam });
}

/** Torso, neck, legs and feet. */
export const drawBody = (pen: Pen, body: Body, skin: string) =>
  SIDES.map(side => leg(pen, body, side, skin)).join('') + torso(pen, body, skin) + underwear(pen, body);
