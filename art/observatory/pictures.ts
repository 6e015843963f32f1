import { ObservatoryUtils } from '../../src/game/view/observatory/ObservatoryUtils.ts';
import { single, skin } from '../lib/picture.ts';
import { astrologyHall, fortuneCard, fortuneTable } from '../scenery/collect/astrologyHall.ts';
import { STAR_MOODS, stageStone, starMap, suitCloud } from '../scenery/collect/starMap.ts';

/** The air of each edition's map. */
const MOODS: Record<number, keyof typeof STAR_MOODS> = {
  3: 'dusk',
  4: 'violet',
  5: 'jade',
  7: 'dawn',
  8: 'jade',
  9: 'dusk',
};

function spotsOf(number: number) {
  return ObservatoryUtils.getLevelCoordinate(number).map(spot => {
    const [x = 0, y = 0] = spot.split('#').map(Number);
    return { x, y };
  });
}

const CARDS = { sun: '#f2698a', moon: '#4f8fc9', star: '#e8973c' } as const;

/** The hill of the star-gazers, a map for each edition, and the tent of fortunes. */
export const pictures = () => [
  ...Object.entries(MOODS).map(([number, mood]) =>
    single(`ui/observatory${number}/map.png`, 1000, () => starMap(spotsOf(Number(number)), STAR_MOODS[mood])),
  ),
  single('ui/observatory/hall.png', 1000, astrologyHall),
  single('ui/observatory/table.png', 1000, fortuneTable),
  single('ui/observatory/cloud.png', 240, suitCloud),
  ...(['done', 'now', 'closed'] as const).map(state =>
    skin(`observatory/${state}`, [112, 84], () => stageStone(state)),
  ),
  skin('observatory/card', [120, 170], () => fortuneCard('#6a5ac8')),
  ...(['sun', 'moon', 'star'] as const).map(sign =>
    skin(`observatory/card-${sign}`, [120, 170], () => fortuneCard(CARDS[sign], sign)),
  ),
];
