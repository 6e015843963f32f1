/*
 * Shows the recovery view with made-up days, passed through the proxy's own init function as if
 * the server had replied. The entry with 0 days gives a row with nothing to fetch.
 */
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { RewardRecoveryProxy } from './RewardRecoveryProxy';
import { RewardRecoveryView } from './RewardRecoveryView';

export const samples: Samples = {
  missed() {
    const infos = [
      { refId: 1, days: 3 },
      { refId: 2, days: 3 },
      { refId: 3, days: 0 },
    ];
    RewardRecoveryProxy.re.getInitReqFns().fn({ infos });
    return ViewMgr.it.push(RewardRecoveryView);
  },
};
