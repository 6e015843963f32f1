/*
 * Wraps one activity's info as the common base of the paid offers. Tables and goals are read
 * through it by name, and OfferRefs gives the row type for each name, so subclasses need no casts.
 */
import { getGoals, hasAnyReward } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import type { OfferRefs } from './offerRefs';

/** One run of an offer for money, with its own tables. */
export class PaidOfferVO {
  constructor(readonly info: DynamicActivityVO) {}

  get activityId() {
    return this.info.activityId;
  }

  get isGoing() {
    return DynamicActivityProxy.re.activityIsOpenAndGoing(this.activityId);
  }

  /** Something waits that costs nothing more. */
  hasRedPoint() {
    return hasAnyReward(this.info);
  }

  getRefs<Table extends keyof OfferRefs>(table: Table) {
    return this.info.getRefs<OfferRefs[Table][number]>(table);
  }

  /**
   * Limited to the three tables named here; other tables go through getRefs, which gives rows
   * without state.
   */
  getGoals<Table extends 'firstChargeRef' | 'rechargeActivityRef' | 'stochasticRechargeRef'>(table: Table) {
    return getGoals<OfferRefs[Table][number]>(this.info, table);
  }
}
