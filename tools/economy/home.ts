/*
 * Does the round at home: the farm first, then likes, the home's level and a visit to a neighbour.
 * Both functions work through the same Hand, where ask fetches data to decide on and tries sends
 * an action and tells whether to go on. A farm without plots ends only its own part, not the rest
 * of the round.
 */
import { net } from '@gen/net';
import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE, eShopId } from '@/data/constants';
import { FarmSeedRefMgr } from '@/game/view/farm/FarmSeedRefMgr';
import { FarmUnlockRefMgr } from '@/game/view/farm/FarmUnlockRefMgr';
import { HomeOperation, LIKES_A_DAY } from '@/game/view/home/homeRules';
import type { Hand } from './rounds.ts';

const { Fertilizer } = eCURRENCY_INITIAL_TYPE;
/** What the shop gives away every day. */
const [FERTILISER_ROW, SEEDS_ROW] = [1001, 1006];

/** Harvests, sows the best that there is, and goes round to the neighbours. */
export function workAtHome(me: Player, hand: Hand) {
  farm(me, hand);
  const { ask, tries } = hand;
  const { count } = ask('HomeInfo');
  const popular = ask('RankInfo', { type: net.CmdRankType.homeLike }).rankInfos ?? [];
  const isOpen = count!.likeCount! < LIKES_A_DAY;
  for (const { playerId } of isOpen ? popular.slice(0, LIKES_A_DAY) : [])
    tries('HomeLikeOther', { targetId: playerId! });
  while (tries('HomeLevelUp'));
  // In a new city nobody has a home yet.
  if (!tries('HomeVisitOther')) return;
  const { target, home } = ask('HomeVisitOther');
  for (const { addTime } of home!.garbage ?? [])
    tries('HomeOperate', { operate: HomeOperation.help, targetId: target!.playerId, garbageId: addTime });
}

function farm(me: Player, { ask, tries }: Hand) {
  if (!tries('FarmHarvest', { quick: true }) && !ask('FarmInfo').farmland?.length) return;
  for (const shopItemRefId of [FERTILISER_ROW, SEEDS_ROW]) {
    const goods = ask('ShopInfo', { shopId: eShopId.HundredGoodsShop }).item!.find(
      item => item.shopItemRefId === shopItemRefId,
    );
    // A row with a purchase on record is left alone, so a second run does not buy it again.
    if (!goods!.purchaseTimes) tries('ShopPurchaseItem', { shopId: eShopId.HundredGoodsShop, shopItemRefId, count: 1 });
  }
  // Unlocking comes before the plots are read below, so plots opened now are sown in the same run.
  for (const { index } of FarmUnlockRefMgr.it.getRefs()) tries('FarmUnlockIndex', { index });
  for (const { index, seedRefId } of ask('FarmInfo').farmland!) {
    // The last row of the table with seeds in stock wins. It is looked up for each plot, because
    // sowing may use up the last seed.
    const seed = FarmSeedRefMgr.it.getRefs().findLast(({ refId }) => me.count(refId) > 0);
    if (!seedRefId && seed) tries('FarmPlantTree', { index, seedRefId: seed.refId });
    if (me.count(Fertilizer)) tries('FarmUseFood', { index, foodRefId: Fertilizer });
  }
}
