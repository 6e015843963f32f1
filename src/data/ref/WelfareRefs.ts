import { refMgr } from './RefMgr';

/** What the first seven days bring. The last one brings a suit for the player's own figure. */
export const SevenSignRefMgr = refMgr('SevenSignRef', ({ by, rows }) => ({
  getSevenSignRefById: by('refId'),
  sevenSignRefDict: Object.fromEntries(rows.map(row => [row.refId, row])),
  getRefs: () => rows,
}));

/** The calendar: a row for each day of the longest month. */
export const MonthSignInRefMgr = refMgr('MonthSignInRef', ({ by, rows }) => ({
  getMonthSignInRefById: by('refId'),
  getRefs: () => rows,
}));

export const WeekendRewardRefMgr = refMgr('WeekendRewardRef', ({ by, rows }) => ({
  getRefBySort: by('sort'),
  getRefs: () => rows,
}));
