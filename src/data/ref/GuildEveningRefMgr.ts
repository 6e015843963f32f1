import { refMgr } from './RefMgr';

/** What guilds do together, on which days of the week, 1 to 7, and from when on. */
export const GuildEveningRefMgr = refMgr('GuildEveningRef', ({ by }) => ({ getGuildEveningRefByEvent: by('event') }));
