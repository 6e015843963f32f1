/*
 * Lists the pictures of the workshop: each kind of product at each of four steps, rooms by day and
 * in the evening, the launch in each of its lights, and plates for the names of orders. Kinds,
 * steps, hours and lights go into the paths, so a new value in one of these lists adds files.
 */
import { InvestmentItemColor } from '../../src/data/const/colors.ts';
import { InvestmentItemQuality } from '../../src/data/const/images.ts';
import { aliases } from '../aliases.ts';
import { box, down, drawing, lit, shade } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { atelier, workbench } from '../scenery/venture/atelier.ts';
import { LAUNCH_LIGHTS, type LaunchLight, launchDaySvg } from '../scenery/venture/launchDay.ts';
import { PRODUCT_KINDS, productSvg, type Step } from '../scenery/venture/products.ts';
import { type ShowcaseHour, showcaseCounterSvg, showcaseSvg } from '../scenery/venture/showcase.ts';

const HOURS: ShowcaseHour[] = ['day', 'evening'];
const STEPS: Step[] = [0, 1, 2, 3];
const PRODUCT = 340;
/**
 * Both the skin's size and the canvas, so a unit of the plate is one design pixel.
 */
const PLATE = [84, 30] as const;

/** On which the name of an order stands. */
function orderPlate(color: string) {
  const [width, height] = PLATE;
  const rim = box(0, 0, width, height, shade(color, 0.4), 12);
  // The fill lies 3 units inside the rim, 78 by 24, and its radius is 12 - 3 = 9, so the rim stays
  // equally wide round the corners.
  return drawing(rim + box(3, 3, width - 6, height - 6, down(lit(color, 0.3), color), 9), [0, 0, width, height]);
}

/**
 * The plates pair two constants by key: a key of `InvestmentItemQuality` is also the index of its
 * colour in `InvestmentItemColor`.
 */
export const pictures = () => [
  ...PRODUCT_KINDS.flatMap(kind =>
    STEPS.map(step => single(`ui/investment/${kind}-${step}.png`, PRODUCT, () => productSvg(kind, step))),
  ),
  ...HOURS.flatMap(hour => [
    single(`ui/investment/atelier-${hour}.png`, 1000, () => atelier(hour)),
    single(`ui/investment/showcase-${hour}.png`, 1000, () => showcaseSvg([], hour)),
  ]),
  single('ui/investment/workbench.png', 1000, () => workbench()),
  single('ui/investment/counter.png', 1000, () => showcaseCounterSvg()),
  ...(Object.keys(LAUNCH_LIGHTS) as LaunchLight[]).map(light =>
    single(`ui/investment/launch-${light}.png`, 1000, () => launchDaySvg(light)),
  ),
  ...Object.entries(InvestmentItemQuality).map(([order, name]) =>
    skin(name, [...PLATE], () => orderPlate(InvestmentItemColor[Number(order)]!), { atlas: 'investment' }),
  ),
  ...aliases({ 'ui/investment/gg_119.png': 'icon/handshake' }),
];
