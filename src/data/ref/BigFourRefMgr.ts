import { refMgr } from './RefMgr';

/** The masters and beauties who follow a token. */
export const BigFourRefMgr = refMgr('BigFourRef', ({ by, rows }) => ({
  getBigFourRef: by('refId'),
  getAllRefs: (type: number) => rows.filter(row => row.type === type),
}));
