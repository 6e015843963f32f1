import { net } from '@gen/net';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { type ClimbingStageRef, freshClimb, keeperPower, LEDGES_PASSED, PASSED_A_DAY } from './climbingRules';

/** How far the player has come up the mountain. */
export class ClimbingVO {
  constructor(readonly info: DynamicActivityVO) {}

  private get state() {
    return DynamicActivityProxy.re.getPlayerInfo<typeof freshClimb>(this.info.activityId) ?? freshClimb;
  }

  get stages() {
    return this.info.getRefs<ClimbingStageRef>('climbingStageRef');
  }

  /** Ledges behind him. */
  get passed() {
    return DynamicActivityProxy.re.getProgress(this.info.activityId).done[LEDGES_PASSED] ?? 0;
  }

  /** Who keeps the next one; nobody at the top. */
  get keeper() {
    return this.stages[this.passed];
  }

  get keeperPower() {
    return this.keeper ? keeperPower(this.state.power, this.keeper) : 0;
  }

  get isTired() {
    return this.state.climbed.today >= PASSED_A_DAY;
  }

  get chests() {
    return getGoals(this.info, 'climbingChestRef');
  }

  get waitingChests() {
    return this.chests.filter(({ state }) => state === net.TaskState.Achieved);
  }

  /** Whoever was never there is measured when he comes, and the first ones let him by. */
  isNextFightLevel() {
    const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoing(this.info.activityId);
    return isGoing && !!this.keeper && !this.isTired && this.isStrongEnough;
  }

  get isStrongEnough() {
    return FightUtil.getTotalTalentPower() >= this.keeperPower;
  }

  isTreasureReward() {
    return this.waitingChests.length > 0;
  }
}
