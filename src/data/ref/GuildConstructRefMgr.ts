import { refMgr } from './RefMgr';

/** What a member can do for the guild each day. */
export const GuildConstructRefMgr = refMgr('GuildConstructRef', ({ rows, by }) => ({
  getRefs: () => rows,
  getGuildConstructRefById: by('refId'),
}));
