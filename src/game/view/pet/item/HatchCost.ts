/*
 * Shows the price of a draw as up to two icons with a count, taken from PetUtil for the given cost
 * type.
 */
import type { net } from '@gen/net';
import { HatchCostUI } from '@gen/ui/pet/item/HatchCostUI';
import { ItemVO } from '@/game/view/item/ItemVO';
import { PetUtil } from '../PetUtil';

/** What one egg costs, or ten: tickets, diamonds for those that are missing. */
export class HatchCost extends HatchCostUI {
  setData(costType: net.WishTreeCostType) {
    const { ticket, item } = PetUtil.getLotteryCost(PetUtil.lotteryId, costType);
    const parts = [
      [this.imgTicket, this.lbTicket, ticket],
      [this.imgItem, this.lbItem, item],
    ] as const;
    for (const [image, label, { id, count }] of parts) {
      // A part with count 0 disappears, icon and number together, so a draw paid wholly by tickets
      // shows no diamonds.
      image.visible = label.visible = count > 0;
      image.skin = new ItemVO(id).getItemIcon();
      label.text = String(count);
    }
  }
}
