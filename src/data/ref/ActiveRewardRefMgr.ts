import { RefMgr, single } from './RefMgr';

/** Gifts for points. */
export class ActiveRewardRefMgr extends RefMgr<'ActiveRewardRef'> {
  static get it() {
    return single(ActiveRewardRefMgr);
  }

  constructor() {
    super('ActiveRewardRef', 'activeRewardRefId');
  }

  getActiveRewardRefById(activeRewardRefId: number) {
    return this.dict.get(activeRewardRefId);
  }

  /** Those that the points of one kind of task lead to. */
  getActiveRewardRefs(kind: number) {
    return this.rows.filter(({ type }) => type === kind);
  }
}
