/*
 * Draws a small person as SVG from a Look, either as a whole figure or as a portrait. Both use the
 * same drawing and differ only in the viewBox that crops it. Gradients come first and are referred
 * to by id from the skin, eyes, front hair and clothes; the parts then follow from back to front.
 * Colours that a Look leaves out are derived from its hair and clothes or fall back to fixed ones.
 */
import { EXTRAS, OUTFITS } from './folkClothes.ts';
import { HAIR_BACK, HAIR_FRONT } from './folkHair.ts';
import { tint } from './tint.ts';

/** What one of the small people of the city looks like. */
export interface Look {
  male?: boolean;
  hair: string;
  back: keyof typeof HAIR_BACK;
  /**
   * Names path data that is filled with the hairFront gradient, whereas a back style is complete
   * markup.
   */
  front: keyof typeof HAIR_FRONT;
  outfit: keyof typeof OUTFITS;
  /** Of the clothes: main and second. */
  colors: [string, string];
  extra?: keyof typeof EXTRAS;
  mood?: 'smile' | 'happy';
  arms?: 'down' | 'wave' | 'up';
  eyes?: string;
  /** Colour of the trousers. */
  legs?: string;
}

const SKIN = '#ffe0c7';
const SKIN_SHADE = '#f8c4a2';
const LINE = '#4a2a22';

const MOUTHS = {
  smile: '<path d="M91 128c4 7 14 7 18 0" stroke="#a8483c" stroke-width="4" fill="none" stroke-linecap="round"/>',
  happy: `<path d="M88 125h24c1 12-5 17-12 17s-13-5-12-17Z" fill="#b8433c"/>
    <path d="M93 137c4-3 10-3 14 0-4 6-10 6-14 0Z" fill="#ff9a8e"/>`,
};

/**
 * Builds a gradient from top to bottom. It is measured on the shape that uses it, so a fade spans
 * the full height of that shape, whatever its size.
 */
const fade = (id: string, ...stops: [offset: number, color: string][]) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops
    .map(([offset, color]) => `<stop offset="${offset}" stop-color="${color}"/>`)
    .join('')}</linearGradient>`;

/**
 * The ids are the same for every figure, so each figure needs an SVG document of its own.
 */
const gradients = ({ hair, colors: [main], eyes = '#7a4a2a' }: Look) =>
  `<defs>${fade('hairFront', [0, tint(hair, 0.28)], [0.55, hair])}
  ${fade('hairBack', [0, hair], [1, tint(hair, -0.22)])}
  ${fade('cloth', [0, tint(main, 0.12)], [1, tint(main, -0.1)])}
  ${fade('eye', [0, '#3c211c'], [0.45, '#4f2c20'], [1, tint(eyes, 0.25)])}
  <radialGradient id="skin" cx=".5" cy=".42" r=".62"><stop offset=".6" stop-color="${SKIN}"/><stop offset="1" stop-color="${SKIN_SHADE}"/></radialGradient></defs>`;

/** `side` is -1 for the eye on the left and 1 for the one on the right. */
function eye({ male, mood }: Look, side: number) {
  // The eye middles lie at 74 and 126. Offsets multiplied by side are mirrored, so one formula
  // serves both eyes.
  const x = 100 + side * 26;
  // A happy eye is a closed arc, which makes lashes, iris and the male measures irrelevant.
  if (mood === 'happy') {
    return `<path d="M${x - 12} 108c4-11 20-11 24 0" stroke="${LINE}" stroke-width="6" fill="none" stroke-linecap="round"/>`;
  }
  const lash = male
    ? ''
    : `<path d="M${x + 12 * side} 96l${5 * side} -4" stroke="${LINE}" stroke-width="4" stroke-linecap="round"/>`;
  // In order: radii of the white, radii of the iris, radius of the large glint, then height and
  // thickness of the lid.
  const [white, iris, light, lid] = male
    ? ([[9.5, 12], [9, 12], 3.6, [98, 4]] as const)
    : ([[11, 14.5], [10, 14], 4.6, [100, 5]] as const);
  // The glints are placed without side, so the light falls from the same direction in both eyes.
  return `<ellipse cx="${x}" cy="105" rx="${white[0]}" ry="${white[1]}" fill="#fff"/>
    <ellipse cx="${x}" cy="105.5" rx="${iris[0]}" ry="${iris[1]}" fill="url(#eye)"/>
    <circle cx="${x - 3.5}" cy="99" r="${light}" fill="#fff"/>
    <circle cx="${x + 3.5}" cy="111" r="2.3" fill="#fff" opacity=".85"/>
    <path d="M${x - 13 * side} ${lid[0]}c${4 * side} -12 ${19 * side} -13 ${25 * side} -3" stroke="${LINE}" stroke-width="${lid[1]}" fill="none" stroke-linecap="round"/>${lash}`;
}

/**
 * The shoulder is at 66 or 134. The hand is a circle at the end of the sleeve stroke, so its
 * offsets must follow when the curve changes.
 */
function arm(color: string, side: number, raised: boolean) {
  const x = 100 + side * 34;
  const sleeve = tint(color, -0.06);
  return raised
    ? `<path d="M${x} 172c${side * 14} -2 ${side * 24} -14 ${side * 27} -30" stroke="${sleeve}" stroke-width="19" fill="none" stroke-linecap="round"/>
      <circle cx="${x + side * 28}" cy="136" r="10.5" fill="${SKIN}"/>`
    : `<path d="M${x} 172c${side * 9} 10 ${side * 13} 22 ${side * 13} 34" stroke="${sleeve}" stroke-width="18" fill="none" stroke-linecap="round"/>
      <circle cx="${x + side * 13}" cy="215" r="9.5" fill="${SKIN}"/>`;
}

function body(look: Look) {
  const [main, second] = look.colors;
  const { arms = 'down' } = look;
  const bareLegs = look.outfit === 'dress' || look.outfit === 'qipao';
  // A given colour wins, even under a dress; otherwise the legs are bare skin or trousers darker
  // than the main colour.
  const legs = look.legs ?? (bareLegs ? SKIN : tint(main, -0.35));
  const shoes = bareLegs ? tint(main, -0.32) : '#6b4a3a';
  // The left arm rises only for 'up', the right one for 'wave' as well. Arms and neck precede the
  // outfit, which covers where they join the body.
  return `<path d="M86 228v40M114 228v40" stroke="${legs}" stroke-width="19" stroke-linecap="round"/>
    <path d="M72 278c0-10 8-14 16-14s10 4 10 10v4c0 4-2 5-5 5H77c-3 0-5-1-5-5ZM128 278c0-10-8-14-16-14s-10 4-10 10v4c0 4 2 5 5 5h16c3 0 5-1 5-5Z" fill="${shoes}"/>
    ${arm(main, -1, arms === 'up')}${arm(main, 1, arms !== 'down')}
    <path d="M88 140h24v22c-6 8-18 8-24 0Z" fill="${SKIN_SHADE}"/>
    ${OUTFITS[look.outfit](main, second)}`;
}

function face(look: Look) {
  const { male, hair, mood = 'smile' } = look;
  const cheek = (x: number) =>
    `<ellipse cx="${x}" cy="125" rx="11" ry="7" fill="#ff8f84" opacity="${male ? 0.32 : 0.5}"/>`;
  const [left, right, width] = male ? [62, 138, 5] : [65, 135, 3.5];
  // The ears are painted before the head, which hides their inner part.
  return `<circle cx="40" cy="108" r="11" fill="${SKIN_SHADE}"/><circle cx="160" cy="108" r="11" fill="${SKIN_SHADE}"/>
    <path d="M38 92c0-34 28-54 62-54s62 20 62 54c0 40-30 61-62 61s-62-21-62-61Z" fill="url(#skin)"/>
    ${cheek(59)}${cheek(141)}${eye(look, -1)}${eye(look, 1)}
    <path d="M${left} 85c6-5 13-5 18-2M${right} 85c-6-5-13-5-18-2" stroke="${tint(hair, -0.22)}" stroke-width="${width}" fill="none" stroke-linecap="round"/>
    ${MOUTHS[mood]}`;
}

function drawing(look: Look) {
  // Under these two hats the shine on the hair would lie where the hat sits, so it is left out.
  const hat = look.extra === 'chefHat' || look.extra === 'cap';
  const shine = hat
    ? ''
    : '<path d="M62 42c10-9 22-13 36-13" stroke="#fff" stroke-opacity=".38" stroke-width="7" fill="none" stroke-linecap="round"/>';
  const extra = look.extra ? EXTRAS[look.extra](look.colors[0]) : '';
  // Back hair lies behind the body, front hair over the brows and forehead, and extras on top of
  // everything.
  return `${gradients(look)}${HAIR_BACK[look.back]}${body(look)}${face(look)}
    <path d="${HAIR_FRONT[look.front]}" fill="url(#hairFront)"/>${shine}${extra}`;
}

const svg = (viewBox: string, inner: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}">${inner}</svg>`;

export const figureSvg = (look: Look) => svg('0 -20 200 310', drawing(look));
/**
 * A square from 4 to 196 across and -16 to 176 down, which keeps the head and shoulders.
 */
export const portraitSvg = (look: Look) => svg('4 -16 192 192', drawing(look));
