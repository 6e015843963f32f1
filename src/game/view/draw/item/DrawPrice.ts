import { DrawPriceUI } from '@gen/ui/draw/item/DrawPriceUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import type { ItemVO } from '@/game/view/item/ItemVO';

/** On a button: tickets as far as there are any, and what stands for the others. */
export class DrawPrice extends DrawPriceUI {
  setData(cost: readonly ItemVO[]) {
    const slots = [
      [this.imgTicket, this.lbTicket],
      [this.imgItem, this.lbItem],
    ] as const;
    for (const [i, [image, label]] of slots.entries()) {
      const part = cost[i];
      image.visible = label.visible = !!part;
      if (!part) continue;
      image.skin = part.getItemIcon();
      // What is short and not for sale, such as tickets without a price.
      const isMissing = !part.isEnough && part.itemRefId !== eCURRENCY_INITIAL_TYPE.DIAMONDS;
      label.text = isMissing ? `${part.getBagCount()}/${part.count}` : String(part.count);
    }
  }
}
