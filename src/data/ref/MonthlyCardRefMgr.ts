import { refMgr } from './RefMgr';

/** The cards that pay something every day. The kind of a card is its id. */
export const MonthlyCardRefMgr = refMgr('MonthlyCardRef', ({ by, rows }) => ({
  getMonthlyCardRefById: by('refId'),
  getRefs: () => rows,
}));
