import { refMgr } from './RefMgr';

/** What may come back to whoever pays his respects. */
export const SpokesmanDrawRefMgr = refMgr('SpokesmanDrawRef', ({ rows }) => ({ getRefs: () => rows }));
