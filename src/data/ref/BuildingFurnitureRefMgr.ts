import { refMgr } from './RefMgr';

/** The furniture catalogue. */
export const BuildingFurnitureRefMgr = refMgr('BuildingFurnitureRef', ({ by, rows }) => ({
  getFurnitureRefById: by('refId'),

  /** The places of a shop bear its id before their own digit. */
  getRefsOfBuilding(buildingRefId: number) {
    return rows.filter(({ slotId }) => Math.floor(slotId / 10) === buildingRefId);
  },
}));
