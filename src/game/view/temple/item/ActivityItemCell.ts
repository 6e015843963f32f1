import { ActivityItemCellUI } from '@gen/ui/temple/item/ActivityItemCellUI';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';

/** An item in a narrow row: its number stands below it, large enough to read. */
export class ActivityItemCell extends ActivityItemCellUI {
  setData(item: ItemVO) {
    this.imgQuality.skin = PathUtil.getItemQualityBg(item.order);
    this.imgIcon.skin = item.getItemIcon();
    this.lbCount.text = MathUtil.brief(item.count);
    this.onClick(event => ItemUtils.showCustomItemDetailWithLog(item, event, false));
  }
}
