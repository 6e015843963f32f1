import { refMgr } from './RefMgr';

/** 咖位: what a star is called, what it takes to become it, and what it brings. */
export const BuildingStarLevelRefMgr = refMgr('BuildingStarLevelRef', ({ by, rows }) => ({
  getBuildingStarLevelRefDictRefById: by('refId'),
  getRefs: () => rows,
}));
