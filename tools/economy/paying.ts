/*
 * Covers what money brings: takePresents collects rewards for VIP level and payments, while the
 * two Spend functions act out a modest and a lavish buyer. Both get a buy callback for products,
 * and the lavish one also sends requests through Hand. Its diamond purchases run through
 * withDiamonds, which fills up the balance first, and often, which limits repeats. Many requests
 * are sent without checking whether they fit, so the code relies on tries returning false instead
 * of throwing.
 */
import { net } from '@gen/net';
import { activitiesOf } from '@server/activities';
import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE, eMonthCardType, WishType } from '@/data/constants';
import { LimitGiftRefMgr } from '@/data/ref/LimitGiftRefMgr';
import { MonthlyCardRefMgr } from '@/data/ref/MonthlyCardRefMgr';
import { ProductRefMgr } from '@/data/ref/ProductRefMgr';
import { RefTableMgr } from '@/data/ref/RefTableMgr';
import { SuperFactoryRefMgr } from '@/data/ref/SuperFactoryRefMgr';
import { VipLevelRefMgr } from '@/data/ref/VipLevelRefMgr';
import { VipModuleChallengeCountRefMgr } from '@/data/ref/VipModuleChallengeCountRefMgr';
import type { FurniturePoolRef } from '@/game/view/furnitureLottery/furnitureRules';
import { PET_POOL } from '@/game/view/pet/hatchRules';
import { isFreePackage } from '@/game/view/vip/vipRules';
import type { Hand } from './rounds.ts';

const { DIAMONDS } = eCURRENCY_INITIAL_TYPE;
const { Diamond } = net.CmdPayType;
const { OnceSummon, TenSummon } = net.WishTreeCostType;
const { FurnitureLottery, rechargeActivity } = net.CmdEnumActivityType;
const { ActivityRankGift, ActivityRankSale, ActivityRankDiscount } = net.CmdActivityRankPage;
/** Whoever buys everything never has fewer diamonds. */
const MANY_DIAMONDS = 20_000;
/** So often he asks for the same thing. */
const TIMES = 3;
/** How activities sell their packages. */
const PACKAGES = [
  'DyLimitBuyGiftBuy',
  'DyRankActivityBuy',
  'FlopBuyGift',
  'GlazedPagodaBuyGift',
  'LimitBeneBuy',
  'LimitLotteryBuy',
  'ObservatoryBuy',
  'PuckyBuy',
  'RaceBuy',
  'SevenDayActivityPurchaseGift',
  'SevenHappyBuyShopItem',
] as const;
/** Where the daily contests sell theirs. */
const PAGES = [ActivityRankGift, ActivityRankSale, ActivityRankDiscount];
/** None of them sells more kinds. */
const KINDS = 8;
const DAYS_OF_FIRST_CHARGE = 3;
/** Where diamonds stand for tickets all the time, and while an activity runs. */
const TREES = [PET_POOL, WishType.DIAMAND];
const LOTTERIES = ['ActivityRankTurn', 'LimitLottery', 'Treasure'] as const;

/** Takes what payments bring; whoever pays nothing finds the present of VIP 0. */
export function takePresents(me: Player, { tries }: Hand) {
  for (const { refId: vipRefId, price } of VipLevelRefMgr.it.getRefs())
    if (vipRefId <= me.vipLevel) tries('VipBuyGift', { vipRefId, freeGift: isFreePackage(price) });
  if (!me.cumulativeCharge) return;
  for (const { refId } of MonthlyCardRefMgr.it.getRefs()) {
    tries('MonthlyCardDailyReward', { refId });
    tries('MonthlyCardMainlineCulReward', { refId });
  }
  // Each day is tried on its own, so a refused day does not keep the next from being claimed.
  for (let days = 1; days <= DAYS_OF_FIRST_CHARGE; days++) tries('FirstChargeDailyReward', { refId: 1, days });
  for (const { activityId, tables } of activitiesOf(me, rechargeActivity))
    for (const { refId } of tables.rechargeActivityRef as { refId: number }[])
      tries('DyRechargeActivityReward', { activityId, refId });
}

/** Whether a product was sold to him. */
export type Spend = (me: Player, buy: (productId: number) => boolean, hand: Hand) => void;

/** Somebody who keeps two month cards, and buys nothing else. */
export const keepMonthCards: Spend = (_, buy) => {
  // The results of buy are ignored, so a refused silver card does not keep the gold one from being
  // tried.
  for (const card of [eMonthCardType.silver, eMonthCardType.gold])
    buy(MonthlyCardRefMgr.it.getMonthlyCardRefById(card)!.productId);
};

/** Somebody who buys all that is for sale, whatever it costs. */
export const buyEverything: Spend = (me, buy, { ask, tries }) => {
  // Calls isSold at most TIMES times and stops at the first failure. The callback does its work
  // inside the loop condition, so the body is empty.
  const often = (isSold: () => boolean) => {
    for (let i = 0; i < TIMES && isSold(); i++);
  };
  const withDiamonds = (isSold: () => boolean) => {
    // A balance of 19,999 leads to another purchase, 20,000 to none. It is filled once before the
    // attempts and not between them, and a refused buy ends the filling but not the attempts.
    while (me.count(DIAMONDS) < MANY_DIAMONDS && buy(dearest.refId));
    often(isSold);
  };
  // Declared after withDiamonds, which therefore must not be called above this line. The last
  // entry counts as the dearest, which needs the list to be in rising order of price.
  const dearest = ProductRefMgr.it.getProducts(Diamond).at(-1)!;
  // Diamond products are left out here because withDiamonds buys them as needed.
  for (const { refId, payType } of ProductRefMgr.it.getAllProducts()) if (payType !== Diamond) often(() => buy(refId));
  // Of fine clothes the day allows a few: he takes those that he lacks.
  const isOwned = ({ item }: { item: string }) => me.count(Number(item.split('_')[1])) > 0;
  // false sorts as 0 and true as 1, so goods that he lacks come first. toSorted makes a copy and
  // leaves the shared table in its own order.
  const goods = RefTableMgr.it.gain('ShopItemRef')!.toSorted((a, b) => Number(isOwned(a)) - Number(isOwned(b)));
  // The closing underscore of the price prefix matters: without it, a currency with id 2 would
  // also match 20. Rows without an amount are skipped.
  for (const { refId: shopItemRefId, shopId, price, amount: count } of goods)
    if (count && price.startsWith(`${net.CmdItemType.item}_${DIAMONDS}_`))
      withDiamonds(() => tries('ShopPurchaseItem', { shopId, shopItemRefId, count }));
  if (me.guildId && tries('GuildBargainList'))
    for (const { startTime } of ask('GuildBargainList').activity!) {
      tries('GuildBargainCut', { startTime });
      withDiamonds(() => tries('GuildBargainBuy', { startTime }));
    }
  withDiamonds(() => tries('EasyPassBuyLevel', { count: 1 }));
  for (const { itemRefId, buyLimit } of VipModuleChallengeCountRefMgr.it.getRowsOfLevel(me.vipLevel)) {
    // A limit of 5 with 2 already bought asks for the remaining 3 in one request. An item without
    // a record counts as 0 bought.
    const count = buyLimit - (me.attemptsBought[itemRefId] ?? 0);
    if (count) withDiamonds(() => tries('VipBuyModuleChallengeCount', { itemRefId, count }));
  }
  for (const itemRefId of LimitGiftRefMgr.it.notEnoughItemRefId)
    often(() => tries('LimitGiftCheckItemEnoughGift', { itemRefId }));
  for (const { refId } of LimitGiftRefMgr.it.getLimitGiftRefs()) withDiamonds(() => tries('LimitGiftBuy', { refId }));
  for (const refId of TREES)
    for (const costType of [TenSummon, OnceSummon]) withDiamonds(() => tries('WishTree', { refId, costType }));
  for (const { refId } of SuperFactoryRefMgr.it.getRefs())
    withDiamonds(() => tries('SuperFactoryComplete', { refId, fastComplete: true }));
  // Names and activities are not matched by type, so a pair that does not belong together has to
  // fail in tries.
  for (const { activityId } of activitiesOf(me))
    for (const name of LOTTERIES)
      for (const costType of [TenSummon, OnceSummon]) withDiamonds(() => tries(name, { activityId, costType }));
  for (const { activityId, tables } of activitiesOf(me, FurnitureLottery))
    for (const { refId } of tables.furnitureLotteryPoolRef as FurniturePoolRef[])
      withDiamonds(() => tries('FurnitureLottery', { activityId, refId, isOnce: false }));
  // Package ids are probed from 1 to KINDS instead of being read from tables. With 11 package
  // requests and 3 pages that makes 8 * 14 = 112 combinations for one activity, each tried up to
  // three times.
  for (const { activityId } of activitiesOf(me))
    for (let refId = 1; refId <= KINDS; refId++) {
      for (const name of PACKAGES) withDiamonds(() => tries(name, { activityId, refId, count: 1 }));
      for (const page of PAGES) withDiamonds(() => tries('ActivityRankBuy', { activityId, page, refId, count: 1 }));
    }
};
