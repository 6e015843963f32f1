import { RefMgr, single } from './RefMgr';

/** Legal texts, which are shown before login. */
export class PreDescRefMgr extends RefMgr<'PreDescRef'> {
  static get it() {
    return single(PreDescRefMgr);
  }

  constructor() {
    super('PreDescRef', 'id');
  }

  getDescRefById(id: number) {
    return this.dict.get(id);
  }
}
