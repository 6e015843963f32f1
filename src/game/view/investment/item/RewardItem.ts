/*
 * Shows one reward with its quality, icon and shortened count, and opens the item's details on a
 * click.
 */
import { RewardItemUI } from '@gen/ui/investment/item/RewardItemUI';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';

/** A reward within a row: small, and still to be read. */
export class RewardItem extends RewardItemUI {
  setData(item: ItemVO) {
    this.imgQuality.skin = PathUtil.getItemQualityBg(item.order);
    this.imgIcon.skin = item.getItemIcon();
    this.labNum.text = MathUtil.brief(item.count);
    // The handler holds the item of this call, so refilling a cell must bind it anew.
    this.onClick(event => ItemUtils.showCustomItemDetailWithLog(item, event));
  }
}
