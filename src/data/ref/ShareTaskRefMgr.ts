import { refMgr } from './RefMgr';

export enum eShareTask {
  /** Shares of the day. */
  share = 1,
  /** Friends who came. */
  invite = 2,
}

/** Rewards for sharing the game. */
export const ShareTaskRefMgr = refMgr('ShareTaskRef', ({ rows }) => ({
  getShareTaskRefs: () => rows,
}));
