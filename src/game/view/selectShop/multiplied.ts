import { ItemUtils } from '@/game/view/item/ItemUtils';

/** What a basket holds of something: the larger it is, the more. */
export function multiplied(reward: string, times: number) {
  const items = ItemUtils.design2itemList(reward);
  for (const item of items) item.count *= times;
  return items;
}
