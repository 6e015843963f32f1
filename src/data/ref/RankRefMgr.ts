import { refMgr } from './RefMgr';

/** The rankings of the rank window, in the order of their tabs. */
export const RankRefMgr = refMgr('RankRef', ({ by, rows }) => ({
  getRankRefById: by('refId'),
  getAllRefs: () => rows,
  getRankIdsByType: (type: number) => rows.filter(row => row.type === type).map(({ refId }) => refId),
}));
