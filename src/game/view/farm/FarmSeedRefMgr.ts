import { refMgr } from '@/data/ref/RefMgr';
import { ItemProxy } from '@/game/view/item/ItemProxy';

/** What can be sown: each crop by the id of its packet. */
export const FarmSeedRefMgr = refMgr('FarmSeedRef', ({ by, rows }) => ({
  getFarmSeedRefById: by('refId'),
  getRefs: () => rows,

  /** The player holds at least one packet. */
  get hasSeed() {
    return rows.some(({ refId }) => ItemProxy.re.hasItem(refId));
  },
}));
