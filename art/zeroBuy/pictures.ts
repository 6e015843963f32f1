import { rasterise, rounded } from '../lib/raster.ts';
import { DEPOSIT, DEPOSITS, depositSvg } from '../scenery/small/zeroBuy.ts';

const [, , WIDTH] = DEPOSIT;
const SHARP = 1.4;

/** Where the diamonds of each gift spend their days. */
export const pictures = () =>
  DEPOSITS.map((_, i) => ({
    path: `ui/rechargeActivity/zeroMoneyShopping/img_lyg_0${i + 1}.png`,
    draw: () => rounded(rasterise(depositSvg(i), WIDTH * SHARP, [0, 12, WIDTH, 521]), 28 * SHARP),
  }));
