/*
 * Draws a pet's face as SVG text from a `FaceLook`, for both four-legged pets and birds. The mood
 * selects the shape of eyes and mouth, while the numbers move and size them. `drawFace` computes
 * every position and calls `eye` once per side, which draws around its own 0, 0.
 */
import { deep, light, mix } from '../../people/colors.ts';
import type { Pen } from '../../people/pen.ts';

// Faces of pets. 0, 0 is the middle of the head.

export type Mood = 'calm' | 'happy' | 'sleepy' | 'curious' | 'cheeky';

export interface FaceLook {
  eye: string;
  mood: Mood;
  /** How far the eyes stand from the middle, and their height. */
  apart?: number;
  /**
   * Brows and blush follow the eyes: they sit 27 above and 25 below this height.
   */
  eyeY?: number;
  size?: number;
  nose?: string;
  /** Fur around nose and mouth. */
  muzzle?: string;
  /**
   * Muzzle and nose hang on this too, so changing it moves the whole lower face.
   */
  mouthY?: number;
}

const INK = '#4a2636';

function eye(pen: Pen, side: number, { eye: color, mood, size = 1 }: FaceLook) {
  // A cheeky pet winks: only the eye on the positive side is shut.
  const shut = mood === 'happy' || mood === 'sleepy' || (mood === 'cheeky' && side > 0);
  // A shut eye is a plain line that ignores `size` and the eye colour.
  if (shut) return pen.stroke(mood === 'sleepy' ? 'M-15,-2Q0,12 15,-2' : 'M-15,5Q0,-15 15,5', INK, 5.4, 1);
  const iris = pen.gradient([deep(color, 0.82), deep(color, 0.45), color, light(color, 0.55)]);
  // Radii of the open eye; the other parts are fractions of them. Size 0.92 gives about 14.3 by
  // 17.
  const [rx, ry] = [15.5 * size, 18.5 * size];
  return [
    `<ellipse rx="${rx + 1.6}" ry="${ry + 1.6}" fill="${INK}"/><ellipse cy="1.4" rx="${rx - 0.6}" ry="${ry - 1}" fill="${iris}"/>`,
    `<ellipse cy="-1" rx="${rx * 0.5}" ry="${ry * 0.56}" fill="${deep(color, 0.9)}"/>`,
    `<ellipse cy="${ry * 0.62}" rx="${rx * 0.62}" ry="${ry * 0.24}" fill="${light(color, 0.8)}" opacity=".75"/>`,
    `<ellipse cx="${-5 * size}" cy="${-7.5 * size}" rx="${6 * size}" ry="${7 * size}" fill="#fff"/><circle cx="${6.5 * size}" cy="${7 * size}" r="${3 * size}" fill="#fff"/>`,
  ].join('');
}

/**
 * Happy and cheeky stay empty because `drawFace` has its own art for them, yet the Record demands
 * a key for each mood.
 */
const MOUTHS: Record<Mood, string> = {
  calm: 'M-11,0Q-5.5,7.5 0,0Q5.5,7.5 11,0',
  curious: 'M-5,3Q0,7 5,3',
  sleepy: 'M-9,1Q-4.5,6 0,1Q4.5,6 9,1',
  happy: '',
  cheeky: '',
};

export function drawFace(pen: Pen, look: FaceLook) {
  const { apart = 34, eyeY = 2, mood, muzzle, nose = '#e8788c', mouthY = 30 } = look;
  const open = `<path d="M-12,0Q-6,5 0,1Q6,5 12,0C12,17 6,21 0,21C-6,21 -12,17 -12,0Z" fill="#a83850"/><path d="M-7,14Q0,7 7,14Q4,20 0,20Q-4,20 -7,14Z" fill="#ff9aa6"/>`;
  const tongue =
    pen.stroke('M-11,0Q-5.5,7.5 0,0Q5.5,7.5 11,0', INK, 3.4, 1) +
    '<path d="M1,4.5H11C12,15 2,17 1,4.5Z" fill="#ff8fa0"/>';
  const mouth = mood === 'happy' ? open : mood === 'cheeky' ? tongue : pen.stroke(MOUTHS[mood], INK, 3.4, 1);
  // With the defaults the cheeks lie at 54 to either side, 34 + 20, and at y 27.
  const blush = [-1, 1].map(
    side =>
      `<ellipse cx="${side * (apart + 20)}" cy="${eyeY + 25}" rx="13" ry="8" fill="#ff7d92" opacity=".5" ${pen.blur(2)}/>`,
  );
  // `side` also flips the curve, so both brows run outwards: from 27 to 39 on one side, from -27
  // to -39 on the other.
  const brows = [-1, 1].map(side =>
    pen.stroke(
      `M${side * (apart - 7)},${eyeY - 27}q${side * 6},-4 ${side * 12},-1`,
      mix(INK, '#c98a7a', 0.35),
      3.6,
      0.55,
    ),
  );
  // Later parts cover earlier ones: the muzzle must come first, or it would hide mouth and nose.
  return [
    muzzle ? `<ellipse cy="${mouthY + 1}" rx="31" ry="21" fill="${muzzle}" ${pen.blur(1)}/>` : '',
    blush.join(''),
    brows.join(''),
    ...[-1, 1].map(side => `<g transform="translate(${side * apart},${eyeY})">${eye(pen, side, look)}</g>`),
    `<g transform="translate(0,${mouthY})">${mouth}</g>`,
    `<path d="M-8,${mouthY - 13}Q0,${mouthY - 17} 8,${mouthY - 13}Q7,${mouthY - 4} 0,${mouthY - 2}Q-7,${mouthY - 4} -8,${mouthY - 13}Z" fill="${nose}"/><ellipse cx="-2.6" cy="${mouthY - 12.4}" rx="2.8" ry="1.6" fill="#fff" opacity=".75"/>`,
  ].join('');
}
