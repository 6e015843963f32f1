import { refMgr } from './RefMgr';

/** What the likes bring that a player gives in a day. */
export const FashionLikeRewardRefMgr = refMgr('FashionLikeRewardRef', ({ rows }) => ({ getRefs: () => rows }));
