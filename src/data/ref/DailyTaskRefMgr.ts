import { RefMgr, single } from './RefMgr';

export class DailyTaskRefMgr extends RefMgr<'DailyTaskRef'> {
  static get it() {
    return single(DailyTaskRefMgr);
  }

  constructor() {
    super('DailyTaskRef', 'id');
  }

  getAllRefs() {
    return this.rows;
  }

  getDailyTaskRefById(id: number) {
    return this.dict.get(id);
  }
}
