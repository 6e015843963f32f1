/*
 * Fills a titled list and fits its own height to it.
 */
import { BuildingProfitItemUI } from '@gen/ui/building/item/BuildingProfitItemUI';
import type { IncomeSection } from '../incomeSections';

const BELOW_LINES = 14;

/** Parts of a shop's income that belong together. */
export class BuildingProfitItem extends BuildingProfitItemUI {
  setData({ title, lines }: IncomeSection) {
    this.lbTitle.text = title;
    this.list.array = lines;
    // Comes after the list is filled, since its height enters the sum.
    this.height = this.imgBg.height = this.list.y + this.list.height + BELOW_LINES;
  }
}
