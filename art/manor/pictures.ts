import { LAND_PIECES } from '../../src/game/view/manor/landPieces.ts';
import { at } from '../city/iso.ts';
import { iconPng } from '../icons.ts';
import { drawing } from '../lib/paint.ts';
import { scene, single, skin } from '../lib/picture.ts';
import { cutter, fitted, SCENERY } from '../lib/raster.ts';
import { image } from '../lib/svg.ts';
import { table } from '../lib/table.ts';
import { AREA_BOX, areaSvg, GROUNDS } from './areas.ts';
import { CELL } from './cell.ts';
import { closedSvg, SITE_NAMES } from './closed.ts';
import { KINDS } from './furniture.ts';
import { jadeSvg } from './jade.ts';
import { landSvg } from './land.ts';
import { MATERIALS } from './materials.ts';

const DENSITY = 1.5;
const ICON = 128;
/** Room above the ground for what is tall, and around all. */
const HEAD = 150;
const MARGIN = 8;

/** `manor/310001`: a furniture on its cells. The lower edge lies MARGIN below the front corner. */
function furniture() {
  const icons = new Map(table('ItemRef').map(({ refId, icon }) => [refId, icon as string]));
  return table('ManorFurnitureRef').map(({ refId, kind, suitId, width, depth }) => {
    const [w, d] = [Number(width) * CELL, Number(depth) * CELL];
    const [x, y] = at(0, 0);
    const box = [x - d - MARGIN, y - HEAD, w + d + MARGIN * 2, (w + d) / 2 + HEAD + MARGIN] as const;
    const draw = () => {
      const icon = image(iconPng(icons.get(refId!)!, 256));
      const material = MATERIALS[Number(suitId) - 1] ?? MATERIALS[0]!;
      return drawing(KINDS[kind!]!({ ...material, width: w, depth: d, icon }), box);
    };
    return skin(`manor/${refId}`, [box[2], box[3]], draw, { density: DENSITY, trim: true });
  });
}

const LAND_DENSITY = 0.75;

function land() {
  const cut = cutter(landSvg, LAND_DENSITY, SCENERY);
  return LAND_PIECES.map(({ x, y, width, height }, i) => ({
    path: `ui/manor/land-${i}.png`,
    draw: () => cut(width * LAND_DENSITY, [x, y, width, height]),
  }));
}

/** Furniture as it stands, the same as items, the land, and its areas: open, and as long as they are closed. */
export const pictures = () => [
  ...furniture().flatMap(piece => [
    piece,
    { path: `ui/item/${piece.name}.png`, draw: () => fitted(piece.draw(DENSITY), ICON) },
  ]),
  single('ui/item/manor/jade.png', ICON, jadeSvg),
  ...land(),
  ...Object.keys(GROUNDS).map(name => scene(`ui/manor/${name}.png`, AREA_BOX[2] * DENSITY, () => areaSvg(name))),
  // Nobody comes as near to them as to what he furnishes.
  ...SITE_NAMES.map(name => scene(`ui/manor/${name}-closed.png`, AREA_BOX[2], () => closedSvg(name))),
];
