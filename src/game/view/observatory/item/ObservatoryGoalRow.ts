import { CmdCode } from '@gen/net';
import type { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { GoalRow } from '@/game/view/dynamicActivity/item/GoalRow';
import { ObservatoryProxy } from '../ObservatoryProxy';
import type { GoalTable, ObservatoryGoalRef } from '../observatoryRules';

export type ObservatoryGoal = ReturnType<typeof getGoals<ObservatoryGoalRef>>[number];

/** Something to reach under the stars. */
export abstract class ObservatoryGoalRow extends GoalRow {
  protected show(table: GoalTable, title: string, goal: ObservatoryGoal) {
    const { activityId, ref } = goal;
    this.draw({
      ...goal,
      ...{ title, targetValue: ref.targetValue, reward: ref.reward, way: ref.way },
      code: CmdCode.ObservatoryClaim,
      claim: () => ObservatoryProxy.re.sendClaim(activityId, table, ref.refId),
    });
  }
}
