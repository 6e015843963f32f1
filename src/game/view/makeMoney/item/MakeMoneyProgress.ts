/*
 * Draws a bar with its figures beside the name: 3 of 12 fills a quarter.
 */
import { MakeMoneyProgressUI } from '@gen/ui/makeMoney/item/MakeMoneyProgressUI';

/** How far the player has got. */
export class MakeMoneyProgress extends MakeMoneyProgressUI {
  setProgress(value: number, most: number, name = '') {
    // A most of 0, as when no shop is bought, leaves the bar empty instead of dividing by zero.
    this.bar.value = most ? value / most : 0;
    this.bar.label = `${name} ${value}/${most}`.trim();
  }
}
