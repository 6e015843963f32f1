import { refMgr } from './RefMgr';

/** What may happen in a shop. */
export const BuildingRandomEventRefMgr = refMgr('BuildingRandomEventRef', ({ by, rows }) => ({
  getEventRefById: by('id'),

  getAllRefs: () => rows,
}));
