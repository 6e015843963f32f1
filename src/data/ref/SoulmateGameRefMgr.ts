import { refMgr } from './RefMgr';

/** What one can play with a soulmate, by `CmdSoulMateGameType`. */
export const SoulmateGameRefMgr = refMgr('SoulmateGameRef', ({ by, rows }) => ({
  getGameRef: by('refId'),
  getRefs: () => rows,
}));
