import { hasReward } from '@/game/view/dynamicActivity/activityRewards';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import type { LimitBeneRef } from './limitBeneRules';

/** The packs of these days. */
export class LimitBeneVO {
  static readonly TABLE = 'limitBeneRef';

  constructor(readonly info: DynamicActivityVO) {}

  get packs() {
    return this.info.getRefs<LimitBeneRef>(LimitBeneVO.TABLE);
  }

  /** Today's present has not been taken. */
  hasRp() {
    return hasReward(this.info, LimitBeneVO.TABLE);
  }
}
