import type { GuidePhaseRef, GuideRef } from '@gen/refs';
import { refMgr } from './RefMgr';
import { RefTableMgr } from './RefTableMgr';

/** Steps that lead to one thing a player can do. It is done when its figure is reached, or when its last target is tapped. */
export interface GuideLesson extends GuidePhaseRef {
  steps: GuideRef[];
}

const lastOf = ({ steps }: GuideLesson) => steps.at(-1)!.refId;

/** What the tutorial teaches: the first steps in the city, and functions when they open. */
export const GuideRefMgr = refMgr('GuideRef', ({ rows }) => {
  const lessons: GuideLesson[] = RefTableMgr.it
    .gain('GuidePhaseRef')!
    .map(phase => ({ ...phase, steps: rows.filter(({ phaseId }) => phaseId === phase.phaseId) }));
  return {
    /** The next of the first steps for somebody who has come up to this one; none after the last. */
    getLessonAfter: (guideRefId: number) => lessons.find(lesson => !lesson.fnId && lastOf(lesson) > guideRefId),
    getLessonOfStep: (guideRefId: number) =>
      lessons.find(({ steps }) => steps.some(({ refId }) => refId === guideRefId)),
    getLessonOfFunction: (fnId: number) => lessons.find(lesson => lesson.fnId === fnId),
    getFunctionLessons: () => lessons.filter(({ fnId }) => fnId),
    /** Who has come up to here has finished the first steps. */
    lastStep: lastOf(lessons.findLast(({ fnId }) => !fnId)!),
  };
});
