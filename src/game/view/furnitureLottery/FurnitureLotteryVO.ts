/*
 * Joins the activities that the client knows with the rows of their tables, and answers what runs,
 * what a pool holds, what its shop sells and how much was bought. The activities are put in from
 * outside with setDynamicActivityVO, and until then every list is empty. Most answers are worked
 * out afresh on each call, so they follow the clock and the bag; only the buy counts are stored
 * here.
 */
import { DrawProxy } from '@/game/view/draw/DrawProxy';
import { describeOdds } from '@/game/view/draw/describeOdds';
import { TEN } from '@/game/view/draw/drawRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { type FurniturePoolRef, type FurniturePrizeRef, type FurnitureShopRef, furniturePool } from './furnitureRules';

/** A pool of one of the lotteries that run. */
export interface FurnitureTimeRef extends FurniturePoolRef {
  ActivityId: string;
  /** How likely everything is. */
  desc: string;
  endTime: number;
}

/** All furniture lotteries together: their pools and what their gift shops sell. */
export class FurnitureLotteryVO {
  private activities: readonly DynamicActivityVO[] = [];
  private readonly bought = new Map<string, number>();

  setDynamicActivityVO(activities: readonly DynamicActivityVO[]) {
    this.activities = activities;
  }

  private find(activityId: string) {
    return this.activities.find(activity => activity.activityId === activityId);
  }

  /**
   * Both the activity and the row must exist, or this throws. The pool lasts until closeTime,
   * while the rows of getFurnitureLotteryTimeRefs carry endTime.
   */
  getPool(activityId: string, refId: number) {
    const info = this.find(activityId)!;
    const row = info.getRefs<FurniturePoolRef>('furnitureLotteryPoolRef').find(pool => pool.refId === refId)!;
    return furniturePool(activityId, row, info.getRefs<FurniturePrizeRef>('furnitureLotteryPrizeRef'), info.closeTime);
  }

  /** Those that run now, in an order that stays. */
  getFurnitureLotteryTimeRefs(): FurnitureTimeRef[] {
    // Asked anew on each call: a lottery drops out of the list when its time is over, though it is
    // still among the activities.
    const running = this.activities.filter(({ activityId }) =>
      DynamicActivityProxy.re.activityIsOpenAndGoing(activityId),
    );
    return running.flatMap(info =>
      info.getRefs<FurniturePoolRef>('furnitureLotteryPoolRef').map(row => ({
        ...row,
        ActivityId: info.activityId,
        desc: describeOdds(this.getPool(info.activityId, row.refId)),
        endTime: info.endTime,
      })),
    );
  }

  /**
   * Gives undefined for a lottery that does not run, where getPool would still answer as long as
   * the activity is known.
   */
  getFurnitureLotteryTimeRef(activityId: string, refId: number) {
    return this.getFurnitureLotteryTimeRefs().find(row => row.ActivityId === activityId && row.refId === refId);
  }

  getAllReward(activityId: string, refId: number) {
    // Prizes with the same item are not merged, so an item can appear more than once.
    return this.getPool(activityId, refId).prizes.flatMap(({ reward }) => ItemUtils.design2itemList(reward));
  }

  /** Tickets for ten draws lie ready; for one draw when they would lie about otherwise. Diamonds call nobody. */
  getJackpotDrawRed(activityId: string, refId: number, isOnce: boolean) {
    const row = this.getFurnitureLotteryTimeRef(activityId, refId);
    const [cost] = ItemUtils.design2itemList(row?.cost ?? '');
    // Tickets are told from diamonds by the count alone: a price of 1 passes, and a pool that asks
    // for 2 or more of anything gets no badge.
    if (!cost || cost.count > 1) return false;
    // Draws are counted under the key of the pool, so a first draw in one room leaves the badge of
    // another alone.
    const isNew = !DrawProxy.re.getCount(this.getPool(activityId, refId).key);
    // At a price of 1, eleven tickets light the badge for ten draws and nine do not. The one for a
    // single draw goes out after the first draw from this pool, however many tickets are left.
    return isOnce ? isNew && cost.isEnough : cost.getBagCount() >= TEN * cost.count;
  }

  getFurnitureLotteryShopS(activityId: string, refId: number, type: FurnitureShopRef['type']) {
    // An activity that is not known has an empty shop, unlike getPool, which throws.
    const rows = this.find(activityId)?.getRefs<FurnitureShopRef>('furnitureLotteryShopRef') ?? [];
    // A row with poolId 0 is sold beside each pool; with refId 2, rows of 0 and 2 stay and those
    // of 1 and 3 go.
    return rows.filter(row => row.type === type && [0, refId].includes(row.poolId));
  }

  setBuyCount(activityId: string, refId: number, count: number) {
    // Here refId is that of a shop row, not of a pool. The activity is part of the key because two
    // lotteries may use the same row numbers.
    this.bought.set(`${activityId}/${refId}`, count);
  }

  getBuyCount(activityId: string, refId: number) {
    // A row of which nothing was told counts as not bought.
    return this.bought.get(`${activityId}/${refId}`) ?? 0;
  }
}
