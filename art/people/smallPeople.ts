import type { Sex } from './body.ts';
import { LAYERS, type Layer, type Layers } from './layers.ts';
import { HEAD_LAYERS } from './model.ts';
import type { Pen } from './pen.ts';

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
  cheer: { left: 98, right: 98, stretch: 1.03 },
  hit: { left: 78, right: 84, lean: -14, nod: 8, stretch: 0.94 },
  point: { left: 4, right: 84, nod: -3 },
  wave: { left: 6, right: 108, nod: 4 },
} satisfies Record<string, Pose>;

const ARM_LAYERS: Layer[] = ['held', 'arms', 'sleeves', 'coatSleeves'];

/** Canvas of a small person: the soles stand on y = 0. */
export const SMALL_CANVAS = [-280, -690, 560, 730] as const;

// Heights of the tall figure: where the neck joins the body, the shoulders and the soles.
const BODIES = {
  f: { neck: 248, shoulder: [47, 290], soles: 916 },
  m: { neck: 222, shoulder: [56, 272], soles: 926 },
} as const;
const WIDTH = 0.8;
const HEIGHT = 0.41;
const THING = 0.7;

/** What the left hand holds: it stays upright however the arm moves. */
interface Held {
  art: string;
  /** Where the tall figure has its hand. */
  x: number;
  y: number;
}

/** The same person with a large head on a small body, for scenes in which many must be seen. */
export function smallPerson(pen: Pen, layers: Layers, sex: Sex, pose: Pose = POSES.ready, held?: Held) {
  const { neck, shoulder, soles } = BODIES[sex];
  const lower = (y: number) => neck + (y - neck) * HEIGHT;
  const small = (art: string) =>
    `<g transform="translate(0 ${neck}) scale(${WIDTH} ${HEIGHT}) translate(0 ${-neck})">${art}</g>`;
  const halves = { left: pen.clip('M-400,-100H0V1100H-400Z'), right: pen.clip('M0,-100H400V1100H0Z') };
  const turned = (art: string, side: 'left' | 'right') => {
    const sign = side === 'left' ? 1 : -1;
    return `<g transform="rotate(${sign * (pose[side] ?? 0)} ${-sign * shoulder[0] * WIDTH} ${lower(shoulder[1])})">${art}</g>`;
  };
  const arm = (art: string, side: 'left' | 'right') => turned(small(`<g ${halves[side]}>${art}</g>`), side);
  const inHand = ({ art, x, y }: Held) => {
    const upright = `translate(${x * WIDTH} ${lower(y)}) rotate(${-(pose.left ?? 0)}) scale(${THING})`;
    return turned(`<g transform="${upright}">${art}</g>`, 'left');
  };
  const art = LAYERS.map(layer => {
    const drawn = layers[layer];
    if (!drawn) return '';
    if (HEAD_LAYERS.includes(layer)) return `<g transform="rotate(${pose.nod ?? 0} 0 ${neck})">${drawn}</g>`;
    if (!ARM_LAYERS.includes(layer)) return small(drawn);
    const thing = layer === 'arms' && held ? inHand(held) : '';
    return thing + arm(drawn, 'left') + arm(drawn, 'right');
  });
  const { lean = 0, stretch = 1 } = pose;
  return `<g transform="rotate(${lean}) scale(${2 - stretch} ${stretch}) translate(0 ${-lower(soles)})">${art.join('')}</g>`;
}
