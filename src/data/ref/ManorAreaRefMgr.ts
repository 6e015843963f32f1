import { RefMgr, single } from './RefMgr';

/** The parts of the estate. */
export class ManorAreaRefMgr extends RefMgr<'ManorAreaRef'> {
  static get it() {
    return single(ManorAreaRefMgr);
  }

  constructor() {
    super('ManorAreaRef', 'id');
  }

  getRef(id: number) {
    return this.dict.get(id);
  }

  getRefs() {
    return this.rows;
  }
}
