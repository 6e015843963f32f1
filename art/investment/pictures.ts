import { single } from '../lib/picture.ts';
import { named } from '../named.ts';
import { atelier, workbench } from '../scenery/venture/atelier.ts';
import { LAUNCH_LIGHTS, type LaunchLight, launchDaySvg } from '../scenery/venture/launchDay.ts';
import { PRODUCT_KINDS, productSvg, type Step } from '../scenery/venture/products.ts';
import { type ShowcaseHour, showcaseCounterSvg, showcaseSvg } from '../scenery/venture/showcase.ts';

const HOURS: ShowcaseHour[] = ['day', 'evening'];
const STEPS: Step[] = [0, 1, 2, 3];
const PRODUCT = 340;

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
  ...named({
    'ui/investment/gg_119.png': 'icon/handshake',
    'ui/investment/txt_yz_f.png': 'icon/green-circle',
    'ui/investment/txt_yz_p.png': 'icon/blue-circle',
    'ui/investment/txt_yz_l.png': 'icon/purple-circle',
    'ui/investment/txt_yz_y.png': 'icon/orange-circle',
    'ui/investment/txt_yz_z.png': 'icon/red-circle',
  }),
];
