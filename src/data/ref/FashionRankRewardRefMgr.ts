import { refMgr } from './RefMgr';

/** The prizes of a season of the fashion competition. */
export const FashionRankRewardRefMgr = refMgr('FashionRankRewardRef', ({ rows }) => ({
  getRefs: () => rows,

  getRewardOfPlace: (place: number) => rows.find(({ rank1, rank2 }) => rank1 <= place && place <= rank2)?.reward ?? '',
}));
