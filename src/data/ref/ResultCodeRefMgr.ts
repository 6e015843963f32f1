import { RefMgr, single } from './RefMgr';

/** What the player reads when the server refuses a request. */
export class ResultCodeRefMgr extends RefMgr<'ResultCodeRef'> {
  static get it() {
    return single(ResultCodeRefMgr);
  }

  constructor() {
    super('ResultCodeRef', 'id');
  }

  getResultCodeRefById(id: number) {
    return this.dict.get(id);
  }
}
