import { refMgr } from './RefMgr';

/** What the guilds dress for when they walk by night, a row an evening. */
export const GuildNightRefMgr = refMgr('GuildNightRef', ({ rows }) => ({ getRefs: () => rows }));

/** What each star brings, 0 for coming at all. */
export const GuildNightStarRefMgr = refMgr('GuildNightStarRef', ({ rows }) => ({ getRefs: () => rows }));

/** What the places within the guild bring. */
export const GuildNightRankRefMgr = refMgr('GuildNightRankRef', ({ rows }) => ({
  getRewardOfRank: (rank: number) => rows.find(({ rank1, rank2 }) => rank1 <= rank && rank <= rank2)?.reward ?? '',
}));
