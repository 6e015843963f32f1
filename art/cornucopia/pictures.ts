import { drawing } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { coin, plentyPot, potCloth, potYardSvg } from '../scenery/small/plentyPot.ts';

const FILLS = [1, 2, 3] as const;
/** With all of its light. */
const POT_BOX = [-270, -430, 540, 470] as const;
const SIZE: [number, number] = [540, 470];

/** The yard at night, the three pots, and a coin on its way. */
export const pictures = () => [
  single('ui/cornucopia/yard.png', 1000, () => potYardSvg()),
  ...FILLS.flatMap(fill => [
    skin(`cornucopia/pot-${fill}`, SIZE, () => drawing(plentyPot(fill), POT_BOX), { density: 1 }),
    skin(`cornucopia/covered-${fill}`, SIZE, () => drawing(plentyPot(fill) + potCloth(), POT_BOX), { density: 1 }),
  ]),
  skin('cornucopia/coin', [48, 48], () => drawing(coin(), [-24, -22, 48, 48])),
];
