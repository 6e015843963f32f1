/*
 * Puts a name and a value into two labels; both arrive as finished text from `incomeSections`.
 */
import { BuildingProfitDetailsItemUI } from '@gen/ui/building/item/BuildingProfitDetailsItemUI';
import type { IncomeLine } from '../incomeSections';

/** One line of a shop's income. */
export class BuildingProfitDetailsItem extends BuildingProfitDetailsItemUI {
  setData([name, value]: IncomeLine) {
    this.lbName.text = name;
    this.lbValue.text = value;
  }
}
