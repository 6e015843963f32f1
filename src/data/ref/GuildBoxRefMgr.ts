import { refMgr } from './RefMgr';

/** What the guild's experience of a day opens for each member. */
export const GuildBoxRefMgr = refMgr('GuildBoxRef', ({ rows, by }) => ({
  getRefs: () => rows,
  getGuildBoxRefById: by('refId'),
}));
