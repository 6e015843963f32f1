import { refMgr } from './RefMgr';

const orders = refMgr('InvestmentOrderRef', ({ by, rows }) => ({ rows, get: by('order') }));
const rewards = refMgr('InvestmentRewardRef', ({ rows }) => ({
  /** The row that a level has reached; the first one before that. */
  get: (level: number) => rows.findLast(row => row.level <= level) ?? rows[0]!,
}));

/** What the workshop can develop, how rare each order is, and what it costs and brings. */
export const InvestmentRefMgr = refMgr('InvestmentRef', ({ by, rows }) => ({
  getRef: by('refId'),
  getRefs: () => rows,
  getOrderRef: orders.it.get,
  getRewardRef: rewards.it.get,
}));
