import { refMgr } from './RefMgr';

/** What a player's level allows. */
export const PlayerLevelRefMgr = refMgr('PlayerLevelRef', ({ by, rows }) => ({
  getPlayerLevelRefById: by('level'),
  topLevel: rows.length,
}));
