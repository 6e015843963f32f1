import { ViewMgr } from '@/qj/window/ViewMgr';

/** Whoever uses an entry leaves the hub behind. */
export const closeHub = () => ViewMgr.it.popByName('MakeMoneyView');
