import { ObservatoryUtils } from '../../src/game/view/observatory/ObservatoryUtils.ts';
import { STAR_MOODS, starMap } from '../scenery/collect/starMap.ts';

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

export const EDITION_MAPS = Object.keys(MOODS).map(Number);

/** The hill of the star-gazers, as one edition climbs it. */
export const editionMapSvg = (number: number) => starMap(spotsOf(number), STAR_MOODS[MOODS[number]!]);
