/*
 * Puts items in order for the views of the bag by comparing their keys one by one until two
 * differ.
 */
import type { ItemVO } from '@/game/view/item/ItemVO';

/**
 * Order is negated so that the greater comes first: in one group, 5 against 3 gives -5 - -3 = -2.
 * An item without config has only zeros as keys.
 */
const keys = (item: ItemVO) => {
  const { group = 0, order = 0, refId = 0 } = item.getItemConfig() ?? {};
  return [group, -order, refId];
};

/** By group, then the finest first. */
export function bagOrder(a: ItemVO, b: ItemVO) {
  const [left, right] = [keys(a), keys(b)];
  const differs = left.findIndex((key, i) => key !== right[i]);
  return differs < 0 ? 0 : left[differs]! - right[differs]!;
}
