import { RefMgr, single } from './RefMgr';

/** What an extension of a shop gives, by level. */
export class BuildingLevelRefMgr extends RefMgr<'BuildingLevelRef'> {
  static get it() {
    return single(BuildingLevelRefMgr);
  }

  constructor() {
    super('BuildingLevelRef', 'level');
  }

  getBuildingLevelRef(level: number) {
    return this.dict.get(level);
  }

  get topLevel() {
    return this.rows.length;
  }
}
