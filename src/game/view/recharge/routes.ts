import { eGetWayType, eOpenRefId } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

const tab = (data: eOpenRefId) => () =>
  openView(async () => (await import('./RechargeDiamondView')).RechargeDiamondView, { data });

GetWayMgr.it.register(eGetWayType.RECHARGE_DIAMOND, tab(eOpenRefId.diamondsRecharge));
GetWayMgr.it.register(eGetWayType.DyOneYuanBuy, tab(eOpenRefId.dyOneYuanBuy));
GetWayMgr.it.register(eGetWayType.DyLimitBuy, tab(eOpenRefId.dyLimitBuyGift));
GetWayMgr.it.register(eGetWayType.DirectBuy, tab(eOpenRefId.dyLimitBuyGift));
GetWayMgr.it.register(eGetWayType.DirectBuy1, tab(eOpenRefId.dyOneYuanBuy));
GetWayMgr.it.register(eGetWayType.DyRechargeActivity, tab(eOpenRefId.dyRechargeActivity));
GetWayMgr.it.register(eGetWayType.DyCumulativeCharge, tab(eOpenRefId.dyRechargeActivity));
