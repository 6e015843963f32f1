import { refMgr } from './RefMgr';

/** The neighbouring towns, by the numbers that they have as servers. */
export const TownRefMgr = refMgr('TownRef', ({ by, rows }) => ({
  getTownRefById: by('refId'),
  getAllRefs: () => rows,
}));
