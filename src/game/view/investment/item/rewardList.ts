import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import type { List } from '@/qj/engine';
import type { InvestmentBaseVO } from '../InvestmentInfoVO';
import { InvestmentUtils } from '../InvestmentUtils';
import type { RewardItem } from './RewardItem';

const CELL = 72;
const GAP = 8;

/** As wide as its items, up to `most` of them in sight. Returns where it ends. */
export function fillRewards(list: List<RewardItem, ItemVO>, items: readonly ItemVO[], most = 4) {
  list.width = Math.max(Math.min(items.length, most) * (CELL + GAP) - GAP, 1);
  list.array = items;
  return list.x + (items.length ? list.width + GAP : 0);
}

/** What a product has brought, or what it will on an ordinary day. */
export function rewardOf(base: InvestmentBaseVO, isWithFriend = false) {
  if (base.reward) return ItemUtils.design2itemList(base.reward);
  const { investmentRewardRef, investmentOrder, characteristicReward } = base;
  return [
    ...InvestmentUtils.getItemReward(investmentRewardRef.reward, investmentOrder, isWithFriend),
    ...characteristicReward,
  ];
}

/** Like items in one. */
export function gathered(items: readonly ItemVO[]) {
  const all: ItemVO[] = [];
  ItemUtils.addItem(all, items);
  return all;
}
