import { at } from '../city/iso.ts';
import { iconPng } from '../icons.ts';
import { single, skin } from '../lib/picture.ts';
import { fitted } from '../lib/raster.ts';
import { image, svg } from '../lib/svg.ts';
import { table } from '../lib/table.ts';
import { AREA_BOX, areaArt, GROUNDS } from './areas.ts';
import { CELL } from './cell.ts';
import { KINDS } from './furniture.ts';
import { jadeSvg } from './jade.ts';
import { LAND, land } from './land.ts';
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
    const drawing = () => {
      const icon = image(iconPng(icons.get(refId!)!, 256));
      const material = MATERIALS[Number(suitId) - 1] ?? MATERIALS[0]!;
      return svg(box, KINDS[kind!]!({ ...material, width: w, depth: d, icon }));
    };
    return skin(`manor/${refId}`, [box[2], box[3]], drawing, { density: DENSITY, trim: true });
  });
}

/** Furniture as it stands, the same as items, the land, and the floors of the areas. */
export const pictures = () => [
  ...furniture().flatMap(piece => [
    piece,
    { path: `ui/item/${piece.name}.png`, draw: () => fitted(piece.draw(DENSITY), ICON) },
  ]),
  single('ui/item/manor/jade.png', ICON, jadeSvg),
  single('ui/manor/land.png', LAND.width, () => svg([0, 0, LAND.width, LAND.height], land())),
  ...Object.entries(GROUNDS).map(([name, ground]) =>
    single(`ui/manor/${name}.png`, AREA_BOX[2] * DENSITY, () => svg(AREA_BOX, areaArt(ground))),
  ),
];
