import { DrawCostUI } from '@gen/ui/talentRecruit/item/DrawCostUI';
import type { ItemVO } from '@/game/view/item/ItemVO';

/** On a button: what it costs, and how much of that there is. */
export class DrawCost extends DrawCostUI {
  setData(cost: ItemVO) {
    this.imgCost.skin = cost.getItemIcon();
    this.lbCost.text = `${cost.count}/${cost.getBriefBagCount()}`;
  }
}
