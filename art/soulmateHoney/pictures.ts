/*
 * Paints a sky for each soulmate and a garden for each pairing of place and soulmate, then adds a
 * few small parts for the map. Both lists come from tables, so a new row brings its pictures
 * without a change here. With 4 soulmates and 3 places that makes 16 pictures, plus 3 gardens
 * without a soulmate.
 */
import { drawing } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { table } from '../lib/table.ts';
import { blossom } from '../scenery/activity/things.ts';
import type { DatePlace } from '../scenery/collect/honeyDates.ts';
import { honeyBee, honeyBridge, honeyGarden, honeySky } from '../scenery/collect/honeyMap.ts';

const GARDEN_PIXELS = 420;
/**
 * Returns a function, so it can be passed to skin as it is. The blossom sits at the origin, hence
 * a box that starts at -20.
 */
const flower = (color: string) => () => drawing(blossom(0, 0, 1.5, color, 0), [-20, -20, 40, 40]);

/** The honey club: a sky for each soulmate, and the gardens in which dates take place. */
export function pictures() {
  // Several stages may share a place; the Set keeps one of each, or the same path would be listed
  // repeatedly.
  const places = [...new Set(table('SoulmateStageRef').map(({ place }) => place as DatePlace))];
  const soulmates = table('SoulmateRef').map(({ refId }) => Number(refId));
  return [
    ...soulmates.flatMap(id => [
      single(`ui/soulmateHoney/sky-${id}.png`, 1000, () => honeySky(id)),
      ...places.map(place =>
        single(`ui/soulmateHoney/${place}-${id}.png`, GARDEN_PIXELS, () => honeyGarden(place, id)),
      ),
    ]),
    ...places.map(place => single(`ui/soulmateHoney/${place}-0.png`, GARDEN_PIXELS, () => honeyGarden(place))),
    skin('soulmateHoney/bee', [130, 66], honeyBee),
    skin('soulmateHoney/bridge', [150, 56], honeyBridge, { grows: true }),
    skin('soulmateHoney/flower', [40, 40], flower('#f7899a'), { grows: true }),
    skin('soulmateHoney/bud', [40, 40], flower('#b9aaa4'), { grows: true }),
  ];
}
