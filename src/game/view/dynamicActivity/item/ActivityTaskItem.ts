/*
 * Maps a task's table row and its progress to what GoalRow draws. A location that becomes 0 or NaN
 * is falsy, so GoalRow then has no place to lead to.
 */
import type { Goal } from '../activityRewards';
import type { TaskRef } from '../activityRules';
import { GoalRow } from './GoalRow';

type Request = Pick<Parameters<GoalRow['draw']>[0], 'code' | 'claim' | 'note'>;

/** A task of any activity. */
export class ActivityTaskItem extends GoalRow {
  setData({ ref, activityId, progress, state, ...request }: Goal<TaskRef> & Request) {
    const { desc, targetValue, reward, targetLocation } = ref;
    const way = Number(targetLocation);
    this.draw({ activityId, title: desc, progress, targetValue, state, reward, way, ...request });
  }
}
