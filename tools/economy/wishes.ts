/*
 * Spends wish coins, cards and lottery tickets until they run out or an order is refused. Free
 * wishes go first, then paid ones, then the wish shop, and last the lotteries that are running. If
 * the wish tree is not open yet, nothing here happens, the lotteries included.
 */
import { net } from '@gen/net';
import { activitiesOf, isRunning } from '@server/activities';
import { hasFunction } from '@server/features/funcOpen';
import type { Player } from '@server/Player';
import { eOpenRefId, eShopId, eCURRENCY_INITIAL_TYPE as Item, WishType } from '@/data/constants';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import type { FurnitureRefs } from '@/game/view/furnitureLottery/furnitureRules';
import type { Hand } from './rounds.ts';

const { FreeSummon, OnceSummon } = net.WishTreeCostType;
const { LimitLottery, FurnitureLottery } = net.CmdEnumActivityType;
const CARD_PIECES = 10;
const SILVER = 100;

/** Wishes for all that was earned, and buys what is missing with the gems that were left over. */
export function makeWishes(me: Player, hand: Hand) {
  const { tries } = hand;
  if (!hasFunction(me, eOpenRefId.wishTree)) return;
  const wish = (refId: WishType, costType: net.WishTreeCostType) => tries('WishTree', { refId, costType });
  wish(WishType.DIAMAND, FreeSummon);
  wish(WishType.SILVER, FreeSummon);
  while (me.count(Item.WISH_TREE_COIN) && wish(WishType.DIAMAND, OnceSummon));
  while (me.count(Item.SILVER_COIN) >= SILVER && wish(WishType.SILVER, OnceSummon));
  // Ten pieces make one card, so 25 give two and leave five. This comes before the card wishes so
  // that the new cards are used at once.
  while (me.count(Item.WISH_CARD_DEBRIS) >= CARD_PIECES && tries('ItemCompound', { refId: 1, count: 1 }));
  while (me.count(Item.WISH_CARD) && wish(WishType.CARD, OnceSummon));
  for (const { refId, item } of ShopItemRefMgr.it.getShopItemRefs(eShopId.WishTreeShop)) {
    // The item id is the second part of a text joined by underscores: "1_205_3" would give 205. An
    // item the player already has is not bought.
    const isMissing = !me.count(Number(item.split('_')[1]));
    if (isMissing) tries('ShopPurchaseItem', { shopId: eShopId.WishTreeShop, shopItemRefId: refId, count: 1 });
  }
  for (const activity of activitiesOf(me)) if (isRunning(me, activity)) drawFrom(me, activity, hand);
}

/** The lotteries of a week: what is given there, and what it draws. */
function drawFrom(me: Player, { type, activityId, tables }: ReturnType<typeof activitiesOf>[number], { tries }: Hand) {
  if (type === LimitLottery) {
    tries('LimitLotteryBuy', { activityId, refId: 1, count: 1 });
    for (const { refId } of tables.limitLotteryTaskRef as { refId: number }[])
      tries('LimitLotteryTask', { activityId, refId });
    tries('LimitLottery', { activityId, costType: FreeSummon });
    // The ring count is looked at before each draw, and a refusal ends the loop even if rings
    // remain.
    while (me.count(Item.LimitLotteryRing) && tries('LimitLottery', { activityId, costType: OnceSummon }));
  }
  if (type !== FurnitureLottery) return;
  const { furnitureLotteryShopRef, furnitureLotteryPoolRef } = tables as unknown as FurnitureRefs;
  // Takes just the offers that have neither a cost in items nor a product to be paid for.
  for (const { refId, cost, productId } of furnitureLotteryShopRef)
    if (!cost && !productId) tries('FurnitureLotteryBuy', { activityId, refId });
  for (const { refId, cost } of furnitureLotteryPoolRef) {
    // A cost of "1_205_1" means one of item 205 for a draw. Pools that ask for another number are
    // passed over, and of pools sharing a ticket the earlier one draws first.
    const [, ticket, count] = cost.split('_').map(Number) as [number, number, number];
    while (count === 1 && me.count(ticket) && tries('FurnitureLottery', { activityId, refId, isOnce: true }));
  }
}
