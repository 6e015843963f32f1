/*
 * Lists the observatory's pictures, some by path and width through `single`, others by name and
 * size through `skin`. The maps follow `EDITION_MAPS`, so an edition added there gets its map here
 * without a change. Each entry passes a function that draws, not a drawing.
 */
import { single, skin } from '../lib/picture.ts';
import { astrologyHall, fortuneCard, fortuneTable } from '../scenery/collect/astrologyHall.ts';
import { stageStone, suitCloud } from '../scenery/collect/starMap.ts';
import { EDITION_MAPS, editionMapSvg } from './editionMaps.ts';

/**
 * The keys serve twice, as the sign given to `fortuneCard` and as the end of the skin's name.
 */
const CARDS = { sun: '#f2698a', moon: '#4f8fc9', star: '#e8973c' } as const;

/** The hill of the star-gazers, a map for each edition, and the tent of fortunes. */
export const pictures = () => [
  ...EDITION_MAPS.map(number => single(`ui/observatory${number}/map.png`, 1000, () => editionMapSvg(number))),
  single('ui/observatory/hall.png', 1000, astrologyHall),
  single('ui/observatory/table.png', 1000, fortuneTable),
  single('ui/observatory/cloud.png', 240, suitCloud),
  ...(['done', 'now', 'closed'] as const).map(state =>
    skin(`observatory/${state}`, [112, 84], () => stageStone(state)),
  ),
  skin('observatory/card', [120, 170], () => fortuneCard('#6a5ac8'), { grows: true }),
  ...(['sun', 'moon', 'star'] as const).map(sign =>
    skin(`observatory/card-${sign}`, [120, 170], () => fortuneCard(CARDS[sign], sign), { grows: true }),
  ),
];
