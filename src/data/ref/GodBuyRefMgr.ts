import { refMgr } from './RefMgr';

/** What the spirits of the house sell for money. */
export const GodBuyRefMgr = refMgr('GodBuyRef', ({ rows }) => ({
  getRefs: () => rows,
}));
