import { LAYERS, type Layer } from '../art/people/layers.ts';
import { layers } from './clothes/wardrobe.ts';

/** `armsGrip` replaces `arms`. */
const heightOf = (layer: string) => LAYERS.indexOf(layer.replace('Grip', '') as Layer);

/**
 * The layers of worn things: which lies over which, and where they are, in pixels: on the model, and on the picture that
 * the layers of one thing share. `f` and `m` are the undressed models.
 */
export default {
  columns: ['id', 'layer', 'order', 'x', 'y', 'width', 'height', 'left', 'top'],
  rows: Object.entries(layers).flatMap(([id, places]) =>
    places.map(([layer, ...place]) => [id, layer, heightOf(layer), ...place]),
  ),
  key: ['id', 'layer'],
  file: 'ClothingLayerRef',
};
