import { refMgr } from './RefMgr';

/** The peddlers who come to the guilds, and what they say. */
export const GuildPeddlerRefMgr = refMgr('GuildPeddlerRef', ({ rows }) => ({ getRefs: () => rows }));
