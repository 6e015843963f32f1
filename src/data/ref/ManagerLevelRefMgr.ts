import { RefMgr, single } from './RefMgr';

/** The levels of the council hall. */
export class ManagerLevelRefMgr extends RefMgr<'ManagerLevelRef'> {
  static get it() {
    return single(ManagerLevelRefMgr);
  }

  constructor() {
    super('ManagerLevelRef', 'level');
  }

  getManagerLevelRef(level: number) {
    return this.dict.get(level);
  }

  getLevel(exp: number) {
    return this.rows.findLast(row => row.exp <= exp)!.level;
  }
}
