import { refMgr } from './RefMgr';

/** What may come of a walk through the streets for the guild. */
export const GuildPublicityRefMgr = refMgr('GuildPublicityRef', ({ rows }) => ({ getRefs: () => rows }));
