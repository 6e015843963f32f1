import { iconPng } from '../icons.ts';
import { drawing, oval, put } from '../lib/paint.ts';
import { single } from '../lib/picture.ts';
import { image } from '../lib/svg.ts';
import { BOSS_BOX, type BossMood, type FeastBoss, face, feastBossSvg } from '../scenery/gifts/feastBosses.ts';
import { feastGardenSvg, feastTableSvg } from '../scenery/gifts/feastGarden.ts';

const MOODS: BossMood[] = ['fresh', 'half', 'beaten'];
const DRAWN: FeastBoss[] = ['dough', 'cake'];
/** Trouble that is a thing: its icon, and where its face sits. The goose has one of its own. */
const THINGS: Record<string, [icon: string, y?: number, size?: number]> = {
  guests: ['fork-and-knife-with-plate', -215],
  ribbon: ['ribbon', -270, 0.7],
  toast: ['wine-glass', -330],
  purse: ['purse', -170],
  goose: ['goose'],
  pot: ['pot-of-food', -150],
  drum: ['drum', -190],
  shoes: ['mans-shoe', -130],
  chair: ['chair', -300],
  teapot: ['teapot', -200],
};
const SIZE = 440;
const PIXELS = 700;

const thing = ([icon, y, size = 1]: (typeof THINGS)[string], mood: BossMood) =>
  drawing(
    oval(0, 0, 200, 26, '#5a2350', 0.22) +
      image(iconPng(icon, PIXELS))(0, -SIZE / 2, SIZE) +
      (y ? put(0, y, size, face(0, 52, 26, mood)) : ''),
    BOSS_BOX,
  );

/** The garden of the feast by day and in the evening, its first table, and the trouble that comes to it. */
export const pictures = () => [
  single('ui/feast/garden-noon.png', 1250, () => feastGardenSvg('noon')),
  single('ui/feast/garden-evening.png', 1250, () => feastGardenSvg('evening')),
  single('ui/feast/table.png', 1250, feastTableSvg),
  ...MOODS.flatMap(mood => [
    ...DRAWN.map(who => single(`ui/feast/boss/${who}-${mood}.png`, 700, () => feastBossSvg(who, mood))),
    ...Object.entries(THINGS).map(([who, look]) =>
      single(`ui/feast/boss/${who}-${mood}.png`, 700, () => thing(look, mood)),
    ),
  ]),
];
