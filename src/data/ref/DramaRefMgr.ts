import { refMgr } from './RefMgr';

const roles = refMgr('DramaRoleRef', ({ rows }) => ({
  of: (drama: number) => rows.filter(role => role.drama === drama),
}));
const acts = refMgr('DramaActRef', ({ by, rows }) => ({
  get: by('refId'),
  of: (drama: number) => rows.filter(act => act.drama === drama),
}));

/** The plays of the theatre, with their roles and acts in order. */
export const DramaRefMgr = refMgr('DramaRef', ({ by, rows }) => ({
  getDrama: by('refId'),
  dramas: rows,
  getRoles: roles.it.of,
  getAct: acts.it.get,
  getActs: acts.it.of,
}));
