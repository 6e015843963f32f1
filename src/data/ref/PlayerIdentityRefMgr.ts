import { refMgr } from './RefMgr';

/** The ranks that a player is promoted through. */
export const PlayerIdentityRefMgr = refMgr('PlayerIdentityRef', ({ by }) => ({
  getPlayerIdentityRefById: by('refId'),
}));
