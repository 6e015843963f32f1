import { refMgr } from './RefMgr';

/** Packages for people who have just got going. `time` is how many seconds each is offered. */
export const NewHandGiftRefMgr = refMgr('NewHandGiftRef', ({ by, rows }) => ({
  getNewHandGiftRefById: by('refId'),
  first: rows[0]!,
}));
