/*
 * Lets the player choose one of the orders: a click stores the choice and redraws the list, so
 * that the highlight moves with it.
 */
import { QualitySelectUI } from '@gen/ui/investment/item/QualitySelectUI';
import { InvestmentName } from '@/data/constants';
import type { Button } from '@/qj/engine';
import { ORDERS } from '../investmentRules';

/** One of the orders. */
export class QualitySelect extends QualitySelectUI {
  private quality = 1;

  constructor() {
    super();
    this.list.renderHandler = (cell: Button, _, order: number) => {
      cell.label = InvestmentName[order]!;
      cell.skin = order === this.quality ? 'btn-yellow' : 'btn-white';
      cell.onClick(() => this.setQuality(order));
    };
    this.list.array = ORDERS;
  }

  getQuality() {
    return this.quality;
  }

  setQuality(order: number) {
    this.quality = order;
    // The skin is chosen while a cell is rendered, so without this the old choice would stay
    // yellow.
    this.list.refresh();
  }
}
