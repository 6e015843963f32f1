import { net } from '@gen/net';
import { AchievementTaskRefMgr } from '@/data/ref/AchievementTaskRefMgr';
import { TaskProxy } from './TaskProxy';

const { achievementType } = net.CmdTaskType;

/** Of each achievement the step that the player is at: the last one that the server speaks of. */
export const currentSteps = () =>
  AchievementTaskRefMgr.it.categories.map(
    steps => steps.findLast(({ id }) => TaskProxy.re.getTaskInfo(achievementType, id)) ?? steps[0]!,
  );
