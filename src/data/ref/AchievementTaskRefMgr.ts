import { refMgr } from './RefMgr';

/** The steps of the achievements. */
export const AchievementTaskRefMgr = refMgr('AchievementTaskRef', ({ by, rows }) => {
  const sorts = [...new Set(rows.map(({ sort }) => sort))];
  return {
    /** The steps of each achievement, in their order. */
    categories: sorts.map(sort => rows.filter(row => row.sort === sort)),
    getAchievementTaskRefById: by('id'),
  };
});
