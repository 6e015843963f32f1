/*
 * Opens the month card dialog and the privilege view in chosen states for the workbench. The
 * numbers are tab positions: 0 silver, 1 gold, 2 life.
 */
import { eOpenRefId } from '@/data/constants';
import { RechargePrivilegeTabView } from '@/game/view/recharge/RechargePrivilegeTabView';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { MonthCardDialog } from './MonthCardDialog';

const open = (tabIndex: number) => ViewMgr.it.push(MonthCardDialog, { tabIndex });

export const samples: Samples = {
  async silver(gm) {
    await gm('reach', eOpenRefId.monthCard);
    return open(0);
  },
  gold: () => open(1),
  life: () => open(2),
  privilege: () => ViewMgr.it.push(RechargePrivilegeTabView),
  async running(gm) {
    await gm('pay', 152);
    // Leaves the payment half a second to arrive, then removes the topmost view before the dialog
    // opens.
    await new Promise(resolve => setTimeout(resolve, 500));
    ViewMgr.it.views.at(-1)?.destroy();
    return open(1);
  },
};
