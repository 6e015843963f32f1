import { RefMgr, single } from './RefMgr';

/** Ready arrangements of the areas. */
export class ManorTemplateRefMgr extends RefMgr<'ManorTemplateRef'> {
  static get it() {
    return single(ManorTemplateRefMgr);
  }

  constructor() {
    super('ManorTemplateRef', 'id');
  }

  getRefs() {
    return this.rows;
  }
}
