import { refMgr } from '@/data/ref/RefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { FarmProxy } from './FarmProxy';
import { isRipe } from './farmRules';

/** The lands of the farm and what opens them, and how those of the player are. */
export const FarmUnlockRefMgr = refMgr('FarmUnlockRef', ({ by, rows }) => ({
  getFarmUnlockRefByIndex: by('index'),
  getRefs: () => rows,

  /** Something is ripe. */
  get canOnceReward() {
    return FarmProxy.re.lands.some(land => isRipe(land, TimerUtils.serverTime));
  },

  get hasEmptyLand() {
    return FarmProxy.re.lands.some(({ seedRefId }) => !seedRefId);
  },
}));
