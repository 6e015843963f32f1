import { refMgr } from './RefMgr';

/** Titles for whoever comes first in a race, by their places at the banquet. */
export const RankActivityTitleRefMgr = refMgr('RankActivityTitleRef', ({ rows, by }) => ({
  getRefs: () => rows,
  getRankActivityTitleRefById: by('index'),
  getRankActivityTitleRefByRace: by('rankActivityRefId'),
}));
