import { PetOrderRefMgr, PetRefMgr } from './PetRefMgr';
import { refMgr } from './RefMgr';

export const PetLevelRefMgr = refMgr('PetLevelRef', ({ by, rows }) => ({
  getLevelRef: by('level'),
  /** How far this pet can grow. */
  getPetMaxLevel: (refId: number) => PetOrderRefMgr.it.getOrderRef(PetRefMgr.it.getPetRefById(refId)!.order)!.maxLevel,
  /** What it eats from one level to another. */
  getCost: (from: number, to: number) => rows.slice(from - 1, to - 1).reduce((sum, { cost }) => sum + cost, 0),
}));
