import { refMgr } from './RefMgr';

/** The places of an audition: the role of each, and the heat that it asks for. */
export const BuildingStarNewRankRefMgr = refMgr('BuildingStarNewRankRef', ({ by, rows }) => ({
  getRef: by('refId'),
  getRefs: () => rows,
}));
