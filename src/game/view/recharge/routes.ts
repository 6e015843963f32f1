// 充值

import { net } from '@gen/net';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { duringActivity } from '@/game/view/dynamicActivity/activityWay';

const { limitBuyGift, oneYuanBuy, rechargeActivity } = net.CmdEnumActivityType;

/**
 * Gives back a function, so the view's module is loaded when the way is taken and not at start.
 * The id goes along as the view's data.
 */
const tab = (data: eOpenRefId) => () =>
  openView(async () => (await import('./RechargeDiamondView')).RechargeDiamondView, { data });

GetWayMgr.it.register(eGetWayType.RECHARGE_DIAMOND, tab(eOpenRefId.diamondsRecharge));

/**
 * Two ways may share a tab: DyLimitBuy and DirectBuy both lead to dyLimitBuyGift.
 */
const OFFERS: [way: eGetWayType, tab: eOpenRefId, type: net.CmdEnumActivityType][] = [
  [eGetWayType.DyOneYuanBuy, eOpenRefId.dyOneYuanBuy, oneYuanBuy],
  [eGetWayType.DyLimitBuy, eOpenRefId.dyLimitBuyGift, limitBuyGift],
  [eGetWayType.DirectBuy, eOpenRefId.dyLimitBuyGift, limitBuyGift],
  [eGetWayType.DirectBuy1, eOpenRefId.dyOneYuanBuy, oneYuanBuy],
  [eGetWayType.DyRechargeActivity, eOpenRefId.dyRechargeActivity, rechargeActivity],
  [eGetWayType.DyCumulativeCharge, eOpenRefId.dyRechargeActivity, rechargeActivity],
];

// Unlike the plain diamond way above, these are registered with a third argument made from their
// activity type.
for (const [way, fnId, type] of OFFERS) GetWayMgr.it.register(way, tab(fnId), duringActivity(way, type));
