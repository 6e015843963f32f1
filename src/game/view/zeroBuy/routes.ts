// 零元购

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// The dialog is imported when the way is used, so registering it loads nothing more.
GetWayMgr.it.register(eGetWayType.ZERO_MONEY_SHOPPING, () =>
  openView(async () => (await import('./ZeroMoneyShoppingDialog')).ZeroMoneyShoppingDialog),
);
