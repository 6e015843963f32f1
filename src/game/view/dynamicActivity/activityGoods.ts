import { TimerUtils } from '@/qj/util/TimerUtils';

/** Something that an activity sells, a few times to each player. Without a cost it is a gift. */
export interface ActivityGoods {
  refId: number;
  reward: string;
  cost: string;
  limit: number;
}

/** How often somebody bought it, and when he did last; the server keeps it by the ids of the goods. */
export type Purchases = Record<number, { times: number; at: number } | undefined>;

/** Kinds of limits, as ShopItemBuyTypeLang names them: a day, or as long as the activity lasts. */
export const A_DAY = 1;
export const IN_ALL = 2;

export function leftOf({ refId, limit }: ActivityGoods, purchases: Purchases, now: number, limitType = IN_ALL) {
  const last = purchases[refId];
  const isOld = !last || (limitType === A_DAY && TimerUtils.zeroPoint(last.at) !== TimerUtils.zeroPoint(now));
  return isOld ? limit : Math.max(limit - last.times, 0);
}
