import { refMgr } from './RefMgr';

/** What is to be done before each promotion. */
export const PlayerIdentityRefTaskMgr = refMgr('PlayerIdentityTaskRef', ({ by, rows }) => ({
  getPlayerIdentityRefTaskById: by('id'),
  /** Those before the promotion to an identity. */
  getRefsOf: (identityRefId: number) => rows.filter(row => row.identityRefId === identityRefId),
}));
