import { refMgr } from './RefMgr';

/** What lotteries cost: a voucher, and a price for who has none. */
export const PoolInfoRefMgr = refMgr('PoolInfoRef', ({ by }) => ({ getPoolInfoRefById: by('refId') }));
