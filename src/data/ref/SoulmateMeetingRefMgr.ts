import { refMgr } from './RefMgr';

/** Scenes with soulmates that one may come upon outside. */
export const SoulmateMeetingRefMgr = refMgr('SoulmateMeetingRef', ({ by, rows }) => ({
  getMeetingRef: by('groupId'),
  getRefs: () => rows,
}));
