import { refMgr } from './RefMgr';

/** The doors of the trial, in the order in which they open. */
export const GuildBossRefMgr = refMgr('GuildBossRef', ({ rows, by }) => ({
  getRefs: () => rows,
  getGuildBossRefById: by('refId'),
}));

/** What a week of trials brings, by the guild's level and the place among its members. */
export const GuildTrialRankRefMgr = refMgr('GuildTrialRankRef', ({ rows }) => ({
  getRefsOfLevel(level: number) {
    const grade = rows.findLast(row => row.guildLevel <= level)?.guildLevel;
    return rows.filter(row => row.guildLevel === grade);
  },
}));
