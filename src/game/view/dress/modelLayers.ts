import type { ClothingLayerRef } from '@gen/refs';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { RefTableMgr } from '@/data/ref/RefTableMgr';
import type { Cutting } from '@/qj/engine';
import { isMaleLook, mainTypeOf } from './dressRules';

const TABLE = 'ClothingLayerRef';
const MAKEUP = 21;
const HELD = 71;
enum Main {
  coat = 4,
  accessory = 5,
}

let layersOf: Map<string, ClothingLayerRef[]> | undefined;

/** The table is read when somebody is dressed for the first time. */
async function loadLayers() {
  await RefTableMgr.it.loadSingleRef(TABLE);
  if (layersOf) return layersOf;
  layersOf = new Map();
  for (const row of RefTableMgr.it.gain(TABLE)!) layersOf.set(row.id, [...(layersOf.get(row.id) ?? []), row]);
  return layersOf;
}

/** What to lay over each other for a model that wears these pieces, from back to front. */
export async function modelLayers(look: readonly number[]): Promise<Cutting[]> {
  const layers = await loadLayers();
  const pieces = look
    .flatMap(refId => ClothingRefMgr.it.getClothingRefById(refId) ?? [])
    .sort((a, b) => a.typeRefId - b.typeRefId);
  const wears = (type: number) => pieces.some(({ typeRefId }) => typeRefId === type);
  const mains = new Map(pieces.map(piece => [`${piece.refId}`, mainTypeOf(piece)]));
  const hasCoat = [...mains.values()].includes(Main.coat);
  const unseen = new Set([wears(HELD) ? 'arms' : 'armsGrip', ...(wears(MAKEUP) ? ['makeup'] : [])]);

  /** A coat covers the sleeves and shoulder frills of what is under it. */
  const isCovered = ({ id, layer }: ClothingLayerRef) =>
    hasCoat && (layer === 'sleeves' || (layer === 'cape' && mains.get(id)! < Main.coat));

  const model = (layers.get(isMaleLook(look) ? 'm' : 'f') ?? []).filter(({ layer }) => !unseen.has(layer));
  const worn = [...mains.keys()].flatMap(id => layers.get(id) ?? []).filter(layer => !isCovered(layer));
  return [...model, ...worn]
    .sort((a, b) => a.order - b.order)
    .map(({ id, x, y, width, height, left, top }) => ({
      skin: `ui/dress/worn/${id}.png`,
      x,
      y,
      width,
      height,
      left,
      top,
    }));
}

/** Everything that is loaded for such a model. */
export const modelPictures = async (look: readonly number[]) => [
  ...new Set((await modelLayers(look)).map(({ skin }) => skin)),
];
