import { RefMgr, single } from './RefMgr';

/** The furniture catalogue. */
export class BuildingFurnitureRefMgr extends RefMgr<'BuildingFurnitureRef'> {
  static get it() {
    return single(BuildingFurnitureRefMgr);
  }

  constructor() {
    super('BuildingFurnitureRef', 'refId');
  }

  getFurnitureRefById(refId: number) {
    return this.dict.get(refId);
  }

  /** The places of a shop bear its id before their own digit. */
  getRefsOfBuilding(buildingRefId: number) {
    return this.rows.filter(({ slotId }) => Math.floor(slotId / 10) === buildingRefId);
  }
}
