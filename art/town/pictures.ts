import { single } from '../lib/picture.ts';
import { table } from '../lib/table.ts';
import { type TownName, townArmsSvg } from '../scenery/races/townArms.ts';

const WIDTH = 160;

/** The arms of this city and of its neighbours, by their numbers as servers. */
export const pictures = () => [
  single('ui/town/home.png', WIDTH, () => townArmsSvg('home')),
  ...table('TownRef').map(({ refId, name }) =>
    single(`ui/town/${refId}.png`, WIDTH, () => townArmsSvg(name as TownName)),
  ),
];
