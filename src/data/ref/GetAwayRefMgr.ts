import { RefMgr, single } from './RefMgr';

/** Where players can be sent, see GetWayMgr. */
export class GetAwayRefMgr extends RefMgr<'GetAwayRef'> {
  static get it() {
    return single(GetAwayRefMgr);
  }

  constructor() {
    super('GetAwayRef', 'id');
  }

  getGetAwayRefById(id: number) {
    return this.dict.get(id);
  }

  getWayToFunction(fnId: number) {
    return this.rows.find(({ jumpClass }) => jumpClass === fnId);
  }
}
