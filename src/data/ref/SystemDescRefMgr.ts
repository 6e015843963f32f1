import { RefMgr, single } from './RefMgr';

/** Help texts, by `eSystemType`. Paragraphs are separated by "<br><br>". */
export class SystemDescRefMgr extends RefMgr<'SystemDescRef'> {
  static get it() {
    return single(SystemDescRefMgr);
  }

  constructor() {
    super('SystemDescRef', 'id');
  }

  getSystemDescRefById(id: number) {
    return this.dict.get(id);
  }
}
