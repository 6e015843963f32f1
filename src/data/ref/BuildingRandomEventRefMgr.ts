import { RefMgr, single } from './RefMgr';

/** What may happen in a shop. */
export class BuildingRandomEventRefMgr extends RefMgr<'BuildingRandomEventRef'> {
  static get it() {
    return single(BuildingRandomEventRefMgr);
  }

  constructor() {
    super('BuildingRandomEventRef', 'id');
  }

  getEventRefById(id: number) {
    return this.dict.get(id);
  }

  getAllRefs() {
    return this.rows;
  }
}
