import { type ObservatoryGoal, ObservatoryGoalRow } from './ObservatoryGoalRow';

/** What there is to do tonight. */
export class ObservatoryTaskItem extends ObservatoryGoalRow {
  setData(goal: ObservatoryGoal) {
    this.show('observatoryTaskRef', goal.ref.name, goal);
  }
}
