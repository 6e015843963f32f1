import { RefMgr, single } from './RefMgr';

/** The people who can be won as partners. */
export class TalentRefMgr extends RefMgr<'TalentRef'> {
  static get it() {
    return single(TalentRefMgr);
  }

  constructor() {
    super('TalentRef', 'refId');
  }

  getTalentRefById(refId: number) {
    return this.dict.get(refId);
  }

  getAllRefs() {
    return this.rows;
  }

  /** The talent and the group of his rows in the star table. */
  getStarRefByTalentId(refId: number): [number, number] {
    return [refId, this.getTalentRefById(refId)?.starLvId ?? 0];
  }
}
