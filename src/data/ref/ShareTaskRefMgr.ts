import { RefMgr, single } from './RefMgr';

export enum eShareTask {
  /** Shares of the day. */
  share = 1,
  /** Friends who came. */
  invite = 2,
}

/** Rewards for sharing the game. */
export class ShareTaskRefMgr extends RefMgr<'ShareTaskRef'> {
  static get it() {
    return single(ShareTaskRefMgr);
  }

  constructor() {
    super('ShareTaskRef', 'refId');
  }

  getShareTaskRefs() {
    return this.rows;
  }
}
