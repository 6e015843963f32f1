import { drawing } from '../lib/paint.ts';
import { single } from '../lib/picture.ts';
import { rasterise, rounded } from '../lib/raster.ts';
import { CARD_BOX, MONTH_CARDS, type MonthCard, monthCard, monthCardSvg } from '../scenery/activity/monthCard.ts';
import { placeSvg } from '../scenery/tale/places.ts';

/** The part of the restaurant behind the cards. */
const COUNTER = [235, 226, 560, 300] as const;
const WIDTH = 924;
const CORNER = 36;

/** A card as an item: everything in a square. */
const asItem = (kind: MonthCard) => {
  const [x, y, width, height] = CARD_BOX;
  return drawing(monthCard(kind), [x, y - (width - height) / 2, width, width]);
};

/** Where the mainline tells of a card: moonlight, or the light of a lantern. */
const window = ([light, shade, edge]: readonly string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 616 262"><linearGradient id="a" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${shade}"/></linearGradient><rect x="2" y="6" width="612" height="254" rx="26" fill="${edge}"/><rect x="2" y="2" width="612" height="253" rx="26" fill="url(#a)" stroke="${edge}" stroke-width="4"/><circle cx="560" cy="30" r="120" fill="#fff" opacity=".22"/><circle cx="560" cy="30" r="70" fill="#fff" opacity=".25"/></svg>`;

/** The cards, and the room in which they are sold. */
export const pictures = () => [
  {
    path: 'ui/monthCard/room.png',
    draw: () => rounded(rasterise(placeSvg('restaurant', 'evening'), WIDTH, [...COUNTER]), CORNER),
  },
  ...(Object.keys(MONTH_CARDS) as MonthCard[]).flatMap(kind => [
    single(`ui/monthCard/${kind}.png`, 440, () => monthCardSvg(kind)),
    single(`ui/item/monthCard/${kind}.png`, 128, () => asItem(kind)),
  ]),
  single('single/mainline/fontui_thread_window_01.png', 616, () => window(['#f4f7ff', '#cfdcf8', '#9db2e4'])),
  single('single/mainline/fontui_thread_window_02.png', 616, () => window(['#fffaea', '#ffdf9c', '#eeb04c'])),
  single('single/mainline/thread_icon_silverCard.png', 242, () => monthCardSvg('silver')),
  single('single/mainline/thread_icon_silverCards.png', 242, () => monthCardSvg('gold')),
];
