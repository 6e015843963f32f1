import { refMgr } from './RefMgr';

/** The meet cards. Their ids are those of items. */
export const SoulmateCardRefMgr = refMgr('SoulmateCardRef', ({ by, rows }) => ({
  getCardRefById: by('refId'),
  getRefs: () => rows,
  getCardRefsOf: (soulmateRefId: number) => rows.filter(row => row.soulmateRefId === soulmateRefId),
}));
