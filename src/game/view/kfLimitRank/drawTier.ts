import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemBox } from '@/game/view/item/item/ItemBox';
import type { List, UIComponent } from '@/qj/engine';
import type { ConsumePlaceRef } from './consumeRules';

/** Shows what a place brings, in a row that is as high as that needs. */
export function drawTier(row: UIComponent & { listItem: List<ItemBox> }, { reward }: ConsumePlaceRef) {
  const { listItem } = row;
  const items = ItemUtils.design2itemList(reward);
  listItem.array = items;
  const lines = Math.ceil(items.length / listItem.repeatX);
  const before = listItem.height;
  listItem.height = lines * before + listItem.spaceY * Math.max(lines - 1, 0);
  row.height += (listItem.height - before) * listItem.scale.y;
}
