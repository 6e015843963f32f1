import { figureSvg } from '../city/folk.ts';
import { skin } from '../lib/picture.ts';
import { rasterise, rounded } from '../lib/raster.ts';
import { chestSvg, FIELD_BOX, fieldSvg, ISLE, treasureIsleSvg } from '../scenery/luck/treasureIsle.ts';

/** By grade, from 1 on. */
const COLORS = ['#b8dca0', '#9cc8f4', '#c8a8f0', '#ff9a90', '#ffcf5a'];

/** The island with its fields, and whoever looks for treasures there. */
export const pictures = () => [
  { path: 'ui/treasure/isle.png', draw: () => rounded(rasterise(treasureIsleSvg(), ISLE.width * 1.5), 36) },
  skin('treasure/chest', [440, 370], () => chestSvg(1), { trim: true, density: 1.5 }),
  ...COLORS.map((color, i) => skin(`treasure/field-${i + 1}`, [FIELD_BOX[2], FIELD_BOX[3]], () => fieldSvg(color))),
  skin('treasure/field-on', [188, 148], () => fieldSvg('#fff6c0', true)),
  skin('treasure/seeker', [72, 112], () =>
    figureSvg({
      male: true,
      hair: '#8a5a34',
      back: 'short',
      front: 'swept',
      outfit: 'suit',
      colors: ['#3f6fb0', '#fff3d4'],
      mood: 'happy',
      arms: 'wave',
      extra: 'cap',
    }),
  ),
];
