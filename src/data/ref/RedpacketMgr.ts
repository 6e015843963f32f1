import { refMgr } from './RefMgr';

/** The kinds of red packets, and how often what a player does brings him one. */
export const RedpacketMgr = refMgr('RedPacketRef', ({ by, rows }) => ({
  getRedPacketRefById: by('refId'),
  getAllRefs: () => rows,
}));
