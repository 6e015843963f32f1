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

  /** Places for talents in a finished shop. */
  get mostPlaces() {
    return this.rows.at(-1)!.places;
  }

  /** The level from which on a shop has so many places. */
  getLevelOfPlace(places: number) {
    return this.rows.find(row => row.places >= places)!.level;
  }
}
