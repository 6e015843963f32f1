import { refMgr } from './RefMgr';

/** The vehicles: what they are called, how fine they are, and what they are good at. */
export const VehicleRefMgr = refMgr('VehicleRef', ({ by, rows }) => ({
  getVehicleRefById: by('id'),
  getRefs: () => rows,
}));

/** What depends on their quality: how far they grow, what building one takes, and what is left of it. */
export const VehicleOrderRefMgr = refMgr('VehicleOrderRef', ({ by, rows }) => ({
  getOrderRef: by('order'),
  getRefs: () => rows,
}));

export const VehicleLevelRefMgr = refMgr('VehicleLevelRef', ({ by, rows }) => ({
  getLevelRef: by('level'),
  /** The iron from one level to another. */
  getCost: (from: number, to: number) => rows.slice(from, to).reduce((sum, { cost }) => sum + cost, 0),
}));

/** How a part can turn out. */
export const VehicleRefitRefMgr = refMgr('VehicleRefitRef', ({ by, rows }) => ({
  getRefitRef: by('refId'),
  getResultsOf: (part: number) => rows.filter(row => row.part === part),
}));

/** The lines that are engraved on each part, one after another. */
export const VehicleEpigraphRefMgr = refMgr('VehicleEpigraphRef', ({ by, rows }) => ({
  getEpigraph: by('part', 'hole'),
  getEpigraphsOf: (part: number) => rows.filter(row => row.part === part),
}));

/** What a horse wears. */
export const VehicleEquipmentRefMgr = refMgr('VehicleEquipmentRef', ({ by, rows }) => ({
  getEquipmentRef: by('refId'),
  getRefs: () => rows,
}));
