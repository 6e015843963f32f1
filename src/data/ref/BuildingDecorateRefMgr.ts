import { RefMgr, single } from './RefMgr';

/** What a shop can wear on its front. */
export class BuildingDecorateRefMgr extends RefMgr<'BuildingDecorateRef'> {
  static get it() {
    return single(BuildingDecorateRefMgr);
  }

  constructor() {
    super('BuildingDecorateRef', 'refId');
  }

  getDecorateRefById(refId: number) {
    return this.dict.get(refId);
  }

  getAllRefs() {
    return this.rows;
  }
}
