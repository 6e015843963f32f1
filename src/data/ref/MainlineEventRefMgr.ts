import type { MainlineEventRef } from '@gen/refs';
import { toldChapter } from './mainlineRoad';
import { single } from './RefMgr';
import { chapterFile, SplitRefMgr } from './SplitRefMgr';

/** What the player meets on the map. */
export class MainlineEventRefMgr extends SplitRefMgr<`MainlineEventRef_${number}`> {
  static get it() {
    return single(MainlineEventRefMgr);
  }

  private readonly events = new Map<number, MainlineEventRef>();

  /** What is met in a chapter; those after the story meet again what others have met. */
  loadEventRef(chapter: number) {
    return this.load(chapterFile('MainlineEventRef', toldChapter(chapter)));
  }

  getEventRefById(refId: number) {
    return this.events.get(refId);
  }

  getRefsOfChapter(chapter: number) {
    return [...this.events.values()].filter(({ chapterRefId }) => chapterRefId === chapter);
  }

  protected take(rows: MainlineEventRef[]) {
    for (const row of rows) this.events.set(row.refId, row);
  }
}
