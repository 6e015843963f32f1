import { RefMgr, single } from './RefMgr';

/** Furniture of the manor. */
export class ManorFurnitureRefMgr extends RefMgr<'ManorFurnitureRef'> {
  static get it() {
    return single(ManorFurnitureRefMgr);
  }

  constructor() {
    super('ManorFurnitureRef', 'refId');
  }

  getRef(id: number) {
    return this.dict.get(id);
  }

  getRefs() {
    return this.rows;
  }
}
