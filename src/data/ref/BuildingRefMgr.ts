import { RefMgr, single } from './RefMgr';

/** The shops of the city. */
export class BuildingRefMgr extends RefMgr<'BuildingRef'> {
  static get it() {
    return single(BuildingRefMgr);
  }

  constructor() {
    super('BuildingRef', 'refId');
  }

  getBuildingRefById(refId: number) {
    return this.dict.get(refId);
  }

  /** In the order in which the city lists them. */
  getAllRefs() {
    return this.rows;
  }
}
