import { refMgr } from './RefMgr';

/** What the player reads when the server refuses a request. */
export const ResultCodeRefMgr = refMgr('ResultCodeRef', ({ by }) => ({
  getResultCodeRefById: by('id'),
}));
