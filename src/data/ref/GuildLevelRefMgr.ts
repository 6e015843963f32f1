import { refMgr } from './RefMgr';

export const GuildLevelRefMgr = refMgr('GuildLevelRef', ({ rows, by }) => ({
  getGuildLevelRefById: by('refId'),
  /** The level that a guild has reached with its experience. */
  levelOf: (exp: number) => rows.findLast(row => row.exp <= exp)!.refId,
}));
