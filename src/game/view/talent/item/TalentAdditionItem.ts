import { TalentAdditionItemUI } from '@gen/ui/talent/item/TalentAdditionItemUI';
import type { Gain } from '../gains';

/** An attribute, and what the next step adds to it. */
export class TalentAdditionItem extends TalentAdditionItemUI {
  setData({ name, now, more }: Gain) {
    this.lbName.text = name;
    this.lbNow.text = now;
    this.lbMore.text = more;
  }
}
