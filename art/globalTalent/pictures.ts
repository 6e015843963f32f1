import { single } from '../lib/picture.ts';
import { table } from '../lib/table.ts';
import { journeySvg, type Theme } from '../scenery/tale/journey.ts';
import { type HourName, type PlaceName, placeSvg } from '../scenery/tale/places.ts';

/** As the table of cities names it: a land to travel through, or a place at an hour. */
function view(name: string) {
  const [place, hour] = name.split('-');
  return hour ? placeSvg(place as PlaceName, hour as HourName) : journeySvg(place as Theme);
}

/** A strip at the horizon. */
const STRIP = [-100, 300, 950, 258] as const;

export const pictures = () =>
  table('GlobalTalentCityRef').flatMap(({ refId, picture }) => [
    single(`ui/globalTalent/city/${refId}.png`, 1000, () => view(String(picture))),
    single(`ui/globalTalent/banner/${refId}.png`, 700, () => view(String(picture)), STRIP),
  ]);
