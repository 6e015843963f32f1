import { aliases } from '../aliases.ts';
import { single, skin } from '../lib/picture.ts';
import { cutter } from '../lib/raster.ts';
import { personBox, personSvg } from '../people/cast/figure.ts';
import { SOULMATES } from '../people/cast/people.ts';
import type { Box } from '../people/model.ts';
import { soulmatePlace } from '../scenery/soulmates/places.ts';
import { DRESSED } from './outfits.ts';

/** Before his place a man is seen at so many pixels a unit. */
const SCALE = 1.24;
const WIDTH = 744;
const CHEST: Box = [-180, 10, 360, 360];
const HALF = 340;
const CARD = { width: 340, height: 376, radius: 24 };
/** What of his place a card shows, the highest one whole. */
const VIEW: Box = [180, 2, 640, 904];

/** The corners of a card, in the colour of the page behind it. */
const corners = () => {
  const { width, height, radius } = CARD;
  const hole = `M${radius} 3H${width - radius}A${radius} ${radius} 0 0 1 ${width - 3} ${radius}V${height - radius}A${radius} ${radius} 0 0 1 ${width - radius} ${height - 3}H${radius}A${radius} ${radius} 0 0 1 3 ${height - radius}V${radius}A${radius} ${radius} 0 0 1 ${radius} 3Z`;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><path d="M0 0H${width}V${height}H0Z${hole}" fill="#FFCF94" fill-rule="evenodd"/><path d="${hole}" fill="none" stroke="#D98C52" stroke-width="5"/></svg>`;
};

/** Each in all his clothes, and the place where he works: one layer behind him, one before him. */
export const pictures = () => [
  ...aliases({
    'ui/soulmate/fontui_soulmate_rating_03.png': 'icon/growing-heart',
    'ui/soulmate/fontui_soulmate_rating_02.png': 'icon/two-hearts',
    'ui/soulmate/fontui_soulmate_rating_01.png': 'icon/revolving-hearts',
  }),
  skin('soulmate/corners', [CARD.width, CARD.height], corners, { slice: [30, 30, 30, 30] }),
  ...Object.entries(DRESSED).flatMap(([id, person]) => {
    const cut = cutter(() => personSvg(person), SCALE);
    return [
      { path: `ui/soulmate/clothes/${id}.png`, draw: () => cut(WIDTH) },
      { path: `ui/soulmate/clothes/half/${id}.png`, draw: () => cut(HALF, personBox(person)) },
      { path: `ui/item/soulmate/${id}.png`, draw: () => cut(128, CHEST) },
    ];
  }),
  ...Object.keys(SOULMATES)
    .map(Number)
    .flatMap(id => [
      single(`ui/soulmate/card/${id}.png`, 2 * CARD.width, () => soulmatePlace(id).back, VIEW),
      ...(['back', 'front'] as const).map(layer =>
        single(`ui/soulmate/place/${id}-${layer}.png`, 1000, () => soulmatePlace(id)[layer]),
      ),
    ]),
];
