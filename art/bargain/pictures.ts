/*
 * Composes the pictures of the sale: a studio for each trade, the table before it, the trick
 * cards, and the coins of the grades, reached or not.
 */
import { single, skin } from '../lib/picture.ts';
import { rasterise, rounded } from '../lib/raster.ts';
import { svg } from '../lib/svg.ts';
import type { Trade } from '../scenery/partners/tradeGoods.ts';
import { tradeRoom } from '../scenery/partners/tradeRoom.ts';
import { liveLights, liveTable } from '../scenery/venture/liveStudio.ts';
import { TRICKS, type Trick, trickCard } from '../scenery/venture/trickCards.ts';
import { type Grade, gradeSvg } from './grades.ts';

/** By `TalentRef.trade`, with the colour of its lights. */
const ROOMS: [Trade, string][] = [
  ['kitchen', '#ff8f6a'],
  ['pastry', '#ff7f9c'],
  ['flowers', '#f285b8'],
  ['tailor', '#b48cf0'],
  ['books', '#6fb4e8'],
  ['coffee', '#ff7f9c'],
  ['jewels', '#7f9cf0'],
  ['cinema', '#f27a7a'],
];
/**
 * These also end up in file and skin names.
 */
const GRADES: Grade[] = ['c', 'b', 'a', 's', 'ss'];
const STUDIO = [-125, 0, 1000, 890] as const;

/**
 * Makes a whole drawing a nested one by rewriting its first opening tag. Only the `viewBox` is
 * kept; without one nothing would match and the drawing would stay unplaced. The room runs from
 * -90 to 977, so 90 at the top and 87 at the foot fall outside the studio.
 */
const within = (art: string, x: number, y: number, width: number, height: number) =>
  art.replace(/<svg[^>]*(viewBox="[^"]*")[^>]*>/, `<svg x="${x}" y="${y}" width="${width}" height="${height}" $1>`);

/** The room of a trade in the light of a sale. */
const studio = ([trade, color]: (typeof ROOMS)[number]) =>
  svg(STUDIO, within(tradeRoom(trade), -125, -90, 1000, 1067) + within(liveLights(color), ...STUDIO));

export const pictures = () => [
  ...ROOMS.map((room, i) => single(`ui/bargain/studio-${i + 1}.png`, 1000, () => studio(room))),
  single('ui/bargain/table.png', 1000, () => liveTable(), [-125, 650, 1000, 240]),
  ...(Object.keys(TRICKS) as Trick[]).map(trick => ({
    path: `ui/mainline/map/bargain-${trick}.png`,
    // Rounded after it is drawn at 420 wide, so 28 counts in those pixels.
    draw: () => rounded(rasterise(trickCard(trick), 420), 28),
  })),
  ...GRADES.map(grade => single(`ui/guildNoctivagant/commerce_${grade}.png`, 160, () => gradeSvg(grade))),
  ...GRADES.map(grade => skin(`bargain/${grade}`, [52, 54], () => gradeSvg(grade))),
  ...GRADES.map(grade => skin(`bargain/${grade}-off`, [52, 54], () => gradeSvg(grade, false))),
];
