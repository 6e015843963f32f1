import { DrawCostUI } from '@gen/ui/talentRecruit/item/DrawCostUI';
import type { ItemVO } from '@/game/view/item/ItemVO';

/** On a button: how much there is of what it costs. */
export class DrawCost extends DrawCostUI {
  setData(cost: ItemVO) {
    this.imgCost.skin = cost.getItemIcon();
    this.lbCost.text = cost.heldOfCount;
  }
}
