import type { GuidePhaseRef, GuideRef } from '@gen/refs';
import { RefMgr, single } from './RefMgr';
import { RefTableMgr } from './RefTableMgr';

/** Steps that lead to one thing a player can do. It is done when its figure is reached, or when its last target is tapped. */
export interface GuideLesson extends GuidePhaseRef {
  steps: GuideRef[];
}

const lastOf = ({ steps }: GuideLesson) => steps.at(-1)!.refId;

/** What the tutorial teaches: the first steps in the city, and functions when they open. */
export class GuideRefMgr extends RefMgr<'GuideRef'> {
  static get it() {
    return single(GuideRefMgr);
  }

  private readonly lessons: GuideLesson[];

  constructor() {
    super('GuideRef', 'refId');
    this.lessons = RefTableMgr.it
      .gain('GuidePhaseRef')!
      .map(phase => ({ ...phase, steps: this.rows.filter(({ phaseId }) => phaseId === phase.phaseId) }));
  }

  /** The next of the first steps for somebody who has come up to this one; none after the last. */
  getLessonAfter(guideRefId: number) {
    return this.lessons.find(lesson => !lesson.fnId && lastOf(lesson) > guideRefId);
  }

  getLessonOfStep(guideRefId: number) {
    return this.lessons.find(({ steps }) => steps.some(({ refId }) => refId === guideRefId));
  }

  getLessonOfFunction(fnId: number) {
    return this.lessons.find(lesson => lesson.fnId === fnId);
  }

  /** Who has come up to here has finished the first steps. */
  get lastStep() {
    return lastOf(this.lessons.findLast(({ fnId }) => !fnId)!);
  }
}
