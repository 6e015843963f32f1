// 奖励找回

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// The import sits in the callback, so registering the way doesn't load the view.
GetWayMgr.it.register(eGetWayType.rewardRecovery, () =>
  openView(async () => (await import('./RewardRecoveryView')).RewardRecoveryView),
);
