import { openView } from '@/game/view/common/openView';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { type ObservatoryGoal, ObservatoryGoalRow } from './ObservatoryGoalRow';

/** Where tasks of the observatory itself are done, by what they count. */
const PLACES: Record<string, (activityId: string) => unknown> = {
  readings: activityId => openView(async () => (await import('../AstrologyMain')).AstrologyMain, activityId),
  presents: activityId =>
    openView(async () => (await import('../ObservatoryBuilding')).ObservatoryBuilding, activityId),
  // The hill is behind the list.
  runs: () => ViewMgr.it.getMediator('ObservatoryWelfare')?.destroy(),
};

/** What there is to do tonight. */
export class ObservatoryTaskItem extends ObservatoryGoalRow {
  setData(goal: ObservatoryGoal) {
    const open = PLACES[goal.ref.stat];
    this.show('observatoryTaskRef', goal.ref.name, goal, open && (() => open(goal.activityId)));
  }
}
