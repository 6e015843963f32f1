/*
 * Turns a `PetLook` into a finished SVG picture. `petSvg` makes one pen for the picture, `drawPet`
 * chooses between a body with four legs and a bird by the species, and the chosen function stacks
 * the parts from back to front. SVG has no depth, so the order of the joined strings alone decides
 * what covers what.
 */
import { deep, light } from '../../people/colors.ts';
import { both, place } from '../../people/ornaments.ts';
import { Pen } from '../../people/pen.ts';
import { BEAKS, BIRD_BODY, BIRDS } from './birds.ts';
import { extra, type PetExtra } from './extras.ts';
import { drawFace, type Mood } from './face.ts';
import { type Coat, HEADS, KINDS, type Kind } from './kinds.ts';

type Species = keyof typeof KINDS | keyof typeof BIRDS;

export interface PetLook {
  species: Species;
  coat: Coat;
  eye: string;
  mood?: Mood;
  wears?: PetExtra[];
  /** Colour of what it wears. */
  ribbon?: string;
}

/** A pet sits on 0, 0. */
export const PET_CANVAS = [-170, -350, 340, 370] as const;

const BODY = 'M0,-118C38,-118 58,-86 62,-52C66,-18 48,2 0,2C-48,2 -66,-18 -62,-52C-58,-86 -38,-118 0,-118Z';

/**
 * Mood, wear and ribbon colour get the same defaults here as in `feathered`; keep the two in step.
 */
function fourLegged(pen: Pen, kind: Kind, { coat, eye, mood = 'calm', wears = [], ribbon = '#f7694a' }: PetLook) {
  const paw = kind.paws ? coat[kind.paws] : coat.base;
  const toes = (x: number) => pen.stroke(`M${x - 6},-3v-6M${x + 6},-3v-6`, deep(paw, 0.5), 2.4, 0.4);
  const foot = (x: number) =>
    pen.soft(`M${x - 24},-8C${x - 24},-24 ${x + 24},-24 ${x + 24},-8C${x + 24},6 ${x - 24},6 ${x - 24},-8Z`, paw, {
      depth: 6,
    }) + toes(x);
  // Drawn on the right and mirrored by `side` -1. Arms that hold something bend inwards and have
  // no toes.
  const arm = (side: number) => {
    const held = kind.holds;
    const outline = held
      ? 'M40,-88C56,-72 46,-48 22,-42C8,-40 6,-56 16,-60C28,-64 26,-80 40,-88Z'
      : 'M34,-74C42,-50 40,-24 34,-6C30,4 8,4 6,-6C4,-26 8,-50 12,-70Z';
    return `<g transform="scale(${side},1)">${pen.soft(outline, paw, { depth: 6 })}${held ? '' : toes(20)}</g>`;
  };
  // Degrees of tilt for the head. The pivot 0, 50 lies at y -108 of the pet, near the neck, so the
  // head leans without coming off.
  const turn = mood === 'curious' ? 9 : mood === 'sleepy' ? -6 : 0;
  // Ears go behind the head, the hat over horns and wool. `kind.face` is spread last to override
  // the general values.
  const head = [
    kind.ears(pen, coat),
    pen.soft(HEADS[kind.head], coat.base, { depth: 13, dark: 0.38, inner: kind.marks?.(pen, coat) ?? '' }),
    drawFace(pen, { eye, mood, ...kind.face }),
    kind.top?.(pen, coat) ?? '',
    ...wears.map(name => place(0, -62, extra(name).head?.(pen, ribbon) ?? '')),
  ].join('');
  const chest = `<path d="M0,-112C26,-108 40,-78 36,-46C30,-20 -30,-20 -36,-46C-40,-78 -26,-108 0,-112Z" fill="${coat.second}" ${pen.blur(2)}/>`;
  // The neck wear precedes the head so that the chin overlaps it. A held thing comes after the
  // head, with the paws over it; otherwise the arms are painted before the neck wear.
  return [
    kind.tail(pen, coat),
    pen.soft(BODY, coat.base, { depth: 12, inner: chest + (kind.belly?.(pen, coat) ?? '') }),
    foot(44) + foot(-44),
    kind.holds ? '' : arm(1) + arm(-1),
    ...wears.map(name => place(0, -100, extra(name).neck?.(pen, ribbon) ?? '')),
    `<g transform="translate(0,-158) rotate(${turn} 0 50)">${head}</g>`,
    kind.holds ? kind.holds(pen) + arm(1) + arm(-1) : '',
  ].join('');
}

function feathered(pen: Pen, { species, coat, eye, mood = 'calm', wears = [], ribbon = '#f7694a' }: PetLook) {
  const bird = BIRDS[species as keyof typeof BIRDS];
  const wing = both(
    pen.soft('M66,-112C96,-96 108,-52 88,-24C80,-14 72,-24 70,-34C62,-56 60,-88 66,-112Z', deep(coat.base, 0.07), {
      depth: 8,
      inner: pen.stroke('M92,-40L78,-66M84,-26L72,-52', light(coat.base, 0.5), 3, 0.6),
    }),
  );
  const feet = both(
    pen.soft('M12,-4C8,-14 20,-16 24,-10C28,-18 40,-16 40,-8C50,-10 54,2 44,4H16C8,4 8,-2 12,-4Z', '#ffa63c', {
      depth: 4,
    }),
  );
  // A bird needs the eyes but not the mouth. mouthY 400 pushes mouth and nose far below the nested
  // svg in the list that follows, which ends at y 60 and cuts off what lies outside. Cheeky turns
  // into calm, so birds do not wink.
  const face = drawFace(pen, { eye, mood: mood === 'cheeky' ? 'calm' : mood, apart: 35, eyeY: 0, mouthY: 400 });
  // The beak is added after the nested svg, so it is not cut. The collar is enlarged 1.5 times,
  // from 46 to 69 on each side, to suit the wide egg.
  return [
    bird.behind?.(pen, coat) ?? '',
    feet,
    bird.crest?.(pen, coat) ?? '',
    pen.soft(BIRD_BODY, coat.base, { depth: 14, dark: 0.4, inner: bird.marks(pen, coat) }),
    wing,
    ...wears.map(name => place(0, -98, extra(name).neck?.(pen, ribbon) ?? '', { scale: 1.5 })),
    `<g transform="translate(0,-150)"><svg x="-100" y="-80" width="200" height="140" viewBox="-100 -80 200 140">${face}</svg>${BEAKS[bird.beak](pen)}</g>`,
    ...wears.map(name => place(0, -212, extra(name).head?.(pen, ribbon) ?? '')),
  ].join('');
}

/**
 * A name that is not in `KINDS` is taken for a bird.
 */
function drawPet(pen: Pen, look: PetLook) {
  return look.species in KINDS
    ? fourLegged(pen, KINDS[look.species as keyof typeof KINDS], look)
    : feathered(pen, look);
}

export function petSvg(look: PetLook, prefix = 'p') {
  const pen = new Pen(prefix);
  return pen.svg(drawPet(pen, look), PET_CANVAS);
}
