/*
 * Gives the guild badges, singly by `refId` or all together.
 */
import { refMgr } from './RefMgr';

export const GuildBadgeRefMgr = refMgr('GuildBadgeRef', ({ rows, by }) => ({
  getRefs: () => rows,
  getGuildBadgeRefById: by('refId'),
}));
