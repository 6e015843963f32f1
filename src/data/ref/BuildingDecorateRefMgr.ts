import { refMgr } from './RefMgr';

/** What a shop can wear on its front. */
export const BuildingDecorateRefMgr = refMgr('BuildingDecorateRef', ({ by, rows }) => ({
  getDecorateRefById: by('refId'),

  getAllRefs: () => rows,
}));
