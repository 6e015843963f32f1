import type { EnumRp } from '../const/redPoints';
import { RefMgr, single } from './RefMgr';

/** From how much on something deserves a badge. */
export class RpRefMgr extends RefMgr<'RpRef'> {
  static get it() {
    return single(RpRefMgr);
  }

  constructor() {
    super('RpRef', 'id');
  }

  greaterEqual(value: number, key: EnumRp) {
    const row = this.dict.get(key);
    return !!row && value >= row.value;
  }
}
