import type { Sex } from './body.ts';
import { LAYERS, type Layer, type Layers } from './layers.ts';
import { HEAD_LAYERS, type Look, modelLayers } from './model.ts';
import { Pen } from './pen.ts';
import { piece } from './pieces.ts';

/** How a small person stands. Angles are degrees; positive ones lift the arm away from the body. */
export interface Pose {
  left?: number;
  right?: number;
  /** The whole body leans, to the right when positive. */
  lean?: number;
  /** Flattened by a blow (below 1) or stretched by a leap (above 1). */
  stretch?: number;
  /** The head leans for itself. */
  nod?: number;
}

export const POSES = {
  ready: { left: 8, right: 8 },
  throw: { left: 80, right: 74, lean: -9, nod: 3, stretch: 1.04 },
  cheer: { left: 128, right: 128, stretch: 1.03 },
  hit: { left: 78, right: 84, lean: -14, nod: 8, stretch: 0.94 },
  point: { left: 4, right: 84, nod: -3 },
  wave: { left: 6, right: 138, nod: 4 },
} satisfies Record<string, Pose>;

const ARM_LAYERS: Layer[] = ['held', 'arms', 'sleeves', 'coatSleeves'];

/** Canvas of a small person: the soles stand on y = 0. */
export const SMALL_CANVAS = [-250, -590, 500, 630] as const;

// Heights of the tall figure: where the neck joins the body, the shoulders and the soles.
const BODIES = {
  f: { neck: 248, shoulder: [47, 290], soles: 916 },
  m: { neck: 222, shoulder: [56, 272], soles: 926 },
} as const;
const WIDTH = 0.8;
const HEIGHT = 0.41;

/** The same person with a large head on a small body, for scenes in which many must be seen. */
export function smallPerson(pen: Pen, layers: Layers, sex: Sex, pose: Pose = POSES.ready) {
  const { neck, shoulder, soles } = BODIES[sex];
  const small = (art: string) =>
    `<g transform="translate(0 ${neck}) scale(${WIDTH} ${HEIGHT}) translate(0 ${-neck})">${art}</g>`;
  const halves = { left: pen.clip('M-400,-100H0V1100H-400Z'), right: pen.clip('M0,-100H400V1100H0Z') };
  const half = (art: string, side: 'left' | 'right') => {
    const sign = side === 'left' ? 1 : -1;
    const x = -sign * shoulder[0] * WIDTH;
    const y = neck + (shoulder[1] - neck) * HEIGHT;
    return `<g transform="rotate(${sign * (pose[side] ?? 0)} ${x} ${y})">${small(`<g ${halves[side]}>${art}</g>`)}</g>`;
  };
  const art = LAYERS.map(layer => {
    const drawn = layers[layer];
    if (!drawn) return '';
    if (HEAD_LAYERS.includes(layer)) return `<g transform="rotate(${pose.nod ?? 0} 0 ${neck})">${drawn}</g>`;
    return ARM_LAYERS.includes(layer) ? half(drawn, 'left') + half(drawn, 'right') : small(drawn);
  });
  const feet = neck + (soles - neck) * HEIGHT;
  const { lean = 0, stretch = 1 } = pose;
  return `<g transform="rotate(${lean}) scale(${2 - stretch} ${stretch}) translate(0 ${-feet})">${art.join('')}</g>`;
}

/** A small passer-by or player. Whoever has no shoes gets a pair. */
export function smallModelSvg(look: Look, pose?: Pose) {
  const pen = new Pen('a');
  const shod = look.pieces.some(({ slot }) => slot === 'shoes');
  const pieces = shod ? look.pieces : [...look.pieces, piece('shoes', look.sex === 'm' ? 6 : 0, look.palette)];
  return pen.svg(smallPerson(pen, modelLayers(pen, { ...look, pieces }), look.sex, pose), SMALL_CANVAS);
}
