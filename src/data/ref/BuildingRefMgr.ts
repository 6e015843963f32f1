import { refMgr } from './RefMgr';

/** The shops of the city. */
export const BuildingRefMgr = refMgr('BuildingRef', ({ by, rows }) => ({
  getBuildingRefById: by('refId'),

  /** In the order in which the city lists them. */
  getAllRefs: () => rows,
}));
