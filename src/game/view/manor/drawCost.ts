import { ColorConsts, eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import type { ItemVO } from '@/game/view/item/ItemVO';
import type { ItemBox } from '@/game/view/item/item/ItemBox';
import type { Label } from '@/qj/engine';

/** An item of a cost: how much is held of how much is needed. Whoever has coins enough has too many to count. */
export function drawCost(cell: { item: ItemBox; lbCount: Label }, cost: ItemVO, times = 1) {
  const needed = cost.count * times;
  cell.item.setData(cost);
  cell.item.setLabNum('');
  const held = cost.getBagCount();
  const isEnough = held >= needed;
  const isRich = isEnough && cost.itemRefId === eCURRENCY_INITIAL_TYPE.DOLLAR;
  cell.lbCount.text = isRich ? MathUtil.brief(needed) : MathUtil.briefOf(held, needed);
  cell.lbCount.color = isEnough ? ColorConsts.QUALITY_GREEN : ColorConsts.RED;
}
