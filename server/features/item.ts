/*
 * Lets players use, sell and look up the items they hold. What an item does when used is found by
 * its use type in a shared map, which starts with the plain reward and is filled further through
 * onUse. Using and selling both go through take, which pays the items and gives their row.
 */
import type { net } from '@gen/net';
import type { ItemRef } from '@gen/refs';
import { eUSE_TYPE } from '@/data/constants';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { FOR_ALL, feature } from '../feature';
import { heldItem, timesCell } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { spentAnew, tally } from '../stats';

const COINS = 200011;

/** What using so many of an item does; gives what the player gets. */
type Use = (player: Player, item: ItemRef, count: number, extParams: string) => net.ICmdItemVO[];

/**
 * There is one entry for each use type, so a later onUse for the same type replaces the earlier
 * one.
 */
const uses = new Map<number, Use>([
  [eUSE_TYPE.reward, (player, { reward }, count) => player.grant(timesCell(reward, count))],
]);

/** A feature says what its items do when they are used. */
export const onUse = (useType: eUSE_TYPE, use: Use) => uses.set(useType, use);

function take(player: Player, itemRefId: number, count: number) {
  // The negated test refuses NaN and undefined as well as zero and negative counts, which count <=
  // 0 would let through for those two.
  if (!(count > 0)) refuse(ResultCode.badRequest);
  player.pay(itemRefId, count);
  return ItemRefMgr.it.getItemRef(itemRefId) ?? refuse(ResultCode.badRequest);
}

/** What using so many of an item brings. */
export function useItem(player: Player, itemRefId: number, count: number, extParams = '') {
  const row = take(player, itemRefId, count);
  const use = uses.get(row.useType) ?? refuse(ResultCode.badRequest);
  const reward = use(player, row, count, extParams);
  // The tallies below add what spentAnew gives back, not count itself.
  const spent = spentAnew(player, itemRefId, count);
  tally(player, 'itemsUsed', spent);
  if (row.useType === eUSE_TYPE.training) tally(player, 'talentTrainings', spent);
  if (itemRefId === COINS) tally(player, 'coinsOpened', spent);
  return reward;
}

export const item = feature(FOR_ALL, {
  ItemList(player, { itemType }) {
    const items = Object.entries(player.items).map(([id, count]) => heldItem(Number(id), count));
    // An empty itemType list means no filter, so everything held is returned.
    return { item: items.filter(item => !itemType.length || itemType.includes(item.itemType)) };
  },

  ItemUse(player, { itemRefId, useCount, extParams }) {
    const reward = useItem(player, itemRefId, useCount, extParams);
    // The count is read after the use, so it also includes any of the same item that the use
    // itself granted.
    return { itemRefId, count: player.count(itemRefId), reward };
  },

  ItemSale(player, { itemRefId, saleCount }) {
    const { sale } = take(player, itemRefId, saleCount);
    if (!sale) refuse(ResultCode.badRequest);
    return { itemRefId, count: player.count(itemRefId), reward: player.grant(timesCell(sale, saleCount)) };
  },

  ItemTarget: (player, { refId }) => ({ item: heldItem(refId, player.count(refId)) }),
});
