import { MainTaskRefMgr } from '@/data/ref/MainTaskRefMgr';

/** What one may get stuck with, by the figure that the task counts. */
const KINDS: Record<string, number> = {
  shopsBought: 1,
  shopExtensions: 2,
  talentLevel: 3,
  chapters: 4,
  workersHired: 5,
};

/** 0 for tasks that need no help. */
export const mainTaskKind = (taskRefId: number) =>
  KINDS[MainTaskRefMgr.it.getMainTaskRefById(taskRefId)?.finishCondition.type ?? ''] ?? 0;
