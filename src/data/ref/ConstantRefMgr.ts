import { RefMgr, single } from './RefMgr';

/** Named constants. Their values are texts that each reader parses. */
export class ConstantRefMgr extends RefMgr<'ConstantRef'> {
  static get it() {
    return single(ConstantRefMgr);
  }

  constructor() {
    super('ConstantRef', 'id');
  }

  getConstantRefById(id: string) {
    return this.dict.get(id);
  }
}
