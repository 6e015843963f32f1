import { refMgr } from './RefMgr';

const tasks = refMgr('GuildFeastTaskRef', ({ by, rows }) => ({ rows, get: by('refId') }));
const donations = refMgr('GuildFeastDonateRef', ({ by, rows }) => ({ rows, get: by('refId') }));
const foods = refMgr('GuildFeastFoodRef', ({ by, rows }) => ({ rows, get: by('refId') }));
const rewards = refMgr('GuildFeastRewardRef', ({ rows }) => ({ rows }));

/** The feast of the guilds: what it needs, what is served, and what it brings. */
export const GuildFeastRefMgr = refMgr('GuildFeastConfigRef', ({ rows: [config] }) => ({
  getConfigRef: () => config!,
  getTaskRefs: () => tasks.it.rows,
  getTaskRef: tasks.it.get,
  getFeastDonateRefs: () => donations.it.rows,
  getFeastDonateRef: donations.it.get,
  getFoodRefs: () => foods.it.rows,
  getFoodRef: foods.it.get,
  getRewardRefs: () => rewards.it.rows,
  /** Who has no place gets nothing. The last row has no end. */
  getRewardOfRank: (rank: number) =>
    rewards.it.rows.find(({ rank1, rank2 }) => rank >= rank1 && (rank <= rank2 || !rank2))?.reward ?? '',
}));
