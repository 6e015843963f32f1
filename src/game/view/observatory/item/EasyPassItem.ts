import { Language } from '@/data/Language';
import { StringUtil } from '@/qj/util/StringUtil';
import { type ObservatoryGoal, ObservatoryGoalRow } from './ObservatoryGoalRow';

/** What so many stars bring: a piece of the suit. */
export class EasyPassItem extends ObservatoryGoalRow {
  setData(goal: ObservatoryGoal) {
    this.show('observatoryStarRef', StringUtil.format(Language.m108, goal.ref.targetValue), goal);
  }
}
