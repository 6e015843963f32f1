import { refMgr } from './RefMgr';

/** Suits that are worth a reward to whoever collects them. */
export const ClothesTargetRefMgr = refMgr('ClothesTargetRef', ({ by, rows }) => ({
  getRef: by('id'),

  getRefs: () => rows,
}));
