/** Draw order, back to front. */
export const LAYERS = [
  'scene',
  'wings',
  'hatBack',
  'hairBack',
  'coatBack',
  'skirtBack',
  'shoeBack',
  'body',
  'socks',
  'shoes',
  'shade',
  'topIn',
  'bottom',
  'top',
  'coat',
  'bag',
  'held',
  'arms',
  'sleeves',
  'coatSleeves',
  'cape',
  'face',
  'makeup',
  'glasses',
  'hairFront',
  'headwear',
] as const;

export type Layer = (typeof LAYERS)[number];

/** What a piece draws, layer by layer. */
export type Layers = Partial<Record<Layer, string>>;

/** Lays parts over each other. */
export function merge(...parts: Layers[]) {
  const merged: Layers = {};
  for (const part of parts) {
    for (const [layer, art] of Object.entries(part) as [Layer, string][]) merged[layer] = (merged[layer] ?? '') + art;
  }
  return merged;
}

/** The drawing that the layers make. */
export const inOrder = (layers: Layers) => LAYERS.map(layer => layers[layer] ?? '').join('');
