// 背包

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

/**
 * Has to match the place of the recipes among the tabs of `BagView`.
 */
const COMPOSE_TAB = 2;

/**
 * The view's module is imported when the bag is opened, not when the routes are registered.
 */
const openBag = (tab?: number) => openView(async () => (await import('./BagView')).BagView, tab);

// Passed as it is, so the first argument handed over by the caller becomes the tab; the entries
// below ignore such arguments and fix the tab themselves.
GetWayMgr.it.register(eGetWayType.BAG, openBag);
GetWayMgr.it.register(eGetWayType.Decompose, () => openBag());
GetWayMgr.it.register(eGetWayType.Synthesis, () => openBag(COMPOSE_TAB));
GetWayMgr.it.register(eGetWayType.Fragment_Transformation, () => openBag(COMPOSE_TAB));
GetWayMgr.it.register(eGetWayType.MoneyCard, () =>
  openView(async () => (await import('@/game/view/item/ItemMoneyCardDialog')).ItemMoneyCardDialog),
);
