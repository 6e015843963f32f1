import { BODIES, type Body, type Sex } from './body.ts';
import { type Pose, posed } from './cast/pose.ts';
import { light, mix, PALETTES } from './colors.ts';
import { EYE_COLORS } from './eyes.ts';
import { drawFeatures, type Face, MAKEUPS } from './face.ts';
import { HAIR_COLORS } from './hair/strands.ts';
import { drawHead, HEAD, onHead } from './head.ts';
import { inOrder, type Layer, type Layers, merge } from './layers.ts';
import { Pen } from './pen.ts';
import { drawPiece, type PieceLook } from './pieces.ts';
import { drawArm, drawBody, SKINS } from './skin.ts';

/** A dressed person. */
export interface Look {
  sex: Sex;
  skin?: number;
  face?: Face;
  pieces: PieceLook[];
  /** Degrees that the head leans. */
  tilt?: number;
  /** How far the features lie from the middle of the head: who looks aside turns towards it. */
  turn?: number;
  /** Both hang down unless it says otherwise. */
  arms?: Pose;
  /** The person's colour, of `PALETTES`. */
  palette: number;
}

export type Box = readonly [x: number, y: number, width: number, height: number];

/** Every model and every piece is drawn on this canvas: they are stacked without offsets. */
export const CANVAS: Box = [-300, -60, 600, 1000];

export const HEAD_LAYERS: Layer[] = ['hatBack', 'hairBack', 'face', 'makeup', 'glasses', 'hairFront', 'headwear'];

function features(pen: Pen, body: Body, skin: string, { pieces, face, turn }: Pick<Look, 'pieces' | 'face' | 'turn'>) {
  const paint = pieces.find(({ slot }) => slot === 'makeup');
  const hair = pieces.find(({ slot }) => slot === 'hair');
  const hairColor = hair ? HAIR_COLORS[hair.palette % HAIR_COLORS.length]![0] : '#8a5a48';
  const art = drawFeatures(pen, {
    ...MAKEUPS[paint?.cut ?? 0]!,
    skin,
    male: body.sex === 'm',
    brow: mix(hairColor, '#5a3330', 0.4),
    eye: paint && EYE_COLORS[paint.palette % EYE_COLORS.length],
    ...face,
  });
  return onHead(body, turn ? `<g ${pen.clip(HEAD)}><g transform="translate(${turn},0)">${art}</g></g>` : art);
}

/** A coat covers the sleeves and shoulder frills of what is under it. */
const hiddenByCoat = (slot: string, layer: string) =>
  layer === 'sleeves' || (layer === 'cape' && slot !== 'accessory' && slot !== 'coat');

function dressed(pen: Pen, body: Body, pieces: PieceLook[]) {
  const coat = pieces.some(({ slot }) => slot === 'coat');
  const worn = pieces.map(look => {
    const layers = Object.entries(drawPiece(pen, body, look));
    return Object.fromEntries(layers.filter(([layer]) => !coat || !hiddenByCoat(look.slot, layer))) as Layers;
  });
  return merge(...worn);
}

/** A person layer by layer, with the head leaning. */
function modelLayers(pen: Pen, look: Look): Layers {
  const body = look.arms ? posed(look.sex, look.arms) : BODIES[look.sex];
  const skin = SKINS[look.skin ?? 0]!;
  const holding = look.pieces.some(({ slot }) => slot === 'held');
  const layers: Layers = {
    ...dressed(pen, body, look.pieces),
    body: drawBody(pen, body, skin),
    arms: drawArm(pen, body, 'left', skin, holding) + drawArm(pen, body, 'right', skin),
    face: onHead(body, drawHead(pen, skin)),
    makeup: features(pen, body, skin, look),
  };
  if (!look.tilt) return layers;
  const { x, y } = body.head;
  for (const layer of HEAD_LAYERS) {
    const art = layers[layer] ?? '';
    layers[layer] = `<g transform="rotate(${look.tilt} ${x} ${y + 70})">${art}</g>`;
  }
  return layers;
}

/** Parts of the canvas that show a person to the waist, and a head. */
const portraitBox = ({ sex }: Look): Box => [-170, BODIES[sex].head.y - 182, 340, 440];
export const headBox = ({ sex }: Look): Box => [-142, BODIES[sex].head.y - 168, 284, 284];

const GLINT = 'M0,-11Q1.5,-1.5 11,0Q1.5,1.5 0,11Q-1.5,1.5 -11,0Q-1.5,-1.5 0,-11Z';

/** The card behind a portrait, in the person's colour. */
function card(pen: Pen, look: Look) {
  const [x, y, width, height] = portraitBox(look);
  const color = PALETTES[look.palette]!.base;
  const ring = (radius: number, opacity: number) =>
    `<circle cx="${x + width / 2}" cy="${y + height * 0.45}" r="${width * radius}" fill="#fff" opacity="${opacity}"/>`;
  const glints = [
    [0.1, 0.12, 1.3],
    [0.9, 0.2, 1],
    [0.08, 0.55, 0.8],
    [0.93, 0.6, 1.2],
  ].map(
    ([across, down, size]) =>
      `<path transform="translate(${x + width * across!},${y + height * down!}) scale(${size})" d="${GLINT}" fill="#fff" opacity=".85"/>`,
  );
  const fill = pen.gradient([light(color, 0.88), light(color, 0.68), light(color, 0.42)]);
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="26" fill="${fill}"/>${ring(0.42, 0.35)}${ring(0.33, 0.3)}${glints.join('')}`;
}

export function modelSvg(look: Look, { onCard = false } = {}) {
  const pen = new Pen('a');
  return pen.svg((onCard ? card(pen, look) : '') + inOrder(modelLayers(pen, look)), CANVAS);
}

const drawing = (draw: (pen: Pen) => string) => {
  const pen = new Pen('a');
  return pen.svg(draw(pen), CANVAS);
};

/** Make-up is worn by a round piece of face. */
function madeUp(pen: Pen, body: Body, look: PieceLook) {
  const skin = SKINS[0]!;
  const { x, y, scale } = body.head;
  const [middle, radius] = [y + 16 * scale, 64 * scale];
  const round = `M${x - radius},${middle}a${radius},${radius} 0 1 0 ${2 * radius},0a${radius},${radius} 0 1 0 ${-2 * radius},0Z`;
  const face = onHead(body, drawHead(pen, skin)) + features(pen, body, skin, { pieces: [look] });
  return `<g ${pen.clip(round)}><path d="${round}" fill="${mix(skin, '#d96a5e', 0.15)}"/>${face}</g>`;
}

/** One piece alone, for its icon. */
export const pieceSvg = (look: PieceLook, sex: Sex = 'f') =>
  drawing(pen => {
    const body = BODIES[sex];
    if (look.slot === 'makeup') return madeUp(pen, body, look);
    const { shade, wings, ...layers } = drawPiece(pen, body, look);
    return inOrder(look.slot === 'dress' ? layers : { ...layers, wings });
  });

/** One drawing a layer, all of the same pen. */
function drawings(draw: (pen: Pen) => Layers) {
  const pen = new Pen('a');
  return Object.fromEntries(
    Object.entries(draw(pen))
      .filter(([, art]) => art)
      .map(([layer, art]) => [layer, pen.svg(art, CANVAS)]),
  );
}

/** What the running game stacks: one drawing for each layer of a piece. */
export const pieceLayers = (look: PieceLook, sex: Sex = 'f') =>
  drawings(pen => {
    const body = BODIES[sex];
    if (look.slot === 'makeup') return { makeup: features(pen, body, SKINS[0]!, { pieces: [look] }) };
    return drawPiece(pen, body, look);
  });

/** The undressed model's own layers; `armsGrip` replaces `arms` while something is held. */
export function bodyLayers(sex: Sex = 'f', skin = 0) {
  const body = BODIES[sex];
  const tone = SKINS[skin]!;
  const arms = (holding: boolean) =>
    drawing(pen => drawArm(pen, body, 'left', tone, holding) + drawArm(pen, body, 'right', tone));
  return {
    body: drawing(pen => drawBody(pen, body, tone)),
    arms: arms(false),
    armsGrip: arms(true),
    face: drawing(pen => onHead(body, drawHead(pen, tone))),
    makeup: drawing(pen => features(pen, body, tone, { pieces: [] })),
  };
}
