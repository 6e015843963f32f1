/*
 * Lists the pictures of a caravan's journey, most of them as a path or skin name with a function
 * that can paint it later. The large scenes are handed over as SVG makers, while the ways and the
 * wares are rasterised here and then rounded or fitted.
 */
import { aliases } from '../aliases.ts';
import { ball, drawing, oval } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { fitted, rasterise, rounded } from '../lib/raster.ts';
import { bigCamelSvg } from '../scenery/venture/camel.ts';
import { crossroadsSvg, WAYS } from '../scenery/venture/crossroads.ts';
import {
  EXCHANGE_CITIES,
  type ExchangeCity,
  exchangeCounterSvg,
  exchangeHouseSvg,
} from '../scenery/venture/exchangeHouse.ts';
import { caravan, silkRoad } from '../scenery/venture/silkRoad.ts';
import { silkRoadFar } from '../scenery/venture/silkRoadFar.ts';
import { pouch, silk } from '../scenery/venture/wares.ts';

const ICON = 128;
/**
 * The keys become file names. This art is built once, as the module loads; framing and rasterising
 * wait for draw.
 */
const WARES = { pepper: pouch('#8a8490', '#f4ece2'), indigo: silk('#3f6fb8'), spoilt: silk('#d98ab8') };

/** The caravan's two maps, the exchange, the crossroads, and goods that no icon shows. */
export const pictures = () => [
  ...[0, 1].flatMap(evening => [
    single(`ui/silkRoad/map-0-${evening}.png`, 1000, () => silkRoad(evening > 0)),
    single(`ui/silkRoad/map-1-${evening}.png`, 1000, () => silkRoadFar(evening > 0)),
  ]),
  ...(Object.keys(EXCHANGE_CITIES) as ExchangeCity[]).map(city =>
    single(`ui/silkRoad/exchange-${city}.png`, 1000, () => exchangeHouseSvg(city)),
  ),
  single('ui/silkRoad/counter.png', 1000, () => exchangeCounterSvg()),
  single('ui/silkRoad/fork.png', 1000, () => crossroadsSvg()),
  single('ui/silkRoad/wayside.png', 1000, () => crossroadsSvg('day')),
  single('ui/silkRoad/camel-thinks.png', 720, () => bigCamelSvg()),
  single('ui/silkRoad/camel-sure.png', 720, () => bigCamelSvg('sure')),
  ...Object.values(WAYS).map((way, i) => ({
    path: `ui/silkRoad/way-${i + 1}.png`,
    // Files are numbered from 1 in the order of WAYS, so reordering WAYS puts other pictures under
    // the same names.
    draw: () => rounded(rasterise(way(), 300), 24),
  })),
  ...aliases({ 'ui/silkRoad/sczl_03.png': 'mark-done', 'ui/silkRoad/sczl_03_1.png': 'check-off' }),
  skin('silkRoad/caravan', [270, 106], caravan),
  skin('silkRoad/dot', [12, 12], () => drawing(oval(6, 6, 5.4, 5.4, '#ffffff'), [0, 0, 12, 12])),
  skin('silkRoad/dust', [40, 40], () => drawing(oval(20, 20, 18, 18, ball('#fff6e0', '#e8c498')), [0, 0, 40, 40])),
  ...Object.entries(WARES).map(([name, ware]) => ({
    path: `ui/item/silkRoad/${name}.png`,
    // A view of 120 units rasterised at 240 gives two pixels a unit, and only then does fitted
    // receive the icon size.
    draw: () => fitted(rasterise(drawing(ware, [-60, -110, 120, 120]), 240), ICON),
  })),
];
