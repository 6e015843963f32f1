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
  const held = cost.getBagCount();
  cell.lbCount.text = MathUtil.briefOf(held, needed);
  cell.lbCount.color = held >= needed ? ColorConsts.QUALITY_GREEN : ColorConsts.RED;
}
