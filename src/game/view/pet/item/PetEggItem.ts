/*
 * Shows one quality by its coloured name and its chance in per cent.
 */
import type { PetOrderRef } from '@gen/refs';
import { PetEggItemUI } from '@gen/ui/pet/item/PetEggItemUI';
import { GameUtil } from '@/game/view/common/GameUtil';

export const COLORS = ['', '绿色', '蓝色', '紫色', '金色', '红色', '粉色'];
export const percent = (rate: number) => `${Number(rate.toFixed(3))}%`;

/** How likely an egg holds a pet of some quality. */
export class PetEggItem extends PetEggItemUI {
  setData({ order, rate }: PetOrderRef) {
    this.lbOrder.text = COLORS[order]!;
    this.lbOrder.color = GameUtil.getOrderColor(order);
    // The table counts in tenths of a per cent: a rate of 125 becomes 12.5 and reads "12.5%", as
    // percent drops trailing zeros.
    this.lbRate.text = percent(rate / 10);
  }
}
