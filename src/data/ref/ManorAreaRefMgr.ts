import { refMgr } from './RefMgr';

/** The parts of the estate. */
export const ManorAreaRefMgr = refMgr('ManorAreaRef', ({ by, rows }) => ({
  getRef: by('id'),

  getRefs: () => rows,
}));
