import { refMgr } from './RefMgr';

/** The fortune sticks, and the question that each answers. */
export const BlessStickRefMgr = refMgr('BlessStickRef', ({ by, rows }) => ({
  getStickRefById: by('refId'),
  getSticksFor: (question: number) => rows.filter(row => row.question === question),
}));

/** What a stick's blessing favours for a day. */
export const BlessRefMgr = refMgr('BlessRef', ({ by }) => ({ getBlessRefById: by('refId') }));
