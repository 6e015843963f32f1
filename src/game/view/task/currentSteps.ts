import { net } from '@gen/net';
import type { AchievementTaskRef } from '@gen/refs';
import { AchievementTaskRefMgr } from '@/data/ref/AchievementTaskRefMgr';
import { TaskProxy } from './TaskProxy';

const { achievementType } = net.CmdTaskType;

/** The step that the player is at: the last one that the server speaks of. */
const currentOf = (steps: readonly AchievementTaskRef[]) =>
  steps.findLast(({ id }) => TaskProxy.re.getTaskInfo(achievementType, id)) ?? steps[0]!;

export const currentSteps = () => AchievementTaskRefMgr.it.categories.map(currentOf);

/** How far the player is with the achievement to which a step belongs. */
export function followStep(stepId: number) {
  const steps = AchievementTaskRefMgr.it.categories.find(steps => steps.some(({ id }) => id === stepId))!;
  return TaskProxy.re.getTaskInfo(achievementType, currentOf(steps).id);
}
