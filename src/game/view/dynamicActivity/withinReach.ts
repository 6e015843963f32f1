import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import type { Goal } from './activityRewards';
import type { TaskRef } from './activityRules';

/** Where a task leads to something that is not open yet, it waits until then. */
export const isWithinReach = ({ progress, ref: { targetLocation } }: Pick<Goal<TaskRef>, 'progress' | 'ref'>) =>
  progress > 0 || !Number(targetLocation) || GetWayMgr.it.isOpen(Number(targetLocation));
