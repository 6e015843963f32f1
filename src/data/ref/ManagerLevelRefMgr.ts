import { refMgr } from './RefMgr';

/** The levels of the council hall. */
export const ManagerLevelRefMgr = refMgr('ManagerLevelRef', ({ by, rows }) => ({
  getManagerLevelRef: by('level'),

  getLevel(exp: number) {
    return rows.findLast(row => row.exp <= exp)!.level;
  },
}));
