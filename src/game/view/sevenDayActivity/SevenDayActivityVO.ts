import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { dayIn, SCORE, type SevenDayRefs } from './sevenDayRules';

/** How far the player is in his week. */
export class SevenDayActivityVO {
  constructor(readonly info: DynamicActivityVO) {}

  getActivityId() {
    return this.info.activityId;
  }

  /** From 1; after the end it stays the last one. */
  get day() {
    return dayIn(this.info.startTime, TimerUtils.serverTime);
  }

  getRefs<Table extends keyof SevenDayRefs>(table: Table) {
    return this.info.getRefs<SevenDayRefs[Table][number]>(table);
  }

  private get taken() {
    return DynamicActivityProxy.re.getProgress(this.getActivityId()).taken;
  }

  /** The packages that are for sale by now. */
  get packages() {
    return this.getRefs('sevenDayGoalShopRef').filter(({ day }) => day <= this.day);
  }

  getPackageBuyCount(refId: number) {
    return this.taken.sevenDayGoalShopRef?.[refId]?.times ?? 0;
  }

  getCmdCommonTaskInfo(taskRefId: number) {
    const { state, progress } = getGoals(this.info, 'sevenDayGoalTaskRef').find(({ ref }) => ref.refId === taskRefId)!;
    return { taskRefId, state, progress };
  }

  getPhases() {
    return getGoals(this.info, 'sevenDayActiveRef');
  }

  isTakePhaseReward(refId: number) {
    return !!this.taken.sevenDayActiveRef?.[refId];
  }

  /** What a reward brings besides points, and how many of those. */
  getRewardExceptScore(cell: string) {
    const items = ItemUtils.design2itemList(cell);
    const isScore = ({ itemRefId }: { itemRefId: number }) => itemRefId === SCORE;
    return { reward: items.filter(item => !isScore(item)), score: items.find(isScore)?.count ?? 0 };
  }
}
