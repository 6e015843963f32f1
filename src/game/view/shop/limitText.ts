/*
 * Words the stock line of an article from its period, what is left and its limit.
 */
import { Language } from '@/data/Language';
import type { ShopGoodsVO } from './ShopGoodsVO';

/** "本日库存 3/5"; nothing for goods without end. */
export function limitText({ hasLimit, left, ref }: ShopGoodsVO) {
  const { p30, p31, p32, p33 } = Language;
  // The period serves as the array index, so the order of the four texts must follow the values of
  // ShopPeriod.
  return hasLimit ? `${[p31, p30, p32, p33][ref.period]} ${left}/${ref.amount}` : '';
}
