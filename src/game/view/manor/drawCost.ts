import { ColorConsts } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import type { ItemVO } from '@/game/view/item/ItemVO';
import type { ItemBox } from '@/game/view/item/item/ItemBox';
import type { Label } from '@/qj/engine';

/** An item of a cost: how much is held of how much is needed. */
export function drawCost(cell: { item: ItemBox; lbCount: Label }, cost: ItemVO, times = 1) {
  const needed = cost.count * times;
  cell.item.setData(cost);
  cell.item.setLabNum('');
  cell.lbCount.text = `${cost.getBriefBagCount()}/${MathUtil.brief(needed)}`;
  cell.lbCount.color = cost.getBagCount() >= needed ? ColorConsts.QUALITY_GREEN : ColorConsts.RED;
}
