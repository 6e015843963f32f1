/*
 * Sells goods, shows what a shop has and changes the goods of shops that make offers. Each request
 * enters through `openShop`, and what is for sale comes from `discountsOf`: a drawn offer where
 * the shop has one, otherwise the whole list at full price. Purchases are kept by goods row with
 * their time, and whether they still count is decided on reading, so no stock is ever reset. That
 * count limits the sale, sets the next price and keeps sold-out goods from being drawn.
 */
import type { ShopItemRef } from '@gen/refs';
import { eOpenRefId } from '@/data/constants';
import { ShopItemRefMgr, ShopPeriod } from '@/data/ref/ShopItemRefMgr';
import { ShopRefMgr, type ShopRow } from '@/data/ref/ShopRefMgr';
import { finePiecesLeft } from '@/game/view/dressShop/finePieces';
import { FULL_PRICE, ShopItemPriceRefMgr } from '@/game/view/shop/ShopItemPriceRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ofToday } from '../days';
import { feature } from '../feature';
import { timesCell } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { tally } from '../stats';
import { checkOpen } from './funcOpen';

/**
 * Bounds one request, also for goods whose stock has no limit.
 */
const AT_MOST = 999;

/** What a shop that changes its goods shows. */
interface Offer {
  /**
   * By goods row. The keys are also the list of what is on offer, so goods without a discount
   * still need an entry, with `FULL_PRICE`.
   */
  discounts: Record<number, number>;
  /**
   * Free and paid refreshes are counted together, and `refreshState` tells them apart.
   */
  refreshes: number;
}

const state = {
  /** By goods row: how often bought, and when last. */
  shopBought: {} as Record<number, { times: number; at: number }>,
  shopOffers: ofToday({} as Record<number, Offer>),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

type Keeper = (player: Player, shop: ShopRow) => void;

const keepers = new Map<number, Keeper>();

/** Who keeps the shops of a mall refuses whoever may not come in yet. */
export const onMall = (mall: number, keeper: Keeper) => keepers.set(mall, keeper);

/**
 * The shop must exist, then its function must be open, and then the keeper of its mall may object.
 * A mall without a keeper lets everybody in.
 */
function openShop(player: Player, shopId: number) {
  const shop = ShopRefMgr.it.getShopRefById(shopId) ?? refuse(ResultCode.badRequest);
  if (shop.fnId) checkOpen(player, shop.fnId);
  keepers.get(shop.mall)?.(player, shop);
  return shop;
}

/**
 * A purchase counts as long as it is not older than the start of the period. For `never` that
 * start is 0, so what was bought once counts for good.
 */
const PERIOD_STARTS: Record<ShopPeriod, (now: number) => number> = {
  [ShopPeriod.never]: () => 0,
  [ShopPeriod.day]: now => TimerUtils.zeroPoint(now),
  // Monday is 1 and Sunday 7: on a Wednesday, 3 - 1 = 2 days are taken off this midnight, which
  // gives Monday's.
  [ShopPeriod.week]: now =>
    TimerUtils.zeroPoint(now) - (TimerUtils.getNowTimeWeek(now) - 1) * TimerUtils.oneDayMilliseconds,
  // On the 15th, 14 days are taken off, which gives the first of the month.
  [ShopPeriod.month]: now =>
    TimerUtils.zeroPoint(now) - (Number(TimerUtils.timeFormat(now, 'd')) - 1) * TimerUtils.oneDayMilliseconds,
};

function timesBought({ shopBought, now }: Player, goods: ShopItemRef) {
  const bought = shopBought[goods.refId];
  return bought && bought.at >= PERIOD_STARTS[goods.period as ShopPeriod](now) ? bought.times : 0;
}

function offerOf(player: Player, shop: ShopRow) {
  // Drawn at the first need and then kept, so that a purchase finds the same goods and discounts
  // the player was shown.
  player.shopOffers[shop.id] ??= { discounts: drawGoods(player, shop), refreshes: 0 };
  return player.shopOffers[shop.id]!;
}

/** Some goods of the shop, a few of them cheaper. What is sold out makes room for others. */
function drawGoods(player: Player, shop: ShopRow) {
  const rest = ShopItemRefMgr.it.getShopItemRefs(shop.id).filter(goods => timesBought(player, goods) < goods.amount);
  const discounts: Record<number, number> = {};
  // The offer stays smaller than `shop.offer` when too few goods are left.
  while (rest.length && Object.keys(discounts).length < shop.offer) {
    // `splice` takes the goods out of the rest, so no row is drawn twice.
    const [goods] = rest.splice(Math.floor(Math.random() * rest.length), 1);
    // Four in ten get a discount from 5 to 9.5 in steps of a half: a second draw of 0.37 gives 5 +
    // 3 / 2 = 6.5.
    discounts[goods!.refId] = Math.random() < 0.4 ? 5 + Math.floor(Math.random() * 10) / 2 : FULL_PRICE;
  }
  return discounts;
}

/** The discount of each goods row on offer. */
function discountsOf(player: Player, shop: ShopRow): Record<number, number> {
  if (shop.offer) return offerOf(player, shop).discounts;
  return Object.fromEntries(ShopItemRefMgr.it.getShopItemRefs(shop.id).map(({ refId }) => [refId, FULL_PRICE]));
}

const goodsState = (player: Player, goods: ShopItemRef, discount: number) => ({
  shopItemRefId: goods.refId,
  purchaseTimes: timesBought(player, goods),
  discount,
});

const shopState = (player: Player, shop: ShopRow) => ({
  shopId: shop.id,
  item: Object.entries(discountsOf(player, shop)).map(([id, discount]) =>
    goodsState(player, ShopItemRefMgr.it.getShopItemRefById(Number(id))!, discount),
  ),
});

/** Every VIP level brings one more paid refresh. */
function refreshState(player: Player, shop: ShopRow) {
  const { refreshes } = offerOf(player, shop);
  // The currency is the second part of the cost. Without one `info` stays empty, and `ShopRefresh`
  // then ends with the free refreshes.
  const [, type] = shop.refreshCost.split('_').map(Number);
  // Free refreshes do not use up paid ones. With 1 free, 3 paid, VIP level 0 and 3 refreshes made,
  // 3 + 0 - (3 - 1) = 1 is left.
  const paid = shop.paidRefreshes + player.vipLevel - Math.max(refreshes - shop.freeRefreshes, 0);
  return {
    freeRefreshCount: Math.max(shop.freeRefreshes - refreshes, 0),
    info: type ? [{ type, refreshCount: Math.max(paid, 0) }] : [],
  };
}

export const shop = feature({ fnId: eOpenRefId.shop, looks: ['ShopInfo'] }, state, {
  ShopInfo(player, { shopId }) {
    const shop = openShop(player, shopId);
    return { ...shopState(player, shop), refreshInfo: shop.offer ? refreshState(player, shop) : undefined };
  },

  ShopPurchaseItem(player, { shopId, shopItemRefId, count }) {
    const shop = openShop(player, shopId);
    // Goods that exist but are not on offer now are refused here, so the lookup of the row below
    // needs no check.
    const discount = discountsOf(player, shop)[shopItemRefId] ?? refuse(ResultCode.goodsGone);
    // A negative count would pass the comparison with the stock below.
    if (count < 1 || count > AT_MOST) refuse(ResultCode.badRequest);
    const goods = ShopItemRefMgr.it.getShopItemRefById(shopItemRefId)!;
    const times = timesBought(player, goods);
    // An amount of 0 means no limit.
    if (goods.amount > 0 && times + count > goods.amount) refuse(ResultCode.soldOut);
    if (count > finePiecesLeft(goods, () => shopState(player, shop).item)) refuse(ResultCode.clothesEnough);
    // The price depends on how many were bought before, so it is worked out from `times` before
    // the record changes.
    const [price] = ShopItemPriceRefMgr.it.calcBuyShopItemCost(goods, times, count, discount, player);
    // Payment goes first: if it throws, neither the record nor the grant below is reached.
    player.pay(price!.itemRefId, price!.count);
    // After a period has ended `times` is 0, so this starts the count anew instead of adding to
    // the old one.
    player.shopBought[shopItemRefId] = { times: times + count, at: player.now };
    tally(player, 'goodsBought', count);
    const reward = player.grant(timesCell(goods.item, count));
    return { shopId, item: goodsState(player, goods, discount), reward };
  },

  ShopRefresh(player, { shopId }) {
    const shop = openShop(player, shopId);
    if (!shop.offer) refuse(ResultCode.badRequest);
    const { freeRefreshCount, info } = refreshState(player, shop);
    // Free refreshes go first, and money is asked for only when none is left.
    if (!freeRefreshCount) {
      if (!info[0]?.refreshCount) refuse(ResultCode.noRefreshLeft);
      player.pay(shop.refreshCost);
    }
    const offer = offerOf(player, shop);
    offer.discounts = drawGoods(player, shop);
    offer.refreshes++;
    return { ...shopState(player, shop), refreshInfo: refreshState(player, shop) };
  },
});
