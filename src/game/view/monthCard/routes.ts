// 月卡 and 终身特权

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

/** The arguments are who sends the player, and the card's tab. */
GetWayMgr.it.register(eGetWayType.Monthly_Card, (args?: [from: string, tabIndex: number]) =>
  openView(async () => (await import('./MonthCardDialog')).MonthCardDialog, args && { tabIndex: args[1] }),
);
GetWayMgr.it.register(eGetWayType.LifelongPrivilege, () =>
  openView(async () => (await import('@/game/view/recharge/RechargePrivilegeTabView')).RechargePrivilegeTabView),
);
