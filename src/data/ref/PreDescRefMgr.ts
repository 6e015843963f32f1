import { refMgr } from './RefMgr';

/** Legal texts, which are shown before login. */
export const PreDescRefMgr = refMgr('PreDescRef', ({ by }) => ({
  getDescRefById: by('id'),
}));
