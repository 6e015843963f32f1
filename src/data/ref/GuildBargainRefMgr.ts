import { refMgr } from './RefMgr';

/** What peddlers bring to the guilds, a row a visit. */
export const GuildBargainRefMgr = refMgr('GuildBargainRef', ({ rows, by }) => ({
  getAllRefs: () => rows,
  getGuildBargainRefById: by('refId'),
}));
