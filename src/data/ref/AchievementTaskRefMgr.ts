import type { AchievementTaskRef } from '@gen/refs';
import { RefMgr, single } from './RefMgr';

/** The steps of the achievements. */
export class AchievementTaskRefMgr extends RefMgr<'AchievementTaskRef'> {
  static get it() {
    return single(AchievementTaskRefMgr);
  }

  /** The steps of each achievement, in their order. */
  readonly categories: readonly (readonly AchievementTaskRef[])[];

  constructor() {
    super('AchievementTaskRef', 'id');
    const sorts = [...new Set(this.rows.map(({ sort }) => sort))];
    this.categories = sorts.map(sort => this.rows.filter(row => row.sort === sort));
  }

  getAchievementTaskRefById(id: number) {
    return this.dict.get(id);
  }
}
