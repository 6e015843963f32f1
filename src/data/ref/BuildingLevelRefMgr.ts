import { refMgr } from './RefMgr';

/** What an extension of a shop gives, by level. */
export const BuildingLevelRefMgr = refMgr('BuildingLevelRef', ({ by, rows }) => ({
  getBuildingLevelRef: by('level'),
  topLevel: rows.length,
  /** How far shops get with so much renown. */
  getLevelOfRenown: (renown: number) => rows.findLast(row => row.needRenown <= renown)!.level,
  /** Places for talents in a finished shop. */
  mostPlaces: rows.at(-1)!.places,
  /** The level from which on a shop has so many places. */
  getLevelOfPlace: (places: number) => rows.find(row => row.places >= places)!.level,
}));
