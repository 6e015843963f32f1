import { refMgr } from '@/data/ref/RefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { FarmProxy } from './FarmProxy';

/** The lands of the farm and what opens them, and how those of the player are. */
export const FarmUnlockRefMgr = refMgr('FarmUnlockRef', ({ by, rows }) => ({
  getFarmUnlockRefByIndex: by('index'),
  getRefs: () => rows,

  /** The moment from which on something is ripe. */
  get ripeTime() {
    return Math.min(...FarmProxy.re.lands.map(({ seedRefId, harvestTime }) => (seedRefId ? harvestTime : Infinity)));
  },

  /** Something is ripe. */
  get canOnceReward() {
    return this.ripeTime <= TimerUtils.serverTime;
  },

  get hasEmptyLand() {
    return FarmProxy.re.lands.some(({ seedRefId }) => !seedRefId);
  },
}));
