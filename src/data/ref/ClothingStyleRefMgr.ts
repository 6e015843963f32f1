import { refMgr } from './RefMgr';

/** What clothes are judged by. */
export const ClothingStyleRefMgr = refMgr('ClothingStyleRef', ({ by, rows }) => ({
  getRef: by('refId'),

  getRefs: () => rows,
}));
