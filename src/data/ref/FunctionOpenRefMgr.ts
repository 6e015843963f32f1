import { RefMgr, single } from './RefMgr';
import { RefTableMgr } from './RefTableMgr';

/** The functions of the game: how they are called, belong together and open. */
export class FunctionOpenRefMgr extends RefMgr<'FunctionOpenRef'> {
  static get it() {
    return single(FunctionOpenRefMgr);
  }

  private readonly foreshow = RefTableMgr.it.gain('FunctionForeshowRef') ?? [];

  constructor() {
    super('FunctionOpenRef', 'refId');
  }

  getFunctionOpenRefById(id: number) {
    return this.dict.get(id);
  }

  getFunctionOpenRefList() {
    return this.rows;
  }

  /** The function that this one belongs to, 0 for none. */
  getParFnId(id: number) {
    return this.dict.get(id)?.parentId ?? 0;
  }

  getSubFnIds(id: number) {
    return this.rows.filter(row => row.parentId === id);
  }

  /** Functions worth looking forward to, the earliest first. */
  getForeshowRefs() {
    return this.foreshow;
  }
}
